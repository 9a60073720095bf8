/*
 * Bets go through one client that has entered as demo, while the test process itself draws the
 * issues and sets the clock of the platform it started. Builders make bodies that are accepted as
 * they stand, and a test then replaces single fields. What was charged or paid is read as a change
 * of the member's balance. The tests share one platform and one member, so those that bet draw a
 * new issue first.
 */
import assert from 'node:assert/strict';
import { after, before, mock, test } from 'node:test';
import dayjs from 'dayjs';
import lzma from 'lzma';
import { chipPlays } from './api/chip-plays.ts';
import { drumOf } from './api/draws.ts';
import { startPlatform, type Platform } from './platform.ts';
import { Client } from './test-client.ts';

let platform: Platform;
let client: Client;
before(async () => {
  platform = await startPlatform();
  client = await new Client(platform.url).enter('demo');
});
after(() => platform.close());

/**
 * Bets travel as the hex digits of their LZMA-compressed text, so betNum has to unpack to the same
 * numbers that originalBetNum or orgNum shows in plain.
 */
const pack = (text: string) => Buffer.from(lzma.compress(text, 3)).toString('hex');

/** A new issue with all its time before it. */
function freshIssue(lotteryID: string, openCode?: string): string {
  // Drawing ends the issue that was on sale. Without it a test could begin seconds before the
  // issue closes and be refused as late.
  platform.draw(lotteryID, openCode);
  return drumOf(platform, lotteryID).onSale().issueNO;
}

/** Two digits at one position of a five-digit draw, at 0.2 yuan each. */
const official = (more: object) => ({
  ...{ betCount: 2, betAmount: 0.4, bonusAmount: 0.98, lotteryID: 'cqssc', lotteryName: '重庆时时彩' },
  ...{ gameID: 'ssc1xdwd', gameName: '定位胆', originalBetNum: '||3,4||', betNum: pack('||3,4||'), subID: '' },
  ...{ endTime: '', multiCount: 2, mode: 1960, unit: 0.1 },
  ...more,
});
/**
 * One chip bet whose numbers agree: 1 bet at a multiple of 50 and a unit of 1 stakes 50, and 490
 * is 9.8 times that.
 */
const chips = (more: object) => ({
  ...{ betAmount: 50, betCount: 1, orgNum: '7', betNum: pack('7'), bonusAmount: 490, gameID: 'ssc1stdwd' },
  ...{ lotteryID: 'cqssc', mode: 1960, multiCount: 50, subID: '', unit: 1 },
  ...more,
});

const balance = async () => (await client.userInfo()).balanceAmount;
const refusal = async (path: string, body: unknown) => (await client.ask('POST', path, body)).errorMessage;

test('a bet is charged once and paid once when it wins', async () => {
  const issueNO = freshIssue('cqssc');
  const start = await balance();
  assert.equal(await refusal('app/order', [official({ issueNO })]), undefined);
  assert.equal(await refusal('app/order/credit', [chips({ issueNO })]), undefined);
  assert.equal(await balance(), Math.round((start - 50.4) * 1000) / 1000);
  platform.draw('cqssc', '7,1,3,0,0');
  // One of the two digits pays 0.98 at a multiple of 2, the chips pay their odds.
  assert.equal(await balance(), Math.round((start - 50.4 + 1.96 + 490) * 1000) / 1000);
  platform.draw('cqssc', '7,1,3,0,0');
  assert.equal(await balance(), Math.round((start - 50.4 + 1.96 + 490) * 1000) / 1000);
});

test('where nobody can bet on a tie, a tie cancels the bet and its stake comes back', async () => {
  const { minBonus, minMode } = (await client.ask('GET', 'app/cty/config/cqssc')).items.games.sscqw2wqnewlh;
  const issueNO = freshIssue('cqssc');
  const start = await balance();
  const dragon = { gameID: 'sscqw2wqnewlh', originalBetNum: '龙', betNum: pack('龙'), betCount: 1, betAmount: 0.2 };
  // The bonus is quoted for minMode, so it is scaled to mode 1960 and to the unit of 0.1. The
  // multiple of 2 stays out of it, as with the 0.98 above.
  const bonusAmount = (0.1 * minBonus * 1960) / minMode;
  assert.equal(await refusal('app/order', [official({ ...dragon, bonusAmount, issueNO })]), undefined);
  platform.draw('cqssc', '3,3,0,1,2');
  assert.equal(await balance(), start);
});

test('bets that are late, foreign, miscounted or too dear are refused whole', async () => {
  const foreign = freshIssue('xjssc');
  // Read before the next line draws cqssc, so this issue is closed by the time the bets arrive.
  const late = drumOf(platform, 'cqssc').onSale().issueNO;
  const issueNO = freshIssue('cqssc');
  const start = await balance();
  // Several bodies agree in themselves, so that it isn't their arithmetic that refuses them. Mode
  // 2000 comes with its matching bonus, 0.98 * 2000 / 1960 = 1, the multiple of 200000 with its
  // stake, 2 * 200000 * 0.1 = 40000, and the negative bet has stake, multiple and bonus all below
  // zero.
  const cases: [body: object, path?: string][] = [
    [official({ issueNO: foreign })],
    [official({ issueNO: late })],
    [official({ issueNO: null })],
    [official({ issueNO, betNum: pack('||3,5||') })],
    [official({ issueNO, betNum: '||3,4||' })],
    [official({ issueNO, betCount: 1, betAmount: 0.2 })],
    [official({ issueNO, betAmount: 0.2 })],
    [official({ issueNO, bonusAmount: 9.8 })],
    [official({ issueNO, mode: 2000, bonusAmount: 1 })],
    [official({ issueNO, multiCount: 200000, betAmount: 40000 })],
    [official({ issueNO, lotteryID: 'wfssc' })],
    [chips({ issueNO, bonusAmount: 500 }), '/credit'],
    [chips({ issueNO, orgNum: '12', betNum: pack('12') }), '/credit'],
    [chips({ issueNO, betAmount: -50, multiCount: -50, bonusAmount: -490 }), '/credit'],
  ];
  for (const [body, path = ''] of cases) {
    // A valid bet goes first in the same request. If it were accepted while the bad one is
    // refused, its stake would show in the balance at the end.
    const good = path ? chips({ issueNO }) : official({ issueNO });
    assert.ok(await refusal(`app/order${path}`, [good, body]), JSON.stringify(body));
  }
  assert.equal(await balance(), start);
});

test('an issue takes bets until its clock has run out, and tests can ask for the answer that comes then', async () => {
  const lotteryID = 'tjssc';
  const issueNO = freshIssue(lotteryID);
  const errorCode = async () => (await client.ask('POST', 'app/order', [official({ issueNO, lotteryID })])).errorCode;
  platform.fault('POST app/order', { code: 22003, times: 1 });
  assert.equal(await errorCode(), 22003);

  // The server reads its clock somewhere between these two moments. Counting from the earlier one
  // gives a time still inside the issue; counting from the later one, plus a second for rounding,
  // gives a time past its end.
  const asked = Date.now();
  const { countDownSeconds } = (await client.ask('GET', `app/issue/info/${lotteryID}`)).items.nextIssue;
  const answered = Date.now();
  for (const [now, code] of [
    [asked + countDownSeconds * 1000, undefined],
    [answered + (countDownSeconds + 1) * 1000, 22003],
  ] as const) {
    // Just Date is replaced, so real timers go on during the request. The platform runs in this
    // process and sees the same time.
    mock.timers.enable({ apis: ['Date'], now });
    const given = await errorCode();
    // The clock is set right before the assertion, so a failure can't leave later tests in the
    // wrong time.
    mock.timers.reset();
    assert.equal(given, code);
  }
});

test('the animals of Mark Six change their numbers when the lunar year does, in the odds and for what is drawn', async () => {
  for (const [moment, animal] of [
    ['2027-02-05T23:59:59+08:00', '马'],
    ['2027-02-06T00:00:00+08:00', '羊'],
    ['2030-02-02T23:59:59+08:00', '鸡'],
    ['2030-02-03T00:00:00+08:00', '狗'],
  ]) {
    mock.timers.enable({ apis: ['Date'], now: new Date(moment) });
    const { items } = await client.ask('GET', 'app/cty/credit/config/hk6');
    // Of the seven numbers drawn only 13 belongs to 01,13,25,37,49, so the bet hits just when the
    // animal holds those numbers at this moment.
    const wins = chipPlays.mark6.texiao.hits([[animal]], ['02', '03', '04', '05', '06', '07', '13']) === 1;
    mock.timers.reset();
    const odds = items.games.texiao.oddsList.find(({ oddsCode }: { oddsCode: string }) => oddsCode === animal);
    assert.deepEqual([odds.oddsName, wins], ['01,13,25,37,49', true], moment);
  }
});

/** A chase of three issues, at 0.2 yuan and its multiples. */
function chase(more: object = {}) {
  const issues = drumOf(platform, 'cqssc').upcoming().slice(0, 3);
  // Two digits at a unit of 0.1 cost 0.2 a multiple, so the issues take 0.2, 0.4 and 0.6, together
  // 1.2.
  const addInfos = issues.map((issue, index) => ({ ...issue, multiCount: index + 1, betAmount: 0.2 * (index + 1), isChecked: true }));
  const orders = [official({ issueNO: issues[0].issueNO })];
  return { addInfos, lotteryID: 'cqssc', overType: 1, orders, ...more };
}

test('a chase is charged whole; what a win or a cancel leaves unplayed comes back', async () => {
  freshIssue('cqssc');
  const start = await balance();
  const [first, ...others] = chase().addInfos;
  assert.ok(await refusal('app/order/add', chase({ addInfos: [{ ...first, betAmount: 0.1 }, ...others] })));
  assert.equal(await refusal('app/order/add', chase()), undefined);
  assert.equal(await balance(), Math.round((start - 1.2) * 1000) / 1000);
  // The 4 in third place wins 0.98 on the first issue, at a multiple of 1. The chase ends there,
  // so of the 1.2 paid in advance 0.4 and 0.6 return and 0.2 stays spent.
  platform.draw('cqssc', '0,0,4,0,0');
  assert.equal(await balance(), Math.round((start - 0.2 + 0.98) * 1000) / 1000);
});

test('the bets of a chase join the list one by one, each on top when it is placed', async () => {
  const dateTo = dayjs().format('YYYY-MM-DD');
  const query = { dateFrom: dateTo, dateTo, lotteryID: 'cqssc', orderStatus: null, relationType: 1, page: 1, pageSize: 20 };
  const listed = async () => {
    const { items } = await client.ask('POST', 'app/order/list', query);
    return items.filter(({ betNum }: any) => betNum === '||3,4||').map(({ issueNO }: any) => issueNO);
  };

  const issueNO = freshIssue('cqssc');
  await refusal('app/order/add', chase());
  await refusal('app/order', [official({ issueNO })]);
  const before = await listed();
  // The chase covers three issues, yet just its first bet is listed, below the single bet placed
  // after it.
  assert.deepEqual(before.slice(0, 2), [issueNO, issueNO]);
  platform.draw('cqssc', '0,0,0,0,0');
  const next = drumOf(platform, 'cqssc').onSale().issueNO;
  assert.deepEqual((await listed()).slice(0, 3), [next, issueNO, issueNO]);

  const { items: chases } = await client.ask('POST', 'app/order/add/list', query);
  await client.ask('PUT', `app/order/add/revoke/${chases[0].addOrderID}`);
  assert.deepEqual((await listed()).slice(0, 3), [next, issueNO, issueNO]);
});
