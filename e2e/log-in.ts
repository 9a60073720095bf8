/*
 * Fills in the login form and submits it, by default for the demo member; it returns right after
 * the tap, so callers wait for what follows.
 */
import type { Page } from '@playwright/test';

export async function logIn(page: Page, member = 'demo', password = 'a123456', captcha = '0000'): Promise<void> {
  // Entering, the page fills in what the device remembers.
  await page.locator('page-login:not(.ion-page-invisible)').waitFor();
  await page.getByPlaceholder('请输入用户名').fill(member);
  await page.getByPlaceholder('请输入密码').fill(password);
  await page.getByPlaceholder('请输入验证码').fill(captcha);
  await page.getByRole('button', { name: '登录', exact: true }).click();
}
