import { chromium } from '@playwright/test';
import { logIn } from '../e2e/log-in.ts';
import { startPlatform } from '../platform/platform.ts';
import { findBrowser } from '../scripts/browser.ts';
import { type BenchRow, ONE_MILLISECOND } from './measure.ts';
import { typingTime } from './typing.ts';

/** How long a digit of an amount takes to be drawn, with its fee and its random cents: it has to fit into one frame. */
export async function benchDeposits(): Promise<BenchRow[]> {
  const platform = await startPlatform();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(platform.url);
  await logIn(page);
  await page.getByRole('heading', { name: '常玩彩种' }).waitFor();
  await page.goto(`${platform.url}/#/pay-list`);
  await page.getByRole('button', { name: 'H5支付' }).click();
  await page.getByRole('button', { name: '支付宝H5' }).click();
  await page.getByText('实际应充值金额').waitFor();
  const value = await typingTime(page, 'page-pay-h5 input', '123456789012345');
  await browser.close();
  await platform.close();
  return [{ name: 'type a digit of an amount', value, yardstick: ONE_MILLISECOND, limit: 16 }];
}
