import dayjs from 'dayjs';
import { PAGE_SIZE } from '../../core/constants';
import { DateUtil } from '../../core/helpers/date-util';
import type { DwQuery, DwRecord } from '../../services/dw.provider';
import { RelationType } from '../master/relation-type';
import type { DepositOrder } from './deposit-form';

/** So long, the answer to an order may have been on its way. */
const A_MINUTE = 60_000;
/** Records have the servers' time of day, which is whole quarters of an hour away from the phone's. */
const QUARTER = 15 * A_MINUTE;
const UNPAID = 1;

/** Asks for the member's deposits of about the time when the order was made: the servers may have the day before, or after. */
export const depositsAround = ({ made }: DepositOrder): DwQuery => ({
  dateFrom: DateUtil.formatSub(1, made),
  dateTo: DateUtil.formatSub(-1, made),
  dwType: 1,
  dwStatus: null,
  relationType: RelationType.SELF,
  page: 1,
  pageSize: PAGE_SIZE,
});

/** Not every method tells its order's number: then it is known by its amount and time. What has no record may have to be paid. */
export function isHandled({ form, made }: DepositOrder, records: DwRecord[]): boolean {
  const { orderID } = (form.result ?? {}) as Partial<DwRecord>;
  const own = records.filter((record) =>
    orderID ? String(record.orderID) === String(orderID) : Number(record.requestAmount) === Number(form.ranAmount) && isOf(made, record),
  );
  // An equal one may have been given up before, or paid.
  const [newest] = own.sort((a, b) => b.createTime.localeCompare(a.createTime) || a.dwStatus - b.dwStatus);
  return newest?.dwStatus > UNPAID;
}

function isOf(made: number, { createTime }: DwRecord): boolean {
  const apart = Math.abs(dayjs(createTime).valueOf() - made) % QUARTER;
  return Math.min(apart, QUARTER - apart) < A_MINUTE;
}
