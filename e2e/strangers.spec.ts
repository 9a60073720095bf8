import { expect, greetings, test } from './app.ts';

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
    await page.route(asked, (route) => route.fulfill({ json: { success: true, items }, headers: { 'Access-Control-Allow-Origin': '*' } }));
    await page.goto(`${platform.url}/#/${address}`);
    await page.reload();
    const text = page.getByText('正文');
    await expect(text).toBeAttached();
    const buttons = page.locator('ion-modal, ion-nav > *').filter({ has: text }).locator('button:enabled');
    // A trial fails when something else would get the tap.
    for (const button of await buttons.all()) await button.click({ trial: true, timeout: 5000 });
    await page.goBack();
    await expect(text).toHaveCount(0);
  });
