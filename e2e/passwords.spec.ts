/*
 * Changes login password, cash password and security questions through the forms in the settings,
 * and compares what was typed with what the server's world holds afterwards. openForm() starts the
 * app, signs a member in and opens one form, so faults that concern the form's key are set before
 * it is called. Delays and held answers then create the moments that matter: a session that ends
 * before its reason is known, or a second Enter while a request is under way.
 */
import type { Page } from '@playwright/test';
import { test as base, expect, toast } from './app.ts';

const confirm = (page: Page) => page.getByRole('button', { name: '确定' }).click();
const fill = async (page: Page, form: Record<string, string>) => {
  for (const [label, text] of Object.entries(form)) await page.getByLabel(label, { exact: true }).fill(text);
};

/**
 * Adds a fixture that hands the test a function instead of an open form, so that a test can choose
 * the member and prepare the server first.
 */
const test = base.extend<{ openForm: (member: string, entry: string) => Promise<void> }>({
  openForm: async ({ page, start, login }, use) => {
    await use(async (member, entry) => {
      await start('android');
      await login(member);
      await page.getByRole('button', { name: '个人中心' }).click();
      await page.getByRole('button', { name: '设置', exact: true }).click();
      await page.getByRole('button', { name: entry }).click();
    });
  },
});

test('a changed login password ends the session, and only the new one opens the next', async ({ page, platform, openForm, login }) => {
  await openForm('player', '修改登录密码');
  await fill(page, { 旧密码: 'wrong', 新密码: 'b654321', 确认新密码: 'b654321' });
  await confirm(page);
  await toast(page, '旧密码错误！');
  // What is read meanwhile hears first that the session has ended.
  await page.route('**/app/account/user_pwd', async (route) => {
    // The server has already changed the password here, but its answer is held back. The focus
    // event makes the app ask for something else, which is refused with 401, and only half a
    // second later does the form hear of its success. Its message has to appear all the same. A
    // wrong old password would bring no 401, so this is set up after that attempt.
    const response = await route.fetch();
    const refused = page.waitForResponse((other) => other.status() === 401);
    await page.evaluate(() => dispatchEvent(new Event('focus')));
    await refused;
    await page.waitForTimeout(500);
    await route.fulfill({ response });
  });
  // Only the old password is typed again, so the two new ones have to have outlasted the refusal.
  await fill(page, { 旧密码: 'a123456' });
  await confirm(page);
  await toast(page, '修改密码成功,请重新登陆!');
  await expect(page.getByPlaceholder('请输入用户名')).toHaveValue('player');
  await expect(page.getByPlaceholder('请输入密码')).toHaveValue('');
  expect(platform.world.members.get('player')?.password).toBe('b654321');
  // This sign-in has to fail: login() still uses the password from before the change.
  await login('player');
  await toast(page, '用户名或密码错误！');
});

test('a first cash password waits for its key, is bound once, and can be changed then', async ({ page, platform, openForm }) => {
  const sent: string[] = [];
  page.on('request', (request) => request.url().endsWith('cash_pwd') && sent.push(request.url()));
  platform.fault('GET app/encrypt/key', { lost: 'cut' });
  await openForm('fresh', '修改资金密码');
  await fill(page, { 密码: '777777', 确认密码: '777777' });
  await confirm(page);
  await toast(page, '获取数据失败,请稍后再试！');
  expect(sent).toHaveLength(0);

  platform.clearFaults();
  // The answer takes half a second, so the Enter below falls while the first request is under way.
  // It must not send a second one.
  platform.fault('PUT app/account/cash_pwd', { delay: 500 });
  await confirm(page);
  await expect.poll(() => sent.length).toBe(1);
  await page.keyboard.press('Enter');
  await toast(page, '绑定资金密码成功!');
  await expect(page.locator('page-settings')).toBeVisible();
  expect(sent).toHaveLength(1);
  expect(platform.world.members.get('fresh')?.cashPassword).toBe('777777');

  await page.getByRole('button', { name: '修改资金密码' }).click();
  await fill(page, { 旧密码: '777777', 新密码: '999999', 确认新密码: '999999' });
  await confirm(page);
  await toast(page, '修改资金密码成功!');
  expect(platform.world.members.get('fresh')?.cashPassword).toBe('999999');
});

test('security questions are saved with the cash password', async ({ page, platform, openForm }) => {
  await openForm('player', '密码保护');
  const choose = async (row: string, question: string) => {
    await page.getByLabel(row).click();
    await page.locator('ion-action-sheet').getByText(question).click();
    // Without this wait the sheet that is closing and the next one could both be there, and the
    // next question would be looked up in two.
    await expect(page.locator('ion-action-sheet')).toHaveCount(0);
  };
  await choose('问题一', '您的出生地是?');
  await choose('问题二', '您母亲的姓名是?');
  await choose('问题三', '您最喜欢的运动是?');
  // Eighty characters are 240 bytes in UTF-8. The comparison below shows that such a long answer
  // arrives whole.
  await fill(page, { 答案一: '杭'.repeat(80), 答案二: '李', 答案三: '球', 资金密码: '888888' });
  await confirm(page);
  await toast(page, '修改密码保护成功!');
  await expect(page.locator('page-settings')).toBeVisible();
  expect(platform.world.members.get('player')?.questions.map(({ question, answer }) => [question, answer])).toEqual([
    ['您的出生地是?', '杭'.repeat(80)],
    ['您母亲的姓名是?', '李'],
    ['您最喜欢的运动是?', '球'],
  ]);
});

test('a form whose key is refused closes', async ({ page, platform, openForm }) => {
  // The server answers here and says no, and the form closes. With a key that got lost on the way,
  // as in the test of the first cash password, the form stays open for another attempt.
  platform.fault('GET app/encrypt/key', { refuse: '系统维护中' });
  await openForm('player', '修改登录密码');
  await toast(page, '获取数据失败,请稍后再试！');
  await expect(page.locator('page-settings')).toBeVisible();
  await expect(page.locator('page-login-password')).toHaveCount(0);
});
