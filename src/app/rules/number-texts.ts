/** The rules of draws that hold every number once. */

import type { RuleText } from './play-config';
import { danTuoBets, drawnAt, example, list, rule, type Zone } from './zone';

/** One bet as a player types it. */
export interface TypedBet {
  instruction: string;
  sample: string;
}

const sampleOf = (at: Zone, picks = at.size) => at.numbers.slice(0, picks);

/** One number from each row; a row is a position of the draw or the next ticked one. */
export const inOrder = (at: Zone, rows = [...at.positions].map((position) => at.places(position))): RuleText => ({
  title: rule(
    at,
    `${list(rows)}各选至少1个号码，每注的号码各不相同。与${at.ticked ? `${drawnAt(at)}依次` : '开奖号码的对应位置全部'}相同，即中奖。`,
  ),
  example: example(at, list(rows.map((row, index) => `${row}选${at.numbers[index]}`)), sampleOf(at)),
});

export const typedInOrder = (at: Zone, { instruction, sample }: TypedBet): RuleText => ({
  title: rule(at, `${instruction}。与${drawnAt(at)}依次相同，即中奖。`),
  example: example(at, `输入${sample}`, sampleOf(at)),
});

/** The picks are among the numbers drawn or, when there are more picks than those, hold all of them. */
function amongDrawn(at: Zone, picks: number, instruction: string, bet: string): RuleText {
  const drawn = at.size === at.draw.length ? '开奖号码' : drawnAt(at);
  const chosen = picks === 1 ? '所选号码' : `这${picks}个号码，顺序不限`;
  const wins = picks > at.size ? `这${picks}个号码包含全部${at.size}个${drawn}` : `${drawn}包含${chosen}`;
  return {
    title: `${instruction}。${wins}，即中奖。`,
    example: example(at, bet, sampleOf(at, Math.min(picks, at.size)).toReversed()),
  };
}

export const inAnyOrder = (at: Zone, picks = at.size): RuleText =>
  amongDrawn(at, picks, `选择至少${picks}个号码，每${picks === 1 ? '' : picks}个号码1注`, `选择${list(sampleOf(at, picks))}`);

export const danTuoInAnyOrder = (at: Zone, picks = at.size): RuleText =>
  amongDrawn(at, picks, danTuoBets(picks), `胆码选${at.numbers[0]}，拖码选${list(sampleOf(at, picks).slice(1))}`);

export const typedInAnyOrder = (at: Zone, picks: number, { instruction, sample }: TypedBet): RuleText =>
  amongDrawn(at, picks, instruction, `输入${sample}`);
