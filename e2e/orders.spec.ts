/*
 * Walks through the lists and reports of bets, chases and cash: picking days and states,
 * cancelling, searching a team, asking again after failed requests, and adding up the figures on
 * screen. The tests sign in with enter() before they open a page, then jump between pages by the
 * hash of the address. Where the screen alone proves too little, they read or change the server's
 * side through platform.world and make its requests fail through platform.fault(). Such a fault
 * stays until it is cleared, so it is lifted before the retry that has to succeed.
 */
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';
import { orderHistory } from '../platform/api/order-history.ts';
import { createOrder, orders } from '../platform/api/orders.ts';
import { drawLarge, expect, test, toast } from './app.ts';

/**
 * Drops whatever is no digit, point or minus, so "￥1,234.50 元" gives 1234.5. Two amounts in one
 * text would run together into one number, and a text without digits gives 0: pass it a text with
 * a single amount.
 */
const amountIn = (text: string) => Number(text.replaceAll(/[^\d.-]/g, ''));

async function pickDay(page: Page, label: string, day: dayjs.Dayjs) {
  await page.getByRole('button', { name: label }).click();
  // The day is split into the three texts of the wheels, such as "2024年", "3月" and "5日". The match
  // is exact because "5日" is also part of "15日" and "25日".
  for (const text of day.format('YYYY年 M月 D日').split(' ')) {
    await page.locator('cc-date-wheels').getByText(text, { exact: true }).click();
  }
  await page.getByRole('button', { name: '确定' }).click();
}

/** The page of a bet or a chase says what its row in the list says. */
async function openWon(page: Page, item: string): Promise<void> {
  const row = page.locator(item, { hasText: '中奖金额' }).filter({ hasNotText: '进行中' }).first();
  // What follows the label is taken, up to the end of the row or the next such label, so no other
  // number may stand behind the amount there.
  const [, won] = (await row.innerText()).split('中奖金额');
  const shown = page.locator('.fact', { hasText: '中奖金额' });
  // A tap doesn't count while the list has only just changed.
  await expect(async () => {
    // A repeated attempt taps again only if the page hasn't opened yet. The short timeouts leave
    // room for several attempts within toPass().
    if (!(await shown.isVisible())) await row.click({ timeout: 1000 });
    await expect(shown).toBeVisible({ timeout: 1500 });
  }).toPass();
  await expect.poll(async () => amountIn(await shown.innerText())).toBe(amountIn(won));
}

test('a member finds a win of yesterday', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/order-hist`);
  const yesterday = dayjs().subtract(1, 'day');
  await pickDay(page, '开始日期', yesterday);
  await pickDay(page, '结束日期', yesterday);
  await page.getByRole('tab', { name: '已中奖' }).click();
  // Waits until the rows from before the filter are gone. An empty list would pass here as well,
  // but openWon() then finds no row and fails.
  await expect(page.locator('order-hist-item', { hasNotText: '已中奖' })).toHaveCount(0);
  await openWon(page, 'order-hist-item');
  await expect(page.locator('page-order-detail').getByText(yesterday.format('YYYY-MM-DD'))).toBeVisible();
  await expect(page.getByText('开奖号码')).toBeVisible();
});

test('on a folded phone, as with large letters, lists say in full which days and which lottery they show', async ({
  page,
  platform,
  enter,
}) => {
  await enter();
  await page.setViewportSize({ width: 280, height: 650 });
  for (const [address, choice, chosen] of [
    ['order-hist', '全部彩种', '重庆时时彩'],
    ['order-report', '今天', '近一周'],
  ]) {
    await page.goto(`${platform.url}/#/${address}`);
    await page.locator('cc-select', { hasText: choice }).click();
    await page.getByRole('button', { name: chosen, exact: true }).click();
    const shown = page.locator('cc-select .cut', { hasText: chosen });
    await expect(shown).toBeVisible();
    // Text that is cut off is wider than its box, so scrollWidth exceeds clientWidth. A difference
    // of 0 means that the whole choice can be read.
    expect(await shown.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBe(0);
  }
});

test('on the narrowest phone an agent reads in full whose money and bets these are, with large letters too', async ({
  page,
  platform,
  enter,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await enter();
  // Runs inside the browser, so it can use nothing from outside its own body. It returns the texts
  // instead of their number, so that a failure names what was cut.
  const cut = (all: Element[]) =>
    all
      .filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth)
      .map((text) => text.textContent)
      // No account that is opened today gets a longer name.
      .filter((text) => text.length <= 20);
  for (const [address, rows] of [
    ['team-sin-cash-hist', 'cash-hist-item'],
    ['team-order-hist', 'order-hist-item'],
    ['team-add-order-hist', 'add-order-hist-item'],
    ['team-order-report', 'cc-team-rows'],
  ]) {
    await page.goto(`${platform.url}/#/${address}`);
    const names = page.locator(`${rows} .cut`);
    // evaluateAll() doesn't wait and gives an empty list where nothing matches. Without this line
    // a page that is still loading would pass.
    await expect(names).not.toHaveCount(0);
    await drawLarge(page.locator(`${rows} *`));
    expect(await names.evaluateAll(cut), address).toEqual([]);
  }
});

test('a cancelled bet is paid back, booked, and gone from the report of the day', async ({ page, platform, enter }) => {
  const open = (address: string) => page.goto(`${platform.url}/#/${address}`);
  // Leaves the page on the report, so whoever calls it has to open the next page again.
  const staked = async () => {
    await open('order-report');
    return amountIn(await page.getByText('消费：').locator('..').innerText());
  };
  await enter();
  // Both figures have to be taken before the bet is cancelled. The stake is read from the screen,
  // the balance from the server's own state.
  const before = { staked: await staked(), balance: platform.world.members.get('demo')!.balanceAmount };

  await open('order-hist');
  await page.getByRole('tab', { name: '未开奖' }).click();
  const bet = page.locator('order-hist-item', { hasText: '投注金额：5.4 元' });
  await bet.getByRole('button', { name: '撤单', exact: true }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await toast(page, '撤单成功！');
  await expect(bet.getByRole('button', { name: '撤单', exact: true })).toHaveCount(0);

  await open('profile');
  // What else is drawn meanwhile can only bring more.
  const shown = async () => amountIn(await page.locator('page-profile cc-balance').innerText());
  // The 0.0001 allows for binary fractions, in which a sum with 5.4 may come out slightly above
  // the balance shown.
  await expect.poll(shown).toBeGreaterThanOrEqual(before.balance + 5.4 - 0.0001);
  expect(await staked()).toBeCloseTo(before.staked - 5.4, 3);
  await open('cash-hist');
  await page.getByRole('button', { name: '账变类型' }).click();
  await page.getByRole('button', { name: '撤单', exact: true }).click();
  await expect(page.locator('cash-hist-item').first()).toContainText('￥5.40');

  // The issues of this chase wait for their turn.
  await open('add-order-hist');
  // Right after midnight it has run since yesterday.
  await expect(page.getByRole('heading', { name: '追号记录' })).toBeInViewport({ ratio: 1 });
  await pickDay(page, '开始日期', dayjs().subtract(1, 'day'));
  await page.locator('add-order-hist-item', { hasText: '(0/3)' }).click();
  // The last item is picked first and its button after that. Once the button is gone the count is
  // 0; the other way round, the locator would slip to the button of another item.
  const last = page.locator('add-order-detail-item').last().getByRole('button', { name: '撤单', exact: true });
  await last.click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(last).toHaveCount(0);
  // The first one's has come: it is cancelled on its own page, which the page below learns.
  platform.draw('pl3');
  const first = page.locator('add-order-detail-item').first();
  await first.getByRole('button', { name: '订单号' }).click();
  await page.locator('page-order-detail').getByRole('button', { name: '撤单' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.locator('page-order-detail').getByRole('button', { name: '撤单' })).toHaveCount(0);
  await page.locator('page-order-detail').getByRole('button', { name: '返回' }).click();
  await expect(first.getByRole('button', { name: '撤单', exact: true })).toHaveCount(0);
});

test('what cannot be had is asked for again where it is missing', async ({ page, platform, enter }) => {
  await enter();
  platform.fault('POST app/order/list', { refuse: '系统维护中' });
  await page.goto(`${platform.url}/#/order-hist`);
  await toast(page, '系统维护中');
  // A failed request says nothing about how many bets there are, so the words for an empty list
  // mustn't appear.
  await expect(page.getByText('亲，还没有投注记录哦')).toBeHidden();
  platform.clearFaults();
  // After a bare status 500 the button bears these general words; after a refusal, as above, it
  // bears the server's own.
  const again = page.getByRole('button', { name: '获取数据失败' });
  const rows = page.locator('order-hist-item');
  await page.getByRole('button', { name: '系统维护中' }).click();
  await expect(rows.first()).toBeVisible();

  // The rows of one filter don't pass for those of another.
  platform.fault('POST app/order/list', { status: 500 });
  await page.getByRole('tab', { name: '已中奖' }).click();
  await expect(again).toBeVisible();
  await expect(rows).toHaveCount(0);
  platform.clearFaults();
  await again.click();
  await expect(rows.first()).toContainText('中奖金额');
  await page.getByRole('tab', { name: '未中奖' }).click();
  // The filter's own words contain those for a win, so the pattern also demands that no amount won
  // follows. The s flag lets the dot cross line breaks, without which an amount on a later line
  // would be overlooked.
  await expect(rows.first()).toContainText(/未中奖(?!.*中奖金额)/s);
});

test('an agent searches a junior’s bets, goes three levels down the team’s day and hour, and back with one tap', async ({
  page,
  platform,
  enter,
}) => {
  await enter();
  await page.goto(`${platform.url}/#/team-order-hist`);
  const name = page.locator('page-team-order-hist').getByPlaceholder('请输入用户名');
  await name.fill('Apple88');
  await name.press('Enter');
  const rows = page.locator('order-hist-item');
  await expect(rows.filter({ hasNotText: 'Apple88' })).toHaveCount(0);
  await rows.first().click();
  await expect(page.getByRole('heading', { name: '订单详情' })).toBeVisible();

  // Looked up in the server's state: the first member whose agent is brook, and thus the third
  // step below Apple88 and brook.
  const lowest = [...platform.world.members.values()].find(({ agentName }) => agentName === 'brook')!.userName;
  for (const [address, span] of [
    ['team-order-report', /统计区间：\d{4}-\d\d-\d\d~/],
    ['team-order-hour-report', /统计区间：.*T\d\d:00:00~/],
  ] as const) {
    await page.goto(`${platform.url}/#/${address}`);
    for (const junior of ['Apple88', 'brook', lowest]) {
      // Rows of another level may still be in the document, so the tap goes to the visible one.
      await page.locator('cc-team-rows button', { hasText: junior }).locator('visible=true').click();
      await expect(page.getByRole('heading', { name: junior })).toBeVisible();
    }
    await expect(page.getByText(span).last()).toBeVisible();
    await page.getByRole('button', { name: '关闭' }).last().click();
    // The $ demands that nothing follows the address, so a single tap has to bring back the top
    // level from three levels down.
    await expect(page).toHaveURL(new RegExp(`#/${address}$`));
  }
});

test('the last bet of a team is reached, though its members go on betting', async ({ page, platform, enter }) => {
  const { world } = platform;
  // The result isn't used. The history is asked for first, so that whatever it adds to the orders
  // is there before they are cleared below.
  world.state(orderHistory);
  const { orders: all } = world.state(orders);
  // The first order serves as the pattern for the new bets, so it has to be taken before the map
  // is emptied.
  const [draft] = all.values();
  all.clear();
  let count = 0;
  // Goes on counting where the last call stopped: bet(70) makes issues 0 to 69, bet(45) makes 70
  // to 114. Each is one second later than the one before, so the highest issue is the newest bet.
  const bet = (more: number) => {
    const last = count + more;
    for (; count < last; count++) {
      const time = dayjs().startOf('day').add(count, 'second').valueOf();
      createOrder(world, world.members.get('Apple88')!, draft, { issueNO: String(count), time });
    }
  };
  await enter();
  bet(70);
  await page.goto(`${platform.url}/#/team-order-hist`);
  const list = page.locator('page-team-order-hist');
  await expect(list.getByText('期号：69')).toBeVisible();
  // These 45 are newer than what the list has loaded. Counted from the newest bet, the older ones
  // now stand 45 places further down, which a list that loads in pieces has to cope with.
  bet(45);
  const toEnd = (content: Element) => {
    const area = content.shadowRoot!.querySelector('.inner-scroll')!;
    area.scrollTop = area.scrollHeight;
  };
  // Reaching the end makes the list load more and grow, so one scroll isn't enough. The pass is
  // repeated until issue 0 is in view.
  await expect(async () => {
    await list.locator('ion-content').evaluate(toEnd);
    await expect(list.getByText('期号：0', { exact: true })).toBeInViewport({ timeout: 1000 });
  }).toPass({ timeout: 15_000 });
  const issues = await list.getByText('期号：').allTextContents();
  // Exactly 69 down to 0: a row that is repeated, left out or out of order fails, and so does one
  // of the 45 later bets. The slice cuts off the three characters of the label, so "期号：69" gives
  // 69.
  expect(issues.map((text) => Number(text.trim().slice(3)))).toEqual(Array.from({ length: 70 }, (_, index) => 69 - index));
});

/**
 * The numbers of one card by the label before them. A label that the card lacks reads as undefined
 * and turns the sum into NaN, which marks the rule as not meant for this card. With 变前 100, ￥ -5
 * and 变后 95 the first rule gives 95 - 100 + 5 = 0. The last one multiplies by the profit, so a
 * card with a profit of 0 passes it.
 */
type Figures = Record<string, number>;

/** What the figures of one card have to do with each other: 0 where they add up, no number where others stand there. */
const sums: ((of: Figures, text: string) => number)[] = [
  (of) => of['变后'] - of['变前'] - of['￥'],
  (of, text) => of['变后金额'] - of['变前金额'] - (/已支付|审核通过/.test(text) ? of['￥'] : 0),
  (of) => of['代购'] - of['撤单金额'] - of['确认代购'],
  (of) => of['中奖'] + of['返点'] - of['确认代购'] - of['盈亏'],
  (of) => of['中奖'] + of['返点'] - of['消费'] - of['盈利'],
  (of) => of['派奖'] + of['返点'] - of['消费'] - of['盈亏'],
  (of) => of['派奖量'] + of['返点'] - of['代购量'] - of['盈亏'],
  (of) => of['中奖'] + of['返点'] - of['花费'] - of['盈亏'],
  (of) => of['盈亏'] * (of['中奖金额'] - of['投注金额'] - of['盈亏']),
];

test("today's records and reports are there, and add up", async ({ page, platform, enter }) => {
  await enter();
  // The address on the left and the name of the page element on the right differ for some pages,
  // so both are given.
  for (const [address, name] of Object.entries({
    'cash-hist': 'cash-hist',
    'team-cash-hist': 'team-cash-hist',
    'sin-cash-hist': 'casino-cash-hist',
    'team-sin-cash-hist': 'team-casino-cash-hist',
    'dw-hist': 'dw-hist',
    'team-dw-hist': 'team-dw-hist',
    'order-cty-report': 'order-lottery-report',
    'order-report': 'order-report',
    'team-order-report': 'team-order-report',
    'team-order-hour-report': 'team-order-hour-report',
    'sin-report': 'casino-report',
    'coin-order': 'coin-order-list',
    agent: 'agent',
  })) {
    await page.goto(`${platform.url}/#/${address}`);
    // Returns the largest deviation of any card on the page. It reads what is there at that moment
    // without waiting, so it has to be polled.
    const worst = async () => {
      const texts = await page.locator(`page-${name}`).locator('.card, cc-report-total').allInnerTexts();
      const results = texts.flatMap((text) => {
        // Takes the label directly before a number, with or without a colon: "消费：1,234.50" gives
        // 消费 and 1234.5. If a label occurs twice in a card, the last number counts.
        const figures = text.matchAll(/(￥|[一-龥]+)：?\s*(-?[\d,]+(?:\.\d+)?)/g);
        const of = Object.fromEntries([...figures].map(([, name, figure]) => [name, Number(figure.replaceAll(',', ''))]));
        // Deviations count in both directions. NaN has to go before the maximum is taken, because
        // Math.max() would return NaN as soon as one is among them.
        return sums.map((sum) => Math.abs(sum(of, text))).filter((result) => !Number.isNaN(result));
      });
      // Without a single result this is -Infinity, which isn't close to 0. Polling therefore goes
      // on until at least one card has figures that a rule fits.
      return Math.max(...results);
    };
    await expect.poll(worst, address).toBeCloseTo(0, 3);
    await expect(page.locator(`page-${name} .card`).first(), address).toBeVisible();
  }
  await page.goto(`${platform.url}/#/rebate-hist`);
  const rebates = page.locator('page-rebate-hist cash-hist-item');
  await expect(rebates.first()).toBeVisible();
  await expect(rebates.filter({ hasNotText: '返点' })).toHaveCount(0);
  await page.goto(`${platform.url}/#/add-order-hist`);
  // Soon after midnight no chase of the day is over yet.
  await pickDay(page, '开始日期', dayjs().subtract(1, 'day'));
  await openWon(page, 'add-order-hist-item');
});

test('lotteries that could not be had come into the list that is opened to choose one', async ({ page, platform, enter }) => {
  await enter();
  platform.fault('GET app/cty/list', { status: 502 });
  // Waited for from before the page is loaded, since an answer that came earlier would be missed.
  const refused = page.waitForResponse(/app\/cty\/list$/);
  // A new hash alone doesn't load the document again. The detour makes the app start anew, with
  // the fault in place.
  await page.goto('about:blank');
  await page.goto(`${platform.url}/#/order-hist`);
  await refused;
  await expect(page.locator('page-order-hist').getByText('投注金额').first()).toBeVisible();
  platform.clearFaults();
  // The fault is lifted only after the first request has failed, so the names can come only from a
  // request made later.
  await page.locator('page-order-hist cc-select').click();
  await expect(page.locator('ion-action-sheet').getByText('重庆时时彩')).toBeVisible();
});
