/**
 * What code counts on in an answer, told by an example: '' and 0 stand for a text and a number that are always there,
 * `String` and `Number` for those that may be missing (and are, when nothing can be made of them), `true` for a value of any kind, `[example]` for a list,
 * `[example, 'id']` for one whose records are of no use without that field,
 * `() => example` for a record that may be missing, `[Number]` for a row in which every value keeps its place, `{ '*': example }` for one whose fields have names of their own.
 * What an example doesn't name passes as it came.
 */
export type Shape<T> = 0 extends 1 & T
  ? any
  : [NonNullable<T>] extends [string | number | boolean]
    ? '' | 0 | true | StringConstructor | NumberConstructor
    : [NonNullable<T>] extends [readonly (infer E)[]]
      ? readonly [each: Shape<E>, key?: keyof E]
      : RecordShape<T> | (() => RecordShape<T>);

type RecordShape<T> = { readonly [K in keyof T]?: Shape<T[K]> };
type Plain = '' | 0 | true | StringConstructor | NumberConstructor;
type AnyShape = Plain | readonly [AnyShape, string?] | (() => AnyShape) | { readonly [field: string]: AnyShape | undefined };

/**
 * The one door through which everything comes that servers send: behind it a list holds records only, and texts and
 * numbers are what the example says.
 */
export function received<T>(value: unknown, shape?: Shape<NoInfer<T>>): T {
  const left = new Set<string>();
  const clean = withoutHoles(value, 'answer', left);
  const known = shape === undefined ? clean : formed(clean, shape as AnyShape, 'answer', left);
  if (left.size > 0) console.warn('Left out of what a server sent:', [...left].join(', '));
  return known as T;
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Among records, whatever isn't one is a hole. A row of plain values keeps its places. */
function withoutHoles(value: unknown, name: string, left: Set<string>): unknown {
  if (Array.isArray(value)) {
    const records = value.some(isRecord) ? value.filter(isRecord) : value;
    if (records.length < value.length) left.add(`holes in ${name}`);
    const clean = records.map((each) => withoutHoles(each, name, left));
    return records.length === value.length && clean.every((each, index) => each === value[index]) ? value : clean;
  }
  if (!isRecord(value)) return value;
  let changed: Record<string, unknown> | null = null;
  for (const [key, each] of Object.entries(value)) {
    if (typeof each !== 'object' || each === null) continue;
    const clean = withoutHoles(each, key, left);
    if (clean !== each) changed = { ...(changed ?? value), [key]: clean };
  }
  return changed ?? value;
}

function formed(value: unknown, shape: AnyShape, name: string, left: Set<string>): unknown {
  if (shape === true) return value;
  if (shape === String || shape === Number) return isNone(value) ? value : shape === String ? textOf(value) : numberOf(value);
  if (shape === '') return textOf(value) ?? '';
  if (shape === 0) return numberOf(value) ?? 0;
  if (typeof shape === 'function') {
    return isRecord(value) ? formed(value, (shape as () => AnyShape)(), name, left) : isNone(value) ? value : null;
  }
  if (Array.isArray(shape)) {
    const [each, key] = shape as readonly [AnyShape, string?];
    if (!Array.isArray(value)) return [];
    if (each === String || each === Number) return value.map((row) => formed(row, each, name, left) ?? null);
    const usable = value.filter((row) => (isRecord(each) ? isRecord(row) && (key === undefined || !isMissing(row[key])) : !isMissing(row)));
    if (usable.length < value.length) left.add(`${value.length - usable.length} of ${name}`);
    return usable.map((row) => formed(row, each, name, left));
  }
  const record = isRecord(value) ? { ...value } : {};
  const { '*': any } = shape as Record<string, AnyShape>;
  const fields = any ? Object.keys(record).map((key) => [key, any] as const) : Object.entries(shape);
  for (const [key, field] of fields) {
    const fits = formed(record[key], field as AnyShape, key, left);
    if (fits !== undefined) record[key] = fits;
    else delete record[key];
  }
  return record;
}

const isNone = (value: unknown) => value === null || value === undefined;
export const isMissing = (value: unknown) => isNone(value) || value === '';

const isPlain = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value);
const textOf = (value: unknown) => (isPlain(value) ? String(value) : undefined);

function numberOf(value: unknown): number | undefined {
  const number = isPlain(value) && value !== '' ? Number(value) : NaN;
  return Number.isNaN(number) ? undefined : number;
}
