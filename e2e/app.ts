import { test as base, expect, type Page } from '@playwright/test';
import { startPlatform, type Platform } from '../platform/platform.ts';
import { logIn } from './log-in.ts';

type Build = 'web' | 'android' | 'ios';

/** The window that they open after a login would stand in the way; a test that is about them takes this route off. */
export const greetings = '**/app/notice/all';

/** A platform of its own for each test, and the app in front of it. */
export const test = base.extend<{
  platform: Platform;
  start: (build?: Build, address?: string) => Promise<void>;
  login: (member?: string, password?: string) => Promise<void>;
  /** Starts the web build and logs in: the home page stands. */
  enter: (member?: string) => Promise<void>;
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
    await use((member, password) => logIn(page, member, password));
  },
  enter: async ({ page, start, login }, use) => {
    await use(async (member) => {
      await start();
      await login(member);
      await expect(page.getByRole('heading', { name: '常玩彩种' })).toBeVisible();
    });
  },
});

export const toast = (page: Page, text: string) => expect(page.locator('ion-toast', { hasText: text }).first()).toBeVisible();

export { expect };
