/*
 * Plays the promotions through in a browser against a test platform: the app download, red
 * packets, referral rules, the list of events and the daily check-in. The steps go through the
 * page as a member would take them, while `platform` gives the tests the other side: they read
 * balances from `platform.world`, place a bet there and order failures with `platform.fault`. A
 * fault has to be set before the tap or page load it is meant for. Double clicks followed by a
 * look at the balance show that a reward is booked once.
 */
import { move } from '../platform/api/book.ts';
import { expect, test, toast } from './app.ts';

test('the download page opens what there is, and says what is missing', async ({ page, start }) => {
  // The wait begins before the start, since an answer that comes before anyone waits for it would
  // be missed. The popup below is awaited in the same order.
  const addresses = page.waitForResponse('**/app/download/info');
  await start('web', '#/app-download');
  await addresses;
  await page.getByText('ios版').click();
  await toast(page, '获取下载地址出错,请稍后再试!');
  const outside = page.waitForEvent('popup');
  await page.getByText('Android版').click();
  await expect((await outside).getByRole('heading')).toHaveText('下载安卓版');
});

test('each packet is opened once, and what it held is booked', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/red-packet/2`);
  const closed = page.getByRole('button', { name: '拆红包', exact: true });
  const opened = page.getByRole('button', { name: '红包已拆开' });
  // Read before the packet is opened: a double click that booked twice would add 17.76 instead of
  // 8.88.
  const before = platform.world.members.get('demo')!.balanceAmount;
  await closed.dblclick();
  await expect(opened).toContainText('￥8.88元');
  expect(platform.world.members.get('demo')!.balanceAmount).toBeCloseTo(before + 8.88);

  await opened.click();
  await expect(page.getByText('您还有1次拆奖机会哟！')).toBeVisible();
  platform.fault('PUT app/reward/receive', { lost: 'cut' });
  await page.getByText('继续拆红包').click();
  // Who goes by keyboard stays on the packet, whichever side it shows.
  await expect(closed).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(opened).toBeFocused();
  await expect(opened).toContainText('没有收到结果');
  await opened.click();
  await toast(page, '红包已经全部领取');
  await expect(page.getByText('继续拆红包')).toBeHidden();
});

test('the referral rules lie over what is on screen, and hold it still', async ({ page, platform, enter }) => {
  await enter();
  await page.setViewportSize({ width: 390, height: 600 });
  await page.goto(`${platform.url}/#/groom`);
  const area = page.locator('page-groom ion-content .inner-scroll');
  await page.getByAltText('推荐有礼').hover();
  await page.mouse.wheel(0, 150);
  await expect.poll(() => area.evaluate(({ scrollTop }) => scrollTop)).toBe(150);
  await page.getByRole('button', { name: '活动规则' }).click();
  await expect(page.getByAltText('活动规则')).toBeInViewport({ ratio: 1 });
  // With the rules open, a page that still scrolled would go from 150 to 250. The fixed wait gives
  // it time to do so; a poll for 150 would pass at once and prove nothing.
  await page.mouse.wheel(0, 100);
  await page.waitForTimeout(200);
  await expect(page.getByRole('button', { name: '关闭' })).toBeFocused();
  await page.getByRole('button', { name: '关闭' }).click();
  expect(await area.evaluate(({ scrollTop }) => scrollTop)).toBe(150);
});

test('a newcomer finds the promotions, reads them and finds the way back', async ({ page, enter }) => {
  await enter();
  await page.getByRole('button', { name: '发现' }).click();
  await page.getByAltText('优惠活动').click();
  const list = page.locator('page-event-list');
  await expect(list.getByAltText('已领取')).toHaveCount(1);
  await list.getByAltText('推荐有礼').click();
  const event = page.locator('page-event-static');
  await expect(event).toContainText('双方都有礼金');
  expect(await page.title()).not.toBe('hacked');
  await event.getByRole('button', { name: '返回' }).click();
  await list.getByAltText('网银充值送').click();
  await page.locator('page-rechange').getByRole('button', { name: '返回' }).click();
  await list.getByRole('button', { name: '返回' }).click();
  await expect(page.locator('page-discover')).toBeVisible();
});

test('a member checks in once a day, and draws after seven', async ({ page, platform, enter }) => {
  const chief = platform.world.members.get('chief')!;
  await enter('chief');
  // Just the first request fails, so the page shows "--" for the sum, and the tap on the failure
  // message gets the real one.
  platform.fault('GET app/event/checkin/status', { status: 500, times: 1 });
  await page.goto(`${platform.url}/#/event-sign-detail`);
  const status = page.locator('page-event-sign-detail');
  await expect(status).toContainText('今日消费 -- 元');
  await status.getByRole('button', { name: '获取数据失败' }).click();
  await expect(status).toContainText('今日消费 0.00 元');
  // In another window the member bets enough.
  move(platform.world, chief, { type: '代购', amount: -1000, reference: '' });
  // Taken after the bet of 1000, so that the comparison at the end sees the prize alone.
  const before = chief.balanceAmount;
  await page.evaluate(() => dispatchEvent(new Event('focus')));
  await expect(status).toContainText('今日消费 1000.00 元');
  const checkIn = page.getByRole('button', { name: '签到', exact: true });
  await checkIn.dblclick();
  await toast(page, '签到成功！');
  await expect(page.getByRole('button', { name: '今日已签到' })).toBeDisabled();
  // A second draw would add 176. The balance is compared with precision 0, which lets it be off by
  // less than 0.5.
  await page.getByRole('button', { name: '抽救济金' }).dblclick();
  await toast(page, '恭喜您获得救济金88元！');
  await expect(page.getByRole('button', { name: '抽救济金' })).toBeDisabled();
  // Rebates of a few cents come meanwhile.
  expect(chief.balanceAmount).toBeCloseTo(before + 88, 0);
  await page.getByRole('button', { name: '返回' }).click();
  await expect(page.locator('page-home')).toBeVisible();
});
