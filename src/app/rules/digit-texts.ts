/*
 * Writes the rules and the worked example that a member reads for each kind of digit play. Each
 * builder takes a zone, the places of the draw that a play looks at, and fills its size, places
 * and numbers into the sentences, so one builder serves plays of different lengths. The example's
 * bet and draw are made from the same sample numbers and must agree with the title. The functions
 * keep no state and return a new text on each call.
 */
import type { RuleText } from './play-config';
import { sum } from './totals';
import { danTuoBets, drawnAt, example, list, places, rule, type Zone } from './zone';

/**
 * `upTo(3)` is [1, 2, 3], a fresh array each time, so callers may reverse it in place.
 */
const upTo = (last: number): number[] => Array.from({ length: last }, (_, index) => index + 1);

/**
 * Picks 1 for the first place, 2 for the second and so on, which is why the matching draw is
 * `upTo(at.size)`.
 */
const onePerPosition = (at: Zone): string => list([...at.positions].map((position, index) => `${position}位选${index + 1}`));

export const direct = (at: Zone): RuleText => ({
  title: `${places(at.positions)}各选至少1个号码，与开奖号码的对应位置全部相同，即中奖。`,
  example: example(at, onePerPosition(at), upTo(at.size)),
});

/** Codes in at least `size` rows, every `size` rows making bets. */
export const directAnywhere = (at: Zone): RuleText => ({
  title: `在${places(at.draw)}中任选至少${at.size}位，每位选至少1个号码。其中${at.size}位与开奖号码的对应位置全部相同，即中奖。`,
  example: example(at, onePerPosition(at), upTo(at.size)),
});

/**
 * The digits after 输入 must form one valid bet, such as 123 for three places: a test reads them
 * from the example and places that bet.
 */
export const typedDirect = (at: Zone): RuleText => ({
  title: rule(at, `每注输入${at.size}个数字，与${drawnAt(at)}依次相同，即中奖。`),
  example: example(at, `输入${upTo(at.size).join('')}`, upTo(at.size)),
});

export const singlePosition = (at: Zone): RuleText => ({
  title: `${at.places(at.positions)}任选号码，每个号码1注。所选号码在同一位置开出，即中奖。`,
  example: example(at, `${at.places(at.positions[0])}选${at.numbers[0]}`, at.numbers.slice(0, 1)),
});

/** Each selection is also a bet on every shorter ending. */
export function endings(at: Zone): RuleText {
  // For the places 百十个 the bets are 百至个位, 十至个位 and 个位: three, as many as the zone's size. The last
  // place alone needs no range.
  const last = at.positions[at.size - 1];
  const bets = [...at.positions].map((first) => (first === last ? `${last}位` : `${first}至${last}位`));
  return {
    title: `${places(at.positions)}各选至少1个号码，每组号码有${at.size}注：${list(bets)}。哪一注与开奖号码相同，哪一注就中奖。`,
    example: example(at, onePerPosition(at), upTo(at.size), `${at.size}注全中`),
  };
}

/** 排列 when the order of the numbers makes another bet, 组合 when it doesn't. */
type BetKind = '排列' | '组合';

/**
 * The default sample is the zone's first numbers. A caller whose condition they don't meet must
 * pass its own: 组三 passes [1, 1, 2], which gives the sum 4 and the working 1+1+2=4. An empty
 * condition adds no clause to the title.
 */
export function sumOf(
  at: Zone,
  bets: BetKind,
  condition = '',
  numbers: readonly (string | number)[] = at.numbers.slice(0, at.size),
): RuleText {
  // Codes may be strings: '01' counts as 1 in the sum, while the working shown still prints 01.
  const total = sum(numbers.map(Number));
  return {
    title: rule(at, `选择和值，相加等于它的每种${bets}各算1注。${drawnAt(at)}相加等于所选和值${condition && `，且${condition}`}，即中奖。`),
    example: example(at, `选择和值${total}`, numbers, `${numbers.join('+')}=${total}`),
  };
}

/** Group plays don't take a number of one repeated digit. */
const notAllEqual = ({ size }: Zone): string => (size === 2 ? '2个数字不同' : `${size}个数字不全相同`);

export const groupSumOf = (at: Zone): RuleText => sumOf(at, '组合', notAllEqual(at));

/**
 * With three places the sample 1, 2, 3 has the span 3-1=2.
 */
export const spanOf = (at: Zone): RuleText => ({
  title: `选择跨度（最大与最小数字的差），符合它的每种排列各算1注。${drawnAt(at)}的跨度等于所选跨度，即中奖。`,
  example: example(at, `选择跨度${at.size - 1}`, upTo(at.size), `${at.size}-1=${at.size - 1}`),
});

/** Different codes, one for each position. */
export const allDifferent = (at: Zone): RuleText => ({
  title: rule(at, `选择至少${at.size}个号码，每${at.size}个号码1注。${drawnAt(at)}正好是这${at.size}个号码，顺序不限，即中奖。`),
  example: example(at, `选择${list(upTo(at.size))}`, upTo(at.size).reverse()),
});

/**
 * The keys of a sample given to `repeats` must be among these, since the count is looked up by
 * kind.
 */
const TIMES_DRAWN: Record<string, number> = { 单号: 1, 二重号: 2, 三重号: 3, 四重号: 4 };

/** A sample bet gives the codes of each kind; the kind says how often each of them is drawn. */
export function repeats(at: Zone, sample: Record<string, number[]>): RuleText {
  // For { 二重号: [1], 单号: [2, 3] } the bet reads 1个二重号和另外2个单号, 各 is added only for the two 单号, and
  // the sample draw is 1, 1, 2, 3. The order of the sample's keys is the order of the text.
  const kinds = Object.entries(sample).map(([kind, codes]) => ({ kind, codes, times: TIMES_DRAWN[kind] }));
  const bet = kinds.map(({ kind, codes }) => `${codes.length}个${kind}`).join('和另外');
  const drawn = kinds.map(({ kind, codes, times }) => `${kind}${codes.length > 1 ? '各' : ''}出现${times}次`).join('、');
  return {
    title: rule(at, `选择${kinds.map(({ kind }) => kind).join('和')}，每${bet}组成1注。${drawnAt(at)}中，${drawn}，顺序不限，即中奖。`),
    example: example(
      at,
      kinds.map(({ kind, codes }) => `${kind}选${list(codes)}`).join('，'),
      kinds.flatMap(({ codes, times }) => codes.flatMap((code) => Array<number>(times).fill(code))),
    ),
  };
}

export const twoPairs = (at: Zone): RuleText => ({
  title: rule(at, `选择至少2个号码，每2个号码1注。${drawnAt(at)}中，这2个号码各出现2次，顺序不限，即中奖。`),
  example: example(at, '选择1、2', [1, 1, 2, 2]),
});

/**
 * Two codes make two bets because either may be the pair: 1 and 2 cover both 1, 1, 2 and 1, 2, 2.
 */
export const pairAndOne = (at: Zone): RuleText => ({
  title: rule(at, `选择至少2个号码，每2个号码2注。${drawnAt(at)}只含其中2个号码，一个出现2次，另一个出现1次，顺序不限，即中奖。`),
  example: example(at, '选择1、2', [1, 2, 1]),
});

/**
 * 胆码 1 with 拖码 2 and 3 makes 4 bets; the draw 1, 2, 1 matches the one with 1 as the pair and 2
 * beside it.
 */
export const pairAndOneDanTuo = (at: Zone): RuleText => ({
  title: `选择1个胆码和至少1个拖码，胆码与每个拖码组成2注。${drawnAt(at)}只含胆码和其中1个拖码，一个出现2次，另一个出现1次，顺序不限，即中奖。`,
  example: example(at, '胆码选1，拖码选2、3', [1, 2, 1]),
});

/**
 * `slice(1)` drops 1 from the 拖码, as it is already the 胆码.
 */
export const allDifferentDanTuo = (at: Zone): RuleText => ({
  title: `${danTuoBets(at.size)}。${drawnAt(at)}正好是这${at.size}个号码，顺序不限，即中奖。`,
  example: example(at, `胆码选1，拖码选${list(upTo(at.size).slice(1))}`, upTo(at.size).reverse()),
});

/**
 * `toReversed` copies, so an array that a caller passes in stays as it was.
 */
export const typedGroup = (at: Zone, requirement: string, digits = upTo(at.size)): RuleText => ({
  title: rule(at, `每注输入${at.size}个数字，${requirement}。${drawnAt(at)}与所输数字相同，顺序不限，即中奖。`),
  example: example(at, `输入${digits.join('')}`, digits.toReversed()),
});

export const oneAmong = (at: Zone): RuleText => ({
  title: `选择1个胆码，含有它的每种组合各算1注。${drawnAt(at)}中有这个号码，且${notAllEqual(at)}，即中奖。`,
  example: example(at, '选择1', upTo(at.size).reverse()),
});

/** The chosen codes turn up somewhere, and others may stand beside them. */
export const contains = (at: Zone, codes: number): RuleText => ({
  title:
    codes === 1
      ? `选择至少1个号码，每个号码1注。${drawnAt(at)}中出现所选号码，即中奖。`
      : `选择至少${codes}个号码，每${codes}个不同号码1注。${drawnAt(at)}中，这${codes}个号码都出现，即中奖。`,
  example: example(at, `选择${list(upTo(codes))}`, upTo(codes)),
});

/**
 * Unlike `contains`, one code may make up the whole count: with 1 and 2 chosen, 1 drawn twice wins
 * although 2 is absent.
 */
export const totalOccurrences = (at: Zone, codes: number): RuleText => ({
  title: `选择至少${codes}个号码，每${codes}个不同号码1注。这${codes}个号码在${drawnAt(at)}中合计出现至少${codes}次，即中奖。`,
  example: example(at, `选择${list(upTo(codes))}`, Array<number>(codes).fill(1), `1出现${codes}次`),
});

export const occurrences = (at: Zone, times: number): RuleText => ({
  title: `选择至少1个号码，每个号码1注。所选号码在${drawnAt(at)}中出现至少${times}次，即中奖。`,
  example: example(at, '选择1', Array<number>(times).fill(1)),
});

/**
 * The sample draw suits a zone of two places: 6 is 大 and 7 is 单.
 */
export const bigSmallOddEven = (at: Zone): RuleText => ({
  title: `${places(at.positions)}各选大、小、单或双（5至9为大，0至4为小），与开奖号码的对应位置都相符，即中奖。`,
  example: example(at, `${at.positions[0]}位选大、${at.positions[1]}位选单`, [6, 7]),
});

/**
 * The limits hold for five digits only: sums run from 0 to 45, split evenly at 22 and 23.
 */
export const sumBigSmallOddEven = (at: Zone): RuleText => ({
  title: `把${drawnAt(at)}相加，23至45为总和大，0至22为总和小，奇数为总和单，偶数为总和双。与所选相符，即中奖。`,
  example: example(at, '选择总和大', [9, 8, 7, 6, 5], '9+8+7+6+5=35'),
});

/** Positions that never hold the same number have no tie. */
export function dragonTiger(at: Zone, onTie = ''): RuleText {
  // `at.places` is handed over without its object, so it must not rely on `this`.
  const [dragon, tiger] = [...at.positions].map(at.places);
  const tie = onTie && `；两位相同，${onTie}`;
  // Needs at least two numbers, the lower first. The sample draw puts the higher one on the
  // dragon's place, so 龙 wins.
  const [lower, higher] = at.numbers;
  return {
    title: `比较开奖号码的${dragon}和${tiger}：${dragon}大，选龙中奖；${tiger}大，选虎中奖${tie}。`,
    example: example(at, '选择龙', [higher, lower], `${higher}大于${lower}`),
  };
}
