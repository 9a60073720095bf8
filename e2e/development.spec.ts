/*
 * Builds the client in its development configuration, serves it from a platform of its own, and
 * goes through login and one page. The build has to finish before the platform starts, since that
 * is given the built folder.
 */
import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { startPlatform } from '../platform/platform.ts';
import { expect, greetings, test } from './app.ts';

// All other journeys play the production build.
test('a development build lets a member in, and opens pages', async ({ page, login }, info) => {
  test.slow();
  // The output goes to this test's own folder, so it doesn't overwrite another build.
  await promisify(execFile)('npx', ['ng', 'build', '--configuration', 'development', '--output-path', info.outputPath()]);
  const platform = await startPlatform({ client: info.outputPath('browser') });
  await page.route(greetings, (route) => route.abort());
  await page.goto(platform.url);
  await login();
  await expect(page.getByRole('heading', { name: '常玩彩种' })).toBeVisible();
  await page.getByRole('button', { name: '公告', exact: true }).click();
  await expect(page.locator('page-notice-list')).toBeVisible();
  await platform.close();
});
