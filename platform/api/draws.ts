import dayjs from 'dayjs';
import type { World } from '../world.ts';
import { Page, refuse, text, type MemberCall, type Routes } from './call.ts';
import { familyOf } from './families.ts';
import { lotteryGroups, type Lottery } from './lotteries.ts';
import { TIME } from './members.ts';
import { seeded } from './numbers.ts';

/** Issues, which are open for a while and then drawn, and what was drawn before. */
export const draws: Routes = {
  'GET app/issue/info/:lotteryID': (call) => drumOf(call, call.params.lotteryID).issueInfo(),
  'GET app/issue/infos/:lotteryID': (call) => drumOf(call, call.params.lotteryID).upcoming(),
  'GET app/open_code/list': ({ world }) => [...world.state(drums).values()].map((drum) => drum.past(1)[0]),
  'POST app/open_code/hist': (call) => new Page(drumOf(call, text(call.body, 'lotteryID')).past(HISTORY), call.body),
};

const DAY = 24 * 3600;
/** Days begin and end where this runs, as in all records. In seconds. */
const TIME_ZONE = -new Date().getTimezoneOffset() * 60;
const HISTORY = 240;
const RECENT = 10;
const UPCOMING = 120;
/** So many milliseconds before its draw an issue is closed, and its clock has run out. A new one still shows its whole time. */
const CLOSES_BEFORE = 900;

/** Lotteries of their own time: bets on this one stay open all day. */
const longDraws: Partial<Record<string, number>> = { pl3: DAY };

export interface Drawn {
  lotteryID: string;
  issueNO: string;
  openCode: string;
  /** The issue that can be bet on from now on. */
  nextIssueNO: string;
}

/** Who wants to know what has been drawn, as soon as everybody was told. */
export const drawListeners = () => new Set<(drawn: Drawn) => void>();

/** How issues are numbered: by their day and their place in it, or one after the other. */
const numberings: ((day: string, inDay: string, issue: number) => string)[] = [
  (day, inDay) => `${day}-${inDay}`,
  (day, inDay) => day + inDay,
  (day, inDay) => day.slice(2) + inDay,
  (_, __, issue) => String(issue),
];

/** Draws one lottery, again and again. Its numbers follow from the issue, and the issue from the clock. */
class Drum {
  readonly #world: World;
  readonly #lottery: Lottery;
  readonly #seconds: number;
  readonly #offset: number;
  readonly #numbering: (typeof numberings)[number];
  /** Numbers that somebody wished for. */
  readonly #wished = new Map<number, string>();
  /** The issue that can be bet on, counted from 1970. */
  #open: number;
  #closes: number;
  #timer?: NodeJS.Timeout;

  constructor(world: World, lottery: Lottery, index: number) {
    this.#world = world;
    this.#lottery = lottery;
    this.#seconds = longDraws[lottery.lotteryID] ?? familyOf(lottery.lotteryGroupID).seconds;
    this.#numbering = numberings[index % numberings.length];
    // Lotteries don't all draw at the same moment.
    this.#offset = TIME_ZONE + index * 17;
    const now = Date.now() / 1000 + this.#offset;
    this.#open = Math.floor(now / this.#seconds);
    this.#closes = Date.now() + ((this.#open + 1) * this.#seconds - now) * 1000;
    this.#wait();
  }

  /** Closes the open issue, draws it and tells everybody. */
  draw(openCode?: string): void {
    if (openCode) this.#wished.set(this.#open, openCode);
    this.#open++;
    this.#closes = Date.now() + this.#seconds * 1000;
    this.#wait();
    this.#world.push.send({ type: 'ISSUE_UPDATE', message: this.issueInfo() });
    const [{ lotteryID, issueNO, openCode: drawn }] = this.past(1);
    for (const tell of this.#world.state(drawListeners))
      tell({ lotteryID, issueNO, openCode: drawn, nextIssueNO: this.#number(this.#open) });
  }

  /** The issue that can be bet on, and for how many milliseconds. */
  onSale(): { issueNO: string; left: number } {
    return { issueNO: this.#number(this.#open), left: this.#closes - CLOSES_BEFORE - Date.now() };
  }

  /** The issue that could be bet on at a moment of the past, as it was drawn. */
  issueAt(time: number): { issueNO: string; openCode: string; drawnAt: number } {
    const issue = Math.floor((time / 1000 + this.#offset) / this.#seconds);
    const drawnAt = ((issue + 1) * this.#seconds - this.#offset) * 1000;
    return { issueNO: this.#number(issue), openCode: this.#code(issue), drawnAt };
  }

  issueInfo() {
    const { lotteryID, lotteryGroupID, lotteryName } = this.#lottery;
    const openCodes = this.past(RECENT);
    const [{ issueNO, openCode }] = openCodes;
    return {
      lottery: { lotteryID, lotteryGroupID, lotteryName },
      issue: { issueNO, openCode, lotteryID },
      nextIssue: {
        issueNO: this.#number(this.#open),
        countDownSeconds: Math.max(Math.floor(this.onSale().left / 1000), 0),
        totalSeconds: this.#seconds,
      },
      openCodes,
    };
  }

  /** The newest draws, newest first. */
  past(count: number) {
    const { lotteryID, lotteryGroupID, lotteryName, imgURL } = this.#lottery;
    return Array.from({ length: count }, (_, index) => {
      const issue = this.#open - 1 - index;
      return { issueNO: this.#number(issue), openCode: this.#code(issue), lotteryID, lotteryGroupID, lotteryName, imgURL };
    });
  }

  /** The open issue and those after it. */
  upcoming() {
    return Array.from({ length: UPCOMING }, (_, index) => ({
      issueNO: this.#number(this.#open + index),
      endTime: dayjs(this.#closes + index * this.#seconds * 1000).format(TIME),
    }));
  }

  #code(issue: number): string {
    const { lotteryID, lotteryGroupID } = this.#lottery;
    // Lotteries of a family stand side by side: each has its rare draws at another time.
    const turn = issue + Math.floor(seeded(lotteryID)() * 1000);
    const { draw } = familyOf(lotteryGroupID);
    return this.#wished.get(issue) ?? draw(seeded(`${lotteryID} ${issue}`), turn).join();
  }

  #number(issue: number): string {
    const time = issue * this.#seconds;
    const day = new Date(time * 1000).toISOString().slice(0, 10).replaceAll('-', '');
    const inDay = Math.floor((time % DAY) / this.#seconds) + 1;
    return this.#numbering(day, String(inDay).padStart(4, '0'), issue);
  }

  #wait(): void {
    clearTimeout(this.#timer);
    this.#timer = setTimeout(() => this.draw(), this.#closes - Date.now()).unref();
  }
}

const drums = (world: World) =>
  new Map(
    lotteryGroups
      .flatMap(({ lotteries }) => lotteries)
      .filter(({ enableStatus, casinoPfCode }) => enableStatus === 1 && !casinoPfCode)
      .map((lottery, index) => [lottery.lotteryID, new Drum(world, lottery, index)]),
  );

export function drumOf({ world }: Pick<MemberCall, 'world'>, lotteryID: string): Drum {
  return world.state(drums).get(lotteryID) ?? refuse('该彩种维护中，请稍候再试！');
}

/** Draws a lottery before its time, with these numbers if there are any. */
export function drawNow(world: World, lotteryID: string, openCode?: string): void {
  drumOf({ world }, lotteryID).draw(openCode);
}
