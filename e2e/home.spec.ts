/*
 * Covers the home page and what shows up on it unasked: the greeting notices, the password warning
 * and the message about failed banners. Faults and the member's password are set on `platform`
 * before the app starts, because login already leads to the home page. Some tests leave the page
 * and come back, since that is when a second window or a repeated warning would show.
 */
import { expect, greetings, test, toast } from './app.ts';

test('notices greet a member once, without anything that somebody has hidden in them', async ({ page, start, login }) => {
  await start();
  // Taken away before login, so that the greetings come from the platform and not from a route.
  await page.unroute(greetings);
  await login();
  const window = page.locator('page-notice-modal-list');
  const [previous, next] = [window.getByRole('button', { name: '上一条' }), window.getByRole('button', { name: '下一条' })];
  await expect(previous).toBeDisabled();
  // Quick taps count one by one.
  const notices = window.locator('article');
  // The first notice is already in view, so three notices take two taps. If one got lost, the last
  // notice wouldn't be reached.
  for (let shown = 1; shown < (await notices.count()); shown++) await next.click();
  await expect(notices.last()).toBeInViewport({ ratio: 1 });
  await expect(next).toBeDisabled();
  await expect(window.getByText('第七天礼金翻倍')).toBeAttached();
  // Dispatched straight to the element, as its notice may have slid out of view. The title checked
  // next tells whether the tap ran something from the notice.
  await window.getByText('活动规则').dispatchEvent('click');
  await expect(page).toHaveTitle('Qorvane');
  await expect(window.getByText('在线客服', { exact: true })).toHaveAttribute('target', '_blank');

  await window.locator('cc-window').click({ position: { x: 20, y: 20 } });
  await expect(window).toBeVisible();
  // A tap inside the window leaves it open; this one, near the corner of the viewport, lands
  // beside it.
  await page.mouse.click(5, 5);
  await expect(window).toBeHidden();
  await page.getByRole('button', { name: '我的' }).click();
  // Waiting starts before the tap, or a quick answer could pass unnoticed.
  const answered = page.waitForResponse(greetings);
  await page.locator('page-profile').getByRole('button', { name: '首页' }).click();
  await answered;
  // Pages open one after the other: a second window would stand before this one does.
  await page.getByRole('button', { name: '公告', exact: true }).click();
  await expect(page.locator('page-notice-list')).toBeVisible();
  await expect(window).toHaveCount(0);
});

test('the notice list goes on to its end, and a notice opens from it', async ({ page, start, login }) => {
  await start();
  await login();
  await page.getByRole('button', { name: '公告', exact: true }).click();
  const list = page.locator('page-notice-list');
  const end = list.getByText('~ 到底了 ~');
  await expect(list.locator('.item')).toHaveCount(20);
  await expect(end).toBeHidden();
  // The first 20 rows grow by 20 and then by 8; the short third load is the end.
  for (const rows of [40, 48]) {
    await list.locator('.item').last().scrollIntoViewIfNeeded();
    await page.mouse.wheel(0, 500);
    await expect(list.locator('.item')).toHaveCount(rows);
  }
  await expect(end).toBeVisible();
  await list.getByText('USDT 充值手续费全免').click();
  await expect(page.locator('page-notice-detail').getByText('区块确认后自动到账')).toBeVisible();
});

test('a member with a weak password is asked to change it, each time the home page is entered', async ({
  page,
  platform,
  start,
  login,
}) => {
  platform.world.members.get('player')!.password = '123456';
  await start('android');
  await login('player', '123456');
  const warning = page.locator('ion-alert', { hasText: '检查当前账号不安全，请修改密码继续使用.' });
  // The first round follows login, the second the way back from the password page.
  for (const _ of [1, 2]) {
    await expect(warning).toBeVisible();
    await warning.getByRole('button', { name: '确认' }).click();
    await expect(page.locator('page-login-password')).toBeVisible();
    await page.locator('page-login-password').getByRole('button', { name: '返回' }).click();
  }
});

test('refused banners close neither the home page nor what has been opened since', async ({ page, platform, start, login }) => {
  // The refusal comes 1.5 s late, when the page for adding lotteries is already open on top of the
  // home page.
  platform.fault('GET app/banner/list', { delay: 1500, refuse: '维护中' });
  await start();
  await login();
  await page.getByRole('button', { name: '更多' }).click();
  await toast(page, '获取数据失败,请稍后再试！');
  await expect(page.getByText('添加彩种')).toBeVisible();
  await page.getByRole('button', { name: '完成' }).click();
  await expect(page.getByText('常玩彩种')).toBeVisible();
  await expect(page.locator('banner-slides')).toBeHidden();
});

test('refused banners throw nobody out of the installed app', async ({ page, platform, start, login }) => {
  platform.fault('GET app/banner/list', { refuse: '维护中' });
  await start('android');
  await login();
  await toast(page, '获取数据失败,请稍后再试！');
  await page.getByRole('button', { name: '更多' }).click();
  await expect(page.getByText('添加彩种')).toBeVisible();
});

for (const build of ['web', 'android'] as const) {
  test(`section icons lead to their section of the lobby (${build})`, async ({ page, start, login }) => {
    await start(build);
    await login();
    // Going back to the first section shows that each tap selects anew, whatever tab the lobby
    // showed last.
    for (const section of ['真人娱乐', '购彩大厅', '真人娱乐']) {
      await page.locator('page-home').getByRole('button', { name: section }).first().click();
      await expect(page.getByRole('tab', { name: section })).toHaveAttribute('aria-selected', 'true');
      await expect(page.locator('page-home')).toBeHidden();
      await page.getByRole('button', { name: '首页' }).click();
    }
  });
}
