import { test as base, expect, type Page } from '@playwright/test';
import { startPlatform, type Platform } from '../platform/platform.ts';

type Build = 'web' | 'android' | 'ios';

/** The window that they open after a login would stand in the way; a test that is about them takes this route off. */
export const greetings = '**/app/notice/all';

/** A platform of its own for each test, and the app in front of it. */
export const test = base.extend<{
  platform: Platform;
  start: (build?: Build, address?: string) => Promise<void>;
  login: (member?: string, password?: string) => Promise<void>;
}>({
  platform: async ({}, use) => {
    const platform = await startPlatform();
    await use(platform);
    await platform.close();
  },
  start: async ({ page, platform }, use) => {
    const nothing = { json: { success: true, items: [] }, headers: { 'Access-Control-Allow-Origin': '*' } };
    await page.route(greetings, (route) => route.fulfill(nothing));
    await use(async (build = 'web', address = '') => {
      await page.goto(`${platform.url}/${build === 'web' ? '' : `?phone=${build}`}${address}`);
    });
  },
  login: async ({ page }, use) => {
    await use(async (member = 'demo', password = 'a123456') => {
      // Entering, the page fills in what the device remembers.
      await expect(page.locator('page-login')).not.toHaveClass(/ion-page-invisible/);
      await page.getByPlaceholder('请输入用户名').fill(member);
      await page.getByPlaceholder('请输入密码').fill(password);
      await page.getByPlaceholder('请输入验证码').fill('0000');
      await page.getByRole('button', { name: '登录', exact: true }).click();
    });
  },
});

export const toast = (page: Page, text: string) => expect(page.locator('ion-toast', { hasText: text }).first()).toBeVisible();

export { expect };
