/*
 * Tests the running platform from outside, over HTTP and WebSocket: logins, accounts, links,
 * lines, faults, news and draws. All tests but the one on frames share one platform, so what a
 * test does to a member is still there for later ones, and several therefore use members of their
 * own. Faults are the exception: they are cleared before each test. Control goes partly through
 * `/control` and partly through methods of the platform object, such as `draw`, `win` and
 * `silence`.
 */
import assert from 'node:assert/strict';
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, beforeEach, test } from 'node:test';
import LZString from 'lz-string';
import lzma from 'lzma';
import { WebSocket } from 'ws';
import { readValue } from './wire.ts';
import { startPlatform, type Platform } from './platform.ts';
import { Client, type Answer } from './test-client.ts';

let platform: Platform;
before(async () => {
  platform = await startPlatform();
});
after(() => platform.close());
// A test that fails halfway would otherwise leave its faults to the next one.
beforeEach(() => platform.clearFaults());

test('a member logs in with the captcha of the picture and sees the account, also without compression', async () => {
  const client = new Client(platform.url);
  // Asking for the picture is what makes a captcha for this device; the platform object then tells
  // its text.
  const picture = await fetch(`${platform.url}/app/captcha?deviceID=${client.deviceID}`);
  assert.equal(picture.headers.get('Content-Type'), 'image/svg+xml');
  // Sent in lower case, so the check must not depend on the case of the letters.
  const captcha = platform.captcha(client.deviceID)!.toLowerCase();
  assert.equal((await client.login('demo', { captcha })).items.status, 1);
  assert.equal((await client.login('demo', { captcha })).errorMessage, '验证码错误！', 'it has been used');

  // The login succeeded, yet its token opens the account only after the location is verified.
  assert.equal((await client.fetch('GET', 'app/account/user_info')).status, 401, 'before the location is verified');
  assert.ok((await client.ask('GET', '/app/mem/location/verify')).success);
  assert.equal((await client.userInfo()).balanceAmount, 12345.678);

  // The last argument turns compression off, so the answer can be read as plain JSON.
  const plain = await client.fetch('PUT', 'app/account/nickname', { nickname: '新名字' }, false);
  assert.ok((await plain.json()).success);
  assert.equal((await client.userInfo()).nickname, '新名字');

  // The client keeps its token, so the 401 below shows that the platform has ended the session.
  await client.fetch('GET', 'app/logout');
  assert.equal((await client.fetch('GET', 'app/account/user_info')).status, 401);
});

test('wrong captchas and passwords are refused, and a wrong password uses the captcha up', async () => {
  const client = new Client(platform.url);
  await fetch(`${platform.url}/app/captcha?deviceID=${client.deviceID}`);
  const captcha = platform.captcha(client.deviceID);
  // A wrong captcha doesn't use up the right one: the next login gets as far as the password. That
  // wrong password does, so the third login fails although its captcha and password are right.
  assert.equal((await client.login('demo', { captcha: 'none' })).errorMessage, '验证码错误！');
  assert.equal((await client.login('demo', { captcha, password: 'wrong' })).errorMessage, '用户名或密码错误！');
  assert.equal((await client.login('demo', { captcha })).errorMessage, '验证码错误！');
});

test('an authenticator is bound once, and each of its codes works once', async () => {
  const client = new Client(platform.url);
  const authenticate = (code: string) => client.ask('POST', 'app/ga/authenticate', { code, deviceID: client.deviceID });
  // Status 2 asks for an authenticator to be bound, and 3, further down, for a code of one that is
  // bound already. Until a code is accepted, the location can't be verified.
  assert.equal((await client.login('bind')).items.status, 2);
  assert.ok(!(await client.ask('GET', '/app/mem/location/verify')).success);
  assert.ok(!(await authenticate('000000')).success);
  // The accepted code brings a new token. The client still sends the old one, which must now be
  // refused, until the test replaces it.
  const { items: token } = await authenticate('123456');
  assert.equal((await client.fetch('GET', '/app/mem/location/verify')).status, 401, 'the first token is worthless now');
  client.token = token;
  assert.ok((await client.ask('GET', '/app/mem/location/verify')).success);

  assert.equal((await client.login('bind')).items.status, 3);
  // Accepted at the first login, so it is refused here even though this is a new login; another
  // code passes.
  assert.ok(!(await authenticate('123456')).success);
  assert.ok((await authenticate('654321')).success);
});

test('a login from a new place is unlocked by name and card', async () => {
  const client = new Client(platform.url);
  const unlock = (cardNO: string) => client.ask('PUT', '/app/mem/location/unlock', { bankAccountName: '王小明', cardNO });
  await client.login('moved');
  assert.ok(!(await client.ask('GET', '/app/mem/location/verify')).success);
  assert.ok(!(await unlock('1')).success);
  assert.ok((await unlock('6216610100012345678')).success);
  // Unlocking is enough by itself: the account opens without another request to verify the
  // location.
  assert.equal((await client.userInfo()).userName, 'moved');
});

test('an agent deletes a link, and the next one is still another than all that are given away', async () => {
  const client = await new Client(platform.url).enter('demo');
  const links = async () => (await client.ask('POST', 'app/reglink/list', { page: 1, pageSize: 100 })).items;
  // Deleting one link makes the list shorter, so a number derived from its length could repeat one
  // that is still in use. The new link is compared with those that remain.
  const [{ linkID: refid }, ...others] = await links();
  assert.ok((await client.ask('DELETE', `app/reglink/${refid}`)).success);
  const link = { linkType: 0, userType: 0, validDays: 1, totalCnt: 1, rebate: '0', moistureStatus: null };
  const { items: regLink } = await client.ask('POST', 'app/reglink', link);
  assert.ok(!others.some((other: { regLink: string }) => other.regLink === regLink));
  // The deleted link must not register anyone, however correct the rest of the form is.
  const registration = { username: 'toolate', password: 'b123456', againPassword: 'b123456', refid };
  assert.equal((await client.ask('POST', '/app/register', registration)).errorMessage, '注册链接无效或已过期！');
});

test('a new member registers by link and sets everything up', async () => {
  const registration = { username: 'newcomer', password: 'b123456', againPassword: 'b123456', refid: '888888' };
  const client = new Client(platform.url);
  assert.ok((await client.ask('POST', '/app/register', registration)).success);
  // The same form a second time: the link still works, but the name is taken.
  assert.equal((await client.ask('POST', '/app/register', registration)).errorMessage, '用户名已存在！');
  await client.login('newcomer', { password: 'b123456' });
  await client.ask('GET', '/app/mem/location/verify');

  // Gives the error message, or undefined when the change was made.
  const put = async (path: string, body: unknown) => (await client.ask('PUT', `app/account/${path}`, body)).errorMessage;
  // Both passwords travel encrypted, and `encrypt: 1` says so.
  const passwords = async (oldPwd: string, newPwd: string) => ({
    encrypt: 1,
    oldPwd: await client.encrypt(oldPwd),
    newPwd: await client.encrypt(newPwd),
  });
  const card = { cardNO: '6222021001119999999', bankCode: 'ICBC', bankProvince: '四川', bankCity: '成都市', bankBranch: '高新支行' };
  const addCard = async (cashPwd: string) =>
    (await client.ask('POST', 'app/account/card', { ...card, accountName: '李华', cashPwd })).errorMessage;

  assert.equal(await put('cash_pwd', { ...(await passwords('', '')), newPwd: false }), '参数错误！', 'a form without a key');
  // Text that can't be decrypted has a message of its own and isn't reported as a wrong password.
  assert.equal(await put('cash_pwd', { encrypt: 1, oldPwd: 'AAAA', newPwd: 'AAAA' }), '密码解密失败，请重试！');
  // The new member's first cash password. From here on the old one is checked, and the requests
  // for cards and questions need this one.
  assert.equal(await put('cash_pwd', await passwords('', '666666')), undefined);
  assert.equal(await put('cash_pwd', await passwords('wrong', '777777')), '旧资金密码错误！');
  // Comes before the card, which is added under the same name. Once bound, the name can't be
  // changed.
  assert.equal(await put('account_name/bind', { accountName: '李华' }), undefined);
  assert.equal(await put('account_name/bind', { accountName: '李明' }), '银行卡账户名已绑定，无法修改！');
  // The same card three times: refused for the cash password, accepted, then refused because it is
  // bound.
  assert.equal(await addCard('111111'), '资金密码错误！');
  assert.equal(await addCard('666666'), undefined);
  assert.equal(await addCard('666666'), '该账号已被绑定！');
  // The first answer takes 240 bytes in UTF-8, so a long text that isn't ASCII must survive
  // encryption too.
  const answers = { pwdA1: await client.encrypt('答'.repeat(80)), pwdA2: await client.encrypt('二'), pwdA3: await client.encrypt('三') };
  const questions = { encrypt: 1, pwdQ1: '甲?', pwdQ2: '乙?', pwdQ3: '丙?', ...answers, cashPwd: await client.encrypt('666666') };
  // The third question repeats the first one, and nothing else in the form is wrong.
  assert.equal(await put('pwd_qa', { ...questions, pwdQ3: '甲?' }), '请选择不同的密保问题！');
  assert.equal(await put('pwd_qa', questions), undefined);
  assert.equal(await put('ga/1', null), undefined);

  const { cashPwdStatus, cardStatus, pwdQaStatus, gaSwitch, bankAccountName } = await client.userInfo();
  assert.deepEqual(
    { cashPwdStatus, cardStatus, pwdQaStatus, gaSwitch, bankAccountName },
    { cashPwdStatus: 1, cardStatus: 1, pwdQaStatus: 1, gaSwitch: 1, bankAccountName: '李华' },
  );
  // The list shows the first and last four digits and hides those between.
  assert.equal((await client.ask('GET', 'app/account/card_list')).items[0].cardNO, '6222***********9999');

  assert.equal(await put('user_pwd', await passwords('wrong', 'c123456')), '旧密码错误！');
  // Changing the login password ends the session, so the account is closed to the old token until
  // the member logs in again.
  assert.equal(await put('user_pwd', await passwords('b123456', 'c123456')), undefined);
  assert.equal((await client.fetch('GET', 'app/account/user_info')).status, 401, 'a new password ends the session');
  assert.ok((await client.login('newcomer', { password: 'c123456' })).success);
});

test('the line list names the lines under the host that was asked, for our client only', async () => {
  const ask = async (clientId: string) => {
    // The header carries the client's name compressed, and the platform tells our client from
    // others by it.
    const headers = { 'X-Client-Id': LZString.compressToBase64(clientId) };
    // Asked by IP address instead of "localhost"; the lines must come back under the host of the
    // request, or a device that can't resolve the other name could not use them.
    return (await (await fetch(`${platform.url.replace('localhost', '127.0.0.1')}/api/domain`, { headers })).json()) as Answer;
  };
  assert.ok(!(await ask('somebody')).success);
  const { items: lines } = await ask('qorvane-client');
  assert.deepEqual(
    lines,
    platform.lines.map((line) => line.replace('localhost', '127.0.0.1')),
  );

  // `map` starts all requests together, so the whole takes about as long as the slowest one. Times
  // are cut to whole seconds: an answer after 3.1 seconds counts as 3, and one that takes longer
  // than 3.5 is given up.
  const measured = lines.map(async (line: string) => {
    const start = performance.now();
    try {
      const { status } = await fetch(`${line}/app/health`, { signal: AbortSignal.timeout(3500) });
      return status === 200 ? Math.floor((performance.now() - start) / 1000) : status;
    } catch {
      return 'no answer';
    }
  });
  assert.deepEqual(await Promise.all(measured), [0, 1, 3, 503, 'no answer']);
});

test('no other site can have the app in a frame, and with it the taps of members, or put a page of its own in its place', async () => {
  // A folder with a bare page stands in for the built client, so the test runs without a build.
  const client = await mkdtemp(join(tmpdir(), 'client-'));
  await writeFile(join(client, 'index.html'), '<!doctype html>');
  const served = await startPlatform({ client });
  const { status, headers } = await fetch(served.url);
  // The platform is closed and the folder removed before the assertions, so a failed one leaves
  // neither behind.
  await served.close();
  await rm(client, { recursive: true });
  assert.deepEqual([status, headers.get('Content-Security-Policy')], [200, "frame-ancestors 'none'"]);
  assert.equal(headers.get('Cross-Origin-Opener-Policy'), 'same-origin');
});

test('lines share their members; the test area has its own', async () => {
  const [line] = platform.lines;
  // The gateway answers OPTIONS before it reads the path, so the doubled slash does no harm here.
  const preflight = await fetch(`${line}//app/account/nickname`, { method: 'OPTIONS' });
  assert.match(preflight.headers.get('Access-Control-Allow-Headers')!, /authorization, encrypt, content-type, x-client-id, x-xsrf-token/);

  const client = await new Client(line).enter('player');
  await client.ask('PUT', 'app/account/nickname', { nickname: '一线' });
  const main = new Client(platform.url);
  // A token given out by a line is used at the main address, which works because both look into
  // the same world.
  main.token = client.token;
  assert.equal((await main.userInfo()).nickname, '一线');

  // The prefix leads to the test area, where the member of the same name keeps another nickname
  // and balance. A token from there means nothing in the real area.
  const tester = await new Client(`${platform.url}/api/domain`).enter('player');
  assert.deepEqual([(await tester.userInfo()).nickname, (await tester.userInfo()).balanceAmount], ['晚风', 100000]);
  main.token = tester.token;
  assert.equal((await main.fetch('GET', 'app/account/user_info')).status, 401);
});

test('values in paths are decoded, compressed or not', () => {
  const hex = Buffer.from(lzma.compress('ssc/彩', 3)).toString('hex');
  // The compressed value and the one with percent signs are decoded. The short hex text and the
  // damaged one, cut off and ended with letters that are no hex digits, must come back just as
  // they were sent.
  const cases = { [hex]: 'ssc/彩', 'a%2Fb%20c': 'a/b c', '5d00': '5d00', [`${hex.slice(0, -20)}zz`]: `${hex.slice(0, -20)}zz` };
  for (const [sent, read] of Object.entries(cases)) assert.equal(readValue(sent), read);
});

test('requests can be spoiled, for a while or until cleared', async () => {
  const client = await new Client(platform.url).enter('player');
  const nickname = async (text: string) => (await client.ask('PUT', 'app/account/nickname', { nickname: text })).errorMessage;
  // The first change is refused and has no effect; it uses the fault up, so the second goes
  // through.
  platform.fault('PUT app/account/*', { refuse: '系统维护中', times: 1 });
  assert.equal(await nickname('一'), '系统维护中');
  assert.equal(await nickname('二'), undefined);

  // Without `times` this one stays until it is cleared, and without a method it would fit any. The
  // check below allows 10 milliseconds less than the delay, for inexact timers.
  await fetch(`${platform.url}/control/fault?request=app/account/user_info&status=500&delay=200`);
  const start = performance.now();
  assert.equal((await client.fetch('GET', 'app/account/user_info')).status, 500);
  assert.ok(performance.now() - start > 190);
  await fetch(`${platform.url}/control/clear`);
  assert.equal((await client.userInfo()).nickname, '二');

  // With `done` the change is made before the connection is cut: the client sees a failure, and
  // the nickname is new all the same.
  platform.fault('PUT app/account/nickname', { lost: 'cut', done: true, times: 1 });
  await assert.rejects(nickname('三'));
  assert.equal((await client.userInfo()).nickname, '三', 'it took effect all the same');
});

test('the push socket answers pings, tells members their news and turns unknown tokens away', async () => {
  const connect = (token: string) => new WebSocket(`${platform.lines[0].replace('http', 'ws')}/app/ws?token=${token}`);
  const stranger = connect('nobody');
  // The close code for a token that is unknown, or no longer valid as after the logout at the end.
  assert.equal(await new Promise((resolve) => stranger.on('close', resolve)), 4999);

  const client = await new Client(platform.url).enter('player');
  const socket = connect(client.token);
  const heard: any[] = [];
  socket.on('message', (data) => {
    const news = JSON.parse(String(data));
    // Other lotteries draw when their time has come.
    if (news.type !== 'ISSUE_UPDATE' || news.message.lottery.lotteryID === 'ffssc') heard.push(news);
  });
  await new Promise((resolve) => socket.on('open', resolve));
  // Empties the shared list, acts, and gives the types of what arrived within 50 milliseconds. The
  // list keeps that news afterwards, so a message can be looked at in full.
  const said = async (say: () => unknown) => {
    heard.length = 0;
    await say();
    await new Promise((resolve) => setTimeout(resolve, 50));
    return heard.map(({ type }) => type);
  };

  assert.deepEqual(await said(() => socket.send('ping')), ['CHECK']);
  assert.deepEqual(await said(() => fetch(`${platform.url}/control/draw`)), ['ISSUE_UPDATE']);
  // The news of a win goes to the member concerned, so this socket hears nothing of it.
  assert.deepEqual(await said(() => platform.win('demo', 5)), []);
  assert.deepEqual(await said(() => platform.win('player', 88.5)), ['WIN_NOTIFY']);
  assert.equal(heard[0].message.balanceAmount, (await client.userInfo()).balanceAmount);
  platform.silence();
  assert.deepEqual(await said(() => socket.send('ping')), []);
  // Taken back, since the platform is shared with the tests that follow.
  platform.silence(false);

  // The listener is set before the logout, which closes the socket; set afterwards, it could miss
  // the event.
  const closed = new Promise((resolve) => socket.on('close', resolve));
  await client.fetch('GET', 'app/logout');
  assert.equal(await closed, 4999);
});

test('every open lottery draws issue after issue, in numbers of its family', async () => {
  const client = await new Client(platform.url).enter('player');
  const { items: latest } = await client.ask('GET', 'app/open_code/list');
  // Groups that aren't listed here must draw five single digits, as the fallback below says.
  const shapes: Record<string, RegExp> = {
    dp3d: /^\d(,\d){2}$/,
    k3: /^[1-6](,[1-6]){2}$/,
    klsf: /^([01]\d|20)(,([01]\d|20)){7}$/,
    mark6: /^[0-4]\d(,[0-4]\d){6}$/,
    pcdd: /^\d(,\d){2}$/,
    pk10: /^(0[1-9]|10)(,(0[1-9]|10)){9}$/,
    pk6: /^[1-6](,[1-6]){5}$/,
    syxw: /^(0[1-9]|1[01])(,(0[1-9]|1[01])){4}$/,
  };
  for (const { lotteryID, lotteryGroupID } of latest) {
    const history = await client.ask('POST', 'app/open_code/hist', { lotteryID, page: 1, pageSize: 120 });
    // A set drops duplicates, so 120 different numbers also prove that the page is full.
    assert.equal(new Set(history.items.map(({ issueNO }: any) => issueNO)).size, 120, lotteryID);
    for (const { openCode } of history.items) assert.match(openCode, shapes[lotteryGroupID] ?? /^\d(,\d){4}$/);
  }
  const sums = (await client.ask('POST', 'app/open_code/hist', { lotteryID: 'xy28', page: 1, pageSize: 50 })).items.map(
    ({ openCode }: any) => openCode.split(',').reduce((sum: number, code: string) => sum + Number(code), 0),
  );
  // Three digits add up to 0 or 27 in one of 1000 cases each, so 50 draws left to chance would
  // rarely have both: the history must hold these sums on purpose.
  for (const sum of [0, 13, 14, 27]) assert.ok(sums.includes(sum), `a sum of ${sum}`);

  const before = (await client.ask('GET', 'app/issue/info/xy28')).items;
  // The draw is forced before its time. The issue that was next must become the latest one, with
  // the given numbers, and the former latest moves to second place.
  platform.draw('xy28', '3,5,7');
  const after = (await client.ask('GET', 'app/issue/info/xy28')).items;
  assert.deepEqual([after.issue.issueNO, after.issue.openCode], [before.nextIssue.issueNO, '3,5,7']);
  // After an early draw the next issue still has its full length before it, less the few seconds
  // the test may take.
  assert.ok(after.nextIssue.totalSeconds - after.nextIssue.countDownSeconds < 5, 'a whole issue ahead');
  assert.deepEqual(after.openCodes[1], before.openCodes[0]);
  const [open] = (await client.ask('GET', 'app/issue/infos/xy28')).items;
  assert.equal(open.issueNO, after.nextIssue.issueNO);
  // In the time of all other records.
  const left = new Date(open.endTime).getTime() - Date.now();
  // The end time read as a date must lie as far ahead as the countdown says; a text in another
  // time zone would be off by far more than 5 seconds.
  assert.ok(Math.abs(left / 1000 - after.nextIssue.totalSeconds) < 5, open.endTime);
  assert.ok(!(await client.ask('GET', 'app/issue/info/wfssc')).success, 'a closed lottery');
});
