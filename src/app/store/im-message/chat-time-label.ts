const DAY = 86400000;

/** "9:05" today, "昨天 9:05", "2026年3月7日 9:05". What lies in the future counts as today. */
export function chatTimeLabel(time: number): string {
  const date = new Date(time);
  const clock = `${date.getHours()}:${String(date.getMinutes()).padStart(2, '0')}`;
  const today = new Date().setHours(0, 0, 0, 0);
  if (time >= today) return clock;
  if (time >= today - DAY) return `昨天 ${clock}`;
  return `${date.getFullYear()}年${date.getMonth() + 1}月${date.getDate()}日 ${clock}`;
}
