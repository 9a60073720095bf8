export enum OrderStatus {
  ALL = -1,
  UNDRAW = 1,
  LOSE,
  WIN,
  REVOKE,
}

/** Of a chase: a plan of bets over several issues. */
export enum AddOrderStatus {
  ALL = -1,
  NOT_BEGIN = 1,
  PROCEEING,
  OVER,
  REVOKE,
}
