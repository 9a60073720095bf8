import { expect, greetings, test, toast } from './app.ts';
import { logIn } from './log-in.ts';

test('an agent signs a junior, who sees the condition, and pays another once', async ({ page, browser, platform, enter }) => {
  test.slow();
  await enter('demo');
  await page.goto(`${platform.url}/#/salary/1`);
  const contracts = page.locator('contract-page');
  await contracts.getByRole('tab', { name: '契约工资' }).click();
  const junior = contracts.locator('contract-junior', { hasText: 'Apple88' });
  await expect(junior).toContainText('未签约');
  await junior.getByRole('button', { name: '马上签约' }).click();
  const rule = page.locator('contract-rule-page');
  await rule.getByLabel('日量要求').fill('1000');
  await rule.getByLabel('活跃人数').fill('2');
  await rule.getByLabel('亏损要求').fill('-50');
  await rule.getByRole('slider').fill('75');
  await rule.getByRole('button', { name: /保.*存/ }).click();
  await toast(page, '添加条件成功!');
  await expect(rule).toHaveCount(0);
  await expect(junior).toContainText('已签约');
  await expect(junior).toContainText('工资比例：0.75%');

  await contracts.getByRole('tab', { name: '工资明细' }).click();
  const unpaid = contracts.locator('.card', { hasText: 'anan' });
  const payments: string[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('app/contract/pay')) payments.push(request.url());
  });
  await unpaid.getByRole('button', { name: '发工资' }).dblclick();
  await toast(page, '支付成功!');
  await expect(unpaid).toContainText('已发放');
  await expect(unpaid.getByRole('button')).toHaveCount(0);
  expect(payments).toHaveLength(1);

  const other = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await other.route(greetings, (route) => route.fulfill({ json: { success: true, items: [] } }));
  await other.goto(platform.url);
  await logIn(other, 'Apple88');
  await expect(other.getByRole('heading', { name: '常玩彩种' })).toBeVisible();
  await other.goto(`${platform.url}/#/salary/1`);
  await expect(other.locator('contract-page .card')).toContainText('日量要求：1000');
  await other.close();
});
