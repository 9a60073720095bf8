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
