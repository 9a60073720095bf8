/*
 * Plays the casino pages in a browser and checks them against the platform's own state, which the
 * tests hold in the same process. A test first enters or logs in, then goes to an address after
 * the #, acts on the page, and compares what it shows with the member's wallets. Bets, bookings
 * and faults reach the platform without the app's knowledge, so amounts are polled there and the
 * app must be brought to ask again. Games mostly open in a window of their own; the wait for that
 * window has to begin before the tap that opens it.
 */
import type { Page } from '@playwright/test';
import { move } from '../platform/api/book.ts';
import type { Platform } from '../platform/platform.ts';
import { expect, test, toast } from './app.ts';
import { logIn } from './log-in.ts';

/**
 * Looks the member up at each call, so a poll sees the present amounts. Tests also write into this
 * record to set up a wallet.
 */
const member = ({ world }: Platform) => world.members.get('demo')!;
/**
 * Ionic keeps earlier pages in the document and marks them with these classes. Without the
 * exclusion a locator could find a page that lies beneath the present one.
 */
const shown = (page: Page, name: string) => page.locator(`page-${name}:not(.ion-page-hidden, .ion-page-invisible)`);

/**
 * Fills the open form and confirms, without waiting for a result: the caller has to look for the
 * toast or the amount. Since fill replaces the old text, it can be called again on the same form.
 */
async function transfer(page: Page, way: '转入' | '转出', amount: string): Promise<void> {
  await page.getByPlaceholder('请输入转账金额').fill(amount);
  await page.getByRole('button', { name: `确认${way}` }).click();
}

test('a member opens an account, moves money there, plays and takes everything out', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/pay-transfer-accounts`);
  // A locator is looked up anew at each use, so this one still serves after the page has been left
  // and opened again.
  const wallet = page.locator('.wallet', { hasText: 'PT电子' });
  await wallet.getByRole('button', { name: '开通账户' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await toast(page, '开通成功!');
  await wallet.getByRole('button', { name: '转入' }).click();
  // Zero is refused and the form stays open, which is why the next transfer can follow without
  // another tap on the wallet.
  await transfer(page, '转入', '0.00');
  await toast(page, '转账金额不能为空或者为0!');
  await transfer(page, '转入', '100.5');
  await toast(page, '转账成功!');
  await expect(wallet).toContainText('100.50');
  // 12,345.678 less 100.5 is 12,245.178. The main balance has three decimals here, the wallet two.
  await expect(page.locator('page-transfer-accounts')).toContainText('¥ 12,245.178');

  await page.goto(`${platform.url}/#/casion-list/PT/SLOT/老虎机/3`);
  // The window that waits has started.
  await page.route('**/app/sin/connect/**', (route) => setTimeout(() => void route.continue(), 1500));
  // Begun before the tap, as an event that has already happened is not reported to a later
  // listener.
  const window = page.waitForEvent('popup');
  // The first page holds closed games only.
  await page.getByRole('button', { name: '财神连环爆' }).first().click();
  const game = await window;
  await game.getByRole('button', { name: '下注 10 元' }).click();
  await expect(game.getByText(/，余额/)).toBeVisible();
  // "Back" leads to no page of ours, and the game can't reach the app.
  expect(await game.evaluate(() => [history.length, opener])).toEqual([1, null]);

  await page.goto(`${platform.url}/#/pay-transfer-accounts`);
  await wallet.getByRole('button', { name: '转出' }).click();
  // Passes when the form has fully covered the list of wallets, which stays in the document but
  // hidden. A check for visibility could not tell that.
  await expect(page.locator('page-transfer-accounts.ion-page-hidden')).toBeAttached();
  // The game goes on in its own window.
  const before = member(platform).wallets['PT'];
  await game.getByRole('button', { name: '下注 10 元' }).click();
  // The bet is booked through the other window, so nothing on this page tells when it is done.
  await expect.poll(() => member(platform).wallets['PT']).not.toBe(before);
  await game.close();
  // The wait begins before the event, or the request could slip by. The focus event stands for the
  // member's return to this window, and the app has to answer it by asking for the wallets.
  const asked = page.waitForRequest(/sin\/balance\/sync$/, { timeout: 5000 });
  await page.evaluate(() => dispatchEvent(new Event('focus')));
  await asked;
  // Read after the game's window is closed, so no further bet can change it. As a string it keeps
  // all its decimals for the field of the form, while the page shows two: 90.5 is shown as 90.50.
  const all = String(member(platform).wallets['PT']);
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(wallet).toContainText(`账户: ${Number(all).toFixed(2)}`);
  await wallet.getByRole('button', { name: '转出' }).click();
  await transfer(page, '转出', all);
  await toast(page, '转账成功!');
  await expect(wallet).toContainText('账户: 0.00');
  // Sums of decimals are not exact in floating point. Three digits allow a difference below
  // 0.0005; with 90.5 taken out, about 12335.678 is expected.
  expect(member(platform).balanceAmount).toBeCloseTo(12245.178 + Number(all), 3);
});

test('whoever comes back from a game finds in the halls what it left', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/new-game-lobby`);
  await page.getByRole('tab', { name: '真人娱乐' }).click();
  const hall = page.locator('rec-hall').first();
  await expect(hall).toContainText('￥123,456.78');
  await hall.getByRole('button', { name: '真人视讯' }).click();
  const window = page.waitForEvent('popup');
  await page.getByRole('button', { name: '极速百家乐' }).click();
  const game = await window;
  // Returns when the platform has booked the bet. Were it to return after the click, the check
  // that follows could still compare with the old amount.
  const play = async () => {
    const before = member(platform).wallets['AG'];
    await game.getByRole('button', { name: '下注 10 元' }).click();
    await expect.poll(() => member(platform).wallets['AG']).not.toBe(before);
  };
  // Takes the amount from the platform at the time of the call and writes it as the hall does:
  // 123446.78 becomes ￥123,446.78, and 100.5 would become ￥100.50.
  const isShown = () =>
    expect(hall).toContainText(`￥${member(platform).wallets['AG'].toLocaleString('en', { minimumFractionDigits: 2 })}`);
  await play();
  await page.getByRole('button', { name: '返回' }).last().click();
  await isShown();
  // The game goes on in its own window.
  await play();
  // No page is opened or left this time, so the event alone has to bring the new amount into the
  // hall.
  await page.evaluate(() => dispatchEvent(new Event('focus')));
  await isShown();
});

test('the casino halls begin with the first, however far down the lotteries were read', async ({ page, start, login }) => {
  await start('android');
  await login();
  const tabs = page.locator('page-tabs');
  const lobby = tabs.locator('page-new-game-lobby');
  // Both are looked up at each use: `last` is the last heading of whatever the lobby shows at that
  // moment, which is the end of the lotteries when it is scrolled to.
  const [first, last] = [lobby.locator('rec-hall').first(), lobby.getByRole('heading').last()];
  await tabs.getByRole('button', { name: '真人娱乐' }).click();
  await expect(first).toBeInViewport();
  await lobby.getByRole('tab', { name: '购彩大厅' }).click();
  // Scrolls far down first. If the tabs shared one scroll position, the first hall would now be
  // out of view.
  await last.scrollIntoViewIfNeeded();
  await lobby.getByRole('tab', { name: '真人娱乐' }).click();
  await expect(first).toBeInViewport();
  // From the home page, too.
  await lobby.getByRole('tab', { name: '购彩大厅' }).click();
  await last.scrollIntoViewIfNeeded();
  await page.getByRole('button', { name: '首页' }).click();
  await tabs.getByRole('button', { name: '真人娱乐' }).click();
  await expect(first).toBeInViewport();
});

test('the wallets open with what has been booked meanwhile', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/profile`);
  // The old amount must be on the page before the booking, or the test would not show that the
  // wallets ask anew.
  await expect(page.getByText('12,345.678')).toBeVisible();
  // Books past the app, which learns nothing of it: 12,345.678 and 1.2 make the 12,346.878
  // expected on the next page.
  move(platform.world, member(platform), { type: '返点', amount: 1.2, reference: 'D1' });
  await page.getByRole('button', { name: '转账' }).click();
  await expect(page.locator('page-transfer-accounts')).toContainText('¥ 12,346.878');
});

test('after an answer that got lost, fresh amounts tell what happened, and nothing is sent again unasked', async ({
  page,
  platform,
  enter,
}) => {
  await enter();
  await page.goto(`${platform.url}/#/pay-transfer-accounts`);
  const wallet = page.locator('.wallet', { hasText: 'SEXY真人' });
  await wallet.getByRole('button', { name: '转入' }).click();
  // The platform carries the transfer out and still answers 502, once. The next fault makes the
  // first request for fresh wallets fail too, so the page can't find out at once what happened.
  platform.fault('POST app/sin/transfer', { status: 502, done: true, times: 1 });
  platform.fault('PUT app/sin/balance/sync', { status: 500, times: 1 });
  await transfer(page, '转入', '45');
  await expect.poll(() => member(platform).wallets['SEXY']).toBe(45);
  // The same transfer again: the page has to ask before it sends anything, and the answer here is
  // to cancel.
  await transfer(page, '转入', '45');
  await expect(page.getByText('上次提交（SEXY转入45元）没有收到结果，可能已经成功。请先查看真人账变记录')).toBeVisible();
  await page.getByRole('button', { name: '取消' }).click();
  await page.getByRole('button', { name: '返回' }).last().click();
  // 12,345.678 less 45, taken once. A second transfer would have left 12,255.678 here and 90 in
  // the wallet.
  await expect(page.locator('page-transfer-accounts')).toContainText('¥ 12,300.678');
  // The wallets couldn't be had: whoever comes back to them has them asked for again.
  await expect(wallet).toContainText('45.00');
  expect(member(platform).wallets['SEXY']).toBe(45);
});

test('a browser without new windows shows the game in its own, and "back" returns to the games', async ({ page, platform, enter }) => {
  // Runs before the page's own scripts in each document it loads, so the app finds that opening a
  // window gives null, as with a blocked popup.
  await page.addInitScript(() => (window.open = () => null));
  await enter();
  await page.goto(`${platform.url}/#/casion-list/AG/ROUND/真人视讯/2`);
  await page.getByRole('button', { name: '极速百家乐' }).click();
  await expect(page.getByText(/号入口/)).toBeVisible();
  // The game has taken the app's place in this tab, so one step back in its history has to lead to
  // the list.
  await page.goBack();
  await expect(shown(page, 'casion-list')).toContainText('极速百家乐');
  await page.getByRole('button', { name: '进入大厅' }).click();
  await expect(page.getByRole('heading', { name: '进入大厅' })).toBeVisible();
});

test('the installed app shows a game over itself; a stored address is used once', async ({ page, start, login }) => {
  // Installed before the app starts, so that the app's timers run on this clock and can be moved
  // on below.
  await page.clock.install();
  await start('android');
  await login();
  await expect(shown(page, 'tabs')).toBeVisible();
  // An address that differs only after the # would not load the app anew. A blank page in between
  // makes the next start a real one.
  await page.goto('about:blank');
  await start('android', '#/game-lobby');
  await page.getByRole('tab', { name: '真人娱乐' }).click();
  const entry = () => page.frameLocator('iframe').getByText(/号入口/);
  const enterGame = page.locator('other-item', { hasText: 'AG国际厅' }).getByRole('button', { name: '进入游戏' });
  await enterGame.click();
  // Each address that is handed out leads to an entry with its own number; this text is kept to
  // recognize the first one.
  const first = await entry().textContent();
  await page.getByRole('button', { name: '关闭' }).click();
  // The first address is used up, and the app fetches another after a while. The wait begins
  // before the clock is moved 8 seconds on, which sets that off.
  const renewed = page.waitForResponse(/app\/sin\/connect\/AG$/);
  await page.clock.runFor(8000);
  await renewed;
  await enterGame.click();
  await expect(entry()).not.toHaveText(first!);
});

for (const how of ['and the answer got lost', 'on another device']) {
  test(`a lottery of a platform can be played once the account there is open, ${how}`, async ({ page, platform, enter }) => {
    await enter();
    await page.goto(`${platform.url}/#/new-game-lobby`);
    const lottery = page.getByRole('button', { name: 'VR赛车' });
    await lottery.click();
    // Both cases end alike: the account is open at the platform while the app still takes it for
    // closed. Either it is put there directly, or it is opened and the answer is a 502.
    if (how === 'on another device') Object.assign(member(platform).wallets, { VR: 0 });
    else platform.fault('GET app/sin/open/VR', { status: 502, done: true, times: 1 });
    // The address is still on its way at the next tap.
    platform.fault('GET app/cty/list', { delay: 3000 });
    // The list is held back for 3 seconds. The tap in between must get the loading toast, and the
    // tap after this answer opens the game.
    const known = page.waitForResponse(/app\/cty\/list$/);
    await page.getByRole('button', { name: '确定' }).click();
    await lottery.click();
    await toast(page, '加载中，请稍后...');
    await known;
    const game = page.waitForEvent('popup', { timeout: 10000 });
    await lottery.click();
    await expect(await game).toHaveURL(/outside\/vr$/);
  });
}

test('on a narrow phone with large letters a casino balance is read to its last digit', async ({ page, platform, enter }) => {
  await page.setViewportSize({ width: 280, height: 653 });
  // Set before the member enters, so the lobby's first amounts already have it.
  Object.assign(member(platform).wallets, { AG: 1234567.89 });
  await enter();
  await page.goto(`${platform.url}/#/new-game-lobby`);
  await page.getByRole('tab', { name: '真人娱乐' }).click();
  const hall = page.locator('rec-hall').first();
  const balance = hall.getByText('￥1,234,567.89');
  await balance.evaluate((element) => (element.style.fontSize = '26px'));
  // Compares right edges: a balance that begins at 100 and is 160 wide ends at 260, and the hall
  // has to reach beyond that.
  const [inner, outer] = await Promise.all([balance.boundingBox(), hall.boundingBox()]);
  expect(inner!.x + inner!.width).toBeLessThan(outer!.x + outer!.width);
});

test('whoever swipes to a lobby whose tab stands outside a narrow screen sees the tab', async ({ page, platform, enter }) => {
  await page.setViewportSize({ width: 280, height: 653 });
  await enter();
  // As a phone with large letters draws them.
  await page.addStyleTag({ content: '[role=tab] { font-size: 18px !important; }' });
  await page.goto(`${platform.url}/#/game-lobby`);
  await expect(page.locator('other-item').first()).toBeVisible();
  // Playwright's touchscreen can tap but not swipe, so the touches are sent over the DevTools
  // protocol, which ties this test to Chromium.
  const client = await page.context().newCDPSession(page);
  const tab = page.getByRole('tab', { selected: true });
  // Each round swipes 200 pixels to the left, from 240 to 40, and so moves one lobby on. The
  // locator for the selected tab then finds the new one.
  for (const name of ['电子游艺', '体育博弈']) {
    await client.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 240, y: 500 }] });
    await client.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x: 40, y: 500 }] });
    await client.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    await expect(tab).toHaveText(name);
    // A ratio of 1 asks for the whole tab; one that is cut off at the edge fails.
    await expect(tab).toBeInViewport({ ratio: 1 });
  }
});

test('the window of a game that cannot be had says so, and closes', async ({ page, platform, enter, context }) => {
  // The clock belongs to the context, so it also rules the timers in the window that the game
  // opens.
  await context.clock.install();
  await enter();
  await page.goto(`${platform.url}/#/casion-list/OG/ROUND/真人视讯/2`);
  const window = page.waitForEvent('popup');
  await page.getByRole('button', { name: '极速百家乐' }).click();
  const game = await window;
  // The waiting page must be there before time is moved on, or its own time limit would not have
  // begun.
  await game.locator('page-casion-loading').waitFor({ state: 'attached' });
  await context.clock.runFor(16000);
  const closed = game.waitForEvent('close');
  // The window may be gone before the click has ended.
  const click = game.getByRole('button', { name: '确定' }).click();
  await Promise.all([closed, click.catch(() => undefined)]);
});

test('a window that was opened without a game, and stays, becomes the app that it was', async ({ page, start, login }) => {
  await page.clock.install();
  await start('android');
  await login();
  await expect(shown(page, 'tabs')).toBeVisible();
  await page.goto('about:blank');
  await start('android', '#/casion-loading');
  await page.locator('page-casion-loading').waitFor({ state: 'attached' });
  await page.clock.runFor(16000);
  await page.getByRole('button', { name: '确定' }).click();
  await page.clock.runFor(1000);
  await expect(page.getByRole('button', { name: '重庆时时彩' })).toBeVisible();
  // The query is still there, so this is the same installed app and not the browser's.
  await expect(page).toHaveURL(/\?phone=android#\/new-game-lobby$/);
});

test('whoever leaves the page that waits for a game finds the app', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/casion-loading`);
  // The step before may change only the part after the #. The reload makes the app start on the
  // waiting page, with the earlier page still in the history.
  await page.reload();
  await page.locator('page-casion-loading').waitFor({ state: 'attached' });
  await page.goBack();
  await expect(page.getByRole('button', { name: '重庆时时彩' })).toBeVisible();
});

test('whoever has logged out elsewhere logs in again in the window that waits for a game', async ({ page, context, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/settings`);
  // This only brings up the question. It is confirmed further down, when the second window, which
  // shares the storage and thus the login, is already waiting.
  await page.getByRole('button', { name: '退出' }).click();
  const game = await context.newPage();
  await game.goto(`${platform.url}/#/casion-loading`);
  await game.locator('page-casion-loading').waitFor({ state: 'attached' });
  await page.getByRole('button', { name: '确定' }).click();
  await logIn(game, 'player');
  await expect(game.getByRole('heading', { name: '常玩彩种' })).toBeVisible();
});

test('an agent finds a junior’s transfer, and goes down three levels and back with one tap', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/team-sin-cash-hist`);
  await page.getByRole('button', { name: '账变类型：' }).click();
  // Without `exact`, a longer name that contains these two characters would match as well.
  await page.getByRole('button', { name: '转入', exact: true }).click();
  await page.getByPlaceholder('请输入用户名').fill('Apple88');
  await page.getByRole('button', { name: '查询' }).click();
  await expect(page.locator('casino-cash-hist-item')).toHaveCount(1);
  await expect(page.locator('casino-cash-hist-item')).toContainText(/Apple88.*转入.*1,000\.00/s);

  for (const [address, name] of [
    ['team-sin-report', 'team-casino-report'],
    ['team-sin-hour-report', 'team-casino-hour-report'],
  ]) {
    await page.goto(`${platform.url}/#/${address}`);
    await shown(page, name).getByRole('button', { name: 'Apple88' }).click();
    // Levels lie on top of each other as pages of the same name. `last` is looked up at each use
    // and so follows to the deepest one: Apple88, then brook, then the first card.
    const junior = shown(page, `${name}-junior`).last();
    await junior.getByRole('button', { name: 'brook' }).click();
    await expect(junior.locator('ion-title')).toHaveText('brook');
    await junior.locator('button.card').first().click();
    await expect(junior).toContainText('当前暂无直属下级数据');
    // One tap closes all the levels at once and must lead to the report itself.
    await junior.getByRole('button', { name: '关闭' }).click();
    await expect(shown(page, name)).toContainText('Apple88');
  }
});

test('with the mouse, the list of games is pulled by a picture, and that game stays closed', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/casion-list/AG/SLOT/电子游艺/3`);
  const picture = shown(page, 'casion-list').getByRole('button').locator('img').first();
  // Brings the picture into view and puts the mouse on it, so the box measured below is the one
  // that is pulled.
  await picture.hover();
  const asked: string[] = [];
  page.on('request', (request) => asked.push(new URL(request.url()).pathname));
  const { x, y } = (await picture.boundingBox())!;
  await page.mouse.down();
  // Moves in ten steps, as a drag is recognized by the movements on the way. An image can be
  // dragged by default, and the browser's own drag would take these events from the list.
  await page.mouse.move(x + 30, y + 150, { steps: 10 });
  await page.mouse.up();
  // The whole array is compared: the pull asks for the list once, and a game opened by letting go
  // would add a request of its own.
  await expect.poll(() => asked).toEqual(['/app/sin/lobby/game/list']);
});
