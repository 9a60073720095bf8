/*
 * Follows members from the lobby and the lists into lotteries, and checks what is kept on the way:
 * the plays of the current lottery, chip play, and the chosen lotteries in the browser's database.
 * Routes are changed by hash, so the app keeps running until a test reloads it; what survives a
 * reload must have been stored. Faults are put between the steps to show that failed answers
 * neither leave old data in view nor overwrite stored data.
 */
import { expect, test, toast } from './app.ts';

test('the lobby leads to lotteries and to accounts on casino platforms', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/new-game-lobby`);
  await expect(page.getByRole('button', { name: '香港六合彩' })).toBeVisible();
  await expect(page.getByText('五分时时彩')).toBeHidden();

  let asked = 0;
  page.on('request', (request) => (asked += request.url().endsWith('app/sin/lobby/list') ? 1 : 0));
  // Two of these three taps open the casino section, and each asks for its list anew, which makes
  // the count 2.
  for (const name of ['真人娱乐', '购彩大厅', '真人娱乐']) await page.getByRole('tab', { name }).click();
  const hall = page.locator('rec-hall', { hasText: '累积奖池游戏' });
  await expect(hall.getByRole('button', { name: '老虎机' })).toBeDisabled();
  expect(asked).toBe(2);
  await hall.getByRole('button', { name: '开通账户' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await toast(page, '开通成功!');
  await expect(hall.getByRole('button', { name: '老虎机' })).toBeEnabled();
});

test('plays to choose from are never those of the last lottery, and asked for again where they are missing', async ({
  page,
  platform,
  enter,
}) => {
  await enter();
  await page.goto(`${platform.url}/#/new-game-lobby`);
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  const plays = page.locator('page-game-list');
  const choosePlays = () => page.locator('page-betting').getByRole('button', { name: '选择玩法' }).click();
  await choosePlays();
  await expect(plays.getByRole('button', { name: '五星直选复式' })).toBeVisible();
  await plays.getByRole('button', { name: '关闭' }).click();
  await expect(plays).toBeHidden();

  // Set only now, so the first lottery has its plays and the next one gets none until the faults
  // are cleared.
  platform.fault('GET app/cty/game/*', { status: 500 });
  await page.locator('page-new-game').getByRole('button', { name: '重庆时时彩' }).click();
  await page.getByRole('dialog', { name: '切换彩种' }).getByRole('button', { name: '北京赛车' }).click();
  await toast(page, '您的网络不稳定，请重试！(500)');
  await choosePlays();
  const again = plays.getByRole('button', { name: '获取数据失败,请稍后再试！' });
  await expect(again).toBeVisible();
  await expect(plays.getByRole('button', { name: '五星直选复式' })).toBeHidden();
  platform.clearFaults();
  await again.click();
  await expect(plays.getByRole('button', { name: '前三名直选复式' })).toBeVisible();
});

test('the list for chip play leads to it, also where a lottery has both', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/fd-cty-list`);
  await page.locator('page-fd-lottery-list').getByRole('button', { name: '重庆时时彩' }).click();
  const stake = page.locator('page-betting').getByRole('button', { name: '当前筹码' });
  await expect(stake).toBeVisible();
  await page.locator('page-betting').getByRole('button', { name: '选择玩法' }).click();
  const plays = page.locator('page-fd-game-list');
  await plays.locator('section').getByRole('button', { name: '斗牛' }).click();
  await plays.getByRole('button', { name: '关闭' }).click();
  const picked = page.locator('new-fd-game-menu cc-scroll-menu').getByRole('button', { name: '斗牛' });
  await picked.click();
  await page.reload();
  await expect(stake).toBeVisible();
  // Word borders keep a class such as `button` from counting as `on`.
  await expect(picked).toHaveClass(/\bon\b/);
});

test('chosen lotteries stay on the device, also when the catalogue could not be had', async ({ page, platform, enter }) => {
  const row = (name: string) => page.locator('page-add-lottery').getByRole('button', { name, exact: true });
  const leave = () => page.goto(`${platform.url}/#/cty-list`);
  const choose = () => page.goto(`${platform.url}/#/add-cty`);
  await enter();
  await choose();
  await expect(row('重庆时时彩')).toHaveAttribute('aria-pressed', 'true');
  // One lottery goes and one comes, so the stored choice differs from the first one in both
  // directions.
  await row('重庆时时彩').click();
  await row('极速赛车').click();
  await leave();
  await expect(page.locator('page-lottery-list')).toBeVisible();
  // On a busy machine a reload can be quicker.
  await expect.poll(() => page.evaluate(storedChoice)).toContain('jspk10');

  // Opening and leaving the page without a catalogue must not store an empty choice over the one
  // made before.
  platform.fault('GET app/cty/list', { refuse: '维护中' });
  await choose();
  await page.reload();
  await leave();
  await expect(page.locator('page-lottery-list')).toBeVisible();
  platform.clearFaults();
  await page.reload();
  await choose();
  await expect(row('极速赛车')).toHaveAttribute('aria-pressed', 'true');
  await expect(row('重庆时时彩')).toHaveAttribute('aria-pressed', 'false');
});

test('chosen lotteries are known, and can be changed, though the database answers late', async ({
  page,
  platform,
  start,
  login,
  enter,
}) => {
  const row = page.locator('page-add-lottery').getByRole('button', { name: '极速赛车', exact: true });
  // Taps the row once, so the first call adds jspk10 and the second takes it away again.
  const chooseAnother = async () => {
    await expect(page.locator('page-home')).toBeVisible();
    await page.goto(`${platform.url}/#/add-cty`);
    await row.click();
    await page.goto(`${platform.url}/#/cty-list`);
    await expect(page.locator('page-lottery-list')).toBeVisible();
  };
  await enter();
  await chooseAnother();
  await expect.poll(() => page.evaluate(storedChoice)).toContain('jspk10');
  const before = await page.evaluate(storedChoice);

  // Init scripts run in documents loaded from here on, hence the reload.
  await page.addInitScript(answerLate);
  await start();
  await page.reload();
  await login();
  await chooseAnother();
  // Expecting everything but jspk10 shows that the change was made to the stored list, not to a
  // fresh one. Each look opens the database through the slowed factory too, and so takes at least
  // five seconds.
  await expect.poll(() => page.evaluate(storedChoice)).toEqual(before.filter((lotteryID) => lotteryID !== 'jspk10'));
});

/** As a phone's database may after a crash. */
const answerLate = () => {
  // The caller gets a plain object at once. Five seconds later the database is really opened, and
  // the events of that request go to the handlers which the caller has set on the object
  // meanwhile. This serves `onsuccess` and `onupgradeneeded` only, not listeners added with
  // addEventListener.
  const { open } = IDBFactory.prototype;
  IDBFactory.prototype.open = function (name) {
    const late = {} as { result?: IDBDatabase } & Record<string, (event: Event) => void>;
    setTimeout(() => {
      const asked = open.call(this, name);
      const answer = (event: Event) => {
        late.result = asked.result;
        late[`on${event.type}`]?.(event);
      };
      Object.assign(asked, { onupgradeneeded: answer, onsuccess: answer });
    }, 5000);
    return late as unknown as IDBOpenDBRequest;
  };
};

/**
 * Playwright runs this in the page from its source text, so it can't use anything of this module
 * outside its own body. A device without a choice gives an empty list.
 */
const storedChoice = () =>
  new Promise<string[]>((resolve) => {
    const opened = indexedDB.open('keyval-store');
    opened.onsuccess = () => {
      const asked = opened.result.transaction('keyval').objectStore('keyval').get('my-lottery');
      asked.onsuccess = () => resolve(asked.result ?? []);
      // Closing waits for transactions under way, so the request above still gets its answer.
      opened.result.close();
    };
  });

test('the address from which a hash game pays can be asked for again when it got lost', async ({ page, platform, enter }) => {
  await enter();
  // Only the first answer is lost; the repeated request goes through.
  platform.fault('GET app/coin/wallet/*', { status: 502, times: 1 });
  await page.goto(`${platform.url}/#/new-game-lobby`);
  await page.getByRole('button', { name: '哈希时时彩' }).click();
  const payout = page.getByRole('button', { name: '官方唯一派奖地址' });
  await expect(page.getByRole('button', { name: '复制地址' }).first()).toBeEnabled();
  await expect(payout).toBeDisabled();
  await page.getByRole('button', { name: '获取数据失败' }).click();
  await expect(payout).toContainText(/T\w{33}/);
  await expect(page.getByRole('button', { name: '获取数据失败' })).toHaveCount(0);
});
