import { chromium } from '@playwright/test';
import { logIn } from '../e2e/log-in.ts';
import { startPlatform } from '../platform/platform.ts';
import { findBrowser } from '../scripts/browser.ts';
import { type BenchRow, ONE_MILLISECOND, median } from './measure.ts';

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
  while ((await rows.count()) < 200) await rows.last().scrollIntoViewIfNeeded();

  const letters: number[] = [];
  for (const letter of LETTERS) letters.push(await page.evaluate(typeUntilDrawn, letter));
  await browser.close();
  await platform.close();
  return [{ name: 'type a letter above 200 members', value: median(letters), yardstick: ONE_MILLISECOND, limit: 16 }];
}

async function typeUntilDrawn(letter: string): Promise<number> {
  const search = document.querySelector<HTMLInputElement>('page-member-list input')!;
  await new Promise(requestAnimationFrame);
  const start = performance.now();
  search.value += letter;
  search.dispatchEvent(new Event('input', { bubbles: true }));
  // Told after this frame has been drawn.
  await new Promise((drawn) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = drawn;
    port2.postMessage(null);
  });
  return performance.now() - start;
}
