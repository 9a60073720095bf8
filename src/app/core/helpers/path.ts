type Value = string | number;

/** A request path whose values are encoded: path`app/quota/${userName}`. The commas between the items of a list stay. */
export function path(texts: TemplateStringsArray, ...values: (Value | readonly Value[])[]): string {
  return texts.reduce((built, text, index) => built + [values[index - 1]].flat().map(String).map(segment).join(',') + text);
}

function segment(value: string): string {
  // However it is written, a browser or a server walks up the path for it and asks for something else.
  if (value.split(/[/\\]/).some((part) => part === '.' || part === '..')) throw new Error('No value leads up its path.');
  return encodeURIComponent(value);
}
