/*
 * Logs in as a member with many juniors, opens the contract tab of the salary page and scrolls
 * until at least 200 juniors are loaded, then has tapTime measure taps on the rows' unfold
 * buttons.
 */
import { chromium } from '@playwright/test';
import { logIn } from '../e2e/log-in.ts';
import { startPlatform } from '../platform/platform.ts';
import { findBrowser } from '../scripts/browser.ts';
import { type BenchRow, ONE_MILLISECOND } from './measure.ts';
import { tapTime } from './typing.ts';

/** How long it takes to unfold a junior's conditions among 200 loaded juniors: it has to fit into one frame. */
export async function benchContracts(): Promise<BenchRow[]> {
  const platform = await startPlatform();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(platform.url);
  await logIn(page, 'crowd');
  await page.getByRole('heading', { name: '常玩彩种' }).waitFor();
  await page.goto(`${platform.url}/#/salary/1`);
  await page.getByRole('tab', { name: '契约工资' }).click();
  const rows = page.locator('contract-junior');
  await rows.first().waitFor();
  // Bringing the last row into view makes the list load more. The count can overshoot 200, and
  // with fewer juniors the loop wouldn't end.
  while ((await rows.count()) < 200) await rows.last().scrollIntoViewIfNeeded();

  const value = await tapTime(page, 'contract-junior [aria-expanded]', 20);
  await browser.close();
  await platform.close();
  return [{ name: 'unfold conditions among 200 juniors', value, yardstick: ONE_MILLISECOND, limit: 16 }];
}
