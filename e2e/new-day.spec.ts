/*
 * Lets midnight pass under open history pages and checks which start date their filters show
 * afterwards. One fake browser clock serves the whole run: open() sets it back to half a minute
 * before midnight and loads a page, midnight() jumps it half a minute past. A section therefore
 * calls open() first, whatever the clock showed at the end of the section before.
 */
import dayjs from 'dayjs';
import { expect, test } from './app.ts';

test.slow();

test('whoever leaves the app open over midnight finds the new day, and reads on undisturbed', async ({ page, platform, enter }) => {
  const evening = dayjs().endOf('day').subtract(30, 'second');
  const [yesterday, today, tomorrow] = [-1, 0, 1].map((days) => evening.add(days, 'day').format('YYYY-MM-DD'));
  const midnight = () => page.clock.setSystemTime(evening.add(1, 'minute').toDate());
  const from = (within: string) => page.locator(within).getByRole('button', { name: '开始日期' });
  const open = async (address: string) => {
    await page.clock.setSystemTime(evening.toDate());
    await page.goto(`${platform.url}/#/${address}`);
  };
  await page.clock.install({ time: evening.toDate() });
  await enter();

  await open('order-hist');
  const orders = page.locator('page-order-hist order-hist-item');
  await orders.first().click();
  await expect(page.locator('page-order-detail')).toBeVisible();
  await midnight();
  await page.goBack();
  await expect(from('page-order-hist')).toHaveText(tomorrow);
  await expect(page.getByText('亲，还没有投注记录哦')).toBeVisible();

  await open('cash-hist');
  await page.getByRole('button', { name: '时间', exact: true }).click();
  await page.getByRole('button', { name: '昨天' }).click();
  await expect(from('page-cash-hist')).toHaveText(yesterday);
  await midnight();
  // The choice is kept, not its date: "yesterday", picked on the evening of today, means today
  // once midnight has passed.
  await expect(from('page-cash-hist')).toHaveText(today);

  // Today's list is long.
  const rows = page.locator('page-cash-hist cash-hist-item');
  const scrollTo = (top: number) =>
    page.locator('page-cash-hist ion-content').evaluate(async (content, y) => {
      (await (content as unknown as { getScrollElement(): Promise<Element> }).getScrollElement()).scrollTop = y;
    }, top);
  await expect(rows.nth(15)).toBeAttached();
  await scrollTo(600);
  // This is the midnight after the next, when "yesterday" has become tomorrow. Scrolled down by
  // 600, the list keeps its day even two seconds later, and it moves on once it is back at the
  // top.
  await page.clock.setSystemTime(evening.add(1, 'day').add(1, 'minute').toDate());
  await page.waitForTimeout(2000);
  await expect(from('page-cash-hist')).toHaveText(today);
  await scrollTo(0);
  await expect(from('page-cash-hist')).toHaveText(tomorrow);

  await open('new-game-lobby');
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  await page.getByRole('tab', { name: '记录' }).click();
  await expect(from('page-new-order-hist')).toHaveText(today);
  await midnight();
  await expect(from('page-new-order-hist')).toHaveText(tomorrow);
});
