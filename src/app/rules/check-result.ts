/** What the checks read of a play's server configuration. */
export interface PrizeConfig {
  /** Prize of one bet at unit 1 and mode `minMode`. */
  minBonus: number;
  minMode: number;
  oddsList?: readonly { oddsName: string; odds: number }[] | null;
}

export interface CheckInput {
  gameConfig: PrizeConfig;
  /** Codes joined by ",", rows by "|", an empty row leaving an empty part; or the typed entries joined by ",". */
  betNum?: string | null;
  /** The position boxes as "1" or "0", joined by ","; empty until one is touched. */
  subID?: string | null;
  multiCount: number | null;
  mode: number;
  unit: number;
}

export interface CheckResult {
  /** False only when the selection breaks a rule of the play. */
  success: boolean;
  /** "success", empty while the selection is too small for a bet, or the broken rule. */
  errorMessage: string;
  betCount: number;
  betAmount: number;
  /** The prize of one winning bet. */
  bonusAmount: number;
}

export interface SaveCheckResult {
  success: boolean;
  errorMessage: string;
  /**
   * The numbers the order carries. A typed play may have dropped entries that its select check counted:
   * the same select check on these numbers gives the count and amount to charge.
   */
  betNum: string;
}

export type SelectCheck = (input: CheckInput) => CheckResult;
export type SaveCheck = (input: Pick<CheckInput, 'betNum'>) => SaveCheckResult;
