/*
 * Turns a moment or a filter's choice into date texts by way of dayjs. Where no date is given, it
 * comes from `now()`, so a computed value follows the clock; `getTime` reads the bare clock. The
 * half-month keys that two methods build are taken apart by `getSelectDate`, so all three have to
 * agree that "-0" is the first half and "-1" the second.
 */
import dayjs, { type ConfigType } from 'dayjs';
import { now } from '../clock';

/** A date filter's choice. */
export enum DateRange {
  TODAY,
  YESTERDAY,
  LAST_THREE_DAY,
  WEEK,
  MONTH,
}

interface DateFromTo {
  dateFrom: string;
  dateTo: string;
}

/** Dates as the device's clock has them. A half-month key is year, month and half: "2024-02-1" is 16 to 29 February. */
export class DateUtil {
  static readonly DATE_FORMAT = 'YYYY-MM-DD';
  /**
   * The zeros are literal, so formatting cuts a time down to its hour: 14:25 becomes 14:00:00.
   */
  static readonly HOUR_FORMAT = 'YYYY-MM-DDTHH:00:00';
  static readonly DATE_TIME_FORMAT = 'MM-DD HH:mm';
  static readonly DATE_TIME_FORMAT_HH_MM_SS = 'HH:mm:ss';

  static getTime(): number {
    return Date.now();
  }

  /**
   * The default stands in for undefined only: null reaches dayjs and gives "Invalid Date".
   */
  static format(date: ConfigType = now(), fmt = DateUtil.DATE_FORMAT): string {
    return dayjs(date).format(fmt);
  }

  static formatHour(date: ConfigType = now(), fmt = DateUtil.HOUR_FORMAT): { beforeHour: string; nowHour: string } {
    return { beforeHour: dayjs(date).subtract(1, 'hour').format(fmt), nowHour: dayjs(date).format(fmt) };
  }

  static formatMonth(date: ConfigType = now(), fmt = DateUtil.DATE_FORMAT): { monthStart: string; monthEnd: string } {
    return { monthStart: dayjs(date).startOf('month').format(fmt), monthEnd: dayjs(date).endOf('month').format(fmt) };
  }

  static formatSub(days: number, date: ConfigType = now(), fmt = DateUtil.DATE_FORMAT): string {
    return dayjs(date).subtract(days, 'day').format(fmt);
  }

  static getDate(range: DateRange): DateFromTo {
    const days = { [DateRange.TODAY]: 0, [DateRange.YESTERDAY]: 1, [DateRange.LAST_THREE_DAY]: 3, [DateRange.WEEK]: 7 };
    // Months differ in length, so MONTH isn't in the table. Where the month before lacks the day,
    // dayjs takes its last: 31 March 2024 gives 29 February. A value outside the enum counts as 0
    // days.
    const dateFrom = range === DateRange.MONTH ? dayjs(now()).subtract(1, 'month') : dayjs(now()).subtract(days[range] ?? 0, 'day');
    return { dateFrom: DateUtil.format(dateFrom), dateTo: DateUtil.format(range === DateRange.YESTERDAY ? dateFrom : now()) };
  }

  static getDateRangeOptions(): { name: string; value: string }[] {
    // From the month's first day: on the 31st, "a month ago" would otherwise leave shorter months out.
    const thisMonth = dayjs(now()).startOf('month');
    return Array.from({ length: 13 }, (_, ago) => thisMonth.subtract(ago, 'month').format('YYYY-MM')).flatMap((month) => [
      { name: `${month}-下半月`, value: `${month}-1` },
      { name: `${month}-上半月`, value: `${month}-0` },
    ]);
  }

  static getFirstHalfMonthKey(): string {
    const today = dayjs(now());
    // Up to the 15th the first half still runs, so the latest ended one lies in the month before:
    // 15 March 2024 gives "2024-02-1", 16 March "2024-03-0".
    return today.date() > 15 ? `${today.format('YYYY-MM')}-0` : `${today.startOf('month').subtract(1, 'month').format('YYYY-MM')}-1`;
  }

  static getSelectDate(key: string): DateFromTo {
    const month = key.slice(0, 7);
    // Any key without "-0" at its end is taken for a second half.
    return key.endsWith('-0')
      ? { dateFrom: `${month}-01`, dateTo: `${month}-15` }
      : { dateFrom: `${month}-16`, dateTo: dayjs(`${month}-01`).endOf('month').format(DateUtil.DATE_FORMAT) };
  }

  static getSelectContractDate(key: string): { startTime: string; endTime: string } {
    const { dateFrom, dateTo } = DateUtil.getSelectDate(key);
    return { startTime: dateFrom, endTime: dateTo };
  }
}
