/*
 * Plays through betting in a browser: official and chip bets, the cart, chases, issues and odds
 * that change midway, lines that break and browsers that store nothing. A test opens a lottery
 * with a fresh issue, sets a fault shortly before the request that is to meet it, and draws when
 * the next issue is due. Results are looked at from two sides, the text on the page and the orders
 * that the platform holds. Where a bet must go out just once, the orders are counted before the
 * tap and again after its toast.
 */
import type { Page } from '@playwright/test';
import { drumOf } from '../platform/api/draws.ts';
import { orders } from '../platform/api/orders.ts';
import type { Platform } from '../platform/platform.ts';
import { allHasCome, drawLarge, expect, fallAsleep, test, toast } from './app.ts';

// Toasts and issues take their time.
test.slow();

/**
 * Bound to the first card, so that a digit finds one button even where further rows have the same
 * digits.
 */
const row = (page: Page) => page.locator('new-game-keyboard-normal .card').first();
/**
 * Kept to the betting page, since others that lie in the document have buttons of the same name,
 * such as 投注 in the cart.
 */
const tap = (page: Page, name: string) => page.locator('page-betting').getByRole('button', { name, exact: true }).click();

/** In yuan, as chip play shows it. */
async function balance(page: Page): Promise<number> {
  // Waits for a digit after the word, so that a balance shown as '--' isn't read.
  const footer = page.locator('new-fd-game-footer');
  await expect(footer).toContainText(/余额\s+\d/);
  // The commas have to go before the conversion: '余额 12,345.678' gives 12345.678. Without a match
  // the result is NaN, which equals no amount.
  return Number(/余额\s+([\d,.]+)/.exec(await footer.innerText())?.[1].replaceAll(',', ''));
}

/** What the member has bet since the platform started. */
const placed = (platform: Platform) =>
  [...platform.world.state(orders).orders.values()]
    .filter(({ member }) => member.userName === 'demo')
    .map(({ lottery, issueNO, betNum }) => `${lottery.lotteryID} ${issueNO} ${betNum}`);

/** A new issue begins as it opens: the test has all its time. */
async function openLottery(page: Page, platform: Platform, lotteryID: string, name: string): Promise<void> {
  await page.goto(`${platform.url}/#/new-game-lobby`);
  platform.draw(lotteryID);
  await page.getByRole('button', { name }).click();
  // The digits tell that the plays have come. The issue may still be on its way then.
  await expect(row(page)).toBeVisible();
}

test('a member bets officially and with chips, and pays what stood beside the button', async ({ page, platform, enter }) => {
  await enter();
  await openLottery(page, platform, 'cqssc', '重庆时时彩');
  const records = page.locator('page-new-order-hist order-hist-item');
  await page.getByRole('tab', { name: '记录' }).click();
  await expect(records.first()).toBeVisible();
  await page.getByRole('tab', { name: '投注' }).click();
  // Other plays begin at their first row.
  await page.locator('new-game-keyboard-normal .card').last().scrollIntoViewIfNeeded();
  await tap(page, '筹码玩法');
  const ball = page.locator('new-fd-game-normal').first().getByRole('button').first();
  await expect(ball).toBeInViewport();
  // Can be read in chip play only, so the test returns there after the official bet to compare.
  const before = await balance(page);

  await tap(page, '官方玩法');
  // A chase that was thought better of isn't bought with the next bet.
  await row(page).getByRole('button', { name: '全' }).click();
  await tap(page, '追号');
  await page.locator('page-add-order').getByRole('button', { name: '关闭' }).click();
  await row(page).getByRole('button', { name: '全' }).click();
  await tap(page, '角');
  // Ten digits in one row are ten bets, and at 0.10 each they cost 1.00.
  await expect(page.locator('new-game-footer')).toContainText('10 注，共 1.00 元');
  await tap(page, '投注');
  await toast(page, '投注成功');
  await expect(page.locator('new-game-footer').getByRole('button', { name: '购物车' })).toBeHidden();

  await tap(page, '筹码玩法');
  await expect.poll(() => balance(page)).toBeCloseTo(before - 1, 3);
  // No chip is set yet, so this tap has to end in the notice; the same ball is tapped again once
  // 50 is chosen.
  await ball.click();
  await toast(page, '请先设置当前筹码！');
  await tap(page, '50');
  await ball.click();
  await tap(page, '确定');
  // The official bet took 1 and the chip takes 50, which makes 51 since `before`.
  await expect.poll(() => balance(page)).toBeCloseTo(before - 51, 3);
  await page.getByRole('tab', { name: '记录' }).click();
  await expect(records.first()).toContainText('投注金额：50 元');
});

test('many numbers are bet, though nobody answers for the code that packs them', async ({ page, platform, enter }) => {
  let asked = 0;
  // Counts the request and leaves it open. The worker's script neither arrives nor fails, so no
  // error tells the app to do without it.
  await page.route('**/worker-*.js', () => void asked++);
  await enter();
  await openLottery(page, platform, 'cqssc', '重庆时时彩');
  await tap(page, '选择玩法');
  await page.locator('page-game-list').getByRole('button', { name: '五星直选单式', exact: true }).click();
  await page.locator('page-game-list').getByRole('button', { name: '关闭' }).click();
  await page.locator('new-game-menu').getByText('五星直选单式').click();
  // From 10000 in steps of 7 up to 10000 + 7 × 999 = 16993: a thousand different numbers of five
  // digits, none of which could be dropped as a repetition.
  const numbers = Array.from({ length: 1000 }, (_, index) => 10000 + 7 * index).join();
  await page.getByLabel('投注内容').fill(numbers);
  await expect(page.locator('new-game-footer')).toContainText('1000 注');
  await tap(page, '投注');
  await toast(page, '投注成功');
  expect(placed(platform)[0]).toContain(numbers);
  // The numbers, and the request.
  expect(asked).toBe(2);
});

test('a bet goes to the lottery and issue shown, wherever that lottery was chosen', async ({ page, platform, enter }) => {
  await enter();
  await openLottery(page, platform, 'cqssc', '重庆时时彩');
  await row(page).getByRole('button', { name: '3', exact: true }).click();
  // Opens the digits for the multiple and leaves them open. After the change of lottery both they
  // and the chosen 3 must be gone.
  await page.getByRole('button', { name: /^倍数/ }).click();
  const digits = page.locator('page-betting cc-keyboard');
  await expect(digits).toBeVisible();
  await page.getByRole('tab', { name: '开奖' }).click();
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  // This way to a lottery doesn't lead through `openLottery`, so its fresh issue is drawn here.
  platform.draw('tjssc');
  await page.getByRole('button', { name: '天津时时彩' }).click();
  await page.getByRole('tab', { name: '投注' }).click();
  await expect(page.locator('new-game-footer')).toContainText('0 注');
  await expect(digits).toBeHidden();
  await row(page).getByRole('button', { name: '4', exact: true }).click();
  const known = placed(platform);
  await tap(page, '投注');
  await toast(page, '投注成功');
  // Compares lottery, issue and numbers at once, and the length too, so a second order would show.
  // A 4 in the first row and nothing in the other four reads `4||||`.
  expect(placed(platform).slice(known.length)).toEqual([`tjssc ${drumOf(platform, 'tjssc').onSale().issueNO} 4||||`]);
});

test('a tab that is loaded anew bets on its own lottery, whatever another one has opened', async ({ page, context, platform, enter }) => {
  await enter();
  await openLottery(page, platform, 'cqssc', '重庆时时彩');
  // The lottery is changed within the tab, so the one it was first opened with would be just as
  // wrong after the reload as that of the other tab.
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  await page.getByRole('button', { name: '新疆时时彩' }).click();
  const own = page.locator('page-new-game').getByRole('button', { name: '新疆时时彩' });
  await expect(own).toBeVisible();
  const other = await context.newPage();
  // Shares its storage with the first tab and opens its lottery last, so what is stored for both
  // may now name this one.
  await openLottery(other, platform, 'tjssc', '天津时时彩');
  platform.draw('xjssc');
  await page.reload();
  await expect(own).toBeVisible();
  await row(page).getByRole('button', { name: '4', exact: true }).click();
  const known = placed(platform);
  await tap(page, '投注');
  await toast(page, '投注成功');
  expect(placed(platform).slice(known.length)).toEqual([`xjssc ${drumOf(platform, 'xjssc').onSale().issueNO} 4||||`]);
});

test('whatever the line does, a bet is placed once, and the buttons come back', async ({ page, platform, enter }) => {
  await enter();
  await openLottery(page, platform, 'cqssc', '重庆时时彩');
  const known = placed(platform).length;
  const bet = async () => {
    await row(page).getByRole('button', { name: '5', exact: true }).click();
    await tap(page, '投注');
  };
  // Cuts off every page of the context, until it is turned on again below.
  await page.context().setOffline(true);
  await bet();
  await toast(page, '已断开网络连接，请检查您的网络！');
  // Another tap ends the wait for a second one. What was chosen is still there, to be bet later or taken back.
  await row(page).getByRole('button', { name: '5', exact: true }).click();
  await expect(row(page).getByRole('button', { pressed: true })).toHaveCount(0);
  await page.context().setOffline(false);

  // The plays are there before the issue: what was chosen waits for it. A draw would bring it, so none is due.
  platform.draw('tjssc');
  // Only the issue fails, so the plays can be shown and chosen from without it.
  platform.fault('GET app/issue/info/*', { status: 502 });
  await page.goto(`${platform.url}/#/new-game-lobby`);
  await page.getByRole('button', { name: '天津时时彩' }).click();
  await row(page).getByRole('button', { name: '5', exact: true }).click();
  const placing = page.getByRole('button', { name: '投注', exact: true });
  await expect(page.locator('new-game-footer')).toContainText('1 注');
  // The bet is counted already but has no issue to go to, so it must not be sent.
  await expect(placing).toBeDisabled();
  platform.clearFaults();
  // Nothing is tapped after the fault has gone: the app has to ask for the issue again by itself.
  await expect(placing).toBeEnabled();
  await openLottery(page, platform, 'cqssc', '重庆时时彩');

  // Too late for its issue: the next one frees the buttons, and can be bet on with what was chosen.
  platform.fault('POST app/order', { code: 22003, times: 1 });
  await bet();
  await expect(page.locator('cc-loading')).toBeVisible();
  platform.draw('cqssc');
  // Has more time than usual, as the app must first learn of the new issue before it gives the
  // buttons back.
  await expect(page.locator('cc-loading')).toBeHidden({ timeout: 12000 });

  // It was placed, but the answer never came.
  platform.fault('POST app/order', { status: 502, done: true, times: 1 });
  // Sends the 5 that the late bet has left chosen. Tapping the digit again would take it back.
  await tap(page, '投注');
  await toast(page, '您的网络不稳定，请重试！(502)');
  await expect(page.locator('new-game-footer').getByRole('button', { name: '购物车' })).toBeHidden();
  // At once it would be a double tap.
  await expect(page.locator('ion-toast')).toHaveCount(0);
  await tap(page, '投注');
  await expect(page.getByText('上次提交没有收到结果')).toBeVisible();
  await page.getByRole('button', { name: '取消' }).click();
  // One order in all: the tries without a line and after the end of the issue placed none, the one
  // whose answer was lost placed it, and the last was called off at the question.
  expect(placed(platform).length).toBe(known + 1);
});

test('an issue that comes under the finger isn’t bet on by the answer to a notice', async ({ page, platform, enter }) => {
  await enter();
  await openLottery(page, platform, 'cqssc', '重庆时时彩');
  await tap(page, '选择玩法');
  await page.locator('page-game-list').getByRole('button', { name: '后四组选24', exact: true }).click();
  await page.locator('page-game-list').getByRole('button', { name: '关闭' }).click();
  await page.locator('new-game-menu').getByText('后四组选24').click();
  for (const number of ['1', '2', '3', '4']) await row(page).getByRole('button', { name: number, exact: true }).click();
  const known = placed(platform).length;
  await tap(page, '投注');
  // The button goes down on the notice before the draw and comes up after it, so one click begins
  // in the old issue and ends in the new one.
  await page.locator('ion-alert').getByRole('button', { name: '确定' }).hover();
  await page.mouse.down();
  platform.draw('cqssc');
  const { issueNO } = drumOf(platform, 'cqssc').onSale();
  // The page itself has to show the new issue before the finger is lifted; sooner, the click would
  // still belong to the old one.
  await expect(page.locator('new-game-time')).toContainText(issueNO);
  await page.mouse.up();
  await toast(page, '当前期号加载中，请稍候再试！');
  expect(placed(platform).length).toBe(known);
});

test('a refused bet keeps its numbers, and goes out by the new odds once they can be read', async ({ page, platform, enter }) => {
  await enter();
  await openLottery(page, platform, 'cqssc', '重庆时时彩');
  await row(page).getByRole('button', { name: '5', exact: true }).click();
  await tap(page, '筹码玩法');
  await tap(page, '50');
  await page.locator('new-fd-game-normal').first().getByRole('button').nth(5).click();
  // Changed on the platform only, while the page goes on showing the odds it has read. Both kinds
  // of play have a bet chosen by now.
  platform.world.members.get('demo')!.rebate = 5;
  for (const [kind, button, chosen] of [
    ['筹码玩法', '确定', '1 注，共 50.00 元'],
    ['官方玩法', '投注', '1 注，共 1.00 元'],
  ]) {
    await tap(page, kind);
    const known = placed(platform).length;
    // A finger that was on its way as the new odds came.
    await page.evaluate((name) => {
      const betting = document.querySelector('page-betting')!;
      // Clicks as soon as a change has brought the new odds into the page, sooner than a test
      // could from outside. It stops observing before that, so what its own click changes can't
      // set it off again.
      new MutationObserver((_, changes) => {
        if (!betting.textContent.includes('9.500')) return;
        changes.disconnect();
        [...betting.querySelectorAll('button')].find(({ textContent }) => textContent.trim() === name)!.click();
      }).observe(betting, { characterData: true, childList: true, subtree: true });
    }, button);
    await tap(page, button);
    await toast(page, '奖金模式错误！');
    await expect(page.locator('page-betting')).toContainText('9.500');
    await expect(page.locator('page-betting')).toContainText(chosen);
    await expect(page.locator('ion-toast')).toHaveCount(0);
    // Neither the refused tap nor the click at the change of odds may have placed anything.
    expect(placed(platform).length).toBe(known);
    // Nothing is chosen anew: this sends what was kept, now by the odds that the page shows.
    await tap(page, button);
    await toast(page, '投注成功');
    expect(placed(platform).length).toBe(known + 1);
  }
});

test('bets whose question outlasts their issue go to the next one, once it can be read', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/settings`);
  // Turns quick betting off, after which 确定 puts a bet into the cart instead of placing it.
  await page.getByRole('switch', { name: '快速投注开关' }).click();
  await openLottery(page, platform, 'cqssc', '重庆时时彩');
  await row(page).getByRole('button', { name: '3', exact: true }).click();
  await tap(page, '确定');
  await expect(page.locator('new-game-footer')).toContainText('0 注');
  await page.getByRole('button', { name: '购物车' }).click();
  const cart = page.locator('page-shopping-cart');
  // Leaves the app without a clear result, which is what brings up the question at the next try.
  platform.fault('POST app/order', { status: 502, times: 1 });
  await cart.getByRole('button', { name: '投注' }).click();
  await toast(page, '您的网络不稳定，请重试！(502)');
  await expect(page.locator('ion-toast')).toHaveCount(0);
  const known = placed(platform);
  await cart.getByRole('button', { name: '投注' }).click();
  await expect(page.getByText('上次提交没有收到结果')).toBeVisible();
  const sure = page.locator('ion-alert').getByRole('button', { name: '确定' });
  await sure.hover();
  await page.mouse.down();
  // The finger is already down on the answer, and the issue for which the question was asked ends
  // beneath it.
  platform.draw('cqssc');
  await toast(page, /期已封单，请注意投注期号！/);
  await page.mouse.up();
  await toast(page, '当前期号加载中，请稍候再试！');
  // The whole lists are compared, so neither the old issue nor the next may have got an order by
  // that click.
  expect(placed(platform)).toEqual(known);
  // At once it would be a double tap.
  await expect(page.locator('ion-toast')).toHaveCount(0);
  // The question is still open after the refused answer, so the same button serves again, now that
  // the issue can be read.
  await sure.click();
  await toast(page, '投注成功');
  // The platform is asked for the issue after the bet: it has to be the one now on sale, not the
  // one in which the question came up.
  expect(placed(platform).slice(known.length)).toEqual([`cqssc ${drumOf(platform, 'cqssc').onSale().issueNO} 3||||`]);
  await expect(cart).toContainText('您的购物车为空');
});

test('bets wait in the cart, also through a restart, and are placed or chased once', async ({ page, context, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/settings`);
  await page.getByRole('switch', { name: '快速投注开关' }).click();
  await openLottery(page, platform, 'cqssc', '重庆时时彩');
  // Each digit becomes an entry of its own, so the cart ends with two bets of 1.00.
  for (const number of ['3', '4']) {
    await row(page).getByRole('button', { name: number, exact: true }).click();
    await tap(page, '确定');
    await expect(page.locator('new-game-footer')).toContainText('0 注');
  }
  await page.getByRole('button', { name: '购物车' }).click();
  const cart = page.locator('page-shopping-cart');
  await expect(cart).toContainText('2注，共计：2.00元');
  const known = placed(platform).length;
  // Gives NaN as long as the cart shows no number. NaN isn't greater than 0, so the poll below
  // goes on until the balance is there.
  const left = async () => Number(/余额 ([\d,.]+)/.exec(await cart.innerText())?.[1].replaceAll(',', ''));
  await expect.poll(left).toBeGreaterThan(0);
  // Taken before the first try, so it is the measure for everything that this test spends.
  const before = await left();
  platform.fault('POST app/order', { status: 502, done: true, times: 1 });
  await cart.getByRole('button', { name: '投注' }).click();
  await toast(page, '您的网络不稳定，请重试！(502)');

  // It was placed, but after a restart only the device can know that.
  await page.reload();
  await expect(cart).toContainText('2注，共计：2.00元');
  await cart.getByRole('button', { name: '投注' }).click();
  await expect(page.getByText('上次提交没有收到结果')).toBeVisible();
  // The question has the member look first, and that may be in another tab: it has a cart of its own.
  const other = await context.newPage();
  await other.goto(page.url());
  // The balance comes first on purpose: it shows that the page has loaded, and only then does an
  // empty cart mean more than one not yet read.
  await expect(other.locator('page-shopping-cart')).toContainText('余额 12');
  await expect(other.locator('page-shopping-cart')).toContainText('您的购物车为空');
  await other.close();
  await page.getByRole('button', { name: '取消' }).click();
  // Both entries were placed by the try whose answer was lost, and calling off the question added
  // nothing.
  expect(placed(platform).length - known).toBe(2);

  await cart.getByRole('button', { name: '追号' }).click();
  const chase = page.locator('page-add-order');
  await chase.getByRole('tab', { name: '翻倍追号' }).click();
  await chase.getByLabel('追号期数').fill('3');
  // The stake of 2.00 doubles over three issues: 2 + 4 + 8 = 14.
  await expect(chase).toContainText('共 14.00 元');
  await chase.getByRole('button', { name: '立即投注' }).click();
  // The same cart by another button: it may have been placed all the same. The question takes a moment to be read.
  await expect(page.getByText('上次提交没有收到结果')).toBeVisible();
  await page.waitForTimeout(1000);
  await page.getByRole('button', { name: '确定' }).click();
  await toast(page, '追号成功!');
  await expect(cart).toContainText('您的购物车为空');
  // Two orders came from the first try and two bets in each of three issues from the chase: 2 + 6
  // = 8.
  expect(placed(platform).length - known).toBe(8);
  // The first try cost 2 and the chase 14, together 16.
  await expect.poll(left).toBeCloseTo(before - 16, 3);
  // The emptied cart must have been stored as well, or the bets would be back after the restart.
  await page.reload();
  await expect(cart).toContainText('您的购物车为空');
});

// Runs once with the first tab awake, where the order follows a question, and once with that tab
// paused while its order is under way.
for (const asleep of [false, true]) {
  test(`a cart that one tab is placing is not placed by another that opens it half a minute later, ${asleep ? 'while the first sleeps' : 'after a question'}`, async ({
    page,
    context,
    platform,
    enter,
  }) => {
    await enter();
    await page.goto(`${platform.url}/#/settings`);
    await page.getByRole('switch', { name: '快速投注开关' }).click();
    await openLottery(page, platform, 'cqssc', '重庆时时彩');
    await row(page).getByRole('button', { name: '3', exact: true }).click();
    await tap(page, '确定');
    await page.getByRole('button', { name: '购物车' }).click();
    const cart = page.locator('page-shopping-cart');
    await expect(cart).toContainText('1注，共计：1.00元');
    const known = placed(platform).length;
    const place = () => cart.getByRole('button', { name: '投注' }).click();
    if (!asleep) {
      // Without `done` this try places no order, so the single one expected at the end is that of
      // the next try.
      platform.fault('POST app/order', { status: 502, times: 1 });
      await place();
      await toast(page, '您的网络不稳定，请重试！(502)');
      await expect(page.locator('ion-toast')).toHaveCount(0);
    }
    // Holds the answer back long enough for the other tab to open the cart in the meantime.
    platform.fault('POST app/order', { delay: 6000, times: 1 });
    await place();
    if (!asleep) {
      await expect(page.getByText('上次提交没有收到结果')).toBeVisible();
      await page.waitForTimeout(1000);
      await page.locator('ion-alert').getByRole('button', { name: '确定' }).click();
    }
    // Gives the order time to leave. In a tab paused too early it would never be sent.
    await page.waitForTimeout(500);
    const wake = asleep && (await fallAsleep(page));
    const other = await context.newPage();
    await other.addInitScript(() => {
      // Keeps the real function, as the new one would otherwise call itself without end. Only this
      // tab's clock runs 31 seconds ahead, so the first tab's doings look half a minute old
      // without a wait.
      const { now } = Date;
      Date.now = () => now() + 31_000;
    });
    // Takes over the hash of the first tab and so opens the same cart directly.
    await other.goto(`${platform.url}/${new URL(page.url()).hash}`);
    const sees = expect(other.locator('page-shopping-cart'));
    await sees.toContainText('您的购物车为空');
    // The limit is longer than the delay of the order. A count that went past 1 would show a cart
    // placed twice.
    await expect.poll(() => placed(platform).length - known, { timeout: 15_000 }).toBe(1);
    if (wake) await wake();
    await toast(page, '投注成功');
    await sees.toContainText('您的购物车为空');
    // Reads the cart from the device once more, now that the first tab has finished with it.
    await other.reload();
    await sees.toContainText('您的购物车为空');
  });
}

test('from a lottery all opens, and what was chosen stays, though no more code can be had', async ({ page, platform, enter }) => {
  await enter();
  await openLottery(page, platform, 'cqssc', '重庆时时彩');
  await expect(page.locator('page-betting')).toContainText(/\d{3,}期/);
  // What the app loads ahead has to be there before the next line cuts off all scripts, as the
  // pages opened below depend on it.
  await allHasCome(page);
  await page.route('**/*.js', (route) => route.abort());
  await row(page).getByRole('button', { name: '全' }).click();
  await tap(page, '选择玩法');
  await page.locator('page-game-list').getByRole('button', { name: '关闭' }).click();
  await page.getByRole('tab', { name: '走势' }).click();
  await expect(page.locator('page-new-open-code-trend')).toBeVisible();
  await page.getByRole('tab', { name: '投注' }).click();
  await expect(page.locator('new-game-footer')).toContainText('10 注');
  await tap(page, '追号');
  // The `s` lets the dot run across line breaks, since the time and the count may stand on
  // different lines.
  await expect(page.locator('page-add-order')).toContainText(/截止时间: \d\d:\d\d:\d\d.*期数：/s);
});

test('what a selected chip play pays stands on its button, also where a phone draws large letters', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/new-game-lobby`);
  await page.getByRole('button', { name: '加拿大28' }).click();
  await tap(page, '50');
  const play = page.locator('new-fd-game-button').first().getByRole('button').first();
  await play.click();
  // Both small texts have to stand before the letters grow: `drawLarge` changes just the elements
  // it finds at that moment.
  await expect(play.locator('small')).toHaveCount(2);
  await drawLarge(play.locator('b, small'));
  const below = await play.evaluate((button) => {
    const [lowest] = [...button.querySelectorAll('b, small')].slice(-1);
    // The distance by which the last text passes the lower edge: one ending at 118 in a button
    // ending at 120 gives -2, and anything above 0 sticks out.
    return lowest.getBoundingClientRect().bottom - button.getBoundingClientRect().bottom;
  });
  expect(below).toBeLessThanOrEqual(0);
});

test('the counts of a chase are read to their last digit, also where a narrow phone draws large letters', async ({
  page,
  platform,
  enter,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await enter();
  await openLottery(page, platform, 'cqssc', '重庆时时彩');
  await row(page).getByRole('button', { name: '3', exact: true }).click();
  await tap(page, '追号');
  await page.getByRole('tab', { name: '利润追号' }).click();
  const most = page.getByLabel('最大倍数');
  await expect(most).toHaveValue('100');
  await drawLarge(page.locator('page-add-order .plan').locator('span, input'));
  // What is wider than its field raises `scrollWidth` above `clientWidth`. A difference of 0 means
  // that 100 is shown whole at 1.3 times its size.
  expect(await most.evaluate((field) => field.scrollWidth - field.clientWidth)).toBe(0);
});

test('a balance that can’t be had is no 0 wherever it stands, and a tap asks again', async ({ page, platform, enter }) => {
  await enter();
  platform.fault('GET app/account/user_info', { status: 500 });
  await page.goto(`${platform.url}/#/pay-transfer-accounts`);
  // The balance known from the login would go on being shown; the reload makes the app ask again
  // and fail.
  await page.reload();
  const unknown = (place: string) => expect(page.locator(place)).toContainText('--');
  await unknown('page-transfer-accounts .main');
  await page.goto(`${platform.url}/#/profile`);
  await expect(page.locator('page-profile')).toContainText('-- (USDT)');
  // Changes only the hash, so the app goes on without a reload and still knows no balance.
  await openLottery(page, platform, 'cqssc', '重庆时时彩');
  await unknown('new-game-menu .balance');
  await tap(page, '筹码玩法');
  await unknown('new-fd-game-menu .balance');
  await unknown('new-fd-game-footer');
  await tap(page, '官方玩法');
  await row(page).getByRole('button', { name: '3', exact: true }).click();
  await tap(page, '追号');
  await unknown('add-order-footer');
  platform.clearFaults();
  // Where its page is just being shown, it is asked for by itself.
  const [footer, again] = [page.locator('add-order-footer'), page.locator('add-order-footer [aria-label="重新获取余额"]')];
  // The whole block is repeated until it passes. The balance may come by itself between the look
  // and the click and take the button away, so the click gives up after a second and the next
  // round begins.
  await expect(async () => {
    if (await again.isVisible()) await again.click({ timeout: 1000 });
    await expect(footer).toContainText('余额 12,345.678 元', { timeout: 2000 });
  }).toPass();
});

test('the result of a bet, opened by its address, leads on to its lottery', async ({ page, enter }) => {
  await enter();
  // The address carries its texts as the hex digits of their UTF-8 bytes: 'ssc' becomes 737363.
  const [lotteryID, name, family] = ['ffssc', '分分时时彩', 'ssc'].map((text) => Buffer.from(text).toString('hex'));
  // Changes the hash of the running app, so the second call has the result shown with new values
  // without a restart. With 5 the red packet has to stand there, with 0 the words of success.
  const show = (redPacket: number) =>
    page.evaluate((hash) => (location.hash = hash), `#/order-result/${lotteryID}/${name}/${family}/20261224-7/12.5/${redPacket}`);
  const result = page.locator('page-order-result');
  const redPacket = result.getByAltText('红包');
  const success = result.getByText('恭喜您，投注成功！');
  await show(5);
  await expect(result.getByText('分分时时彩')).toBeVisible();
  await expect(redPacket).toBeVisible();
  await expect(success).toHaveCount(0);
  await show(0);
  await expect(success).toBeVisible();
  await expect(redPacket).toHaveCount(0);
  await expect(result.getByText('投注金额：12.5 元')).toBeVisible();
  await result.getByRole('button', { name: '继续购彩' }).click();
  await expect(result).toHaveCount(0);
  await expect(page.locator('page-new-game').getByText('分分时时彩').first()).toBeVisible();
});

/**
 * Runs inside the page ahead of the app's own code. The getters throw as soon as a storage is
 * named, even before something is read from it.
 */
const refuseAll = () => {
  // A plain function, because it also stands in for `BroadcastChannel`, which is called with
  // `new`; an arrow function would end in a TypeError there instead of this refusal.
  const refuse = function () {
    throw new DOMException('The operation is insecure.', 'SecurityError');
  };
  for (const storage of ['localStorage', 'sessionStorage']) Object.defineProperty(window, storage, { get: refuse });
  IDBFactory.prototype.open = refuse;
  Object.assign(window, { BroadcastChannel: refuse });
  // Locks are asked for by promise, so the refusal has to come as a rejection: `async` turns the
  // throw into one.
  LockManager.prototype.query = LockManager.prototype.request = async () => refuse();
};
const refuseDatabase = () => {
  Object.defineProperty(window, 'indexedDB', { value: undefined });
};
const sayNothing = () => {
  // Gives a request on which no event ever fires. Code that waits only for success or an error
  // would wait for good.
  IDBFactory.prototype.open = () => ({}) as IDBOpenDBRequest;
};
const beFull = () => {
  // `localStorage` and `sessionStorage` share this prototype, so one replacement meets both, and
  // the database's `put` as well. Reading goes on working.
  Storage.prototype.setItem = IDBObjectStore.prototype.put = () => {
    throw new DOMException('No room.', 'QuotaExceededError');
  };
};

for (const [kind, act] of Object.entries({
  'that keeps nothing': refuseAll,
  'without a database': refuseDatabase,
  'whose database never answers': sayNothing,
  'without room': beFull,
})) {
  test(`a browser ${kind} serves one member after the other all the same, knows what it was told until the next reload, and asks before it pays twice`, async ({
    page,
    platform,
    enter,
    login,
  }) => {
    // Has to come before `enter`, since it acts on pages loaded after it. It runs again at each
    // load, so the reload at the end meets the same browser.
    await page.addInitScript(act);
    await enter();
    await openLottery(page, platform, 'cqssc', '重庆时时彩');
    await tap(page, '选择玩法');
    await page.locator('page-game-list').getByRole('button', { name: '后四组选24', exact: true }).click();
    await page.locator('page-game-list').getByRole('button', { name: '关闭' }).click();
    await openLottery(page, platform, 'tjssc', '天津时时彩');
    await openLottery(page, platform, 'cqssc', '重庆时时彩');
    // The play was added before another lottery was opened in between, and has to be remembered
    // even where it couldn't be stored.
    await expect(page.locator('new-game-menu').getByText('后四组选24')).toBeVisible();

    await tap(page, '筹码玩法');
    await tap(page, '50');
    await page.locator('new-fd-game-normal').first().getByRole('button').first().click();
    // The bet is placed but its answer is lost, so the app has to keep that doubt without relying
    // on the device.
    platform.fault('POST app/order/credit', { status: 502, done: true, times: 1 });
    await tap(page, '确定');
    await toast(page, '您的网络不稳定，请重试！(502)');
    // At once it would be a double tap.
    await expect(page.locator('ion-toast')).toHaveCount(0);
    await tap(page, '确定');
    await expect(page.getByText('上次提交没有收到结果')).toBeVisible();
    await page.getByRole('button', { name: '取消' }).click();

    // Looks in the whole page, unlike `tap`, as it serves both the withdrawal and the question at
    // logging out.
    const sure = page.getByRole('button', { name: '确定', exact: true });
    await page.goto(`${platform.url}/#/withdraw`);
    await page.getByRole('textbox', { name: '取款金额' }).fill('300');
    await page.getByRole('textbox', { name: '资金密码' }).fill('888888');
    await sure.click();
    await toast(page, '已提交提款申请!');
    await page.goto(`${platform.url}/#/settings`);
    await page.getByRole('button', { name: '退出' }).click();
    await sure.click();
    // The next member logs in without a reload, so what the last one left in the memory of the app
    // would still be there to show up.
    await login('player');
    await page.getByRole('button', { name: '我的' }).click();
    await expect(page.getByRole('button', { name: '晚风' })).toBeVisible();
    await page.reload();
    // The login has lasted as long as the page and no longer: after a reload the app asks for it
    // again in each of these browsers.
    await expect(page.getByRole('button', { name: '登录', exact: true })).toBeVisible();
  });
}
