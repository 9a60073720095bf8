/*
 * Checks that an app whose storage is closed, busy, slow or silent still neither repeats a
 * withdrawal unasked nor forgets a logout. The function databases is added as an init script
 * before the start; it wraps IDBFactory.prototype.open in the page and leaves two functions on
 * window, which close and keepBusy call from the test. Faults on the server's side then decide
 * whether a withdrawal is done and what the app hears of it. The member's balance in
 * platform.world tells how many went through.
 */
import type { Page } from '@playwright/test';
import { expect, isKept, test, toast } from './app.ts';

/** The app's connections to its databases, and how long they take to open. */
const databases = () => {
  const { open } = IDBFactory.prototype;
  const connections: IDBDatabase[] = [];
  IDBFactory.prototype.open = function (name, version) {
    // Read at each call from the session storage, which outlasts a reload, so the delay also holds
    // for the next start. Without an entry it is 0.
    const late = Number(sessionStorage.getItem('late'));
    // The caller gets this object at once and sets its handlers on it. When the real request
    // answers, its result and transaction are copied over and the handler of the same name is
    // called, onsuccess for success.
    const opened = {} as { result?: IDBDatabase; transaction?: IDBTransaction | null } & Record<string, (event: Event) => void>;
    setTimeout(() => {
      const asked = open.call(this, name, version);
      const answer = (event: Event) => {
        opened.result = asked.result;
        opened.transaction = asked.transaction as never;
        if (event.type === 'success') connections.push(asked.result);
        opened[`on${event.type}`]?.(event);
      };
      Object.assign(asked, { onupgradeneeded: answer, onsuccess: answer, onerror: answer });
    }, late);
    return opened as unknown as IDBOpenDBRequest;
  };
  Object.assign(window, {
    /** As phones do with apps in the background. */
    closeDatabases: () => connections.splice(0).forEach((connection) => connection.close()),
    /** Another app keeps the disk busy. */
    keepDatabasesBusy: async (time: number) => {
      const until = Date.now() + time;
      for (const { name } of await indexedDB.databases()) {
        const asked = open.call(indexedDB, name!);
        asked.onsuccess = () => {
          const stores = asked.result.objectStoreNames;
          if (!stores.length) return;
          const store = asked.result.transaction(stores, 'readwrite').objectStore(stores[0]);
          // Asking again from within each answer keeps the one transaction open, and other writes
          // to these stores wait for it. With 4000 that lasts four seconds, after which the
          // connection closes.
          const goOn = () => (Date.now() < until ? (store.get('').onsuccess = goOn) : asked.result.close());
          goOn();
        };
      }
    },
  });
};

type Faults = { closeDatabases: () => void; keepDatabasesBusy: (time: number) => Promise<void> };
const close = (page: Page) => page.evaluate(() => (window as unknown as Faults).closeDatabases());
const keepBusy = (page: Page, time: number) => page.evaluate((time) => (window as unknown as Faults).keepDatabasesBusy(time), time);

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const openWithdrawal = async (page: Page) => {
  await tap(page, '个人中心');
  await tap(page, '提现');
};
const withdraw = async (page: Page) => {
  await page.getByRole('textbox', { name: '取款金额' }).fill('300');
  await page.getByRole('textbox', { name: '资金密码' }).fill('888888');
  await tap(page, '确定');
};
const question = (page: Page) => page.getByText('上次提交（300元）没有收到结果');

// Each strike comes between the lost answer and the second attempt. The last one waits six seconds
// because the databases then open after five.
for (const [disk, strike] of [
  ['the phone has closed the databases', close],
  ['the databases are busy', (page: Page) => keepBusy(page, 4000)],
  [
    'the databases open late after a start',
    async (page: Page, restart: () => Promise<void>) => {
      await page.evaluate(() => sessionStorage.setItem('late', '5000'));
      await restart();
      await page.waitForTimeout(6000);
    },
  ],
] as const) {
  test(`a withdrawal whose answer got lost is not repeated unasked when ${disk}`, async ({ page, platform, start, login }) => {
    const left = () => platform.world.members.get('demo')!.balanceAmount;
    const before = left();
    await page.addInitScript(databases);
    await start('android');
    await login();
    await openWithdrawal(page);
    platform.fault('POST app/dw/withdraw', { delay: 400, status: 502, done: true, times: 1 });
    await withdraw(page);
    await toast(page, '您的网络不稳定，请重试！(502)');
    await expect(page.locator('ion-toast')).toHaveCount(0);
    // A reload may end at the login, on the withdrawal page or at the tabs; the test waits for
    // whichever comes first, and then makes up the missing steps.
    await strike(page, async () => {
      await page.reload();
      const password = page.getByPlaceholder('请输入密码');
      await expect(
        password
          .or(page.getByRole('textbox', { name: '资金密码' }))
          .or(page.locator('page-tabs'))
          .first(),
      ).toBeVisible();
      if (await password.isVisible()) await login();
      if (!(await page.getByRole('textbox', { name: '资金密码' }).isVisible())) await openWithdrawal(page);
    });
    await withdraw(page);
    await expect(question(page)).toBeVisible();
    expect(left()).toBe(before - 300);
  });
}

test('a withdrawal that has succeeded is settled, though the phone closed the databases while it ran', async ({
  page,
  platform,
  start,
  login,
}) => {
  const left = () => platform.world.members.get('demo')!.balanceAmount;
  const before = left();
  await page.addInitScript(databases);
  await start('android');
  await login();
  await openWithdrawal(page);
  // The databases are closed after 800 ms, in the middle of the 1500 that the answer takes, so the
  // app has to open them again to settle the withdrawal.
  platform.fault('POST app/dw/withdraw', { delay: 1500, times: 1 });
  await withdraw(page);
  await page.waitForTimeout(800);
  await close(page);
  await expect.poll(left).toBe(before - 300);
  await page.waitForTimeout(1500);
  await page.goto('about:blank');
  await start('android');
  await openWithdrawal(page);
  await withdraw(page);
  await expect.poll(left).toBe(before - 600);
  await expect(question(page)).toBeHidden();
});

test('what another tab is still sending is not sent once more unasked', async ({ page, context, platform, enter }) => {
  const left = () => platform.world.members.get('demo')!.balanceAmount;
  const before = left();
  await enter();
  const other = await context.newPage();
  // Tabs of one context belong to the same login. The fault holds for one request, so a second one
  // would go through and take 600 instead of 300.
  for (const tab of [page, other]) await tab.goto(`${platform.url}/#/withdraw`);
  platform.fault('POST app/dw/withdraw', { delay: 6000, status: 502, done: true, times: 1 });
  await withdraw(page);
  await page.waitForTimeout(500);
  await withdraw(other);
  await expect(question(other)).toBeVisible({ timeout: 30_000 });
  expect(left()).toBe(before - 300);
});

test('whoever logs out while the database says nothing is gone when it answers again', async ({ page, platform, start, login }) => {
  await page.addInitScript(() => {
    // A request that never answers: the database neither opens nor fails. The entry in the session
    // storage puts this in force from the next load on.
    if (sessionStorage.getItem('silent')) IDBFactory.prototype.open = () => ({}) as IDBOpenDBRequest;
  });
  const home = page.getByRole('heading', { name: '常玩彩种' });
  const name = page.getByPlaceholder('请输入用户名');
  await start();
  await login();
  await expect(home).toBeVisible();
  await isKept(page, 'token');
  await page.evaluate(() => sessionStorage.setItem('silent', 'yes'));
  await page.reload();
  await login();
  await expect(home).toBeVisible();
  // The server doesn't hear of it.
  platform.fault('GET app/logout', { status: 502 });
  await page.goto(`${platform.url}/#/settings`);
  await tap(page, '退出');
  await tap(page, '确定');
  await expect(name).toBeVisible();
  await page.evaluate(() => sessionStorage.removeItem('silent'));
  await page.goto('about:blank');
  await start();
  // Waits until the app has settled on one of the two; home would count as hidden on a page that
  // is still empty.
  await expect(name.or(home)).toBeVisible();
  await expect(home).toBeHidden();
});
