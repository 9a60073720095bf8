import { chromium } from '@playwright/test';
import { logIn } from '../e2e/log-in.ts';
import { startPlatform } from '../platform/platform.ts';
import { findBrowser } from '../scripts/browser.ts';
import { type BenchRow, median } from './measure.ts';

const PAGE = 30;

/** What the next page of a platform's games costs below 900 of them, against the same below the first 30. */
export async function benchGames(): Promise<BenchRow[]> {
  const platform = await startPlatform();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  const game = (_: unknown, index: number) => ({
    casinoPfCode: 'AG',
    gameID: index,
    gameName: `游戏${index}`,
    imgURL: '',
    enableStatus: 1,
  });
  const items = Array.from({ length: PAGE }, game);
  await page.route('**/app/sin/lobby/game/list', (route) =>
    route.fulfill({ json: { success: true, items, totalPage: 99 }, headers: { 'Access-Control-Allow-Origin': '*' } }),
  );
  await page.goto(platform.url);
  await logIn(page);
  await page.getByRole('heading', { name: '常玩彩种' }).waitFor();
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  const work = async () =>
    (await devtools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000;

  const first: number[] = [];
  const last: number[] = [];
  for (let visit = 0; visit < 3; visit++) {
    await page.goto(`${platform.url}/#/casion-list/AG/SLOT/games/3`);
    const tiles = page.locator('page-casion-list .games button');
    await tiles.nth(PAGE - 1).waitFor({ state: 'attached' });
    for (let count = PAGE; count <= 900; count += PAGE) {
      const before = await work();
      await page.evaluate(async () => {
        const area = await document.querySelector<HTMLIonContentElement>('page-casion-list ion-content')!.getScrollElement();
        area.scrollTop = area.scrollHeight;
      });
      await tiles.nth(count + PAGE - 1).waitFor({ state: 'attached' });
      await page.waitForTimeout(50);
      if (count === PAGE) first.push((await work()) - before);
      if (count === 900) last.push((await work()) - before);
    }
    await page.goto(`${platform.url}/#/home`);
    await tiles.first().waitFor({ state: 'detached' });
  }
  await browser.close();
  await platform.close();
  return [{ name: 'the next 30 games below 900', value: median(last), yardstick: median(first), limit: 2 }];
}
