/*
 * Taps at measured spots and moments to check that the app heeds a tap that is meant and ignores
 * one that lands on something new. Some tests measure a button once and go on tapping there while
 * pages or rows change beneath. Others use tapAsItComes, which hits a button in the frame in which
 * it appears; they expect nothing to happen, then tap again later to show that the button does
 * work. Bets and contracts are put straight into the server's state through platform.world, and
 * platform.fault holds back answers so that a change comes while the test is watching.
 */
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';
import { recall } from '../platform/api/book.ts';
import { deals } from '../platform/api/contracts.ts';
import { TIME } from '../platform/api/members.ts';
import { orderHistory } from '../platform/api/order-history.ts';
import { juniorsOf } from '../platform/api/tree.ts';
import { createChase, createOrder, orders } from '../platform/api/orders.ts';
import { expect, test, toast } from './app.ts';

test.use({ hasTouch: true });

/** A finger that knows the way: five pages, and never twice on the same spot. */
const way = ['我的', '账变记录', '返回', '团队管理', '代理首页', '返回', '会员管理', '返回', '首页'];

// Walks the way twice: slowly, to note where each button lies once its page is at rest, then
// blindly, with a tap at each noted spot every 200 ms. The second walk asks for no button by name,
// so a tap that is swallowed isn't repeated and the addresses come out different.
test("a quick member's taps all count", async ({ page, enter }) => {
  await enter();
  const spots: { x: number; y: number }[] = [];
  for (const name of way) {
    const target = page.getByRole('button', { name, exact: true }).or(page.getByRole('tab', { name, exact: true }));
    const shown = target.locator('visible=true').last();
    // The trial waits until the button stands still and can be hit, so the box below isn't
    // measured in the middle of a transition.
    await shown.click({ trial: true });
    const { x, y, width, height } = (await shown.boundingBox())!;
    spots.push({ x: x + width / 2, y: y + height / 2 });
    await shown.click();
    // Only one page may be left unhidden before the next button is looked up; during a transition
    // the old page would still offer its own.
    await expect(page.locator('ion-nav > .ion-page:not(.ion-page-hidden)')).toHaveCount(1);
  }
  await expect(page).toHaveURL(/#\/home$/);
  const opened: string[] = [];
  // A change of the hash alone counts as a navigation too. The listener comes after the slow walk,
  // so only the quick one is recorded.
  page.on('framenavigated', (frame) => opened.push(new URL(frame.url()).hash));
  for (const { x, y } of spots) {
    await page.touchscreen.tap(x, y);
    await page.waitForTimeout(200);
  }
  // Nine taps give eight addresses, because 代理首页 is chosen inside the agent page and changes none.
  await expect.poll(() => opened.join(' ')).toBe('#/profile #/cash-hist #/profile #/agent #/profile #/member-list #/profile #/home');
});

test('whoever goes back page after page, a tap every 400 ms, is back', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/add-card`);
  const back = page.locator('page-add-card').getByRole('button', { name: '返回' });
  await back.click({ trial: true });
  const { x, y } = (await back.boundingBox())!;
  // The spot is measured once, so the second and third tap meet whatever lies there by then. They
  // must neither get stuck on the way nor lead past the profile.
  for (let tap = 0; tap < 3; tap++) {
    await page.touchscreen.tap(x + 20, y + 20);
    await page.waitForTimeout(400);
  }
  await expect(page).toHaveURL(/#\/profile$/);
});

// pace is the time in ms from one tap to the next, late the delay of the list's answer, and pays
// the numbers of payments that pass. Nine taps at 350 ms spread over 2800 ms, nine at 120 over
// 960, and the agent's six at 900 over 4500.
for (const [who, pace, late, pays] of [
  ['a burst of taps pays one junior, although the next one moves up', 350, 500, [1]],
  ['a quick burst pays one junior', 120, 0, [1]],
  // On a slow machine every other tap comes before the next row can have been read.
  ['an agent who taps on for each junior pays one after another', 900, 0, [3, 4, 5, 6]],
] as const) {
  test(who, async ({ page, platform, enter }) => {
    const { world } = platform;
    const juniors = juniorsOf(world, world.members.get('demo')!);
    // On any day there are ten to be paid, in rows of one height. The server never lets zoe be paid.
    const due = juniors.filter(({ userName }) => userName !== 'zoe' && userName.length < 12).slice(0, 10);
    const rule = {
      createTime: dayjs().format(TIME),
      maxAmount: 0,
      maxPlAmount: 0,
      betMemberCount: 0,
      bonusAmount: 0.01,
      bonusType: 2,
    } as const;
    // Contracts are set for all juniors, not just for the ten: the others get one without rules in
    // place of whatever stood under their key.
    for (const junior of juniors) {
      world
        .state(deals)
        .set(`${junior.userName} 1 LOTTERY`, { contractID: `C${junior.userName}`, rules: due.includes(junior) ? [rule] : [] });
      // The bet falls between 12 and 13 o'clock yesterday at whatever hour the test runs, well
      // away from the edges of that day.
      recall(world, junior, dayjs().subtract(1, 'day').hour(12).valueOf(), { type: '代购', amount: -1000, reference: '' });
    }
    await enter();
    await page.goto(`${platform.url}/#/salary/1`);
    const contracts = page.locator('contract-page');
    await contracts.getByRole('tab', { name: '工资明细' }).tap();
    await contracts.getByRole('button', { name: '状态' }).tap();
    await page.getByRole('button', { name: '未发放' }).tap();
    // The sheet has to be gone, or it would still cover the button that is measured next.
    await expect(page.locator('ion-action-sheet')).toHaveCount(0);
    const paid: string[] = [];
    page.on('request', (request) => request.url().endsWith('contract/pay') && paid.push(request.postData()!));
    const pay = contracts.getByRole('button', { name: '发工资' }).first();
    await pay.click({ trial: true });
    // Measured once for the first row. When a paid row loses its button, the same spot belongs to
    // the junior who moves up.
    const { x, y } = (await pay.boundingBox())!;
    // The list comes anew some time after the answer, which takes the button off its row.
    platform.fault('POST app/contract/hist/list', { delay: late });
    // All the waits start together and tap number n is due at n times pace, so a tap that takes
    // long doesn't push back those after it.
    const taps = Array.from({ length: pays.length > 1 ? 6 : 9 }, async (_, tap) => {
      await page.waitForTimeout(tap * pace);
      await page.touchscreen.tap(x + 20, y + 20);
    });
    await Promise.all(taps);
    await page.waitForTimeout(pace);
    expect(pays).toContain(paid.length);
    // The bodies of the requests are compared: two equal ones would mean that the same payment was
    // sent twice.
    expect(new Set(paid).size).toBe(paid.length);
  });
}

/** A finger comes down where this button lies, in the moment in which it comes there, or another one of its kind. */
const tapAsItComes = (page: Page, button: string) =>
  page.evaluate(async (button) => {
    // The node itself is remembered, since a new button matches the same selector. Only another
    // node counts as having come.
    const before = document.querySelector(button);
    // Without a button at the start x and y stay undefined, and the spot is taken from the new
    // button instead.
    const { x, y } = before?.getBoundingClientRect() ?? {};
    for (;;) {
      const come = document.querySelector(button);
      const box = come?.getBoundingClientRect();
      // The finger lies 9 px inside the corner: an old button at 200, 300 gives 209, 309, even if
      // the new one comes elsewhere.
      const [clientX, clientY] = [(x ?? box?.x ?? 0) + 9, (y ?? box?.y ?? 0) + 9];
      // The new button must also be the topmost thing at that spot. While something covers it, or
      // the spot is outside the window, the loop looks again in the next frame; if it never comes,
      // the test runs into its time limit.
      if (come !== before && come?.contains(document.elementFromPoint(clientX, clientY))) {
        // Both events go out in one go, so no time passes between the button's coming and the
        // click.
        for (const type of ['pointerdown', 'click']) {
          come.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, detail: 1, clientX, clientY }));
        }
        return;
      }
      await new Promise(requestAnimationFrame);
    }
  }, button);

for (const [what, list, name, nth] of [
  ['cancels', 'order-hist', '撤单', 1],
  ['repeats', 'order-hist', '再来一注', 2],
  ['cancels the chase of', 'add-order-hist', '撤单', 1],
] as const) {
  test(`nobody ${what} a bet that takes the place of another one under the finger`, async ({ page, platform, enter }) => {
    const { world } = platform;
    // The value isn't used. The call stands here so that this state is there before the orders are
    // read and the new bets are made.
    world.state(orderHistory);
    const demo = world.members.get('demo')!;
    const { orders: all, open } = world.state(orders);
    // Any open bet of demo without chips and pfType serves as a pattern; the copies differ from it
    // in multiCount and get their own chase where the list shows chases.
    const draft = [...all.values()].find((order) => order.member === demo && open.has(order) && !order.chips && !order.pfType)!;
    const { issueNO } = draft;
    // The question whether to cancel names their lottery, play and issue, which are the same.
    const bet = (multiCount: number) => {
      const chase = list === 'add-order-hist' ? createChase(world, demo, {}) : undefined;
      createOrder(world, demo, { ...draft, multiCount }, { issueNO, chase });
    };
    bet(1);
    await enter();
    await page.goto(`${platform.url}/#/${list}`);
    const button = page.locator(`${list}-item`).first().getByRole('button', { name, exact: true });
    await button.click({ trial: true });
    // Made only after the first bet's row is on the screen, so the page learns of it with the next
    // answer for the list.
    bet(50);
    // The delay gives tapAsItComes time to note the old button. Had the new row come first, it
    // would take that for the old one and wait for yet another.
    platform.fault('POST app/order/*list', { delay: 1000 });
    // Pulled down, the list comes anew.
    await page.locator('ion-refresher').dispatchEvent('ionRefresh');
    await tapAsItComes(page, `${list}-item .actions button:nth-child(${nth})`);
    await page.waitForTimeout(1000);
    const opened = page.locator('ion-alert, page-add-order-again');
    // Counted once after the second of waiting. An alert or page that the tap had opened would
    // have come by now.
    expect(await opened.count()).toBe(0);
    await button.tap();
    await expect(opened).toBeVisible();
  });
}

test('nobody hands on a link, with its rebate, that takes the place of another one under the finger', async ({
  page,
  context,
  platform,
  enter,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await enter();
  await page.goto(`${platform.url}/#/account`);
  await page.getByRole('tab', { name: '链接管理' }).tap();
  const link = page.locator('account-manage-item').first();
  // The list that follows the deletion is held back, so the old row is still there when the watch
  // begins and the next link then moves into its place.
  platform.fault('POST app/reglink/list', { delay: 1000 });
  await link.getByRole('button', { name: '删除' }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await tapAsItComes(page, 'account-manage-item .acts button');
  await page.waitForTimeout(1000);
  const copied = page.locator('ion-toast', { hasText: '已经复制到剪贴板!' });
  expect(await copied.count()).toBe(0);
  // The same button, tapped after a second at rest, has to copy: the app may ignore the early tap
  // only.
  await link.getByRole('button', { name: '复制' }).tap();
  await expect(copied).toBeVisible();
});

test('whoever taps on a list as the sheet for one more bet comes over it bets nothing', async ({ page, platform, enter }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const sent: string[] = [];
  page.on('request', (request) => request.url().endsWith('app/order/one_more') && sent.push(request.url()));
  await enter();
  await page.goto(`${platform.url}/#/order-hist`);
  platform.fault('GET app/issue/info/*', { delay: 1500 });
  await page.getByRole('button', { name: '再来一注' }).first().tap();
  // No such button is there yet, so the tap lands on the sheet's own button as soon as it can be
  // hit, as if meant for the list beneath.
  await tapAsItComes(page, 'page-add-order-again .wide');
  await page.waitForTimeout(1000);
  expect(sent).toEqual([]);
  await page.locator('page-add-order-again .wide').tap();
  await expect.poll(() => sent.length).toBe(1);
});

test('the next ball is chosen right after a bet has gone into the cart', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/settings`);
  await page.getByRole('switch', { name: '快速投注开关' }).tap();
  await page.goto(`${platform.url}/#/new-game-lobby`);
  platform.draw('cqssc');
  await page.getByRole('button', { name: '重庆时时彩' }).tap();
  const betting = page.locator('page-betting');
  const row = betting.locator('new-game-keyboard-normal .card').first();
  await row.getByRole('button', { name: '全' }).tap();
  const [sure, ball] = [betting.getByRole('button', { name: '确定' }), row.getByRole('button', { name: '3', exact: true })];
  // Both spots are measured before the first tap, because the bet's way into the cart may change
  // the page between the two.
  const spots = await Promise.all([sure, ball].map(async (button) => (await button.boundingBox())!));
  for (const { x, y, width, height } of spots) {
    await page.touchscreen.tap(x + width / 2, y + height / 2);
    await page.waitForTimeout(200);
  }
  // The cart shows that the first tap was heard, the footer that the ball tapped 200 ms later was
  // chosen.
  await expect(betting.getByRole('button', { name: '购物车' })).toHaveText('1');
  await expect(betting.locator('new-game-footer')).toContainText('1 注');
});

test('a stake that comes with the button is sent when it can have been read', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/new-game-lobby`);
  // A new issue begins: the test has all its time.
  platform.draw('hk6');
  await page.getByRole('button', { name: '香港六合彩' }).tap();
  const betting = page.locator('page-betting');
  await betting.getByRole('button', { name: '快捷玩法' }).tap();
  const picks = page.locator('page-fd-game-quick-play-content');
  await picks.getByRole('button', { name: '鼠' }).tap();
  await picks.getByRole('button', { name: '完成' }).tap();
  await expect(picks).toHaveCount(0);
  await betting.getByRole('button', { name: '50', exact: true }).tap();
  const sent: string[] = [];
  page.on('request', (request) => request.url().endsWith('app/order/credit') && sent.push(request.url()));
  const bet = betting.getByRole('button', { name: '确定' });
  const { x, y } = (await bet.boundingBox())!;
  // Three taps without a pause, at a moment when the stake has only just been set.
  for (let tap = 0; tap < 3; tap++) await page.touchscreen.tap(x + 20, y + 20);
  // The sum must be above zero and a multiple of ten: 50.00 fits, 0.00 doesn't. Waiting for it
  // makes sure that the stake was on the page before the check that nothing was sent.
  await expect(betting.locator('new-fd-game-footer')).toContainText(/共 [1-9]\d*0\.00 元/);
  expect(sent).toEqual([]);
  await page.waitForTimeout(1500);
  await bet.tap();
  await expect.poll(() => sent.length).toBe(1);
});

test('who answers the question whether to bet again as it fades in is heard', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/new-game-lobby`);
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  const betting = page.locator('page-betting');
  platform.draw('cqssc');
  await betting.getByRole('button', { name: '筹码玩法' }).click();
  await betting.getByRole('button', { name: '50', exact: true }).click();
  await betting.locator('new-fd-game-normal').first().getByRole('button').first().click();
  const sent: string[] = [];
  page.on('request', (request) => request.url().endsWith('app/order/credit') && sent.push(request.url()));
  platform.fault('POST app/order/credit', { status: 502, done: true, times: 1 });
  const bet = betting.getByRole('button', { name: '确定' });
  await bet.click();
  await toast(page, '您的网络不稳定，请重试！(502)');
  // At once it would be a double tap.
  await expect(page.locator('ion-toast')).toHaveCount(0);
  // The function starts a watch and returns at once, so the test can go on and make the click that
  // raises the question. The watch looks in each frame and answers in the first one that has the
  // button.
  await page.evaluate(() => {
    const answer = () => {
      const buttons = [...document.querySelectorAll<HTMLElement>('ion-alert:not(.overlay-hidden) button')];
      const yes = buttons.find(({ textContent }) => textContent === '确定');
      if (yes) yes.click();
      else requestAnimationFrame(answer);
    };
    answer();
  });
  await bet.click();
  // The first request is the one answered with 502, the second the bet that the answer to the
  // question let through.
  await expect.poll(() => sent.length).toBe(2);
});

for (const [way, build] of [
  ["the page's button", 'web'],
  ["the browser's", 'web'],
  ["the phone's", 'android'],
] as const) {
  test(`whoever bets and goes back by ${way} in the same moment has bet, and is told`, async ({ page, platform, start, login }) => {
    await start(build);
    await login();
    await page.getByRole('button', { name: '重庆时时彩' }).click();
    const betting = page.locator('page-betting');
    platform.draw('cqssc');
    await betting.locator('new-game-keyboard-normal .card').first().getByRole('button', { name: '全' }).click();
    const bet = betting.getByRole('button', { name: '投注', exact: true });
    await bet.click({ trial: true });
    // Both taps are made inside one call in the page, so the answer to the bet can't arrive
    // between them. Two separate clicks from the test would leave it that time.
    await bet.evaluate((button, by) => {
      const tap = (target: Element) => {
        const { x: clientX, y: clientY } = target.getBoundingClientRect();
        for (const type of ['pointerdown', 'click']) {
          target.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, detail: 1, clientX, clientY }));
        }
      };
      tap(button);
      if (by === "the page's button") tap(document.querySelector('page-new-game [aria-label="返回"]')!);
      else if (by === "the browser's") history.back();
      else document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
    }, way);
    await toast(page, '投注成功');
    // Looked up in the server's own orders: the message could appear without a bet, or after two.
    expect([...platform.world.state(orders).orders.values()].filter(({ member }) => member.userName === 'demo')).toHaveLength(1);
  });
}
