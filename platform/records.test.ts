/*
 * Runs one platform on a free port and checks over HTTP that separate lists and reports agree
 * about the same members. The time zone is set before the platform starts, because the days in the
 * queries are local days. One login as demo is shared, and the tests run in turn on the same data,
 * so bets that one of them cancels stay cancelled for the next. Helpers gather a list page by page
 * and add up its columns.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import dayjs from 'dayjs';
import { startPlatform, type Platform } from './platform.ts';
import { Client } from './test-client.ts';

// Right after midnight a running chase belongs to two days: here it is always noon.
const east = 12 - new Date().getUTCHours();
// Zones named Etc/GMT carry the opposite sign: at 20:00 UTC `east` is -8, and Etc/GMT+8 runs eight
// hours behind UTC, which makes it 12 o'clock.
process.env['TZ'] = `Etc/GMT${east < 0 ? '+' : '-'}${Math.abs(east)}`;

let platform: Platform;
let demo: Client;
before(async () => {
  platform = await startPlatform();
  demo = await new Client(platform.url).enter('demo');
});
after(() => platform.close());

const day = (ago: number) => dayjs().subtract(ago, 'day').format('YYYY-MM-DD');
const yesterday = { dateFrom: day(1), dateTo: day(1) };
/**
 * Rounds to thousandths, since adding fractions leaves a remainder: 0.1 + 0.2 gives
 * 0.30000000000000004 and becomes 0.3, which a strict comparison accepts.
 */
const sum = (rows: any[], field: string) => Math.round(rows.reduce((total, row) => total + row[field], 0) * 1000) / 1000;

/** All pages of a list. */
async function all(path: string, query: object, client = demo): Promise<any[]> {
  const rows = [];
  // Starts with one assumed page, so the first request goes out in any case; its answer then sets
  // the real end. A total of 0 stops the loop after that request.
  for (let page = 1, pages = 1; page <= pages; page++) {
    const { items, totalPage, errorMessage } = await client.ask('POST', path, { ...query, page, pageSize: 20 });
    assert.equal(errorMessage, undefined);
    rows.push(...items);
    pages = totalPage!;
  }
  return rows;
}

const report = async (path: string, query: object, client = demo) => (await client.ask('POST', path, query)).items;

test('bets, fund records and reports of a day agree to the cent', async () => {
  const own = { ...yesterday, lotteryID: '-1', orderStatus: null, relationType: 1 };
  const bets = await all('app/order/list', own);
  const cash = await all('app/cash/list', { ...yesterday, cashType: null });
  const [total] = await report('app/order/report', { ...yesterday, dateInterval: '1d' });
  const byLottery = await report('app/order/cty', yesterday);
  const [team, ...juniors] = await report('app/team/report', { ...yesterday, juniorName: null });
  // Takes the closing total off the list. The first row is compared with demo's own figures, this
  // last one with those of the whole team.
  const together = juniors.pop();
  const ofType = (type: number) => cash.filter(({ cashType }) => cashType === type);

  assert.ok(bets.length > 20 && total.bonusAmount > 0);
  assert.equal(sum(bets, 'betAmount'), total.betAmount);
  assert.equal(sum(bets, 'actualBonusAmount'), total.bonusAmount);
  // Stakes are booked as negative amounts and winnings as positive ones, hence the minus sign here
  // and none on the next sum.
  assert.equal(sum(ofType(17), 'cashAmount'), -total.betAmount);
  assert.equal(sum(ofType(11), 'cashAmount'), total.bonusAmount);
  for (const field of ['betAmount', 'bonusAmount', 'rebateAmount', 'plAmount']) assert.equal(sum(byLottery, field), total[field], field);
  assert.deepEqual([team.actualBetAmount, team.bonusAmount], [total.actualBetAmount, total.bonusAmount]);

  const stats = await report('app/agent/team/stats', yesterday);
  const chart = await report('app/agent/team/chart', { ...yesterday, dateFrom: day(7) });
  const drawn = ['depositAmount', 'withdrawAmount', 'actualBetAmount', 'rebateAmount'];
  for (const field of [...drawn, 'bonusAmount', 'plAmount']) assert.equal(stats[field], together[field], field);
  // The chart's series are matched by position, so `drawn` has to keep their order. The range ends
  // yesterday, which makes the last point comparable with yesterday's total.
  for (const [index, field] of drawn.entries()) assert.equal(chart.data[index].data.at(-1), together[field], field);
});

test('every line of the fund records continues where the one before ended', async () => {
  const balance = async () => (await demo.userInfo()).balanceAmount;
  // NaN equals nothing, so the loop runs at least once. It ends when the balance read before
  // fetching the list is still the same afterwards, which means that list and balance belong
  // together.
  let [cash, held]: [any[], number] = [[], NaN];
  // A draw that pays meanwhile moves the lines on.
  while (held !== (await balance())) {
    held = await balance();
    cash = await all('app/cash/list', { dateFrom: day(60), dateTo: day(0), cashType: null });
  }
  const told = cash.filter(({ afterCashAmount }) => afterCashAmount !== undefined);
  assert.ok(told.length < cash.length && told.every(({ beforeCashAmount }) => beforeCashAmount >= 0));
  assert.equal(cash[0].afterCashAmount, held);
  for (const [index, { beforeCashAmount }] of cash.entries()) {
    // The newest line comes first, so the earlier one is at the next index. Past the end, or where
    // a line tells no balance, there is nothing to compare.
    const earlier = cash[index + 1]?.afterCashAmount;
    if (earlier !== undefined && beforeCashAmount !== undefined) assert.equal(beforeCashAmount, earlier);
  }
});

test('an open bet is cancelled once, by its owner, and seen by the agents above', async () => {
  const today = { dateFrom: day(1), dateTo: day(0), lotteryID: 'pl3', orderStatus: 1, relationType: 1 };
  const open = await all('app/order/list', today);
  const revoke = (client: Client, id: string) => client.ask('PUT', `app/order/revoke/${id}`);
  const locked = (await Promise.all(open.map(({ orderID }) => revoke(demo, orderID)))).filter(({ success }) => !success);
  assert.deepEqual([open.length, locked.length], [3, 1]);
  // Holds whichever bet was the locked one: the first was either cancelled a moment ago or refused
  // then, and must be refused now.
  assert.ok(!(await revoke(demo, open[0].orderID)).success);

  const [chief, player] = [await new Client(platform.url).enter('chief'), await new Client(platform.url).enter('player')];
  const look = async (client: Client) => (await client.ask('GET', `app/order/${open[0].orderID}`)).success;
  assert.deepEqual([await look(chief), await look(player)], [true, false]);
  assert.ok(!(await player.ask('POST', 'app/order/list', { ...today, relationType: 3, page: 1, pageSize: 20 })).success);
});

test('the total of a team is the sum of its rows, on every level', async () => {
  let name: string | null = null;
  // Each round asks with the name that the round before left: null, then "Apple88", then "brook".
  // The final null is assigned but not asked for again.
  for (const next of ['Apple88', 'brook', null]) {
    const rows = await report('app/team/report', { dateFrom: day(40), dateTo: day(0), juniorName: name });
    const total = rows.at(-1);
    assert.ok(rows.length > 22 && total.actualBetAmount > 0);
    for (const field of ['actualBetAmount', 'bonusAmount', 'rebateAmount', 'plAmount', 'auCount']) {
      assert.equal(sum(rows.slice(0, -1), field), total[field], field);
    }
    name = next;
  }
  const hour = dayjs().subtract(1, 'day').format('YYYY-MM-DD HH:00:00');
  assert.ok((await report('app/agent/team/hour/report', { dateFrom: hour, dateTo: hour, juniorName: null })).length > 22);
  // Three queries that must be refused: a thirteenth month, a missing end date, and a member who
  // stands above the one asking.
  for (const query of [{ dateFrom: '2026-13-01', dateTo: day(0) }, { dateFrom: day(0) }, { ...yesterday, juniorName: 'chief' }]) {
    assert.ok(!(await demo.ask('POST', 'app/team/report', query)).success);
  }
});

test('chases come in every state', async () => {
  const chases = await all('app/order/add/list', { dateFrom: day(1), dateTo: day(0), lotteryID: '-1', orderStatus: null });
  assert.deepEqual([...new Set(chases.map(({ orderStatus }) => orderStatus))].sort(), [1, 2, 3, 4]);
  const running = chases.find(({ orderStatus }) => orderStatus === 2);
  const { items } = await demo.ask('GET', `app/order/add/${running.addOrderID}`);
  assert.deepEqual([...new Set(items.orders.map((order: any) => order.orderStatus))].sort(), [0, 1, 2, 3]);
});
