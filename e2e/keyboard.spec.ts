/*
 * Takes one member from login to a placed bet and back without a pointer, so the controls on the
 * way have to be reachable by Tab and answer to Enter or Space. Each step starts from where the
 * last one left the focus, which makes their order matter.
 */
import { expect, test, toast } from './app.ts';

test('a member who goes by keyboard logs in, bets, and finds their place on the way back', async ({ page, platform, start }) => {
  test.slow();
  const press = (key: string) => page.keyboard.press(key);
  /** With the Tab key alone. */
  const reach = async (name: string) => {
    const wanted = page.locator(':focus').and(page.getByRole('button', { name, exact: true }));
    // Names must match exactly, or '5' would also stop at '15'. After 100 presses the check below
    // fails instead of the loop running on.
    for (let tries = 0; tries < 100 && !(await wanted.count()); tries++) await press('Tab');
    await expect(wanted).toBeFocused();
  };
  await start();
  await page.locator('page-login:not(.ion-page-invisible)').waitFor();
  for (const text of ['demo', 'a123456', '0000']) {
    await press('Tab');
    await page.keyboard.type(text);
  }
  await press('Enter');
  await expect(page.getByRole('heading', { name: '常玩彩种' })).toBeVisible();
  // Until it has slid away, no key presses anything.
  await expect(page.locator('page-login')).toHaveCount(0);

  // A new issue begins: the test has all its time.
  platform.draw('cqssc');
  await reach('重庆时时彩');
  await press('Enter');
  await expect(page.getByRole('button', { name: '定位胆' })).toBeVisible();
  await reach('5');
  await press('Space');
  await reach('倍数 1');
  await press('Enter');
  // Typed after the 1 that stands there, 2 makes 12.
  await page.keyboard.type('2');
  await press('Enter');
  await expect(page.getByRole('button', { name: '倍数 12' })).toBeFocused();
  await reach('投注');
  await press('Enter');
  await toast(page, '投注成功');

  await reach('返回');
  await press('Enter');
  await expect(page.locator('page-home').getByRole('button', { name: '重庆时时彩' })).toBeFocused();
});
