import { now } from '../../core/clock';

/** "9:05" today, "昨天 9:05", "2026年3月7日 9:05". What lies in the future counts as today. */
export function chatTimeLabel(time: number): string {
  const date = new Date(time);
  const clock = `${date.getHours()}:${String(date.getMinutes()).padStart(2, '0')}`;
  if (time >= startOfToday()) return clock;
  if (time >= startOfToday(-1)) return `昨天 ${clock}`;
  return `${date.getFullYear()}年${date.getMonth() + 1}月${date.getDate()}日 ${clock}`;
}

/** Or of a day so many later. Not all have 24 hours. */
export function startOfToday(days = 0): number {
  const today = new Date(now());
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() + days).getTime();
}
