/*
 * Opens the member list as a member with many juniors, scrolls until at least 200 rows are loaded
 * and has typingTime type into the input above them. The rows have to stand first, as the figure
 * is about typing with a long list below.
 */
import { chromium } from '@playwright/test';
import { logIn } from '../e2e/log-in.ts';
import { startPlatform } from '../platform/platform.ts';
import { findBrowser } from '../scripts/browser.ts';
import { type BenchRow, ONE_MILLISECOND } from './measure.ts';
import { typingTime } from './typing.ts';

const LETTERS = 'anbochendanfeigaohua';

/** How long a letter typed above 200 loaded members takes to be drawn: it has to fit into one frame. */
export async function benchMembers(): Promise<BenchRow[]> {
  const platform = await startPlatform();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(platform.url);
  await logIn(page, 'crowd');
  await page.getByRole('heading', { name: '常玩彩种' }).waitFor();
  await page.goto(`${platform.url}/#/member-list`);
  const rows = page.locator('member-list-item');
  await rows.first().waitFor();
  // More rows load when the last one comes into view; a list that ended below 200 would keep this
  // going.
  while ((await rows.count()) < 200) await rows.last().scrollIntoViewIfNeeded();

  const value = await typingTime(page, 'page-member-list input', LETTERS);
  await browser.close();
  await platform.close();
  return [{ name: 'type a letter above 200 members', value, yardstick: ONE_MILLISECOND, limit: 16 }];
}
