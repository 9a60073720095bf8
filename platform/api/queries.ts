import dayjs from 'dayjs';
import { read, refuse } from './call.ts';

/** From one moment to before another, in milliseconds since 1970. */
export interface Span {
  from: number;
  to: number;
}

/** The days of a query's `dateFrom` and `dateTo`, both of them whole. */
export function daysOf(body: unknown): Span {
  return span(read(body, 'dateFrom'), read(body, 'dateTo'), { format: 'YYYY-MM-DD', unit: 'day' });
}

/** The same for hours: "2026-01-31 13:00:00". */
export function hoursOf(body: unknown): Span {
  return span(read(body, 'dateFrom'), read(body, 'dateTo'), { format: 'YYYY-MM-DD HH:00:00', unit: 'hour' });
}

/** A filter by one of some values, or null for all of them. */
export function choiceOf(body: unknown, field: string, values: readonly number[]): number | null {
  const value = read(body, field) ?? null;
  return value === null || values.includes(value as number) ? (value as number | null) : refuse('参数错误！');
}

export function isWithin({ from, to }: Span, { time }: { time: number }): boolean {
  return time >= from && time < to;
}

function span(first: unknown, last: unknown, { format, unit }: { format: string; unit: 'day' | 'hour' }): Span {
  const [from, to] = [first, last].map((text) => {
    const moment = dayjs(String(text));
    // The 13th month would be read as the next year's first.
    return moment.format(format) === text ? moment : refuse('日期格式错误！');
  });
  if (to.isBefore(from)) refuse('结束时间不能早于开始时间！');
  return { from: from.valueOf(), to: to.add(1, unit).valueOf() };
}
