/** How a chip play's odds items are drawn. */
export enum FdKeyboardType {
  /** A grid of balls. */
  NORMAL = 0,
  BUTTON = 1,
  /** One card for each set of numbers. */
  ORDERS = 2,
  /** One card for each zodiac. */
  ZODIAC = 3,
}

export interface FdGameCatalogEntry {
  /** The chip play's id. */
  value: string;
  name: string;
  type: FdKeyboardType;
  /** The server's plays whose odds are shown together, in this order. */
  gamesIDs: readonly string[];
}

export interface FdGameGroup {
  groupID: string;
  groupName: string;
  games: readonly FdGameCatalogEntry[];
}

export interface FdOdds {
  oddsCode: string;
  oddsName: string;
  /** At the play's `minMode`. */
  odds: number;
}

/** One play of the server's credit configuration, with the id it is listed under. */
export interface FdServerGame {
  gameID: string;
  gameName: string;
  minMode: number;
  maxMode: number;
  oddsList: readonly FdOdds[];
}

/** A chip play together with what the server lets members bet on. */
export interface FdPlayQuery {
  games: readonly FdServerGame[];
  lotteryGroupID: string;
  gameID: string | null;
}

export interface FdKeyboardItem extends FdOdds {
  /** The odds at the chosen prize mode. */
  cOdds: number;
  status: boolean;
  gameID: string;
  color?: string;
  /** The stake, while the item is selected. */
  betAmount?: number | null;
}

export interface FdKeyboardGroup {
  title: string;
  type: FdKeyboardType;
  keyboards: FdKeyboardItem[];
}
