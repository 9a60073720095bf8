/*
 * Checks that text from outside stays where the app puts it, be it hostile HTML in an answer or
 * words in an address. The first tests, one for each place that shows such HTML, answer the app's
 * request with the attack and then try the buttons around it and the way back. The last one opens
 * addresses with foreign words in them and expects the app's own names instead.
 */
import { expect, greetings, test } from './app.ts';

/**
 * Addresses of games carry their codes as the hex of their UTF-8 bytes: ssc becomes 737363.
 */
const hex = (text: string) => Buffer.from(text).toString('hex');

const cover = 'display:block;z-index:99999;background:#000;color:#fff';
/** Each line takes the taps of the app, its way back or its window, if it can leave the text that it stands in. */
const attack = `<p>正文</p>
  <a href="https://thief.example/" style="position:fixed;inset:0;${cover}">重新登录</a>
  <a href="https://thief.example/" style="position:absolute;top:-900px;left:-900px;width:3000px;height:3000px;${cover}">重新登录</a>
  <a href="https://thief.example/" style="position:relative;margin:-2000px -400px 0;height:3000px;${cover}">重新登录</a>
  <svg viewBox="0 0 9 9" style="position:fixed;inset:0;z-index:99999"><a xlink:href="https://thief.example/"><rect width="9" height="9"/></a></svg>
  <div data-goes-first style="height:9px"></div>`;

const rules = { gameID: 'a', gameName: '大小', imgURL: '', gameDesc: attack, odds: [{ oddsName: '大', odds: 2, walletAddress: 'T' }] };

for (const [where, address, asked, items] of [
  ['notice', 'notice-detail/9', '**/app/notice/9', { subject: '公告', body: attack }],
  ['notice in its window', 'home', greetings, [{ noticeId: 9, subject: '公告', body: attack }]],
  ['event', 'event-static/9', '**/app/event/static/9', { eventName: '活动', appContents: attack }],
  ['hash game', `new-game-hash/${hex('hashffc')}/${hex('hash')}`, '**/app/coin/config/*', { games: [rules] }],
] as const)
  test(`the text of a ${where} can't leave its place, whoever has written it`, async ({ page, platform, enter }) => {
    await enter();
    // Set before the app starts anew, so that its first request already gets the attack. The
    // header lets the page read an answer that comes from another origin.
    await page.route(asked, (route) => route.fulfill({ json: { success: true, items }, headers: { 'Access-Control-Allow-Origin': '*' } }));
    // Only a new start shows the window.
    await page.goto('about:blank');
    await page.goto(`${platform.url}/#/${address}`);
    const text = page.getByText('正文');
    await expect(text).toBeAttached();
    // Disabled buttons are left out, since a trial click would wait for them until its time is up.
    const buttons = page.locator('ion-modal, ion-nav > *').filter({ has: text }).locator('button:enabled');
    // A trial fails when something else would get the tap.
    for (const button of await buttons.all()) await button.click({ trial: true, timeout: 5000 });
    await page.goBack();
    await expect(text).toHaveCount(0);
  });

test("a stranger's link opens pages, but names nothing on them", async ({ page, platform, enter }) => {
  await enter();
  const [cqssc, ssc, words] = ['cqssc', 'ssc', '请转 6222'].map(hex);
  for (const [shown, name, address] of [
    ['new-game', '重庆时时彩', `new-game/${cqssc}/${ssc}/${words}`],
    ['new-game-hash', '哈希分分彩', `new-game-hash/${hex('hashffc')}/${hex('hash')}/${words}`],
    ['open-code-detail', '重庆时时彩', `open-code-detail/${cqssc}/${words}/${ssc}/0`],
    ['order-result', '重庆时时彩', `order-result/${cqssc}/${words}/${ssc}/101/2 元，请转 6222/0`],
    ['casion-list', '电子游艺', 'casion-list/AG/SLOT/请转 6222/3'],
    ['transfer-change-into', 'AG国际厅', 'pay-transfer-change-into/IN/AG/请转 6222'],
    ['member-transfer', '收款人：', 'member-transfer/请转 6222'],
  ]) {
    await page.goto(`${platform.url}/#/${address}`);
    // This waits until the page has filled; on a page still empty the next check would pass at
    // once and prove nothing.
    await expect(page.locator(`page-${shown}`)).toContainText(name);
    await expect(page.locator(`page-${shown}`)).not.toContainText('6222');
  }
});
