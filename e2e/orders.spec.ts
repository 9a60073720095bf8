import { expect, test, toast } from './app.ts';

test('a member finds the open bets of today and cancels one', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/order-hist`);
  const rows = page.locator('order-hist-item');
  await expect(rows.first()).toBeVisible();
  await page.getByRole('tab', { name: '未开奖' }).click();
  const open = rows.filter({ has: page.getByRole('button', { name: '撤单' }) });
  await expect(page.getByText('中奖金额')).toHaveCount(0);
  const before = await open.count();

  await open.first().getByRole('button', { name: '撤单' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await toast(page, '撤单成功！');
  await expect(open).toHaveCount(before - 1);
});

test('what cannot be had is asked for again where it is missing', async ({ page, platform, enter }) => {
  await enter();
  platform.fault('POST app/order/list', { refuse: '系统维护中' });
  await page.goto(`${platform.url}/#/order-hist`);
  await toast(page, '系统维护中');
  await expect(page.getByText('亲，还没有投注记录哦')).toBeHidden();
  platform.clearFaults();
  await page.getByRole('button', { name: '获取数据失败' }).click();
  await expect(page.locator('order-hist-item').first()).toBeVisible();
});

test('an agent searches a junior’s bets, goes down the hours of the team and back with one tap', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/team-order-hist`);
  await page.getByPlaceholder('请输入用户名').fill('Apple88');
  await page.getByPlaceholder('请输入用户名').press('Enter');
  const rows = page.locator('order-hist-item');
  await expect(rows.filter({ hasNotText: 'Apple88' })).toHaveCount(0);
  await rows.first().click();
  await expect(page.getByRole('heading', { name: '订单详情' })).toBeVisible();

  await page.goto(`${platform.url}/#/team-order-hour-report`);
  for (const junior of ['Apple88', 'brook']) await page.locator('cc-team-rows button', { hasText: junior }).click();
  await expect(page.getByText(/统计区间：.*T\d\d:00:00~/).last()).toBeVisible();
  await page.getByRole('button', { name: '关闭' }).last().click();
  await expect(page).toHaveURL(/#\/team-order-hour-report$/);
});
