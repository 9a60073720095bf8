import { expect, remembered, test } from './app.ts';

test('an address opens its page above the main tabs, and a keyboard takes its room', async ({ page, start, login }) => {
  await start('android');
  await login();
  await expect(page.locator('page-tabs')).toBeVisible();
  const nickname = page.locator('page-nickname');
  await remembered(page);
  await start('android', '&keyboard#/nickname');
  await expect(nickname).toBeVisible();
  const height = () => nickname.evaluate((element) => element.clientHeight);
  const whole = await height();
  await nickname.locator('input').click();
  await expect.poll(height).toBe(whole - 300);
  await page.keyboard.press('Escape');
  await expect.poll(height).toBe(whole);
  await page.keyboard.press('Escape');
  await expect(nickname).toHaveCount(0);
  await expect(page.locator('page-tabs')).toBeVisible();
});
