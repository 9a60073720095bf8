/*
 * Opens the trend table of one lottery with 100 draws, then lets the platform draw 15 times and
 * reports the median of the longest frames. For each draw, longestFrame watches the page for half
 * a second. The lottery is chosen through local storage before the trend page is opened, and the
 * same id goes to platform.draw, so that the new draw belongs to the table on the screen.
 */
import { chromium } from '@playwright/test';
import { logIn } from '../e2e/log-in.ts';
import { startPlatform } from '../platform/platform.ts';
import { findBrowser } from '../scripts/browser.ts';
import { type BenchRow, ONE_MILLISECOND, median } from './measure.ts';

const DRAWS = 15;
const LOTTERY = { lotteryID: 'gdklsf', lotteryGroupID: 'klsf', lotteryName: '广东快乐十分' };

/** How long the screen stands still when a draw arrives in the widest and longest trend table. */
export async function benchRedraw(): Promise<BenchRow[]> {
  const platform = await startPlatform();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(platform.url);
  await logIn(page);
  await page.getByRole('heading', { name: '常玩彩种' }).waitFor();
  await page.evaluate((lottery) => localStorage.setItem('current-lottery', JSON.stringify(lottery)), LOTTERY);
  await page.goto(`${platform.url}/#/new-open-code-trend`);
  await page.getByRole('button', { name: '100期' }).click();
  // The hundredth row, as nth counts from 0.
  await page.locator('tr.draw').nth(99).waitFor();

  const frames: number[] = [];
  for (let draw = 0; draw < DRAWS; draw++) {
    // Started but not awaited, so that the frames are already being watched when the draw arrives.
    const longest = page.evaluate(longestFrame);
    platform.draw(LOTTERY.lotteryID);
    frames.push(await longest);
  }
  await browser.close();
  await platform.close();
  return [{ name: 'redraw a trend table of 20 codes and 100 draws', value: median(frames), yardstick: ONE_MILLISECOND, limit: 50 }];
}

/** Of the next half second. */
function longestFrame(): Promise<number> {
  return new Promise((done) => {
    const start = performance.now();
    let last = start;
    let longest = 0;
    requestAnimationFrame(function frame(now) {
      longest = Math.max(longest, now - last);
      last = now;
      if (now < start + 500) requestAnimationFrame(frame);
      else done(longest);
    });
  });
}
