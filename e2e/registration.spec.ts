/*
 * Registers members through an invitation link and follows them to the login. The tests compare
 * what the page says with what the platform holds: its members, their rebate and the open
 * sessions. They also cover an expired login left in the browser and an answer that is lost after
 * the registration.
 */
import { expect, test, toast } from './app.ts';

test('an invited member registers and logs in', async ({ page, platform, start, login }) => {
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  await start('web', '#/link-reg/888888');
  const fill = (hint: string, text: string) => page.getByPlaceholder(hint).fill(text);
  const register = page.getByRole('button', { name: '注册' });
  await fill('请输入要注册的用户名', 'demo');
  await fill('请输入注册密码', 'a123456');
  // The trailing space makes the two passwords differ, so this fails if the fields are trimmed
  // before they are compared.
  await fill('请再一次输入注册密码', 'a123456 ');
  await register.click();
  await toast(page, '两次输入密码不一致');
  await fill('请再一次输入注册密码', 'a123456');
  await page.getByRole('img', { name: 'Qorvane' }).click();
  await page.keyboard.press('Enter');
  await toast(page, '用户名已存在！');

  await fill('请输入要注册的用户名', 'newcomer');
  await register.press('Enter');
  await toast(page, '注册成功,请登录！');
  expect(platform.world.members.get('newcomer')?.rebate).toBe(7);
  // Nobody is logged in yet.
  expect(asked.filter((address) => address.endsWith('app/cty/list'))).toEqual([]);
  await login('newcomer');
  // Exactly one session may exist, so a registration that had opened one of its own would show up
  // here.
  await expect.poll(() => [...platform.world.sessions.values()].map(({ member }) => member.userName)).toEqual(['newcomer']);
});

test('a login that has expired keeps nobody from registering', async ({ page, platform, start, login }) => {
  await start();
  await login();
  await expect(page.getByRole('heading', { name: '常玩彩种' })).toBeVisible();
  // The sessions are copied into an array first, so ending one can't disturb the loop.
  for (const session of [...platform.world.sessions.values()]) platform.world.end(session);
  const refused = page.waitForResponse((response) => response.status() === 401);
  // An address that differs only after the # does not load the document again; the detour makes it
  // a real start.
  await page.goto('about:blank');
  await start('web', '#/link-reg/888888');
  await refused;
  await page.getByPlaceholder('请输入要注册的用户名').fill('newcomer');
  await expect(page.locator('ion-toast')).toHaveCount(0);
  await expect(page.getByRole('button', { name: '注册' })).toBeVisible();
});

test('a newcomer who hears nothing of the registration is led to the login', async ({ page, platform, start, login }) => {
  await start('web', '#/link-reg/888888');
  await page.getByPlaceholder('请输入要注册的用户名').fill('newcomer');
  for (const hint of ['请输入注册密码', '请再一次输入注册密码']) await page.getByPlaceholder(hint).fill('a123456');
  // The answer is lost though the registration is done: the login further down succeeds without a
  // second attempt to register.
  platform.fault('POST app/register', { lost: 'cut', done: true, times: 1 });
  await page.getByRole('button', { name: '注册' }).click();
  await expect(page.locator('ion-alert')).toContainText('可能已经注册成功');
  await page.getByRole('button', { name: '确定' }).click();
  await login('newcomer');
  await expect(page.getByRole('heading', { name: '常玩彩种' })).toBeVisible();
});
