/*
 * Drives the app in a browser through what belongs to an account: cards, logging in and out,
 * settings, names and wallet addresses. Each test has a platform of its own from the fixtures, so
 * the faults, sessions and members that one changes don't reach the next. `enter` starts the web
 * build, logs in and waits for the home page; `start` and `login` are the same steps singly, for
 * other builds or a login that is to fail. Pages of one context share what the device keeps, which
 * the tests with several windows build on.
 */
import type { Page } from '@playwright/test';
import { allHasCome, expect, fallAsleep, test, toast } from './app.ts';
import { logIn } from './log-in.ts';

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/**
 * Waits at the end until the sheet is gone: the next choice looks for its option by the same
 * locator and could otherwise find the old sheet.
 */
async function choose(page: Page, what: string, option: string): Promise<void> {
  await tap(page, what);
  await page.locator('ion-action-sheet').getByRole('button', { name: option, exact: true }).click();
  await expect(page.locator('ion-action-sheet')).toHaveCount(0);
}

test('a member adds a bank card, once', async ({ page, platform, start, login }) => {
  await start('android');
  await login('player');
  await tap(page, '个人中心');
  await tap(page, '设置');
  await tap(page, '银行卡管理');
  await expect(page.getByText('中国建设银行')).toHaveCount(1);
  let bring = () => {};
  // A promise runs its function at once, so `bring` is the real resolver before the route can be
  // asked for the list.
  const brought = new Promise<void>((resolve) => (bring = resolve));
  await page.route('**/app/pay/withdraw/bank/list', async (route) => {
    await brought;
    await route.continue();
  });
  await tap(page, '添加银行卡');
  // Tapped before the banks are there, they arrive in the open list.
  await tap(page, '选择银行');
  const banks = page.locator('ion-action-sheet');
  await expect(banks).toBeVisible();
  // Let go only when the sheet is seen, so the bank tapped next can't have been there when it
  // opened.
  bring();
  await banks.getByRole('button', { name: '中国农业银行', exact: true }).click();
  await expect(banks).toHaveCount(0);
  await choose(page, '省份', '四川');
  await choose(page, '城市', '成都市');
  await page.getByPlaceholder('请输入开户网点').fill('天府支行');
  await page.getByPlaceholder('请输入银行卡号').fill('6228480402564890018');
  await page.getByPlaceholder('请再次输入银行卡号').fill('6228480402564890018');
  // A wrong password comes first: the form has to stay filled after the refusal, since only the
  // password is typed anew below.
  await page.getByPlaceholder('请输入资金密码').fill('000000');
  await tap(page, '确定');
  await toast(page, '资金密码错误！');

  let sent = 0;
  // Counts from here on, so nothing sent with the wrong password is included. `Number` makes 1 of
  // a matching request and 0 of others.
  page.on('request', (request) => (sent += Number(request.method() === 'POST' && request.url().endsWith('app/account/card'))));
  platform.fault('POST app/account/card', { delay: 1000 });
  await page.getByPlaceholder('请输入资金密码').fill('888888');
  await tap(page, '确定');
  // The first request has to be out before Enter is pressed, and its delayed answer lets Enter
  // fall into the saving.
  await expect.poll(() => sent).toBe(1);
  await page.getByPlaceholder('请输入资金密码').press('Enter');
  await toast(page, '添加银行卡成功!');
  await expect(page.getByText('6228***********0018')).toBeVisible();
  expect(sent).toBe(1);
});

test('the next member on a device sees nothing of the last one', async ({ page, platform, start, login }) => {
  await start('android');
  await login('demo');
  await tap(page, '个人中心');
  await expect(page.getByText('12,345.678')).toBeVisible();
  await tap(page, '设置');
  await tap(page, '退出');
  await tap(page, '确定');
  // Polled, because the session ends on the server after the tap and not with it.
  await expect.poll(() => platform.world.sessions.size, 'the server ends it too').toBe(0);
  // The next member's own data can't be had, so a number on the profile could only come from the
  // last member.
  platform.fault('GET app/account/user_info', { status: 500 });
  await login('player');
  await tap(page, '个人中心');
  await expect(page.locator('page-profile')).toContainText('彩票返点：--');
  await page.getByAltText('提现').click();
  await toast(page, '获取数据失败,请稍后再试！');
});

test('whoever logs out is gone from every window, though the server doesn’t hear of it', async ({ page, context, platform, enter }) => {
  await enter();
  const other = await context.newPage();
  await other.goto(`${platform.url}/#/withdraw`);
  await other.getByRole('textbox', { name: '取款金额' }).fill('300');
  await other.getByRole('textbox', { name: '资金密码' }).fill('888888');
  platform.fault('GET app/logout', { status: 500 });
  await page.goto(`${platform.url}/#/settings`);
  await tap(page, '退出');
  await tap(page, '确定');
  for (const tab of [page, other]) await expect(tab.locator('page-login')).toBeVisible();
  // A visible login page isn't enough: the withdrawal could still lie beneath it, with its amount
  // and password.
  await expect(other.locator('page-withdraw')).toHaveCount(0);
});

test('whoever logs out is gone from a window that slept, and at once from one that waits for a page', async ({
  page,
  context,
  platform,
  enter,
}) => {
  await enter();
  const [sleeping, waiting] = [await context.newPage(), await context.newPage()];
  await sleeping.goto(`${platform.url}/#/withdraw`);
  await waiting.goto(`${platform.url}/#/profile`);
  await allHasCome(waiting);
  // The handler neither answers nor aborts, so a chunk asked for from now on stays under way for
  // good.
  await waiting.route(/chunk-.*\.js/, () => undefined);
  await tap(waiting, '设置');
  // A paused window runs no scripts, so it can take note of the logout only after `wake`.
  const wake = await fallAsleep(sleeping);
  platform.fault('GET app/logout', { status: 500 });
  await page.goto(`${platform.url}/#/settings`);
  await tap(page, '退出');
  await tap(page, '确定');
  // Checked before the sleeper is woken, which shows that the logout waits for no other window.
  await expect(waiting.locator('page-login')).toBeVisible({ timeout: 5000 });
  await wake();
  await expect(sleeping.locator('page-login')).toBeVisible();
});

// Each row stops the other window's login at a different point: at the request for the key, at the
// verification, or at a failing answer to that.
for (const [became, request, fault] of [
  ['has just begun', 'app/encrypt/key', { lost: 'silent' }],
  ['is on its way', 'app/mem/location/verify', { lost: 'silent' }],
  ['was given up', 'app/mem/location/verify', { status: 502 }],
] as const) {
  test(`whoever logs out leaves no login in another window where one ${became}`, async ({ page, context, platform, enter }) => {
    // Opened before anybody has logged in, so that this window stands at the login form while the
    // first one enters.
    const other = await context.newPage();
    await other.goto(platform.url);
    await other.locator('page-login').waitFor();
    await enter();
    await page.goto(`${platform.url}/#/settings`);
    platform.fault(`GET ${request}`, fault);
    // Listened for before the login starts, as a request that had already gone out would be
    // missed. It is awaited only after the form was sent.
    const sent = other.waitForRequest(`**/${request}`);
    await logIn(other);
    await sent;
    await tap(page, '退出');
    await tap(page, '确定');
    await expect(other.getByPlaceholder('请输入密码')).toHaveValue('');
  });
}

test('whoever has logged in in two tabs and logs out in the one that is left is not logged in again by the other’s login', async ({
  page,
  context,
  platform,
  start,
  login,
}) => {
  await start();
  const other = await context.newPage();
  await other.goto(platform.url);
  await other.locator('page-login').waitFor();
  const home = (tab: Page) => tab.getByRole('heading', { name: '常玩彩种' });
  await login();
  await expect(home(page)).toBeVisible();
  await logIn(other);
  await expect(home(other)).toBeVisible();
  // Closed without logging out: this window can no longer clear away its own login.
  await other.close();
  await page.goto(`${platform.url}/#/settings`);
  await tap(page, '退出');
  await tap(page, '确定');
  await expect(page.locator('page-login')).toBeVisible();
  // Starts the app from what the device has kept, where a login left by the closed tab would take
  // effect.
  await page.reload();
  // One of the two pages has to stand first. On a page still empty the next line would pass
  // without proving anything.
  await expect(page.locator('page-login').or(home(page))).toBeVisible();
  await expect(home(page)).toBeHidden();
});

test('a login that was given up leaves no password on the device', async ({ page, context, platform, start, login }) => {
  await start();
  platform.fault('GET app/mem/location/verify', { status: 502 });
  await login();
  await toast(page, '您的网络不稳定，请重试！(502)');
  // That nothing is stored late has no event to wait for, so the test gives it a second.
  await page.waitForTimeout(1000);
  await page.close();
  const next = await context.newPage();
  await next.goto(platform.url);
  // Ionic marks a page with this class until it is ready to be shown. A password could be filled
  // in even later, hence the second after it.
  await next.locator('page-login:not(.ion-page-invisible)').waitFor();
  await next.waitForTimeout(1000);
  await expect(next.getByPlaceholder('请输入密码')).toHaveValue('');
});

test('a member of the test area plays with its money, and settings stay', async ({ page, start, login }) => {
  await start('android');
  await login('demo');
  await tap(page, '个人中心');
  await tap(page, '设置');
  await page.getByRole('switch', { name: '音效开关' }).click();
  await tap(page, '当前为正式区，切换到测试区');
  await tap(page, '确定');
  await toast(page, '已切换到测试区，请重新登录！');
  await login('demo');
  await tap(page, '个人中心');
  // The same member has 12,345.678 in the regular area, so this amount can only be that of the
  // test area.
  await expect(page.getByText('100,000.00')).toBeVisible();
  await page.reload();
  await tap(page, '个人中心');
  await tap(page, '设置');
  // This switch was turned before the area changed and the next one was left alone: after a new
  // login and a reload both must stand as they were.
  await expect(page.getByRole('switch', { name: '音效开关' })).not.toBeChecked();
  await expect(page.getByRole('switch', { name: '快速投注开关' })).toBeChecked();
});

test('settings stay, though the phone never tells which version it runs', async ({ page, start, login }) => {
  await page.route('**/chunk-*.js', async (route) => {
    const file = await route.fetch();
    // Changes the code on its way to the browser. The new promise never settles, and as an object
    // it is truthy, so what follows `||` isn't run. A chunk without that text passes as it is.
    await route.fulfill({
      response: file,
      body: (await file.text()).replace('appVersion:async()=>', 'appVersion:()=>new Promise(()=>0)||'),
    });
  });
  await start('android');
  await login('demo');
  // The second call names no mode, so it shows 0.10 only if the unit chosen before the restart was
  // kept.
  const bet = async (mode?: string) => {
    await page.getByRole('button', { name: '重庆时时彩' }).click();
    if (mode) await tap(page, mode);
    await page.locator('new-game-keyboard-normal .card').first().getByRole('button', { name: '3', exact: true }).click();
    await expect(page.locator('new-game-footer')).toContainText('1 注，共 0.10 元');
  };
  await bet('角');
  await start('android');
  await bet();
});

test('what is not known yet can neither be edited nor switched', async ({ page, platform, enter }) => {
  await enter('player');
  platform.fault('GET app/account/user_info', { delay: 2000 });
  await page.goto(`${platform.url}/#/nickname`);
  // Another hash alone leaves the app running with the account it knows; only a reload makes it
  // ask again and meet the delay.
  await page.reload();
  await expect(page.locator('page-nickname cc-load-state')).toBeVisible();
  await expect(page.getByLabel('修改昵称').first()).toHaveValue('晚风');
  await page.goto(`${platform.url}/#/add-card`);
  await page.reload();
  // A card is bound to its holder's name.
  await expect(page.locator('page-add-card cc-load-state')).toBeVisible();
  await expect(page.locator('page-add-card')).toContainText('持卡人姓名：林晓雯');
  await page.goto(`${platform.url}/#/settings`);
  await expect(page.locator('page-settings')).toBeVisible();
  await page.reload();
  await expect(page.getByRole('switch')).toHaveCount(4);
  await expect(page.getByRole('switch', { name: 'GA开关' })).toBeVisible();
});

test('a page of the installed app that is opened by its address knows the account', async ({ page, start, login }) => {
  await start('android');
  await login('player');
  // The tabs stand once the login is through. Going to another address sooner could cut it off.
  await expect(page.locator('page-tabs')).toBeVisible();
  for (const [address, text] of [
    ['add-card', '持卡人姓名：林晓雯'],
    ['withdraw', /可取款金额：\s*[\d,.]+\s*元/],
  ] as const) {
    await start('android', `#/${address}`);
    await page.reload();
    await expect(page.locator(`page-${address}`)).toContainText(text);
  }
});

test('the browser goes back page by page, but not from one that is being saved', async ({ page, platform, enter }) => {
  await enter('player');
  await page.goto(`${platform.url}/#/profile`);
  await tap(page, '设置');
  await tap(page, '银行卡管理');
  await expect(page.getByText('中国建设银行')).toBeVisible();
  await page.goBack();
  // Wants the page out of the document, not just covered, before the next step back is taken.
  await expect(page.locator('page-card-list')).toHaveCount(0);
  await page.goBack();
  await expect(page.locator('page-settings')).toHaveCount(0);

  await page.getByRole('button', { name: '晚风' }).click();
  platform.fault('PUT app/account/nickname', { delay: 1000 });
  await page.getByLabel('修改昵称').first().fill('晨风');
  await tap(page, '确定');
  // Falls into the second in which the answer is held back, so the page has to stay until the name
  // is saved.
  await page.goBack();
  await toast(page, '修改昵称成功!');
  await expect(page.getByRole('button', { name: '晨风' })).toBeVisible();
});

test('the address of a wallet can be read to its end before it is bound, and isn’t when its repetition differs', async ({
  page,
  platform,
  enter,
}) => {
  await enter();
  await page.goto(`${platform.url}/#/add-card`);
  await page.getByRole('button', { name: '选择银行' }).click();
  await page.locator('ion-action-sheet').getByText('USDT-TRC20').click();
  const address = 'TXa9Y2khEsLJW1ChVWFMSMeRDow5KcbLSE';
  await page.getByPlaceholder('请输入钱包地址').fill(address);
  await expect(page.getByText(address)).toBeInViewport({ ratio: 1 });
  // The letters are the same and only their case differs, which must count as another address.
  await page.getByPlaceholder('请再次输入钱包地址').fill(address.toLowerCase());
  await page.getByPlaceholder('请输入资金密码').fill('888888');
  await tap(page, '确定');
  await toast(page, '两次输入的钱包地址不一致!');
});

test('the name to which all cards belong is read whole, however long it is', async ({ page, platform, enter }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  const name = 'MUHAMMAD ABDULLAH BIN ABDUL RAHMAN';
  // Set before `enter`, so that the app gets the long name with its first look at the account.
  platform.world.members.get('demo')!.bankAccountName = name;
  await enter();
  await page.goto(`${platform.url}/#/account-name`);
  const whole = page.getByText(name);
  await expect(whole).toBeInViewport({ ratio: 1 });
  const [field, below] = await Promise.all([page.getByLabel('银行卡用户名').boundingBox(), whole.boundingBox()]);
  // The field must end where the text begins or above: one at 100 with a height of 40 leaves room
  // from 140 on.
  expect(field!.y + field!.height).toBeLessThanOrEqual(below!.y);
});
