/** A request path whose values are encoded: path`app/quota/${userName}`. */
export function path(texts: TemplateStringsArray, ...values: (string | number)[]): string {
  return texts.reduce((built, text, index) => built + segment(String(values[index - 1])) + text);
}

function segment(value: string): string {
  // However they are written, a browser walks up the path for them and asks for something else.
  if (value === '.' || value === '..') throw new Error('A path cannot carry dots alone.');
  return encodeURIComponent(value);
}
