/*
 * Runs the client against a local platform in a phone-sized page and reports two medians of
 * longest frame times. For each figure openPlay stores a lottery, loads the betting page afresh
 * and picks a play; longestFrame then watches the page's frames while one tap is carried out. The
 * login is made once and serves both figures. Both are held against one millisecond, so the limit
 * of 48 means 48 milliseconds.
 */
import { type Page, chromium } from '@playwright/test';
import { logIn } from '../e2e/log-in.ts';
import { startPlatform } from '../platform/platform.ts';
import { findBrowser } from '../scripts/browser.ts';
import { type BenchRow, ONE_MILLISECOND, median } from './measure.ts';

const THREE_FRAMES = 48;
const TAPS = 9;

/** How long the screen stands still when a member taps on the largest keyboard, and while 5,000 typed numbers are bet. */
export async function benchBets(): Promise<BenchRow[]> {
  const platform = await startPlatform();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  // Their window would lie over the page.
  await page.route('**/app/notice/all', (route) => route.abort());
  await page.goto(platform.url);
  await logIn(page);
  await page.getByRole('heading', { name: '常玩彩种' }).waitFor();
  // The login is still being written.
  await page.waitForTimeout(1000);

  await openPlay(page, platform.url, { lotteryID: 'bjpk10', lotteryGroupID: 'pk10', lotteryName: '北京赛车' }, '前五名直选复式');
  const rows = page.locator('new-game-keyboard-normal .card');
  for (let row = 0; row < 5; row++) await rows.nth(row).getByRole('button', { name: '全' }).click();
  const taps: number[] = [];
  for (let tap = 0; tap < TAPS; tap++) {
    taps.push(await longestFrame(page, () => rows.first().getByRole('button', { name: '10' }).click()));
  }

  await openPlay(page, platform.url, { lotteryID: 'cqssc', lotteryGroupID: 'ssc', lotteryName: '重庆时时彩' }, '五星直选单式');
  // Gives 10000, 10017, 10034 and so on up to 94983 (4999 × 17 + 10000): 5,000 different numbers,
  // each of exactly five digits.
  const numbers = Array.from({ length: 5000 }, (_, number) => String(number * 17 + 10000)).join(' ');
  const bets: number[] = [];
  for (let bet = 0; bet < 3; bet++) {
    platform.draw('cqssc');
    await page.getByRole('button', { name: '厘' }).click();
    await page.locator('textarea').fill(numbers);
    // The work that the filled text sets off should be over before the frames are watched, or it
    // would count as part of the bet.
    await page.waitForTimeout(1000);
    bets.push(await longestFrame(page, () => page.locator('new-game-footer').getByRole('button', { name: '投注' }).click(), 3000));
  }
  await browser.close();
  await platform.close();
  return [
    { name: 'tap on five rows of ten cars, all selected', value: median(taps), yardstick: ONE_MILLISECOND, limit: THREE_FRAMES },
    { name: 'bet 5,000 typed numbers, longest frame', value: median(bets), yardstick: ONE_MILLISECOND, limit: THREE_FRAMES },
  ];
}

async function openPlay(page: Page, url: string, lottery: object, play: string): Promise<void> {
  await page.evaluate((current) => localStorage.setItem('current-lottery', JSON.stringify(current)), lottery);
  // From one hash address to another the document would stay; by way of an empty page the app
  // starts anew and finds the lottery just stored.
  await page.goto('about:blank');
  await page.goto(`${url}/#/betting`);
  // Until the lottery's plays stand there, there are none to choose from.
  await page.locator('cc-scroll-menu').getByRole('button').first().waitFor();
  await page.getByRole('button', { name: '选择玩法' }).click();
  await page.locator('ion-modal').getByRole('button', { name: play, exact: true }).click();
  await page.locator('ion-modal').getByRole('button', { name: '关闭' }).first().click();
  await page.locator('cc-scroll-menu').getByRole('button', { name: play }).click();
  // The server's own plays replace those that the device remembers.
  await page.waitForTimeout(1500);
}

/** From the act on, for so many milliseconds. */
async function longestFrame(page: Page, act: () => Promise<void>, time = 600): Promise<number> {
  // Not awaited yet: the watch has to be running in the page while the act is carried out.
  const longest = page.evaluate(
    (span) =>
      new Promise<number>((done) => {
        const start = performance.now();
        let [last, most] = [start, 0];
        requestAnimationFrame(function frame(now) {
          most = Math.max(most, now - last);
          last = now;
          // A frame that begins before the end of the span asks for one more, so a standstill that
          // reaches past the end is still counted in full.
          if (now < start + span) requestAnimationFrame(frame);
          else done(most);
        });
      }),
    time,
  );
  await act();
  return longest;
}
