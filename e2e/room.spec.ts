/*
 * Checks on phone-sized windows that what a member needs while betting stays visible, whole and
 * within reach. The tests set a window size, enter the app, open a page and then measure:
 * `toBeInViewport({ ratio: 1 })` wants the entire element in sight, and `scrollWidth -
 * clientWidth` must be 0 where no text may be cut off. Large letters are imitated by setting font
 * sizes on the elements in question. `betting` and `key` find the betting page and the keys of its
 * own keyboard, which several tests share.
 */
import type { Page } from '@playwright/test';
import { expect, test, toast } from './app.ts';

const betting = (page: Page) => page.locator('page-betting');
/**
 * The name is matched from its start only, so a key is found even if its accessible name goes on
 * after the digit. The name goes into a regular expression unescaped: one with special characters
 * would need escaping first.
 */
const key = (page: Page, name: string) =>
  betting(page)
    .locator('cc-keyboard')
    .getByRole('button', { name: new RegExp(`^${name}`) });

for (const [width, height] of [
  [360, 640],
  [320, 568],
]) {
  test(`a typed bet and the login stay in sight beside the keyboard of a phone of ${width} × ${height}`, async ({
    page,
    platform,
    start,
    login,
  }) => {
    await page.setViewportSize({ width, height });
    await start('android', '&keyboard');
    await page.getByPlaceholder('请输入用户名').click();
    await expect(page.getByText('键盘')).toBeVisible();
    // A ratio of 1 means that no edge may be covered by the window's border; without it, a single
    // visible pixel would do.
    await expect(page.getByRole('button', { name: '登录', exact: true })).toBeInViewport({ ratio: 1 });
    await login();

    platform.draw('cqssc');
    await page.getByRole('button', { name: '重庆时时彩' }).click();
    await betting(page).getByRole('button', { name: '选择玩法' }).click();
    const plays = page.locator('page-game-list');
    await plays.getByRole('button', { name: '直选单式' }).first().click();
    await plays.getByRole('button', { name: '关闭' }).click();
    await betting(page).getByRole('button', { name: '五星直选单式' }).click();
    const field = page.getByRole('textbox', { name: '投注内容' });
    await field.click();
    await expect(page.getByText('键盘')).toBeVisible();
    await expect(field).toBeInViewport({ ratio: 1 });
    await field.fill('12345');
    const bet = betting(page).getByRole('button', { name: '投注', exact: true });
    // Both are measured again after typing, since the filled field and the bet button have to fit
    // beside the keyboard together.
    await expect(bet).toBeInViewport({ ratio: 1 });
    await expect(field).toBeInViewport({ ratio: 1 });
    await bet.click();
    await toast(page, '投注成功');
  });
}

test('on the narrowest phone a long play is read as a whole, and nothing lies over the digits', async ({
  page,
  platform,
  start,
  login,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await start('android');
  await login();
  platform.draw('cqssc');
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  await betting(page).getByRole('button', { name: '选择玩法' }).click();
  const plays = page.locator('page-game-list');
  // The plays chosen in the list turn up as buttons on the betting page, where the middle one is
  // looked for below. Three long names make the row wider than the phone.
  for (const name of ['五星直选单式', '五星直选组合', '五星组选120']) await plays.getByRole('button', { name }).click();
  await plays.getByRole('button', { name: '关闭' }).click();
  const play = betting(page).getByRole('button', { name: '五星直选组合' });
  await play.click();
  await expect(play).toBeInViewport({ ratio: 1 });
  await betting(page).getByRole('button', { name: /^倍数/ }).click();
  const three = key(page, '3');
  const { width, height } = (await three.boundingBox())!;
  // Taps three pixels from the right edge of the key, near its top, in its middle and near its
  // bottom. Each must arrive as a 3, so the multiple grows from 1 to 1333; anything lying over the
  // edge would swallow a digit.
  for (const y of [6, height / 2, height - 6]) await three.click({ position: { x: width - 3, y } });
  await expect(betting(page).getByRole('button', { name: '倍数 1333' })).toBeVisible();
});

test('on a folded phone the bet button has room for its words', async ({ page, platform, start, login }) => {
  await page.setViewportSize({ width: 280, height: 653 });
  await start('android');
  await login();
  platform.draw('cqssc');
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  const bet = betting(page).getByRole('button', { name: '投注', exact: true });
  await expect(bet).toBeInViewport({ ratio: 1 });
  // Being in sight is not enough, as a squeezed button would pass that. It is polled because the
  // layout may still settle.
  await expect.poll(async () => (await bet.boundingBox())!.width).toBeGreaterThan(40);
});

test('with large letters the chosen days of a list can be told apart: 近三天 from 近一周', async ({ page, platform, enter }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await enter();
  await page.goto(`${platform.url}/#/cash-hist`);
  const days = page.locator('cc-date-range');
  await days.getByRole('button', { name: '时间' }).click();
  await page.getByRole('button', { name: '近三天' }).click();
  // Set on the element after the choice, so that the text is already there when it grows.
  await days.evaluate((element) => (element.style.fontSize = '18.2px'));
  const chosen = days.getByText('近三天');
  await expect(chosen).toBeVisible();
  // Content wider than its box makes the difference positive; 0 means that nothing is cut off.
  expect(await chosen.evaluate((element) => element.scrollWidth - element.clientWidth)).toBe(0);
  await expect(days.getByRole('button', { name: '结束日期' })).toBeInViewport({ ratio: 1 });
});

test('with large letters on a folded phone the last status of bets is pulled into sight', async ({ page, platform, enter }) => {
  await page.setViewportSize({ width: 280, height: 653 });
  await enter();
  await page.goto(`${platform.url}/#/order-hist`);
  const revoked = page.getByRole('tab', { name: '已撤单' });
  // `evaluateAll` takes the elements that exist at that moment and does not wait, so the tabs have
  // to be there first.
  await revoked.waitFor();
  await page.getByRole('tab').evaluateAll((tabs) => tabs.forEach((tab) => (tab.style.fontSize = '17px')));
  // The wheel turns whatever lies under the mouse, so the pointer has to rest on the row of tabs
  // before it is scrolled sideways.
  await page.getByRole('tab', { name: '未中奖' }).hover();
  await page.mouse.wheel(200, 0);
  await expect(revoked).toBeInViewport({ ratio: 1 });
});

test('with large letters the issue of a bet that is placed once more is read whole', async ({ page, platform, enter }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await enter();
  await page.goto(`${platform.url}/#/order-hist`);
  await page.locator('order-hist-item', { hasText: '重庆时时彩' }).getByRole('button', { name: '再来一注' }).first().click();
  const issue = page.locator('page-add-order-again dl > div', { hasText: /期号: \d+-\d+/ });
  await issue.evaluate((element) => (element.style.fontSize = '18.2px'));
  expect(await issue.evaluate((element) => element.scrollWidth - element.clientWidth)).toBe(0);
});

test.describe('on a phone that draws letters 1.3 times as large', () => {
  // Applies to this group alone. Text size adjustment belongs to mobile browsers, so the page has
  // to be opened as a mobile one.
  test.use({ isMobile: true, hasTouch: true, viewport: { width: 360, height: 740 } });

  test('the multiple of a chase is read to its first digit', async ({ page, platform, enter }) => {
    await enter();
    await page.goto(`${platform.url}/#/add-order`);
    await page.addStyleTag({ content: '* { text-size-adjust: 130% !important; }' });
    const multiple = page.getByLabel('起始倍数');
    await multiple.fill('1500');
    expect(await multiple.evaluate((field) => field.scrollWidth - field.clientWidth)).toBe(0);
  });
});

test('on a folded phone the sum that was drawn stands beside the time to the next draw', async ({ page, platform, enter }) => {
  await page.setViewportSize({ width: 280, height: 653 });
  await enter();
  // The drawn digits are given, so the sum is known: 9 + 8 + 9 = 26.
  platform.draw('xy28', '9,8,9');
  await page.getByRole('button', { name: '幸运28' }).click();
  await expect(betting(page).locator('new-open-cord').getByText('26', { exact: true })).toBeInViewport({ ratio: 1 });
});

for (const [width, height] of [
  [375, 553],
  [320, 568],
  [640, 400],
]) {
  test(`all digits of an amount can be tapped at ${width} × ${height}, and a tap beside them puts them away`, async ({
    page,
    platform,
    enter,
  }) => {
    await page.setViewportSize({ width, height });
    await enter();
    platform.draw('cqssc');
    await page.goto(`${platform.url}/#/new-game-lobby`);
    await page.locator('page-new-game-lobby').getByRole('button', { name: '重庆时时彩' }).click();
    const multiple = betting(page).getByRole('button', { name: /^倍数/ });
    await multiple.click();
    await expect(key(page, '完成')).toBeInViewport({ ratio: 1 });
    await expect(multiple).toBeInViewport({ ratio: 1 });
    // The digit is added behind the multiple that stands there: 1 becomes 10.
    await key(page, '0').click();
    await expect(multiple).toHaveAccessibleName('倍数 10');
    await key(page, '完成').click();
    await expect(betting(page).locator('cc-keyboard')).toBeHidden();

    await betting(page).getByRole('button', { name: '筹码玩法' }).click();
    await betting(page).getByRole('button', { name: '当前筹码' }).click();
    // One tap on a field then makes one bet of 5.00, and that same tap has to put the keyboard
    // away.
    await key(page, '5').click();
    await betting(page).locator('new-fd-game-normal').getByRole('button').first().click();
    await expect(betting(page).locator('cc-keyboard')).toBeHidden();
    await expect(betting(page).locator('new-fd-game-footer')).toContainText('1 注，共 5.00 元');

    // The bet waits for the digits; a tap on its button is a tap beside them.
    await betting(page).getByRole('button', { name: '当前筹码' }).click();
    const bet = betting(page).getByRole('button', { name: '确定', exact: true });
    await expect(bet).toBeDisabled();
    // An ordinary click would wait until the button is enabled, which it isn't while the keyboard
    // is open. Forced, it lands there at once and only closes the keyboard; the plain click after
    // it places the bet.
    await bet.click({ force: true });
    await expect(betting(page).locator('cc-keyboard')).toBeHidden();
    await bet.click();
    await toast(page, '投注成功');
  });
}

test('where a browser lays its keyboard over the page, the page ends above it', async ({ page, start }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.addInitScript(() => {
    // Stands in for the browser's own object, whose height can't be set from a test. It must be in
    // place before the app's code runs, hence the init script.
    const seen = Object.assign(new EventTarget(), { height: innerHeight, offsetTop: 0, scale: 1 });
    Object.defineProperty(window, 'visualViewport', { value: seen });
  });
  await start();
  await page.getByPlaceholder('请输入密码').click();
  const resize = (height: number) =>
    page.evaluate((to) => {
      Object.assign(visualViewport!, { height: to });
      visualViewport!.dispatchEvent(new Event('resize'));
    }, height);
  await resize(340);
  const submit = page.getByRole('button', { name: '登录', exact: true });
  // The top edge plus 48 pixels must end above 340, where the imitated keyboard begins.
  await expect.poll(async () => (await submit.boundingBox())!.y + 48).toBeLessThan(340);
  await resize(640);
  // Giving the height back matters as much: a page left at 340 would keep an empty strip after the
  // keyboard has gone.
  await expect.poll(() => page.locator('ion-app').evaluate((app) => app.clientHeight)).toBe(640);
});
