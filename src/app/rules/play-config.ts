import type { SaveCheck, SelectCheck } from './check-result';
import type { Codes } from './lottery-util';

export enum KeyboardType {
  /** Rows of codes with the row tools 全 大 小 单 双 清. */
  NORMAL = 0,
  /** A text area for typed numbers. */
  INPUT = 1,
  /** Rows of text buttons without tools. */
  BUTTON = 2,
}

/** The set of positions that a play's check boxes offer. */
export enum SubType {
  FIVE = 0,
  TEN = 1,
  SIX = 2,
}

export interface DigitRow {
  title: string;
  /** Absent in the one row of a typed play, titled "input". */
  codes?: Codes;
  /** Most codes the row takes; the select check enforces it. */
  max?: number;
}

export interface RuleText {
  title: string;
  example: string;
}

export interface PlayConfig {
  type: KeyboardType;
  digits: readonly DigitRow[];
  desc: RuleText;
  /** The play shows position check boxes. */
  check?: boolean;
  /** A row takes one code only. */
  mutex?: boolean;
  /** FIVE when absent. */
  subType?: SubType;
  onSelectCheck: SelectCheck;
  onSaveCheck: SaveCheck;
}

/** The plays of a lottery family by play key. */
export type PlayCatalogue = Readonly<Record<string, PlayConfig>>;

export interface GameContext extends Omit<PlayConfig, 'type'> {
  keyboardType: KeyboardType;
  check: boolean;
  mutex: boolean;
}
