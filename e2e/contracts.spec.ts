/*
 * Drives contracts between an agent and juniors through the browser, against a platform whose
 * world the test can fill and read directly. The first test runs the same table twice: the agent
 * signs Apple88 and pays somebody for each entry, then Apple88 logs in and reads the conditions
 * saved in that first pass, so the two loops can't change places. What the page shows is checked
 * against the platform's book and against the requests that were sent. The other two tests measure
 * layout at a width of 320 px: the slider's reach under a finger, and names in large letters.
 */
import type { Locator, Page } from '@playwright/test';
import dayjs from 'dayjs';
import { entriesOf, recall } from '../platform/api/book.ts';
import { juniorsOf } from '../platform/api/tree.ts';
import { Client } from '../platform/test-client.ts';
import { drawLarge, expect, greetings, test } from './app.ts';
import { logIn } from './log-in.ts';

interface Kind {
  address: string;
  /** The second of its three. Neighbours below have different ones: for a moment both pages are there. */
  tab: string;
  /** Chosen where the list doesn't open with what can be signed. */
  game?: string;
  /** Into the fields from the top, and how many steps the slider goes. */
  typed: string[];
  steps?: number;
  /** What the junior reads then. */
  own: string[];
}
/**
 * A slider step is worth something different from kind to kind: 75 steps give 0.75% for salary/1,
 * 10 give 0.5% for return-dividend/4, and 5 give 5% for dividend/2. The first typed number differs
 * in each entry, so one kind's figures aren't mistaken for another's.
 */
const kinds: Kind[] = [
  {
    address: 'salary/1',
    tab: '契约工资',
    typed: ['1001', '2', '-50'],
    steps: 75,
    own: ['工资比例：0.75%', '日量要求：1001', '活跃人数：2', '亏损要求：-50'],
  },
  {
    address: 'return-dividend/4',
    tab: '返奖抽水工资',
    typed: ['1004', '9', '-50', '3'],
    steps: 10,
    own: ['工资比例：0.5%', '活跃人数：3', '抽水要求：9'],
  },
  {
    address: 'draw-dividend/11',
    tab: '私返工资',
    game: '彩票',
    typed: ['1011', '-50', '3'],
    steps: 3,
    own: ['工资比例：0.15%', '日量要求：1011'],
  },
  { address: 'time-salary/5', tab: '时工资', typed: ['505', '12.5'], own: ['工资待遇：12.5元', '工资基数：505'] },
  { address: 'time-salary/7', tab: '充值工资', typed: ['507', '0.01'], own: ['工资待遇：0.01元', '工资基数：507'] },
  {
    address: 'dividend/2',
    tab: '契约分红',
    typed: ['1002', '-50', '3'],
    steps: 5,
    own: ['分红比例：5%', '累计投注：1002', '累计盈亏：-50'],
  },
  { address: 'daily-dividend/3', tab: '契约日分红', typed: ['1003', '-50', '3'], steps: 5, own: ['日分红比例：0.5%', '日量要求：1003'] },
  {
    address: 'moon-dividend/21',
    tab: '月分红',
    game: '娱乐场',
    typed: ['1021', '-50', '3'],
    steps: 7,
    own: ['月分红比例：7%', '累计投注：1021'],
  },
  { address: 'salary/13', tab: '契约工资', typed: ['1013', '0', '0'], steps: 20, own: ['工资比例：0.2%', '日量要求：1013'] },
];

test('through all kinds of contracts, an agent signs a junior, who sees the condition, and pays another once', async ({
  page,
  browser,
  platform,
  enter,
}) => {
  test.slow();
  const { world } = platform;
  const demo = world.members.get('demo')!;
  // A day in the last half month that is already over: on the 20th it is the 8th of this month, on
  // the 10th it is the 24th of the month before.
  const half = dayjs().date() > 15 ? dayjs().date(8) : dayjs().subtract(1, 'month').date(24);
  for (const junior of juniorsOf(world, demo)) {
    for (const time of [dayjs(), dayjs().subtract(1, 'day').hour(12), half].map((moment) => moment.valueOf())) {
      recall(world, junior, time, { type: '充值', amount: 1000, reference: '' });
      recall(world, junior, time, { type: '代购', amount: -1000, reference: '' });
    }
  }
  const chief = await new Client(platform.url).enter('chief');
  // The chief sets these two for demo before any page opens. Reading contractID out of the first
  // item throws if the list comes back empty.
  for (const contractType of [3, 13]) {
    const of = { userName: 'demo', gameType: 'LOTTERY', contractType };
    const [{ contractID }] = (await chief.ask('POST', 'app/contract/junior/list', { ...of, page: 1, pageSize: 1 })).items;
    const rule = { ...of, contractID, maxAmount: 0, maxPlAmount: 0, betMemberCount: 0, bonusAmount: 0.009 };
    expect((await chief.ask('POST', 'app/contract/rule', rule)).success).toBe(true);
  }

  await enter('demo');
  const asked: string[] = [];
  // Listening starts after the login, so its requests don't count. The pathname leaves out what
  // follows the #, so page addresses can't get into the list either.
  page.on('request', (request) => void (request.method() === 'POST' && asked.push(new URL(request.url()).pathname)));
  // The deposits entered above don't match: 充值 is neither 充值工资 nor does it begin with 契约.
  const paid = () => entriesOf(world).filter(({ type, reference }) => (type.startsWith('契约') || type === '充值工资') && reference);
  const pageOf = (from: Page, { tab }: Kind) =>
    from.locator('contract-page:not(.ion-page-hidden)', { has: from.getByRole('tab', { name: tab, exact: true }) });
  const rule = page.locator('contract-rule-page');
  const choose = async (contracts: Locator, game: string) => {
    await contracts.getByRole('button', { name: '游戏类型' }).click();
    // The sheet is looked for in the whole page, since it doesn't lie within the contract page.
    await contracts.page().locator('ion-action-sheet').getByRole('button', { name: game }).click();
  };

  for (const kind of kinds) {
    const { address, game, typed, steps } = kind;
    await page.goto(`${platform.url}/#/${address}`);
    const contracts = pageOf(page, kind);
    await contracts.getByRole('tab').nth(1).click();
    if (game) await choose(contracts, game);
    const junior = contracts.locator('contract-junior', { hasText: 'Apple88' });
    // The button's words depend on whether the junior has a condition already, and either will do.
    await junior.getByRole('button', { name: /马上签约|添加条件/ }).click();
    for (const [place, text] of typed.entries()) await rule.locator('cc-text-field input').nth(place).fill(text);
    // On a desk somebody scrolls on from there.
    await rule.locator('cc-text-field input').last().hover();
    await page.mouse.wheel(0, 60);
    if (steps) await rule.getByRole('slider').fill(String(steps));
    await rule.getByRole('button', { name: /保.*存/ }).click();
    // The rule page has to be gone before the junior's row is read. The address is the message
    // that tells which kind failed.
    await expect(rule, address).toHaveCount(0);
    await expect(junior).toContainText('已签约');

    await contracts.getByRole('tab').nth(2).click();
    const open = contracts.locator('.card').filter({ has: page.getByRole('button', { name: /^发/ }), hasNotText: /zoe|￥0\.00/ });
    // Read before paying, because afterwards the first open card may be another one. ￥1,234.50
    // becomes 1234.5.
    const amount = Number((await open.first().locator('.money').innerText()).replace(/[￥,]/g, ''));
    const sums = async () =>
      (await contracts.locator('.sums').innerText()).match(/[\d,.]+/g)!.map((figure) => Number(figure.replaceAll(',', '')));
    const [done, left] = (await sums()).slice(2);
    const before = paid().length;
    // Two quick clicks must pay once: the count of open ones falls by one, the book gains two
    // entries, and at the end there is one pay request for each kind.
    await open.first().getByRole('button').dblclick();
    // The sums change only after the answer, hence the polling. The third is a sum of fractions
    // and is compared with a small tolerance, the fourth is a count and must match exactly.
    await expect.poll(sums, address).toEqual([expect.anything(), expect.anything(), expect.closeTo(done + amount), left - 1]);
    const booked = paid().slice(before);
    // These are the agents of the members booked, not the members: the entry under chief is demo's
    // own loss, the one under demo is the junior's gain.
    expect(booked.map((entry) => [entry.member.agentName, entry.amount])).toEqual([
      ['chief', -amount],
      ['demo', amount],
    ]);
  }
  expect(asked.filter((path) => path.endsWith('app/contract/pay'))).toHaveLength(kinds.length);
  expect(asked.filter((path) => /dividend/.test(path))).toEqual([]);

  // A page straight from the browser has its own context, so demo's login doesn't carry over, and
  // the size, the greetings and the login must be set up here.
  const other = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await other.route(greetings, (route) => route.fulfill({ json: { success: true, items: [] } }));
  await other.goto(platform.url);
  await logIn(other, 'Apple88');
  await expect(other.getByRole('heading', { name: '常玩彩种' })).toBeVisible();
  for (const kind of kinds) {
    const { address, game, own } = kind;
    await other.goto(`${platform.url}/#/${address}`);
    const contracts = pageOf(other, kind);
    if (game) await choose(contracts, game);
    const condition = contracts.locator('.card').last();
    for (const figure of own) await expect(condition, address).toContainText(figure);
  }
  await other.close();
});

test('on the narrowest phone, too, a finger finds every share that an agent may give', async ({ page, platform, enter }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await enter();
  await page.goto(`${platform.url}/#/salary/1`);
  await page.getByRole('tab', { name: '契约工资' }).click();
  await page.getByRole('button', { name: '马上签约' }).first().click();
  const slider = page.getByRole('slider');
  const { x, y, width, height } = (await slider.boundingBox())!;
  const found = new Set<string>();
  await page.mouse.move(x + 12, y + height / 2);
  await page.mouse.down();
  // One pixel at a time, so that a share missing from the set is one the finger can't reach. With
  // a max of 100, the values 0 to 100 make 101.
  for (let moved = 12; moved < width; moved++) {
    await page.mouse.move(x + moved, y + height / 2);
    found.add(await slider.inputValue());
  }
  await page.mouse.up();
  expect(found.size).toBe(Number(await slider.getAttribute('max')) + 1);
});

test('where the narrowest phone draws large letters, only a very long name of who is paid breaks, and none leaves its card', async ({
  page,
  platform,
  enter,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await enter();
  await page.goto(`${platform.url}/#/dividend/2`);
  await page.getByRole('tab', { name: '分红明细' }).click();
  const rows = page.locator('contract-page .card .row', { has: page.locator('time') });
  // evaluateAll takes the rows as they are and doesn't wait, so they must have arrived by now.
  await expect(rows.filter({ hasText: 'Apple88' })).not.toHaveCount(0);
  await drawLarge(rows.locator('.name, time'));
  const [broken, wide] = await rows.evaluateAll((rows) => {
    const names = rows.map((row) => row.querySelector('.name')!.firstChild!);
    const lines = document.createRange();
    // One range serves all names in turn. Text that wraps has a rectangle for each line, so more
    // than one means broken.
    const isBroken = (name: Node) => (lines.selectNode(name), lines.getClientRects().length > 1);
    return [names.filter(isBroken).map((name) => name.textContent), rows.filter((row) => row.scrollWidth > row.clientWidth).length];
  });
  expect(broken).toEqual(['wanderingcloudsoverthesouthernsea1998']);
  expect(wide).toBe(0);
});
