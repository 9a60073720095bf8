/*
 * Starts the app under good and bad conditions and checks that the member still gets to the login
 * or the home page. Trouble comes from two sides: `platform.fault` makes the server refuse, delay
 * or lose answers, while routes and init scripts change what the browser receives or how its own
 * functions behave. Init scripts and faults for the start have to be in place before `start`,
 * `enter` or a reload. `changeLine` and `update` serve several tests, the one choosing another
 * line, the other giving the server a new version. Many scenarios end with a reload, since what
 * the device has kept shows only then.
 */
import { readFileSync, readdirSync } from 'node:fs';
import type { Page, Route } from '@playwright/test';
import { allHasCome, beFirefox, cut, expect, isKept, loseCode, test, toast } from './app.ts';

/** Each opening measures the lines anew as soon as their list has come: a tap just then says only that. */
async function changeLine(page: Page): Promise<void> {
  const open = page.locator('.lines.open');
  await open.waitFor();
  // Tries again until the list has closed, because a tap during the measuring changes nothing. The
  // list may also close between two rounds, so it is tapped only while visible, and the line only
  // once its result is shown.
  await expect(async () => {
    if (await open.isVisible()) await open.getByRole('button', { name: '线路2' }).filter({ hasText: '中' }).click({ timeout: 5000 });
    await expect(open).toHaveCount(0, { timeout: 1000 });
  }).toPass();
}

test('the installed app measures its lines, switches them, and its push channel follows', async ({ page, platform, start, login }) => {
  const sockets: string[] = [];
  page.on('websocket', (socket) => sockets.push(new URL(socket.url()).origin));
  await start('android');
  await login();
  await expect(page.locator('page-tabs')).toBeVisible();
  // Only the first "http" is replaced, which turns http into ws and https into wss. The last
  // socket counts, as earlier ones may belong to a former line.
  await expect.poll(() => sockets.at(-1)).toBe(platform.lines[0].replace('http', 'ws'));

  await page.getByAltText('线路选择').click();
  const line = (name: string) => page.getByRole('button', { name });
  await expect(line('线路2')).toContainText('中', { timeout: 5000 });
  await expect(line('线路4')).toContainText('异常');
  await line('线路5').click();
  await toast(page, '正在测速，请稍等!');
  // While the lines lie open the pages beneath take no input; once the switch is made they have to
  // take it again.
  await expect(page.locator('ion-nav')).toHaveJSProperty('inert', true);
  await line('线路2').click();
  await toast(page, '正在切换到线路2...');
  await expect(page.locator('ion-nav')).toHaveJSProperty('inert', false);
  await expect.poll(() => sockets.at(-1)).toBe(platform.lines[1].replace('http', 'ws'));
});

test('a line that has said nothing can be chosen as soon as it answers again', async ({ page, platform }) => {
  platform.fault('GET app/health', { lost: 'silent' });
  // Any route of a test's own would switch off the browser's cache, at which this has failed.
  await page.goto(`${platform.url}/?phone=android`);
  const button = page.getByAltText('线路选择');
  await button.waitFor();
  // The fault goes before the tap, so the measuring that follows it gets answers.
  platform.clearFaults();
  await button.click();
  await expect(page.getByRole('button', { name: '线路1' })).toContainText('快');
});

test('a member whose line broke finds lotteries and banners on another', async ({ page, platform, start, login }) => {
  platform.fault('GET app/cty/list', { lost: 'silent' });
  platform.fault('GET app/banner*', { lost: 'cut' });
  await start('android');
  await login();
  await expect(page.locator('page-tabs')).toBeVisible();
  platform.clearFaults();
  await page.getByAltText('线路选择').click();
  await changeLine(page);
  await expect(page.getByRole('button', { name: '重庆时时彩' })).toBeVisible();
  await expect(page.locator('banner-slides')).toBeVisible();
});

for (const when of ['when the first page is shown again', 'with the network']) {
  test(`banners that could not be had come ${when}`, async ({ page, context, platform, start, login }) => {
    platform.fault('GET app/banner/list', { lost: 'cut' });
    await start('android');
    await login();
    await expect(page.getByRole('button', { name: '重庆时时彩' })).toBeVisible();
    await expect(page.locator('banner-slides')).toHaveCount(0);
    platform.clearFaults();
    if (when === 'with the network') {
      // Going off and on again makes the browser report the network's return, with no tap by the
      // member.
      await context.setOffline(true);
      await context.setOffline(false);
    } else {
      await page.getByRole('button', { name: '发现' }).click();
      await page.getByRole('button', { name: '首页' }).click();
    }
    await expect(page.locator('banner-slides')).toBeVisible();
  });
}

// The two losses leave the page in different states: "silent" never answers, so it goes on
// waiting, while "cut" breaks the request and the page shows that it failed.
for (const [when, lost] of [
  ['while a page waits', 'silent'],
  ['after a page has failed', 'cut'],
] as const) {
  test(`another line that is chosen ${when} fills it by itself`, async ({ page, platform, start, login }) => {
    await start('android');
    await login();
    platform.fault('POST app/notice/list', { lost });
    await page.getByRole('button', { name: '公告', exact: true }).click();
    const failed = page.locator('page-notice-list .failed');
    if (lost === 'cut') await expect(failed).toBeVisible();
    await page.getByAltText('线路选择').click();
    // By now the request for the notices is already lost. Lifting the fault helps only if the
    // change of line makes the page ask again.
    platform.clearFaults();
    await changeLine(page);
    await expect(page.locator('page-notice-list .card').first()).toBeVisible();
  });
}

test('start-up goes on with the built-in lines when the line list is refused', async ({ page, platform, start }) => {
  platform.fault('GET api/domain', { status: 500 });
  await start('android');
  await expect(page.getByRole('button', { name: '登录' })).toBeVisible();
});

// A refusal is shown in the server's own words. Otherwise the number in brackets is the HTTP
// status, or 0 where no answer came at all.
for (const [fault, text] of [
  [{ refuse: '账号已停用' }, '账号已停用'],
  [{ status: 500 }, '您的网络不稳定，请重试！(500)'],
  [{ lost: 'cut' }, '您的网络不稳定，请重试！(0)'],
] as const) {
  test(`a login that fails says: ${text}`, async ({ page, platform, start, login }) => {
    platform.fault('POST app/login', fault);
    await start();
    await login();
    await toast(page, text);
    await expect(page.locator('cc-loading')).toBeHidden();
    await expect(page.getByPlaceholder('请输入密码')).toHaveValue('a123456');
  });
}

test('offline, nothing is sent and the member is told', async ({ page, context, start, login }) => {
  await start();
  // What speaks has arrived.
  await page.getByRole('button', { name: '登录', exact: true }).click();
  await toast(page, '用户名不能为空！');
  await context.setOffline(true);
  await login();
  await toast(page, '已断开网络连接，请检查您的网络！');
});

test('whoever logs in while a slow line still brings the rest of the app sees that it is coming', async ({ page, start, login }) => {
  const [loading, home] = [page.locator('cc-loading'), page.locator('page-home')];
  let go = () => {};
  // The function given to a promise runs at once, so `go` is the real one before any request is
  // held.
  const line = new Promise<void>((resolve) => (go = resolve));
  // Holds files of more than 50,000 bytes until `go` is called and lets smaller ones through, so
  // the login page appears while the rest is still missing.
  await page.route(/chunk-.*\.js/, async (route) => {
    const answer = await route.fetch();
    // The first page's own code is small.
    if ((await answer.body()).length > 50_000) await line;
    await route.fulfill({ response: answer });
  });
  await start();
  await page.getByPlaceholder('请输入用户名').click();
  // Touching a field must not bring up the loading sign, even though code is outstanding; only the
  // login has to wait for it.
  await expect(loading).toBeHidden();
  await login();
  await expect(loading).toBeVisible();
  go();
  await expect(home).toBeVisible();
  await expect(loading).toBeHidden();
});

test('the first page comes as soon as its code can be had, without another start', async ({ page, start }) => {
  let [asked, starts] = [0, 0];
  page.on('request', (request) => (starts += Number(request.isNavigationRequest())));
  // The condition holds for the first twelve calls and fails from then on, so the code can be had
  // after that.
  await loseCode(page, () => asked++ < 12);
  await start();
  await expect(page.getByRole('button', { name: '登录' })).toBeVisible({ timeout: 15000 });
  // Without this the test would also pass if no code had ever been asked for. The line after it
  // allows a single navigation, so the page may not reload itself to recover.
  expect(asked).toBeGreaterThan(0);
  expect(starts).toBe(1);
});

for (const [what, text, loggedIn] of [
  ['the home page', '常玩彩种', true],
  ['all that a login needs', '用户名不能为空！', false],
] as const) {
  test(`a member gets in, though the first request for the code of ${what} is never answered`, async ({ page, enter }) => {
    if (loggedIn) await enter();
    let silent = true;
    await page.route(/chunk-.*\.js/, async (route) => {
      const file = await route.fetch();
      // The file is recognised by a text inside it. Its first request gets neither an answer nor
      // an error and so stays open; from then on `silent` is false, and a repeated request is
      // served.
      if (silent && (await file.text()).includes(text)) silent = false;
      else await route.fulfill({ response: file });
    });
    // The home page's code is tried by reloading with a login that is kept, the login's code by
    // entering for the first time.
    await (loggedIn ? page.reload() : enter());
    await expect(page.locator('page-home')).toBeVisible({ timeout: 40_000 });
    // Shows that the file was really met; otherwise its text may have changed and nothing was held
    // back.
    expect(silent).toBe(false);
  });
}

test('a member gets in with the first tap, though the code that encrypts the password begins after nine seconds', async ({
  page,
  platform,
  login,
}) => {
  // Looks the file up by its content in `dist`, so the app has to be built before this runs.
  const code = (file: string) => file.endsWith('.js') && readFileSync(`dist/${file}`, 'utf8').includes('prototype.setPublicKey');
  platform.fault(`GET ${readdirSync('dist').find(code)}`, { delay: 9000 });
  // Any route would switch off the browser's cache, from which the code is taken then.
  await page.goto(platform.url);
  // To type takes a while, and meanwhile it is on its way.
  await page.waitForTimeout(5000);
  await login();
  await expect(page.locator('page-home')).toBeVisible({ timeout: 25_000 });
});

for (const [line, lose] of Object.entries({ lost: (route: Route) => route.abort(), cut })) {
  test(`an app whose line is ${line} while it starts goes on as soon as there is one`, async ({ page, start }) => {
    await page.addInitScript(beFirefox);
    let lost = 0;
    // The first request finds `lost` at 0 and is lost, later ones go through. The 2 expected at
    // the end means one lost and one served, with no further repeats.
    await page.route('**/main-*.js', (route) => (lost++ ? route.continue() : lose(route)));
    await start();
    await expect(page.getByRole('button', { name: '登录' })).toBeVisible();
    expect(lost).toBe(2);
  });
}

test('nothing readable stays on the device', async ({ page, start, login }) => {
  await start('android');
  await login();
  await page.getByRole('button', { name: '个人中心' }).click();
  await page.getByRole('button', { name: '充值', exact: true }).click();
  await page.getByRole('button', { name: '扫码支付' }).click();
  await page.getByRole('button', { name: '支付宝扫码', exact: true }).click();
  await page.getByRole('button', { name: '确 定' }).click();
  // Waits until the payment has been stored, as a look at the storage before that would find
  // nothing and pass.
  await isKept(page, 'shown-once');
  // Neither who was here nor how they pay.
  const local = await page.evaluate(() => [JSON.stringify(localStorage), Object.keys(localStorage).join()]);
  expect(local[0]).not.toContain('demo');
  expect(local[1]).not.toContain('QR');
  // The password is looked for more widely than the name: in both storages, the cookies and the
  // records of every IndexedDB store.
  const kept = await page.evaluate(async () => {
    const texts = [JSON.stringify(localStorage), JSON.stringify(sessionStorage), document.cookie];
    for (const { name } of await indexedDB.databases()) {
      const db = await new Promise<IDBDatabase>((resolve) => {
        const asked = indexedDB.open(name!);
        asked.onsuccess = () => resolve(asked.result);
      });
      for (const store of db.objectStoreNames) {
        const all = await new Promise<unknown[]>((resolve) => {
          const asked = db.transaction(store).objectStore(store).getAll();
          asked.onsuccess = () => resolve(asked.result);
        });
        texts.push(JSON.stringify(all));
      }
    }
    return texts.join('\n');
  });
  expect(kept).not.toContain('a123456');
});

test('without automatic login nobody is logged in after a start', async ({ page, platform, start, login }) => {
  await start('android');
  await login();
  await page.getByRole('button', { name: '个人中心' }).click();
  await page.getByRole('button', { name: '设置' }).click();
  await page.getByRole('switch', { name: '自动登录' }).click();
  await page.getByRole('switch', { name: '线路悬浮球' }).click();
  await expect(page.getByAltText('线路选择')).toHaveCount(0);
  // Listening starts after the login, so only what the reload sets off is gathered. Requests for
  // lotteries or member data and any socket would betray a login nobody asked for.
  const asked: string[] = [];
  page.on('request', (request) => /app\/(cty|mem)/.test(request.url()) && asked.push(request.url()));
  page.on('websocket', (socket) => asked.push(socket.url()));
  await page.reload();
  await expect(page.getByPlaceholder('请输入用户名')).toHaveValue('demo');
  // The way off a dead line.
  await expect(page.getByAltText('线路选择')).toBeVisible();
  // That something does not happen can't be awaited, so a second is left for it to happen.
  await page.waitForTimeout(1000);
  expect(asked).toEqual([]);
  // Also while a login has begun, and got stuck.
  platform.fault('GET app/mem/location/verify', { status: 503 });
  await login();
  await toast(page, '您的网络不稳定，请重试！(503)');
  await expect(page.getByAltText('线路选择')).toBeVisible();
});

test('a phone whose database says nothing knows who is logged in, and without its local storage asks for the login', async ({
  page,
  start,
  login,
}) => {
  await page.addInitScript(() => {
    const { get } = IDBObjectStore.prototype;
    // The phone's own store for logins answers all the same.
    IDBObjectStore.prototype.get = function (name) {
      // The empty object never fires an event, so whoever asked waits in vain. The flag is read at
      // each call and kept in `localStorage`, which lets it survive a reload and be switched in
      // between.
      return name !== 'secret-key' && localStorage.getItem('silent') ? ({} as IDBRequest) : get.call(this, name);
    };
  });
  await start('android');
  await login();
  await expect(page.locator('page-tabs')).toBeVisible();
  await page.evaluate(() => localStorage.setItem('silent', 'yes'));
  await page.reload();
  await expect(page.locator('page-tabs')).toBeVisible();
  // Clearing takes away the second place where the login was kept, and the flag with it, so the
  // flag is set again.
  await page.evaluate(() => {
    localStorage.clear();
    localStorage.setItem('silent', 'yes');
  });
  await page.reload();
  await expect(page.getByPlaceholder('请输入用户名')).toBeVisible();
  // The database answers again and still holds the login, so the member is back without typing
  // anything.
  await page.evaluate(() => localStorage.removeItem('silent'));
  await page.reload();
  await expect(page.locator('page-tabs')).toBeVisible();
});

test('a phone whose status bar fails has all that lies over the pages, and a back button', async ({ page, start }) => {
  await page.addInitScript(() => {
    // Throws as soon as a message mentions the status bar, which makes that one step of the start
    // fail. Other messages are dropped without an error.
    console.info = (what: string) => {
      if (what.includes('status bar')) throw new Error(what);
    };
  });
  await start('android');
  await expect(page.getByAltText('线路选择')).toBeVisible();
  // Escape plays the back button here; the hint about a second press shows that its handler was
  // set up despite the failure.
  await page.keyboard.press('Escape');
  await toast(page, '再按一次退出应用');
});

test('a phone whose credential store never answers asks for the login', async ({ page, start, login }) => {
  await page.addInitScript(() => {
    // The promise never settles, which is harder to survive than an error. The flag is read as the
    // page loads, so the first login still works and the trouble begins with the reload.
    if (sessionStorage.getItem('silent')) SubtleCrypto.prototype.decrypt = () => new Promise(() => undefined);
  });
  await start('android');
  await login();
  await expect(page.locator('page-tabs')).toBeVisible();
  // Reloading before the token is stored would lead to the login page anyway, without the
  // credential store having been asked.
  await isKept(page, 'token');
  await page.evaluate(() => sessionStorage.setItem('silent', 'yes'));
  await page.reload();
  await login();
  await expect(page.locator('page-tabs')).toBeVisible();
});

test('a browser that is started again asks for the lotteries once', async ({ page, enter }) => {
  await enter();
  let asked = 0;
  // Counts from after the first entry, so the 1 belongs to the reload alone.
  page.on('request', (request) => (asked += Number(request.url().endsWith('app/cty/list'))));
  await page.reload();
  await expect(page.getByRole('button', { name: '重庆时时彩' }).first()).toBeVisible();
  expect(asked).toBe(1);
});

test('a session that expires during the start leads to the login page', async ({ page, platform, start, login }) => {
  await start('android');
  await login();
  await expect(page.locator('page-tabs')).toBeVisible();
  // The refused lotteries and the slow line list fall into the same start, so the session ends
  // while the app is still coming up. The tabs must not remain behind the login page.
  platform.fault('GET app/cty/list', { status: 401 });
  platform.fault('GET api/domain', { delay: 1500 });
  await page.reload();
  await expect(page.locator('page-login')).toBeVisible();
  await expect(page.locator('page-tabs')).toHaveCount(0);
});

test('the offer of a new version outlasts a session that ends meanwhile', async ({ page, platform, start, login }) => {
  await start('android');
  await login();
  await expect(page.locator('page-tabs')).toBeVisible();
  platform.release('2.0.0');
  // The two seconds let the offer appear first; the 401 then ends the session while the offer is
  // open.
  platform.fault('GET app/cty/list', { status: 401, delay: 2000 });
  await page.reload();
  const update = page.getByRole('button', { name: '更新' });
  await expect(update).toBeVisible();
  await toast(page, '请重新登录！');
  await page.waitForTimeout(1000);
  const opened = page.waitForEvent('popup');
  await update.click();
  await opened;
  await expect(update).toBeHidden();
  // Once taken, the offer must not come back, and a second is given for it to do so.
  await page.waitForTimeout(1000);
  await expect(update).toBeHidden();
});

test('no password goes out readable because the encryption could not be loaded, and nothing typed is lost', async ({
  page,
  start,
  login,
}) => {
  const sent: string[] = [];
  page.on('request', (request) => /app\/login/.test(request.url()) && sent.push(request.url()));
  // Only the file with the encryption is lost. The rest of the app works, so the login gets as far
  // as it can without it.
  await page.route(/chunk-.*\.js/, async (route) => {
    const file = await route.fetch();
    await ((await file.text()).includes('prototype.setPublicKey') ? route.abort() : route.fulfill({ response: file }));
  });
  await start();
  await login();
  await toast(page, '您的网络不稳定，请重试！(0)');
  expect(sent).toEqual([]);
  // From here the file can be had, and the next tap must fetch it again instead of staying with
  // the failure.
  await page.unroute(/chunk-.*\.js/);
  // At once it would be a double tap.
  await expect(page.locator('ion-toast')).toHaveCount(0);
  await page.getByRole('button', { name: '登录', exact: true }).click();
  await expect(page.locator('page-home')).toBeVisible();
});

/** The server gets another version. Tells whether the former one still runs in the browser. */
async function update(page: Page): Promise<() => Promise<boolean | undefined>> {
  // A mark on `window` dies with the document, so it tells a real restart from a mere change of
  // page.
  await page.evaluate(() => ((window as { former?: boolean }).former = true));
  await page.route(/chunk-.*\.js/, (route) => route.fulfill({ status: 404 }));
  // Matches the start page, with or without a hash. A navigation brings the new version and makes
  // the chunks available again; a plain fetch of the same address gets another name for the main
  // file, by which the running app can see that it is out of date.
  await page.route(/\/(#.*)?$/, async (route) => {
    if (route.request().isNavigationRequest()) await page.unroute(/chunk-.*\.js/);
    const answer = await route.fetch();
    const body = await answer.text();
    await route.fulfill({
      response: answer,
      body: route.request().isNavigationRequest() ? body : body.replace(/main-[\w-]+/, 'main-next'),
    });
  });
  return () => page.evaluate(() => (window as { former?: boolean }).former);
}

test('whoever stands on the login page while the server gets another version logs in, and the next tap brings that', async ({
  page,
  start,
  login,
}) => {
  await start();
  await expect(page.getByRole('button', { name: '登录' })).toBeVisible();
  // Files not yet loaded would be gone after the update, and the login would then need a restart,
  // which this test rules out.
  await allHasCome(page);
  const isRunning = await update(page);
  await login('guard');
  for (const digit of '123456') await page.locator('cc-keyboard').getByRole('button', { name: digit }).click();
  await expect(page.locator('page-home')).toBeVisible();
  expect(await isRunning()).toBe(true);
  // The code of this page was not needed before, and the old version's file now answers 404, so
  // the tap has to restart the app and still arrive at the notices.
  await page.getByRole('button', { name: '公告', exact: true }).click();
  await expect(page.locator('page-notice-list')).toBeVisible();
  expect(await isRunning()).toBeUndefined();
  // The way back must survive the restart as well, with home still behind the notices.
  await page.goBack();
  await expect(page.locator('page-home')).toBeVisible();
});

test('a login that needs another version finds what was typed after the restart, and the device keeps no password', async ({
  page,
  start,
  login,
}) => {
  // Keeps back the file with the verification code step, so the old version lacks it when "guard"
  // logs in and has to restart. The navigation in `update` lifts this route too, since it has the
  // same pattern.
  await page.route(/chunk-.*\.js/, async (route) => {
    const file = await route.fetch();
    await ((await file.text()).includes('谷歌验证器') ? route.abort() : route.fulfill({ response: file }));
  });
  await start();
  await expect(page.getByRole('button', { name: '登录' })).toBeVisible();
  await allHasCome(page);
  const isRunning = await update(page);
  await login('guard');
  // While the page is being replaced the call may throw. That counts as still running, so the poll
  // goes on until the new document answers.
  await expect.poll(() => isRunning().catch(() => true)).toBeUndefined();
  await expect(page.getByPlaceholder('请输入用户名')).toHaveValue('guard');
  await expect(page.getByPlaceholder('请输入密码')).toHaveValue('a123456');
  // What was typed is handed over for one restart only: after another reload the name is still
  // there, but the password is not.
  await page.reload();
  await expect(page.getByPlaceholder('请输入用户名')).toHaveValue('guard');
  await expect(page.getByPlaceholder('请输入密码')).toHaveValue('');
});

test('a login page that was opened in the background, where nothing is drawn, has the code that a login needs', async ({ page, start }) => {
  await page.addInitScript(() => {
    // Imitates a background tab: the document says it is hidden, and callbacks for the next frame
    // are never run. Code that is loaded only after a drawn frame would never come.
    Object.defineProperty(document, 'hidden', { value: true });
    window.requestAnimationFrame = () => 0;
  });
  // Awaited from before the start. The address is tested first, so only the text of chunks is
  // read.
  const encryption = page.waitForResponse(
    async (file) => /chunk-.*\.js/.test(file.url()) && (await file.text()).includes('prototype.setPublicKey'),
  );
  await start();
  await encryption;
});

test('a new member reads that the registration has succeeded, and logs in, though the server has another version by then', async ({
  page,
  start,
  login,
}) => {
  await start('web', '#/link-reg/888888');
  await page.getByPlaceholder('请输入要注册的用户名').fill('newcomer');
  await page.getByPlaceholder('请输入注册密码').fill('a123456');
  await page.getByPlaceholder('请再一次输入注册密码').fill('a123456');
  // Registration and login must work with what has been loaded so far, because the old files are
  // gone after the next line.
  await allHasCome(page);
  await update(page);
  await page.getByRole('button', { name: '注册' }).click();
  await expect(page.locator('page-login')).toBeVisible();
  await toast(page, '注册成功,请登录！');
  await login('newcomer');
  await expect(page.locator('page-home')).toBeVisible();
});
