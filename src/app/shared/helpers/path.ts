/** A request path whose values are encoded: path`app/quota/${userName}`. */
export function path(texts: TemplateStringsArray, ...values: (string | number)[]): string {
  return texts.reduce((built, text, index) => built + encodeURIComponent(values[index - 1]) + text);
}
