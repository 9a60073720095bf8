/** Bets on casino platforms. Each kind has fields of its own; they are shown as the server writes them. */
type Amount = number | string;
type Flag = number | string | boolean;

interface AgOrderDetail {
  billNO: string;
  /** As the platform names it. */
  gameType: string;
  /** 1 once the bet has been paid out. */
  flag: Flag;
}

export interface AgSlotOrderDetail extends AgOrderDetail {
  gameName: string;
  validAccount: Amount;
  cusAccount: Amount;
  srcAmount: Amount;
  billTime: string;
  reckonTime: string;
}

export interface AgYoplayOrderDetail extends AgSlotOrderDetail {
  gameCode: string;
  dstAmount: Amount;
}

export interface AgRoundOrderDetail extends AgOrderDetail {
  gameName: string;
  tableCode: string;
  gamePlayName: string;
  betAmount: Amount;
  netAmount: Amount;
  beforeCredit: Amount;
  betTime: string;
  recalcuTime: string;
}

/** Its texts are lists of items, of which single ones are shown. */
export interface AgSportOrderDetail extends AgOrderDetail {
  competition: string;
  odds: string;
  selection: string;
  market: string;
  simplifiedResult: string;
  validAccount: Amount;
  cusAccount: Amount;
  billTime: string;
  reckonTime: string;
}

export interface AgHunterOrderDetail {
  billID: string;
  time: string;
  roomID: number | string;
  roomBet: Amount;
  hunted: Flag;
  fishCost: Amount;
  fishID: number | string;
  fishType: string;
  fishLife: number | string;
  cannonCost: Amount;
  cannonBoost: number | string;
  /** 0 no, 1 yes. */
  bombFish: number;
  userCashPay: Amount;
  userCashEarn: Amount;
  userCashDelta: Amount;
  userCashBefore: Amount;
  userCashCurrent: Amount;
}

export type CasinoOrderDetail = AgSlotOrderDetail | AgYoplayOrderDetail | AgRoundOrderDetail | AgSportOrderDetail | AgHunterOrderDetail;
/** A row of the history knows part of the same. */
export type CasinoOrderRow = Partial<CasinoOrderDetail>;

export interface CasinoOrderDetailQuery {
  pfType: string;
  gameType: string;
  orderID: string;
}
