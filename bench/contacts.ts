/*
 * Logs in as a member with 2,000 juniors, opens the contacts and taps the first twelve rows one
 * after the other. tapUntilDrawn does the timing inside the page, from the click until the frame
 * that shows the row as checked has been drawn. That wait ends on a checked row, so each row is
 * tapped only once. The median of the twelve is the figure.
 */
import { chromium } from '@playwright/test';
import { logIn } from '../e2e/log-in.ts';
import { startPlatform } from '../platform/platform.ts';
import { findBrowser } from '../scripts/browser.ts';
import { type BenchRow, ONE_MILLISECOND, median } from './measure.ts';

/** How long a tap on one of 2,000 juniors takes to be seen. */
export async function benchContacts(): Promise<BenchRow[]> {
  const platform = await startPlatform();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(platform.url);
  await logIn(page, 'crowd');
  await page.getByRole('heading', { name: '常玩彩种' }).waitFor();
  await page.goto(`${platform.url}/#/mail-contacts`);
  await page.locator('page-mail-contacts [role=checkbox]').nth(1999).waitFor({ state: 'attached' });
  const taps: number[] = [];
  for (let row = 0; row < 12; row++) taps.push(await page.evaluate(tapUntilDrawn, row));
  await browser.close();
  await platform.close();
  return [{ name: 'choose one of 2,000 juniors', value: median(taps), yardstick: ONE_MILLISECOND, limit: 48 }];
}

async function tapUntilDrawn(row: number): Promise<number> {
  const frame = () => new Promise(requestAnimationFrame);
  const contact = document.querySelectorAll<HTMLElement>('page-mail-contacts [role=checkbox]')[row];
  // Starts the clock at a fresh frame, so the figure doesn't depend on how far the current one has
  // got.
  await frame();
  const start = performance.now();
  contact.click();
  while (contact.ariaChecked !== 'true') await frame();
  // Told after this frame has been drawn.
  await new Promise((drawn) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = drawn;
    port2.postMessage(null);
  });
  return performance.now() - start;
}
