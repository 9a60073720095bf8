/*
 * Tests deposits, withdrawals and payees' accounts through the API, as the member `demo`. One
 * platform and one logged-in client serve all tests, so money moved in one test is still moved in
 * the next. That is why balances are read before each change and compared with what comes after,
 * not with fixed amounts.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import dayjs from 'dayjs';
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
 * Gives undefined when the request succeeds, which the tests take as acceptance.
 */
const refusal = async (path: string, body: unknown) => (await client.ask('POST', path, body)).errorMessage;

/** Today's newest deposit or withdrawal. */
async function newest(dwType: 1 | 2): Promise<any> {
  const today = dayjs().format('YYYY-MM-DD');
  // One record on the first page is enough, as long as the list starts with the newest.
  const query = { dateFrom: today, dateTo: today, dwType, dwStatus: null, relationType: 1, page: 1, pageSize: 1 };
  return (await client.ask('POST', 'app/dw/list', query)).items[0];
}

test('coins are paid out within their own limits, and listed in yuan like everything else', async () => {
  const { coinAmount, balanceAmount } = await client.userInfo();
  const withdraw = (requestAmount: string) => refusal('app/dw/withdraw/coin', { memberCardID: '1002', requestAmount, cashPwd: '888888' });
  // Just below the least amount; the next request asks for one coin more than there is, and the
  // third fits.
  assert.equal(await withdraw('49.9'), '单笔提款限额：最少50USDT，最高为1000000USDT');
  assert.equal(await withdraw(String(coinAmount + 1)), '余额不足！');
  assert.equal(await withdraw('60'), undefined);

  const after = await client.userInfo();
  // The coins have a balance of their own: 60 leave it, and the one in yuan stays as it was.
  assert.deepEqual([after.coinAmount, after.balanceAmount], [coinAmount - 60, balanceAmount]);
  const { requestAmount, beforeBalanceAmount, afterBalanceAmount, remark } = await newest(2);
  // The rate stands only in the remark. At 7.1, the record of 60 coins would show 426.
  const rate = Number(/^60 USDT，汇率 ([\d.]+)$/.exec(remark)![1]);
  assert.deepEqual(
    [requestAmount, beforeBalanceAmount, afterBalanceAmount],
    [60, coinAmount, coinAmount - 60].map((coins) => coins * rate),
  );
});

test('a payee’s account looks like those of its kind', async () => {
  // 34 characters in all; the Ethereum address below has 40 hex digits after its "0x". The wrong
  // ones lack the start, are one too long or hold a 0, which Base58 doesn't have.
  const tron = `T${'9'.repeat(33)}`;
  const ethereum = `0x${'9aF'.repeat(13)}0`;
  const cases: [bankCode: string, right: string, ...wrong: string[]][] = [
    ['USDT', tron, 'hello world', ethereum, tron.slice(1), `${tron}9`, tron.replace('9', '0'), ''],
    ['USDTERC', ethereum, 'hello world', tron, ethereum.slice(2)],
    ['OKPAY', 'OK12345678', 'hello world', '123'],
    ['ECNY', '0021234567890123', 'hello world', '002'],
    ['ALIPAY', 'ming@mail.cn', 'hello world', '13800'],
    ['ICBC', '6222021001110000000', 'hello world', '6222'],
  ];
  const address = { bankProvince: '四川', bankCity: '成都市', bankBranch: '高新支行' };
  for (const [bankCode, right, ...wrong] of cases) {
    const add = (cardNO: string) => refusal('app/account/card', { ...address, bankCode, cardNO, accountName: '陈嘉明', cashPwd: '888888' });
    // An accepted account gives no message; 'taken' stands in for it, so that the match fails and
    // names the account.
    for (const cardNO of wrong) assert.match((await add(cardNO)) ?? 'taken', /格式错误！$/, `${bankCode} ${cardNO}`);
    assert.equal(await add(right), undefined, bankCode);
  }
});

test('each group of deposit methods has some, and each leads to a page of the client', async () => {
  for (const { payTypeGroupName, payTypes } of (await client.ask('GET', 'app/pay/type/group/list')).items) {
    assert.ok(payTypes.length, payTypeGroupName);
    for (const { pfName, pageType } of payTypes) assert.match(pageType, /^(CARD|H5|QR|TRANSFER|QR_TRANSFER)$/, pfName);
  }
});

test('coins are asked for on the payment page of a deposit in coins', async () => {
  // 710 yuan make the 100 USDT on the page, at a rate of 7.1. `items` is the address of that page.
  const { items: address } = await client.ask('POST', 'app/pay/deposit', { pfID: 'COIN', payType: '40', requestAmount: '710' });
  assert.match(await (await fetch(address)).text(), /支付 100.00 USDT</);
});

test('what the bank pays at once is there at once', async () => {
  const { balanceAmount } = await client.userInfo();
  const order = { pfID: 'BANKNOW', payType: '1', bankCode: 'BOC', requestAmount: '100.25' };
  assert.deepEqual(await client.ask('POST', 'app/pay/deposit', order), { success: true, items: null });
  // Rounded to three decimals, because adding fractions in floating point can leave a tiny
  // remainder.
  assert.equal((await client.userInfo()).balanceAmount, Math.round((balanceAmount + 100.25) * 1000) / 1000);
  assert.equal((await newest(1)).dwStatus, 3);
});
