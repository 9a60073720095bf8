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

/** It isn't over: it can be cancelled, and will leave the list of its status by itself. */
export const isChaseOpen = (status: AddOrderStatus): boolean => status === AddOrderStatus.NOT_BEGIN || status === AddOrderStatus.PROCEEING;
