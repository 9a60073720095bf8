import { isRecord } from '../../core/door';
import { sameCode } from '../../core/helpers/numbers';
import { hexToStr, strToHex } from '../../core/helpers/text';
import type { PayPageType, PayType, PayTypeGroup } from '../../services/pay.provider';

/** What a deposit page is told of its method. It travels in the page's address, which anybody can write. */
export interface PayPageArg {
  pfID: string | number;
  pfName?: string;
  type: string;
  max?: number;
  min?: number;
  fee?: number;
  maxFee?: number | null;
  minFee?: number | null;
  randomDecimal?: number | string;
  extraAmount?: number;
  payTypeName?: string;
  payTypeGroupName?: string;
  remark?: string | number | null;
}

/** What the server left out stays out. */
export function writePayPageArg(method: PayType, { payTypeGroupName }: PayTypeGroup): string {
  const arg: PayPageArg = {
    pfID: method.pfID,
    pfName: method.pfName,
    type: method.payTypeCode,
    max: method.maxDepositAmount,
    min: method.minDepositAmount,
    fee: method.depositFee,
    maxFee: method.maxDepositFeeAmount,
    minFee: method.minDepositFeeAmount,
    randomDecimal: method.randomDecimal,
    extraAmount: method.extraAmount,
    payTypeName: method.payTypeName,
    payTypeGroupName,
    remark: method.remark,
  };
  return strToHex(JSON.stringify(arg));
}

/** Whether it is exactly what the list makes of one of its methods. */
export const isOffered = (arg: string | undefined, pageType: PayPageType, groups: readonly PayTypeGroup[]): boolean =>
  groups.some((group) => group.payTypes.some((method) => method.pageType === pageType && writePayPageArg(method, group) === arg));

/** The same method by its present terms, which are its own in each group; null once it is closed. */
export function offeredNow(shown: PayPageArg, pageType: PayPageType, groups: readonly PayTypeGroup[]): PayPageArg | null {
  const ownFirst = [...groups.filter(({ payTypeGroupName }) => payTypeGroupName === shown.payTypeGroupName), ...groups];
  const isSame = (method: PayType) =>
    method.pageType === pageType && sameCode(method.pfID, shown.pfID) && method.payTypeCode === shown.type;
  const [now] = ownFirst.flatMap((group) => group.payTypes.filter(isSame).map((method) => writePayPageArg(method, group)));
  return readPayPageArg(now);
}

/** Null for what names no method. */
export function readPayPageArg(arg: string | undefined): PayPageArg | null {
  try {
    const read: unknown = JSON.parse(hexToStr(arg ?? ''));
    return isRecord(read) && Object.values(read).every((value) => typeof value !== 'object' || value === null)
      ? (read as unknown as PayPageArg)
      : null;
  } catch {
    return null;
  }
}
