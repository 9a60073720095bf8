/*
 * Drives the app in a browser at phone sizes and checks layout and input: what the back key
 * closes, where the draggable line button settles, and how keyboard and safe areas take room.
 * Tests begin with `start`, which picks the platform and can add a simulated keyboard or a hash
 * route, and most then `login`. Positions are mostly polled, because layout and glides settle only
 * after the action that caused them. Expected pixels follow from the viewport, a 300 px keyboard
 * and a 48 px button.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './app.ts';

/**
 * Sends raw touch events through the DevTools protocol, so a test can hold, move or cancel a
 * finger, which `touchscreen.tap` cannot. `touchEnd` and `touchCancel` are called without points:
 * the rest parameter then yields the empty list the protocol expects for them.
 */
async function finger(page: Page) {
  const client = await page.context().newCDPSession(page);
  return (type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel', ...touchPoints: { x: number; y: number }[]) =>
    client.send('Input.dispatchTouchEvent', { type, touchPoints });
}

test('an address opens its page above the main tabs, and a keyboard takes its room', async ({ page, start, login }) => {
  await start('android');
  await login();
  await expect(page.locator('page-tabs')).toBeVisible();
  const nickname = page.locator('page-nickname');
  // No second `login` is needed; the session of the first start carries over to this direct
  // opening of the page.
  await start('android', '&keyboard#/nickname');
  await expect(nickname).toBeVisible();
  const height = () => nickname.evaluate((element) => element.clientHeight);
  const whole = await height();
  await nickname.locator('input').click();
  await expect.poll(height).toBe(whole - 300);
  // Escape works in layers: the first press only gives the keyboard's 300 px back, the second
  // leaves the page.
  await page.keyboard.press('Escape');
  await expect.poll(height).toBe(whole);
  await page.keyboard.press('Escape');
  await expect(nickname).toHaveCount(0);
  await expect(page.locator('page-tabs')).toBeVisible();
});

test('back puts the digits away, and leaves the chosen numbers', async ({ page, platform, start, login }) => {
  await start('android');
  await login();
  platform.draw('cqssc');
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  await page.locator('new-game-keyboard-normal').getByRole('button', { name: '全' }).first().click();
  await page.getByRole('button', { name: /^倍数/ }).click();
  const digits = page.locator('page-betting cc-keyboard');
  await expect(digits).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(digits).toBeHidden();
  // Choosing 全 in the first row takes all ten digits, hence 10 注; the count must survive the
  // Escape that hid the keyboard.
  await expect(page.locator('new-game-footer')).toContainText('10 注');
  await page.keyboard.press('Escape');
  await expect(page.locator('page-betting')).toHaveCount(0);
});

test('the line button stays at its place on the edge when the phone is turned or typed on', async ({ page, start, login }) => {
  await page.setViewportSize({ width: 568, height: 320 });
  await start('ios', '&keyboard');
  // The page has to be up in landscape before the turn, so that the button goes through a real
  // resize.
  await page.getByPlaceholder('请输入用户名').waitFor();
  await page.setViewportSize({ width: 390, height: 844 });
  const ball = page.getByRole('button', { name: '线路选择' });
  await ball.getByRole('img').hover();
  await page.mouse.down();
  // The image is grabbed at its centre, so releasing at y 800 puts the button's top at 800 - 24 =
  // 776, and from x 30 it glides to the left edge.
  await page.mouse.move(30, 800, { steps: 5 });
  await page.mouse.up();
  const place = async () => {
    const { x, y } = (await ball.boundingBox())!;
    return [x, y].map(Math.round);
  };
  await expect.poll(place).toEqual([0, 776]);
  await page.setViewportSize({ width: 568, height: 320 });
  // The height is kept as a share of the free travel, not in pixels: 776 / (844 - 48) is about
  // 0.975, and 0.975 × (320 - 48) gives 265.
  await expect.poll(place).toEqual([0, 265]);
  await page.setViewportSize({ width: 390, height: 844 });
  await page.getByPlaceholder('请输入用户名').click();
  // The keyboard shortens the travel in the same way: 844 - 300 - 48 = 496, of which the same
  // share is 484. Once it is gone, 776 must return exactly, without drift from the steps between.
  await expect.poll(place).toEqual([0, 484]);
  await login();
  await expect(page.locator('page-tabs')).toBeVisible();
  await expect.poll(place).toEqual([0, 776]);
});

test('the line button glides to an edge though the phone takes the finger for a gesture of its own', async ({ page, start }) => {
  await start('android');
  const ball = page.getByRole('button', { name: '线路选择' });
  const { y } = (await ball.boundingBox())!;
  const touch = await finger(page);
  await touch('touchStart', { x: 385, y: y + 24 });
  for (const x of [360, 320, 280]) await touch('touchMove', { x, y: y + 24 });
  // Waits until the drag has really moved the button; a cancel sent earlier would prove nothing.
  await expect.poll(async () => (await ball.boundingBox())!.x).toBeLessThan(300);
  await touch('touchCancel');
  // The finger went 105 px left, from 385 to 280, which leaves the button in the right half, so it
  // returns to 390 - 48 = 342. A cancelled touch must not count as a tap either.
  await expect.poll(async () => (await ball.boundingBox())!.x).toBe(342);
  await expect(page.locator('.lines.open')).toHaveCount(0);
});

test('a phone that is all screen has its lower edge free, unless the keyboard lies there, and turned it shows every tab', async ({
  page,
  platform,
  start,
  login,
}) => {
  // The insets are overridden through this session, which stays open so that they hold across the
  // later starts.
  const client = await page.context().newCDPSession(page);
  const leaveFree = (top: number, bottom: number, side: number) =>
    client.send('Emulation.setSafeAreaInsetsOverride', { insets: { top, bottom, left: side, right: side } });
  await start('ios');
  await login();
  await expect(page.locator('page-tabs')).toBeVisible();
  await leaveFree(59, 34, 0);
  await start('ios', '&keyboard#/team-order-report');
  await page.getByPlaceholder('请输入用户名').click();
  const lowest = async (shown: Locator) => {
    const { y, height } = (await shown.boundingBox())!;
    return y + height;
  };
  // The total must sit right on the keyboard at 544. Adding the 34 px inset as well would leave a
  // gap, since the keyboard already covers that edge.
  await expect.poll(() => lowest(page.locator('cc-report-total'))).toBe(844 - 300);

  await start('ios', '#/order-hist');
  await page.getByRole('button', { name: '再来一注' }).first().click();
  // The button's accessible name has whitespace between its two characters, so the pattern asks
  // for it.
  const confirm = page.locator('page-add-order-again').getByRole('button', { name: /^确\s+定$/ });
  await expect.poll(() => lowest(confirm)).toBeLessThan(844 - 34);

  platform.draw('cqssc');
  await start('ios', '&keyboard');
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  await page.locator('page-new-game ion-header').getByRole('button', { name: '重庆时时彩' }).click();
  const close = page.getByRole('dialog', { name: '切换彩种' }).getByRole('button', { name: '关闭' });
  // It has slid into its place by then.
  await close.hover();
  expect((await close.boundingBox())!.y).toBeGreaterThanOrEqual(59);
  await close.click();

  await page.setViewportSize({ width: 844, height: 390 });
  await leaveFree(0, 21, 59);
  // Turned, the insets lie at the sides and leave 844 - 2 × 59 = 726 px; ratio 1 demands that the
  // tab is wholly in view, not just partly.
  await expect(page.getByRole('tab', { name: '开奖' })).toBeInViewport({ ratio: 1 });
});

test.describe('on a phone', () => {
  // `touchscreen.tap` throws unless the context has `hasTouch`.
  test.use({ isMobile: true, hasTouch: true, viewport: { width: 360, height: 740 } });

  test('each tap on what can be seen of the resting line button opens the lines', async ({ page, start }) => {
    await start('android');
    const ball = page.getByRole('button', { name: '线路选择' });
    const { y } = (await ball.boundingBox())!;
    const lines = page.locator('.lines');
    // A slow phone redraws before it sends the tap's click.
    await page.evaluate(() => {
      // Blocks the main thread until 50 ms after the touch ended, so that the click is handled
      // late.
      addEventListener('touchend', ({ timeStamp }) => {
        while (performance.now() < timeStamp + 50);
      });
    });
    const became: boolean[] = [];
    for (let tap = 0; tap < 8; tap++) {
      // Sets the resting state by hand instead of waiting for it. The tap at x 354 then lands 6 px
      // from the right edge of the 360 px screen.
      await ball.evaluate((button) => button.classList.add('resting'));
      await page.touchscreen.tap(354, y + 24);
      // What closes it again comes at once.
      await page.waitForTimeout(200);
      became.push(await lines.evaluate((card) => card.classList.contains('open')));
      // Closes the lines for the next round, only if they opened. Results are collected and judged
      // after the loop, so a failure shows which of the eight taps missed.
      if (became[tap]) await page.touchscreen.tap(180, 20);
      await expect(lines).not.toHaveClass(/open/);
    }
    expect(became).not.toContain(false);
  });

  test('a tap on the gliding line button opens the lines, too', async ({ page, start }) => {
    await start('android');
    const ball = page.getByRole('button', { name: '线路选择' });
    const touch = await finger(page);
    // The whole gesture is repeated on failure, as the second touch has to catch a glide that is
    // still under way.
    await expect(async () => {
      const { x, y } = (await ball.boundingBox())!;
      await touch('touchStart', { x: x + 42, y: y + 24 });
      // Held 42 px from its left side, the button ends at 179 - 42 = 137 wherever it began. Its
      // middle, 161, is left of the screen's 180, so it glides left.
      for (const to of [240, 180, 179]) await touch('touchMove', { x: to, y: y + 24 });
      // Let go in a swing, browsers ignore the next tap.
      await page.waitForTimeout(200);
      await touch('touchEnd');
      await expect(ball).toHaveClass(/moveLeft/);
      await touch('touchStart', { x: (await ball.boundingBox())!.x + 24, y: y + 24 });
      // It would have arrived while the finger lies there.
      await ball.evaluate((button) => button.getAnimations().forEach((glide) => glide.playState === 'running' && glide.finish()));
      await touch('touchEnd');
      // The short timeout lets a failed attempt end early enough for others to fit into the 15
      // seconds.
      await expect(page.locator('.lines')).toHaveClass(/open/, { timeout: 1000 });
    }).toPass({ timeout: 15_000 });
  });
});
