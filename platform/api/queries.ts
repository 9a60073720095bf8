import dayjs from 'dayjs';
import { read, refuse } from './call.ts';

/** From one moment to before another, in milliseconds since 1970. */
export interface Span {
  from: number;
  to: number;
}

/** The days of a query's `dateFrom` and `dateTo`, both of them whole. */
export function daysOf(body: unknown): Span {
  return span(read(body, 'dateFrom'), read(body, 'dateTo'), { pattern: /^\d{4}-\d\d-\d\d$/, unit: 'day' });
}

/** The same for hours: "2026-01-31 13:00:00". */
export function hoursOf(body: unknown): Span {
  return span(read(body, 'dateFrom'), read(body, 'dateTo'), { pattern: /^\d{4}-\d\d-\d\d \d\d:00:00$/, unit: 'hour' });
}

/** A filter by one of some values, or null for all of them. */
export function choiceOf(body: unknown, field: string, values: readonly number[]): number | null {
  const value = read(body, field) ?? null;
  return value === null || values.includes(value as number) ? (value as number | null) : refuse('参数错误！');
}

export function isWithin({ from, to }: Span, { time }: { time: number }): boolean {
  return time >= from && time < to;
}

function span(first: unknown, last: unknown, { pattern, unit }: { pattern: RegExp; unit: 'day' | 'hour' }): Span {
  const [from, to] = [first, last].map((text) => {
    const moment = typeof text === 'string' && pattern.test(text) ? dayjs(text) : refuse('日期格式错误！');
    return moment.isValid() ? moment : refuse('日期格式错误！');
  });
  if (to.isBefore(from)) refuse('结束时间不能早于开始时间！');
  return { from: from.valueOf(), to: to.add(1, unit).valueOf() };
}
