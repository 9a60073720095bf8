/*
 * Provides the builders from which lottery catalogues are put together. Rows go into keyboard,
 * buttons or typed, which return a play, and withPrefix and withFlags then rename or mark the
 * plays of a whole catalogue. Both work on new objects through mapEntries, so the catalogue passed
 * in keeps its keys and plays.
 */
import type { SaveCheck, SelectCheck } from './check-result';
import { saveBetNum } from './checks/save-checks';
import type { Codes } from './lottery-util';
import { KeyboardType, type DigitRow, type PlayCatalogue, type PlayConfig, type RuleText } from './play-config';

export const row = (title: string, codes: Codes): DigitRow => ({ title, codes });

/** One row for each position, named by one character. */
export const positionRows = (positions: string, codes: Codes): DigitRow[] => [...positions].map((position) => row(position, codes));

export const danTuoRows = (maxDan: number, codes: Codes, [dan, tuo] = ['胆码', '拖码']): DigitRow[] => [
  { title: dan, codes, max: maxDan },
  { title: tuo, codes },
];

/**
 * Plays made by tapping share saveBetNum as their save check; typed plays have to bring their own.
 */
const tapped = (type: KeyboardType) => (digits: readonly DigitRow[], onSelectCheck: SelectCheck, desc: RuleText) => ({
  type,
  digits,
  desc,
  onSelectCheck,
  onSaveCheck: saveBetNum,
});

export const keyboard = tapped(KeyboardType.NORMAL);
export const buttons = tapped(KeyboardType.BUTTON);

export const typed = (onSelectCheck: SelectCheck, onSaveCheck: SaveCheck, desc: RuleText): PlayConfig => ({
  type: KeyboardType.INPUT,
  digits: [{ title: 'input' }],
  desc,
  onSelectCheck,
  onSaveCheck,
});

/** Builds a catalogue when a lottery first needs it, and only once. */
export function catalogue(build: () => PlayCatalogue): () => PlayCatalogue {
  let plays: PlayCatalogue | undefined;
  return () => (plays ??= build());
}

/**
 * If change returned one key for two plays, the later one would replace the earlier.
 */
const mapEntries = (plays: PlayCatalogue, change: (key: string, play: PlayConfig) => [string, PlayConfig]) =>
  Object.fromEntries(Object.entries(plays).map(([key, play]) => change(key, play)));

export const withPrefix = (prefix: string, plays: PlayCatalogue): PlayCatalogue => mapEntries(plays, (key, play) => [prefix + key, play]);

/**
 * The flags are spread last, so they override what a play has set for itself.
 */
export const withFlags = (flags: Pick<PlayConfig, 'check' | 'mutex' | 'subType'>, plays: PlayCatalogue): PlayCatalogue =>
  mapEntries(plays, (key, play) => [key, { ...play, ...flags }]);
