/*
 * Follows a login through what may come after the password: the authenticator's code, binding an
 * authenticator, or unlocking a new location. The member name passed to `login` decides which of
 * these steps appears, and `platform.fault` delays or loses answers in between. Requests and
 * sockets are recorded, so the tests can also tell what was sent too early or twice.
 */
import type { Page } from '@playwright/test';
import { expect, isKept, test, toast } from './app.ts';

const type = async (page: Page, code: string) => {
  for (const digit of code) await page.locator('cc-keyboard').getByRole('button', { name: digit }).click();
};

for (const build of ['web', 'android', 'ios'] as const) {
  test(`whoever has the password and no code learns nothing of the account (${build})`, async ({ page, platform, start, login }) => {
    const asked: string[] = [];
    // Serves sockets and requests alike, as both have a url. Sockets are noted from before the
    // start, requests only once the captcha is shown, so what the form loads up to then isn't
    // counted.
    const note = (made: { url(): string }) => asked.push(new URL(made.url()).pathname);
    page.on('websocket', note);
    await start(build);
    const picture = page.getByRole('img', { name: '验证码' });
    await expect(picture).toBeVisible();
    page.on('request', note);
    // The picture's address carries the id of the device, by which the platform tells the captcha
    // to type in.
    const { searchParams } = new URL((await picture.getAttribute('src'))!, page.url());
    const shown = () => platform.captcha(searchParams.get('deviceID')!);
    await expect.poll(shown).toBeTruthy();
    await login('guard', undefined, shown());
    await expect(page.getByText('请输入谷歌验证码')).toBeVisible();
    platform.win('guard', 77);
    await page.waitForTimeout(1000);
    // Leading slashes may be doubled. `/app/login` and the other three beginnings are left out,
    // while `/app/cty/list` would stay in the list and fail the test. The win of 77 and the pause
    // before give the app something to react to and time to ask.
    expect(asked.filter((path) => /^\/+app\/(?!login|encrypt|captcha|health)/.test(path))).toEqual([]);
    await type(page, '123456');
    await expect(page.getByRole('heading', { name: '常玩彩种' })).toBeVisible();
    // Another amount than before, so the message can't be a late one for 77.
    platform.win('guard', 78);
    await expect(page.locator('ion-toast.win', { hasText: '78.00' })).toBeVisible();
    await expect(page.locator('win-audio audio')).toBeAttached();
  });
}

test('the sixth digit sends the code, once; a wrong one makes room for the next', async ({ page, platform, start, login }) => {
  const sent: string[] = [];
  page.on('request', (request) => request.url().endsWith('app/ga/authenticate') && sent.push(request.url()));
  await start('android');
  await login('guard');
  await expect(page.getByText('打开手机上的谷歌验证器')).toBeVisible();
  // Long enough for a digit too many.
  platform.fault('POST app/ga/authenticate', { delay: 1500, times: 1 });
  // The first six digits send 000000; the seventh falls into the 1.5 s in which the answer is held
  // back, and must neither send again nor remain in the field.
  await type(page, '0000001');
  await toast(page, '谷歌验证码错误！');
  expect(sent).toHaveLength(1);
  const code = page.getByRole('button', { name: '谷歌验证码' });
  await expect(code).toHaveText('');

  // A desk's own keys do the same.
  await page.keyboard.type('12');
  await page.keyboard.press('Backspace');
  await expect(code).toHaveText('1');
  // The 1 that Backspace left and these five make 123456.
  await page.keyboard.type('23456');
  await expect(page.locator('page-tabs')).toBeVisible();
  // Going back from here asks about leaving the app, so the code page is no longer behind the
  // tabs.
  await page.keyboard.press('Escape');
  await toast(page, '再按一次退出应用');
});

test('whoever fetches a code while the phone ends the app finds the user name in the form again, and no password', async ({
  page,
  start,
  login,
}) => {
  await start('android');
  await login('guard');
  await expect(page.getByText('打开手机上的谷歌验证器')).toBeVisible();
  await isKept(page, 'username');
  // A blank page ends the app with all it has in memory; the next start finds only what the device
  // has stored.
  await page.goto('about:blank');
  await start('android');
  await expect(page.getByPlaceholder('请输入用户名')).toHaveValue('guard');
  await expect(page.getByPlaceholder('请输入密码')).toHaveValue('');
});

test('a member without an authenticator is shown how to bind one', async ({ page, context, start, login }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await start();
  await login('bind');
  await expect(page.getByAltText('二维码')).toBeVisible();
  const copy = page.getByText('秘钥：').locator('..').getByRole('button', { name: '复制' });
  // The first tap beside the keyboard puts it away.
  await page.locator('.cover').click();
  await expect(page.locator('cc-keyboard')).toBeHidden();
  await copy.click();
  await toast(page, '已复制到剪贴板!');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^[A-Z2-7]{16}$/);

  // Whoever has gone back has given up this login: the browser's forward button doesn't ask for its code.
  const form = page.locator('page-login:not(.ion-page-hidden)');
  await page.goBack();
  await expect(form).toBeVisible();
  await page.goForward();
  await expect(page.locator('page-google-check')).toHaveCount(0);
  await expect(form).toBeVisible();
});

test('going back from the authenticator drops its request and brings a new captcha', async ({ page, platform, start, login }) => {
  platform.fault('POST app/ga/authenticate', { lost: 'silent' });
  await start('android');
  const captcha = page.getByAltText('验证码');
  await login('guard');
  const before = (await captcha.getAttribute('src'))!;
  // A handle stays with this very element, where a locator would look up whatever captcha picture
  // is there by then.
  const picture = (await captcha.elementHandle())!;
  // Set up before the sixth digit sends the request, which gets no answer: the failure awaited
  // here is the app dropping it.
  const dropped = page.waitForEvent('requestfailed', (request) => request.url().endsWith('app/ga/authenticate'));
  await type(page, '123456');
  await page.keyboard.press('Escape');
  await dropped;
  await expect(captcha).toBeVisible();
  await expect(captcha).not.toHaveAttribute('src', before);
  // Browsers go on showing what an element showed until its next picture has arrived.
  expect(await picture.isVisible()).toBe(false);
});

test('a refused location is unlocked in a window that keeps its messages to itself', async ({ page, platform, start, login }) => {
  const sent: string[] = [];
  page.on('request', (request) => request.url().endsWith('location/unlock') && sent.push(request.url()));
  await start('android');
  await login('moved');
  const window = page.getByRole('form', { name: '异地验证' });
  const verify = window.getByRole('button', { name: '验证' });
  await expect(window).toContainText('检测到您在异地登录，请验证银行卡信息！');
  await verify.click();
  await toast(page, '银行卡账户名不能为空！');

  await page.getByPlaceholder('请输入银行卡账户名').fill('王小明');
  await page.getByPlaceholder('请输入银行卡号').fill('1');
  await verify.click();
  await expect(window.getByRole('alert')).toHaveText('银行卡账户名或银行卡号错误！');

  // Further taps of a burst don't count.
  await page.waitForTimeout(500);
  platform.fault('PUT app/mem/location/unlock', { lost: 'cut', times: 1 });
  await verify.click();
  // Of three taps two have sent: the one with an empty name was stopped in the form.
  await expect.poll(() => sent.length).toBe(2);
  await expect(page.locator('cc-loading')).toBeHidden();
  await expect(window).toBeVisible();

  await page.getByPlaceholder('请输入银行卡号').fill('6216610100012345678');
  await page.waitForTimeout(500);
  await verify.click();
  await expect(page.locator('page-tabs')).toBeVisible();
  await expect(window).toHaveCount(0);
  await page.reload();
  await expect(page.locator('page-tabs')).toBeVisible();
});
