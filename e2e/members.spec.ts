/*
 * Follows an agent through the app in a browser: opening accounts, walking down the lists of
 * juniors, sending money and reading the team's chart. The tests act on the page through small
 * helpers and compare what it shows with platform.world, the state the server works on. A fault
 * for the server has to be set before the tap that sends the request it is meant for. Where a
 * second member takes part, they get a browser context of their own.
 */
import type { Browser, Page } from '@playwright/test';
import { expect, greetings, isKept, test, toast } from './app.ts';
import { logIn } from './log-in.ts';

/**
 * Pages further down can stay in the document with buttons of the same name. Of the visible ones
 * the last is taken, which belongs to the page on top.
 */
const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).locator('visible=true').last().click();
const choose = async (page: Page, label: string, option: string) => {
  await tap(page, label);
  await page.locator('ion-action-sheet').getByText(option, { exact: true }).click();
  // The sheet has to be gone before the next step, or it would catch the tap, and another choice
  // would look for its option in the old sheet.
  await page.locator('ion-action-sheet').waitFor({ state: 'detached' });
};
/**
 * The label has white space between its two characters, which the pattern demands, so a dialog's
 * plain 确定 doesn't match.
 */
const confirm = (page: Page) => page.getByRole('button', { name: /^确\s+定$/ }).click();
/** The same app in another browser. */
const elsewhere = async (browser: Browser, address: string) => {
  // A new context shares no storage with the first one, so the agent stays logged in there while
  // somebody else logs in here. The route must stand before the app is loaded; with an empty list
  // no notices open over the page.
  const other = await (await browser.newContext()).newPage();
  await other.route(greetings, (route) =>
    route.fulfill({ json: { success: true, items: [] }, headers: { 'Access-Control-Allow-Origin': '*' } }),
  );
  await other.goto(address);
  return other;
};

test('who got an account or a link from an agent logs in elsewhere, and stands in the list', async ({ page, platform, enter, browser }) => {
  test.slow();
  await enter();
  await page.goto(`${platform.url}/#/account`);
  await choose(page, '开户类别', '会员');
  await expect(page.getByText(/剩余开户数：\s*200/)).toBeVisible();
  await page.getByRole('slider').press('ArrowRight');
  await page.getByPlaceholder('6-20位字母或数字，字母开头').fill('opened1');
  await confirm(page);
  const dialog = page.locator('ion-alert');
  const password = /密码：\s*([a-z]\d{6})/.exec(await dialog.innerText())![1];
  await page.reload();
  await expect(dialog).toContainText(password);
  await page.goBack();
  await expect(dialog, 'the password is shown only once').toBeVisible();
  await dialog.getByRole('button', { name: '复制' }).click();

  // A tap right behind another one doesn't count.
  const links = page.getByRole('tab', { name: '链接开户' });
  await expect(async () => {
    await links.click();
    await expect(links).toHaveAttribute('aria-selected', 'true', { timeout: 300 });
  }).toPass();
  await choose(page, '开户类别', '会员');
  await expect(page.getByText(/剩余开户数：\s*199/)).toBeVisible();
  await confirm(page);
  const link = /http[!-~]+/.exec(await dialog.innerText())![0];
  await dialog.getByRole('button', { name: '复制' }).click();

  const opened = await elsewhere(browser, platform.url);
  await logIn(opened, 'opened1', password);
  await expect(opened.getByRole('heading', { name: '常玩彩种' })).toBeVisible();
  const invited = await elsewhere(browser, link);
  await invited.getByPlaceholder('请输入要注册的用户名').fill('invited1');
  await invited.getByPlaceholder('请输入注册密码').fill('a123456');
  await invited.getByPlaceholder('请再一次输入注册密码').fill('a123456');
  await invited.getByRole('button', { name: '注册' }).click();
  await logIn(invited, 'invited1');
  await expect(invited.getByRole('heading', { name: '常玩彩种' })).toBeVisible();

  await page.goto(`${platform.url}/#/member-list`);
  for (const [name, rebate] of [
    ['opened1', '0.1'],
    ['invited1', '0.0'],
  ]) {
    await page.getByPlaceholder('请输入用户名').fill(name);
    await tap(page, '查询');
    await expect(page.locator('member-list-item', { hasText: name })).toContainText(`返点：${rebate}`);
  }
  await page.goto(`${platform.url}/#/account`);
  await choose(page, '开户类别', '会员');
  // 200 at first, 199 after the direct opening, 198 now that the invited member has registered
  // too.
  await expect(page.getByText(/剩余开户数：\s*198/)).toBeVisible();
});

test('how a new junior may be called can be read whole on every phone', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/account`);
  const field = page.getByPlaceholder('6-20位字母或数字，字母开头');
  for (const width of [320, 360, 390]) {
    await page.setViewportSize({ width, height: 640 });
    // What remains of the field beside its placeholder, measured on a canvas with the same font:
    // 200 pixels of field and 180 of text leave 20. Below zero the end of the text is cut off.
    const left = await field.evaluate((input: HTMLInputElement) => {
      const context = document.createElement('canvas').getContext('2d')!;
      context.font = `${getComputedStyle(input, '::placeholder').fontSize} ${getComputedStyle(input).fontFamily}`;
      return input.clientWidth - context.measureText(input.placeholder).width;
    });
    expect(left, `at ${width}`).toBeGreaterThanOrEqual(0);
  }
});

test('whoever loads the app anew while an account is opened is told its password', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/account`);
  await choose(page, '开户类别', '会员');
  await page.getByPlaceholder('6-20位字母或数字，字母开头').fill('opened1');
  // With done the server opens the account although the answer is held back for five seconds, and
  // the reload falls into that gap.
  platform.fault('POST app/agent', { delay: 5000, done: true, times: 1 });
  const sent = page.waitForRequest('**/app/agent');
  await confirm(page);
  await sent;
  await isKept(page, 'shown-once');
  await page.reload();
  const dialog = page.locator('ion-alert');
  await expect(dialog).toContainText('没有收到结果，可能已经开户成功');
  await expect(dialog).toContainText(platform.world.members.get('opened1')!.password);
  await dialog.getByRole('button', { name: '复制' }).click();
  await expect(dialog).toHaveCount(0);
  await page.reload();
  await page.getByText(/剩余开户数/).waitFor();
  // A count of zero is met before a late dialog could come, so the page gets a second to show one.
  await page.waitForTimeout(1000);
  await expect(dialog).toHaveCount(0);
});

test('an agent goes down three levels, and finds every list as it was', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/member-list`);
  // Looked up anew at each use, so shown and rows follow whichever list is on top, on the way down
  // and back up.
  const shown = page.locator('page-member-list, page-member-list-junior').last();
  const rows = shown.locator('member-list-item');
  const left: { count: number; top: number }[] = [];
  const scrolled = () => shown.locator('ion-content').evaluate((area) => area.shadowRoot!.querySelector('.inner-scroll')!.scrollTop);
  for (const junior of ['Apple88', 'brook', null]) {
    // Scrolling to the twentieth row has to bring more, at least up to the twenty-second. The last
    // round, with null, checks this and goes no deeper.
    await expect(rows.nth(19)).toBeVisible();
    await rows.nth(19).scrollIntoViewIfNeeded();
    await expect(rows.nth(21)).toBeVisible();
    if (!junior) break;
    const row = rows.getByRole('button', { name: junior });
    await row.scrollIntoViewIfNeeded();
    // The deepest list goes first, so the loop below meets them in the order in which the way back
    // does.
    left.unshift({ count: await rows.count(), top: await scrolled() });
    await row.click();
    await expect(page.getByRole('heading', { name: junior, exact: true })).toBeVisible();
  }
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  for (const { count, top } of left) {
    await tap(page, '返回');
    await expect(rows).toHaveCount(count);
    expect(await scrolled()).toBe(top);
  }
  expect(asked.filter((url) => url.endsWith('app/mem/list'))).toEqual([]);
});

test('money arrives as often as the agent meant it', async ({ page, platform, enter, browser }) => {
  const { members } = platform.world;
  const [own, theirs] = ['demo', 'anan'].map((name) => members.get(name)!);
  const [before, had] = [own.balanceAmount, theirs.balanceAmount];
  await enter();
  await page.goto(`${platform.url}/#/member-list`);
  await page
    .locator('member-list-item', { has: page.getByText('anan', { exact: true }) })
    .getByRole('button', { name: '转账' })
    .click();
  const amount = page.getByPlaceholder('请输入转账金额');
  await amount.fill('100');
  await page.getByPlaceholder('请输入资金密码').fill('888888');
  await choose(page, '密保', '您的出生地是?');
  await page.getByPlaceholder('请输入答案').fill('成都');

  // The second of delay keeps the transfer under way while a double tap and Enter ask for it
  // again. Three attempts may move 100 once.
  platform.fault('POST app/dw/transfer', { delay: 1000, times: 1 });
  await page.getByRole('button', { name: /^确\s+定$/ }).dblclick();
  await amount.press('Enter');
  await toast(page, '转账成功!');
  await expect(amount).toHaveValue('');
  expect(theirs.balanceAmount).toBe(had + 100);

  await amount.fill('50');
  // Here the money moves but the answer is cut off. The next attempt has to ask instead of
  // sending, so 150 have left in all, not 200.
  platform.fault('POST app/dw/transfer', { lost: 'cut', done: true, times: 1 });
  await confirm(page);
  await toast(page, '您的网络不稳定，请重试！(0)');
  await confirm(page);
  await expect(page.getByText('请先查看账变记录')).toBeVisible();
  await tap(page, '取消');
  expect([own.balanceAmount, theirs.balanceAmount]).toEqual([before - 150, had + 150]);
  await page.goto(`${platform.url}/#/cash-hist`);
  await expect(page.locator('cash-hist-item', { hasText: '下级充值' })).toHaveCount(2);
  const junior = await elsewhere(browser, platform.url);
  await logIn(junior, 'anan');
  await expect(junior.getByRole('heading', { name: '常玩彩种' })).toBeVisible();
  await junior.goto(`${platform.url}/#/cash-hist`);
  for (const amount of ['￥100.00', '￥50.00'])
    await expect(junior.locator('cash-hist-item', { hasText: '充值' }).filter({ hasText: amount })).toHaveCount(1);
});

test("an agent sees the team's days drawn, as bars too, by keys alone", async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/agent`);
  const chart = page.locator('agent-chart');
  await expect(chart.getByText('金额(元)')).toBeVisible();
  // The line chart fills an area under each line and the bars have none, so their number tells
  // which drawing is shown.
  const areas = chart.locator('path[fill-opacity="0.25"]');
  await expect(areas).toHaveCount(5);
  await chart.getByRole('button', { name: '柱状图' }).press('Enter');
  await expect(areas).toHaveCount(0);
  await choose(page, '时间', '近一周');
  await expect(chart.getByText(/^\d\d-\d\d$/).nth(1)).toBeVisible();
  await expect(areas).toHaveCount(0);
  await chart.getByRole('button', { name: '折线图' }).press('Space');
  await expect(areas).toHaveCount(5);
});
