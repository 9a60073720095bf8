type Value = string | number;

/** A request path whose values are encoded: path`app/quota/${userName}`. The commas between the items of a list stay. */
export function path(texts: TemplateStringsArray, ...values: (Value | readonly Value[])[]): string {
  return texts.reduce((built, text, index) => built + [values[index - 1]].flat().map(String).map(segment).join(',') + text);
}

function segment(value: string): string {
  // However they are written, a browser walks up the path for them and asks for something else.
  if (value === '.' || value === '..') throw new Error('A path cannot carry dots alone.');
  return encodeURIComponent(value);
}
