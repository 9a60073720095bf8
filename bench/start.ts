import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { chromium } from '@playwright/test';
import { startPlatform } from '../platform/platform.ts';
import { findBrowser } from '../scripts/browser.ts';
import { type BenchRow, median } from './measure.ts';

/** The same build differs by a tenth from run to run. */
const RUNS = 21;
const KILOBYTE = 1;

/** How soon the first screen stands on a slow phone, next to an empty app on the same stack. */
export async function benchStart(): Promise<BenchRow[]> {
  const build = (...configurations: string[]) =>
    execFileSync('ng', ['build', '--configuration', ['production', ...configurations].join(',')]);
  build('empty');
  build('local');
  execFileSync('node', ['scripts/first-page.ts']);
  const [real, empty] = [await startPlatform(), await startPlatform({ client: 'dist-empty' })];
  const browser = await chromium.launch({ executablePath: findBrowser() });

  const firstScreen = async (url: string) => {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    await page.addInitScript(markFirstScreen);
    await page.goto(url, { waitUntil: 'commit' });
    await page.waitForFunction(() => performance.getEntriesByName('shown').length > 0, null, { polling: 300 });
    const shown = await page.evaluate(() => performance.getEntriesByName('shown')[0].startTime);
    await page.close();
    return shown;
  };

  const times: Record<'real' | 'empty', number[]> = { real: [], empty: [] };
  for (let run = 0; run < RUNS; run++) {
    times.empty.push(await firstScreen(empty.url));
    times.real.push(await firstScreen(real.url));
  }
  await browser.close();
  await Promise.all([real.close(), empty.close()]);
  return [
    { name: 'first screen shown', value: median(times.real), yardstick: median(times.empty), limit: 1.5 },
    { name: 'first load, compressed, in KB', value: initialKilobytes(), yardstick: KILOBYTE, limit: 280 },
  ];
}

/** Marks the first frame in which the login button stands. Runs in the page: asking from outside would slow it down. */
function markFirstScreen(): void {
  const look = () => {
    const button = [...document.querySelectorAll('button')].find(({ textContent }) => textContent.trim() === '登录');
    const stands = button && !button.closest('.ion-page-invisible') && button.getClientRects().length > 0;
    if (stands) performance.mark('shown');
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

/** What the page itself asks for to show the first screen. The effects come while that is being drawn. */
function initialKilobytes(): number {
  const index = readFileSync('dist/index.html', 'utf8');
  const files = readdirSync('dist').filter((file) => /\.(js|css)$/.test(file) && index.includes(file));
  return files.reduce((sum, file) => sum + gzipSync(readFileSync(`dist/${file}`)).length, 0) / 1024;
}
