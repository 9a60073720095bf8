/*
 * Checks that casino money agrees wherever the platform shows it. For transfers, the main balance
 * and the SEXY wallet are compared before and after. For bets, today's fund records and bet lists
 * are added up and held against the member's own report and the team's.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import dayjs from 'dayjs';
import { startPlatform, type Platform } from './platform.ts';
import { Client } from './test-client.ts';

let platform: Platform;
let demo: Client;
before(async () => {
  platform = await startPlatform();
  demo = await new Client(platform.url).enter('demo');
});
after(() => platform.close());

const today = dayjs().format('YYYY-MM-DD');
const all = { dateFrom: today, dateTo: today, pfType: '', gameType: '' };
const sum = (rows: any[], field: string) => Math.round(rows.reduce((total, row) => total + row[field], 0) * 1000) / 1000;
const transfer = (transferType: string, credit: unknown, casinoCode: string) =>
  demo.ask('POST', 'app/sin/transfer', { transferType, credit, casinoCode });
const balances = async () => {
  const { items } = await demo.ask('PUT', 'app/sin/balance/sync', null);
  return [(await demo.userInfo()).balanceAmount, items.find(({ casinoCode }: any) => casinoCode === 'SEXY').balanceAmount];
};

test('a transfer stands on both sides, or on none', async () => {
  const [main, wallet] = await balances();
  // The first two ask for one more than is there; the others break the amount, the casino or the
  // direction. A text '5' counts as no amount, and 0.0001 is finer than the thousandths the
  // balances are compared in.
  for (const [way, credit, code] of [
    ['IN', main + 1, 'SEXY'],
    ['OUT', wallet + 1, 'SEXY'],
    ['IN', 0, 'SEXY'],
    ['IN', -5, 'SEXY'],
    ['IN', '5', 'SEXY'],
    ['IN', 0.0001, 'SEXY'],
    ['IN', 5, 'PT'],
    ['IN', 5, 'KY'],
    ['AWAY', 5, 'SEXY'],
  ]) {
    assert.ok(!(await transfer(way as string, credit, code as string)).success, `${way} ${credit} ${code}`);
  }
  assert.deepEqual(await balances(), [main, wallet]);
  assert.ok((await transfer('IN', 12.5, 'SEXY')).success);
  assert.deepEqual(await balances(), [Math.round((main - 12.5) * 1000) / 1000, wallet + 12.5]);
});

test('bets, fund records and reports of casinos agree to the cent, also after a visit', async () => {
  const { items: access } = await demo.ask('GET', 'app/sin/connect/AG_S1');
  assert.notEqual((await demo.ask('GET', 'app/sin/connect/AG_S1')).items.connectURL, access.connectURL);
  // The visit places its bet before the lists are fetched, so the sums below have to include fresh
  // records.
  assert.match(await (await fetch(`${access.connectURL}/bet`)).text(), /余额/);

  const page = { page: 1, pageSize: 1000 };
  const { items: cash } = await demo.ask('POST', 'app/sin/cash/list', { ...all, ...page, cashType: null, relationType: 1 });
  // Each list is one page of at most 1000 rows, so the sums hold only while no game type has more
  // bets than that today.
  const bets = [];
  for (const gameType of ['ROUND', 'SLOT', 'SPORT', 'YOPLAY']) {
    bets.push(...(await demo.ask('POST', 'app/sin/order/list', { ...all, ...page, pfType: 'AG', gameType })).items);
  }
  // Rows of this type carry their result as userCashDelta, so they are fetched apart and join the
  // sum as one net figure.
  const { items: fish } = await demo.ask('POST', 'app/sin/order/list', { ...all, ...page, pfType: 'AG', gameType: 'HUNTER' });
  const own = (await demo.ask('POST', 'app/sin/report', all)).items.at(-1);
  const [team] = (await demo.ask('POST', 'app/sin/team/report', { ...all, juniorName: '' })).items;
  const ofType = (type: number) => cash.filter(({ cashType }: any) => cashType === type);

  // Stakes are booked as negative amounts, hence the sign; winnings are booked as they are.
  assert.equal(sum(ofType(21), 'cashAmount'), -own.betAmount);
  assert.equal(sum(ofType(23), 'cashAmount'), own.bonusAmount);
  assert.equal(
    sum([...bets.map((bet) => ({ net: bet.cusAccount ?? bet.netAmount })), { net: sum(fish, 'userCashDelta') }], 'net'),
    own.actualPlAmount,
  );
  for (const field of ['inAmount', 'outAmount', 'betAmount', 'bonusAmount', 'actualPlAmount']) assert.equal(team[field], own[field], field);
});
