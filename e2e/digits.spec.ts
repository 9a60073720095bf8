/*
 * Checks number entry on the betting page under touch: that no tap is lost or doubled, and that
 * the edited field stays visible on a low screen. Two helpers produce the awkward input, one on a
 * blocked page and one with overlapping touches, and the tests then compare the resulting number.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './app.ts';

// Without touch support in the context, touchscreen.tap throws.
test.use({ hasTouch: true });

/** A quick finger on a slow phone: the page is busy while the taps come, 130 ms apart. */
async function tapWhileBusy(page: Page, buttons: Locator[]): Promise<void> {
  // They may still slide in.
  await buttons[0].click({ trial: true });
  // Measured beforehand, because the page can't answer while it is blocked.
  const boxes = await Promise.all(buttons.map(async (button) => (await button.boundingBox())!));
  // The block is only scheduled here, so evaluate returns at once. It lasts from about 50 to 650
  // ms, and four taps at 100, 230, 360 and 490 ms all fall within it.
  await page.evaluate(() => {
    setTimeout(() => {
      const until = performance.now() + 600;
      while (performance.now() < until);
    }, 50);
  });
  await Promise.all(
    boxes.map(async ({ x, y, width, height }, index) => {
      await new Promise((resolve) => setTimeout(resolve, 100 + index * 130));
      await page.touchscreen.tap(x + width / 2, y + height / 2);
    }),
  );
}

/** Both thumbs: each comes down before the other has gone up. */
async function tapWithTwoThumbs(page: Page, buttons: Locator[]): Promise<void> {
  await buttons[0].click({ trial: true });
  const client = await page.context().newCDPSession(page);
  const boxes = await Promise.all(buttons.map(async (button) => (await button.boundingBox())!));
  const touches = boxes.map(({ x, y, width, height }, id) => ({ x: x + width / 2, y: y + height / 2, id }));
  // For 8, 1, 9: 8 goes down, 1 goes down, 8 goes up, 9 goes down, 1 goes up, 9 goes up. A start
  // lists the finger still resting along with the new one.
  for (const [index, touch] of touches.entries()) {
    await client.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: touches.slice(Math.max(index - 1, 0), index + 1) });
    if (index > 0) await client.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [touches[index - 1]] });
    if (index === touches.length - 1) await client.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [touch] });
  }
}

test('four digits tapped on a busy phone are four digits, and each step of a stepper counts', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/new-game-lobby`);
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  const betting = page.locator('page-betting');
  const key = (name: string) => betting.locator('cc-keyboard').getByRole('button', { name: new RegExp(`^${name}`) });
  const multiple = betting.getByRole('button', { name: /^倍数/ });
  await multiple.click();
  await key('删除').click();
  await tapWhileBusy(page, ['1', '2', '3', '4'].map(key));
  await expect(multiple).toHaveAccessibleName('倍数 1234');
  // One deletion for each digit of 1234, so that the next number starts from nothing.
  for (let digit = 0; digit < 4; digit++) await key('删除').click();
  await tapWithTwoThumbs(page, ['8', '1', '9', '2'].map(key));
  await expect(multiple).toHaveAccessibleName('倍数 8192');
  await key('完成').click();
  // What lies under the keys moves down with them.
  await expect(betting.locator('cc-keyboard')).toBeHidden();
  const more = betting.getByRole('button', { name: '+', exact: true });
  // The same button three times: 8192 must become 8195.
  await tapWhileBusy(page, [more, more, more]);
  await expect(multiple).toHaveAccessibleName('倍数 8195');

  await betting.getByRole('button', { name: '筹码玩法' }).click();
  const stake = betting.getByRole('button', { name: '当前筹码' });
  await stake.click();
  // Nothing is deleted first, so the first digit has to replace whatever stood there.
  await tapWhileBusy(page, ['1', '2', '3', '4'].map(key));
  await expect(stake).toHaveText('1234');
});

test('on a phone turned on its side the amount that is typed stays in sight', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/new-game-lobby`);
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  const betting = page.locator('page-betting');
  const digits = betting.locator('cc-keyboard');
  for (const [kind, field] of [
    ['官方玩法', betting.getByRole('button', { name: /^倍数/ })],
    ['筹码玩法', betting.getByRole('button', { name: '当前筹码' })],
  ] as const) {
    await betting.getByRole('button', { name: kind }).click();
    await field.click();
    // The keyboard stays open while the screen shrinks, and both the field and the key that closes
    // it must be wholly visible.
    for (const height of [320, 270]) {
      await page.setViewportSize({ width: 568, height });
      await expect(field, `${kind}, ${height} px`).toBeInViewport({ ratio: 1 });
      await expect(digits.getByRole('button', { name: '完成' })).toBeInViewport({ ratio: 1 });
    }
    // Upright again, so that the second way of playing starts from the same size.
    await page.setViewportSize({ width: 390, height: 844 });
    await digits.getByRole('button', { name: '完成' }).click();
    await expect(digits).toBeHidden();
  }
});
