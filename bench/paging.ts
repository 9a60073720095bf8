import { type Page, chromium } from '@playwright/test';
import { logIn } from '../e2e/log-in.ts';
import { startPlatform } from '../platform/platform.ts';
import { findBrowser } from '../scripts/browser.ts';
import { type BenchRow, median } from './measure.ts';

interface List {
  name: string;
  /** The request of its pages, and the rows that they bring. */
  path: string;
  row: (index: number) => object;
  size: number;
  upTo: number;
  limit: number;
  /** Its page, and what stands there for each row. */
  address: string;
  page: string;
  rows: string;
}

/** What the next page of a long list costs, against the same below the first one. */
export async function benchNextPage({ name, path, row, size, upTo, limit, address, page: element, rows }: List): Promise<BenchRow[]> {
  const platform = await startPlatform();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  let served = 0;
  await page.route(`**/${path}`, (route) => {
    const items = Array.from({ length: size }, () => row(served++));
    return route.fulfill({ json: { success: true, items, totalPage: 999 }, headers: { 'Access-Control-Allow-Origin': '*' } });
  });
  await page.goto(platform.url);
  await logIn(page);
  await page.getByRole('heading', { name: '常玩彩种' }).waitFor();
  const work = await workOf(page);

  const first: number[] = [];
  const last: number[] = [];
  for (let visit = 0; visit < 3; visit++) {
    await page.goto(`${platform.url}/#/${address}`);
    const shown = page.locator(`${element} ${rows}`);
    await shown.nth(size - 1).waitFor({ state: 'attached' });
    for (let count = size; count <= upTo; count += size) {
      const before = await work();
      await page.evaluate(showNext, { element, rows, count: count + size });
      if (count === size) first.push((await work()) - before);
      if (count === upTo) last.push((await work()) - before);
    }
    await page.goto(`${platform.url}/#/home`);
    await shown.first().waitFor({ state: 'detached' });
  }
  await browser.close();
  await platform.close();
  return [{ name, value: median(last), yardstick: median(first), limit }];
}

/** Tells for how long the page has used a processor until now: others may keep it waiting. */
export async function workOf(page: Page): Promise<() => Promise<number>> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000;
  };
}

/** Scrolls to the end, and resolves when so many rows have been drawn. Runs in the page: asking from outside would be work, too. */
async function showNext({ element, rows, count }: { element: string; rows: string; count: number }): Promise<void> {
  const content = document.querySelector<HTMLIonContentElement>(`${element} ion-content`)!;
  const area = await content.getScrollElement();
  area.scrollTop = area.scrollHeight;
  await new Promise<void>((resolve) => {
    const look = () => {
      if (content.querySelectorAll(rows).length < count) return;
      watch.disconnect();
      requestAnimationFrame(() => setTimeout(resolve));
    };
    const watch = new MutationObserver(look);
    watch.observe(content, { childList: true, subtree: true });
    look();
  });
}
