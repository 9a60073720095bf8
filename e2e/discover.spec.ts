/*
 * Walks through the discover tab as a logged-in member, first by its icons to the latest draw,
 * then by listening to its jackpot. The second test answers the amount itself, so the figure
 * changes at each request. Leaving the tab must silence the jackpot without stopping it.
 */
import { expect, test, toast } from './app.ts';

test('the discover page shows the jackpot and leads to the latest draws', async ({ page, start, login }) => {
  await start();
  await login();
  await page.getByRole('button', { name: '发现' }).click();
  const discover = page.locator('page-discover');
  await expect(discover.getByRole('img', { name: /^12,34/ })).toBeVisible();
  await discover.getByAltText('幸运选号').click();
  await toast(page, '此功能暂未开放!');
  await discover.getByAltText('开奖公告').click();
  await page.locator('page-open-code-list').getByText('重庆时时彩').click();
  await expect(page.locator('page-open-code-detail')).toContainText('最新');
});

test('the jackpot is heard on its own page only', async ({ page, start, login }) => {
  let amount = 12_345_678_910;
  await page.route('**/app/discover/bonus_amt', (route) =>
    route.fulfill({
      json: { success: true, items: (++amount).toLocaleString('en-US') },
      headers: { 'Access-Control-Allow-Origin': '*' },
    }),
  );
  await start('android');
  await login();
  const jackpot = page.locator('dis-jackpot');
  await page.getByRole('button', { name: '发现' }).click();
  await expect(jackpot.locator('audio')).toBeAttached();
  const shown = (await jackpot.getAttribute('aria-label')) ?? '';
  await page.getByRole('button', { name: '首页' }).click();
  await expect(jackpot).not.toHaveAttribute('aria-label', shown);
  await page.waitForTimeout(100);
  // A plain count doesn't retry, so the 100 ms before it give a late audio element time to appear.
  // The changed label has shown that amounts still come in.
  expect(await jackpot.locator('audio').count()).toBe(0);
});
