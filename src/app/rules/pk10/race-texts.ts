/*
 * Names the places of a race and writes rule texts about them. A zone comes from a mask, with
 * titled or numbered places, or from the number of places a player ticks. The list of cars sets
 * how many places the race has, so six cars cut the names off after 六.
 */
import type { Codes } from '../lottery-util';
import type { TypedBet } from '../number-texts';
import type { RuleText } from '../play-config';
import { example, list, tickedZone, zone, type DrawStyle, type Zone } from '../zone';

const TITLED_PLACES = '冠亚季四五六七八九十';
const NUMBERED_PLACES = '一二三四五六七八九十';
const TITLES: Record<string, string> = { 冠: '冠军', 亚: '亚军', 季: '季军' };

/** Five places or more are a run. */
function placeNames(positions: string): string {
  // 冠 turns into 冠军, while 四 has no title and turns into 第四名.
  const names = [...positions].map((position) => TITLES[position] ?? `第${position}名`);
  // From five names on, only the first and last are written, so a gap between them would not show
  // in the text.
  return names.length < 5 ? list(names) : `${names[0]}至${names.at(-1)}`;
}

const style = (cars: Codes): DrawStyle => ({ numbers: cars, places: placeNames });

export const titledPlaces = (cars: Codes, mask: string): Zone => zone(TITLED_PLACES.slice(0, cars.length), mask, style(cars));

export const numberedPlaces = (cars: Codes, mask: string): Zone => zone(NUMBERED_PLACES.slice(0, cars.length), mask, style(cars));

export const tickedPlaces = (cars: Codes, size: number): Zone => tickedZone(NUMBERED_PLACES.slice(0, cars.length), size, style(cars));

/** Cars written one after another. */
export function typedCars({ numbers, size }: Zone): TypedBet {
  // Three cars give 010203 or 123, depending on how the codes are written. The width is read from
  // the first code, so all codes need the same one.
  const sample = numbers.slice(0, size).join('');
  const digits = numbers[0].length;
  return { instruction: `每注输入${size}个不同号码，每个写${digits}位，连成${sample.length}位数字`, sample };
}

/** Every side wins with cars of its own. */
export function sides(at: Zone, carsOf: Readonly<Record<string, Codes>>): RuleText {
  // The example uses the first car of the first side, so carsOf needs at least one side or this
  // line throws.
  const [[firstSide, [winner]]] = Object.entries(carsOf);
  const wins = Object.entries(carsOf).map(([side, cars]) => `是${list(cars)}，选${side}中奖`);
  return {
    title: `${at.places(at.positions)}${wins.join('；')}。`,
    example: example(at, `选择${firstSide}`, [winner]),
  };
}
