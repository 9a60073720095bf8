/*
 * Takes deposits and withdrawals through double taps, lost answers, restarts and second tabs, and
 * holds what the page shows against the server's state. The helpers on top fill a deposit form,
 * order a bank transfer and declare an order paid. platform.fault() delays or fails one endpoint
 * and so opens the gap into which a second tap, a focus event or a reload falls; faults and waits
 * are therefore set up before the tap they are meant for. Orders and members in platform.world are
 * changed in place, and the page learns of it with its next request.
 */
import type { Page } from '@playwright/test';
import { dwOrders } from '../platform/api/payments.ts';
import { drawLarge, expect, test, toast } from './app.ts';

/**
 * The name has to match exactly, because some names are the beginning of others: "支付宝扫码" would
 * also find "支付宝扫码转账".
 */
const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
/** A tap on it counts once the order can have been read. */
const declarePaid = async (page: Page) => {
  await page.getByRole('button', { name: '已支付提交订单' }).waitFor();
  await page.waitForTimeout(1000);
  await tap(page, '已支付提交订单');
};

/**
 * Leaves the form filled in but not sent. The button that leads to the member's own page is named
 * differently depending on how the app was started, hence the parameter.
 */
async function fillDeposit(page: Page, profile = '个人中心'): Promise<void> {
  await page.getByRole('button', { name: profile }).click();
  await tap(page, '充值');
  await page.getByRole('button', { name: '扫码支付' }).click();
  await page.getByRole('button', { name: '支付宝扫码转账' }).click();
  await page.getByPlaceholder('请输入真实姓名或者支付宝昵称').fill('小王');
  await page.getByPlaceholder('请输入充值金额').fill('300');
}

/** From the list of methods. */
async function orderTransfer(page: Page): Promise<void> {
  await page.getByRole('button', { name: '银行卡转账' }).click();
  await tap(page, '支付宝转银行卡 送 10%');
  await page.getByPlaceholder('您充值所用的支付宝姓名').fill('小王');
  await page.getByPlaceholder('请输入充值金额').fill('300');
  // The first tap only opens the confirmation. The order goes out with the button of the same name
  // inside the modal.
  await tap(page, '确 定');
  await page.locator('ion-modal').getByRole('button', { name: '确 定' }).click();
}

test('a deposit is ordered once, however often it is tapped, and paid on its own page', async ({ page, platform, start, login }) => {
  await start();
  await login();
  await page.getByText('我的', { exact: true }).click();
  await tap(page, '充值');
  await page.getByRole('button', { name: '网银充值' }).click();
  await page.getByRole('button', { name: '网银快充' }).click();
  await tap(page, '确定');
  await toast(page, '请选择银行！');
  await tap(page, '选择银行');
  await page.locator('ion-action-sheet').getByText('中国工商银行').click();
  await page.getByPlaceholder('请输入充值金额').fill('888.8');
  // The fee is 1% of the amount: 888.8 gives 8.888, with all three decimals shown.
  await expect(page.getByText('充值手续费：8.888')).toBeVisible();

  let sent = 0;
  // Adds 1 for a request to this endpoint and 0 for others.
  page.on('request', (request) => (sent += Number(request.url().endsWith('app/pay/deposit'))));
  // With the answer 800 ms away, the Enter below arrives while the first order is still being
  // made. The count at the end shows that it sent nothing.
  platform.fault('POST app/pay/deposit', { delay: 800, times: 1 });
  await tap(page, '确定');
  await page.getByPlaceholder('请输入充值金额').press('Enter');
  // The wait for the new window has to stand before the tap that opens it, or the event could be
  // missed.
  const counter = page.waitForEvent('popup');
  await tap(page, '点击跳转支付页面');
  expect(await (await counter).evaluate(() => opener), 'what pays there has no hold on the app').toBeNull();
  await (await counter).getByText('支付 888.8 元').click();
  expect(sent).toBe(1);
  await tap(page, '返回');
  await page.getByRole('button', { name: '网银快充' }).click();
  // The order is done with, so the method opens with an empty form and not with the old amount.
  await expect(page.getByPlaceholder('请输入充值金额')).toHaveValue('');
});

test('a link opens a deposit method as the server offers it, and none that somebody has made up', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/pay-list`);
  await page.getByRole('button', { name: '银行卡转账' }).click();
  await tap(page, '支付宝转银行卡 送 10%');
  const name = page.getByPlaceholder('您充值所用的支付宝姓名');
  await expect(name).toBeVisible();
  await expect(page).toHaveURL(/pay-transfer/);
  const link = page.url();
  // Leaves the app completely, so that the link is opened as if from outside and not as a change
  // of the hash in a running app.
  await page.goto('about:blank');
  // The list of methods comes a second late. The link has to wait for it and must not be turned
  // away because the method isn't known yet.
  platform.fault('GET app/pay/type/group/list', { delay: 1000 });
  await page.goto(link);
  await expect(name).toBeVisible();

  // The first group is greedy and reaches to the last slash; what follows is the method, as JSON
  // written in hex.
  const [, start, arg] = /(.*\/)(.+)/.exec(link)!;
  const method = JSON.parse(Buffer.from(arg, 'hex').toString());
  // Differs from a real method in its name alone, so the rest of the link gives no reason to turn
  // it away.
  const forged = Buffer.from(JSON.stringify({ ...method, pfName: '本页卡号已停用，请转 6222' })).toString('hex');
  await page.goto('about:blank');
  await page.goto(start + forged);
  const words = page.getByText('6222');
  // Waits until one of the two is there. The check for 0 alone would pass at once, before the app
  // has dealt with the link.
  await expect(words.or(page.locator('page-pay-list'))).toBeVisible();
  await expect(words).toHaveCount(0);
});

test('a browser without new windows shows the payment page in its own, and "back" returns to the order', async ({ page, start, login }) => {
  // A browser that blocks a new window returns null from window.open(). The script runs before
  // those of the page, on later loads too.
  await page.addInitScript(() => (window.open = () => null));
  await start();
  await login();
  await page.getByText('我的', { exact: true }).click();
  await tap(page, '充值');
  await page.getByRole('button', { name: 'H5支付' }).click();
  await tap(page, '支付宝H5');
  await page.getByPlaceholder('请输入充值金额').fill('300');
  await tap(page, '确定');
  // The second round shows that the order still leads to its payment page after the first return.
  for (let time = 0; time < 2; time++) {
    await tap(page, '点击跳转支付页面');
    await expect(page.getByRole('heading', { name: '收银台' })).toBeVisible();
    await page.goBack();
  }
  await expect(page.getByRole('button', { name: '点击跳转支付页面' })).toBeVisible();
});

test('a bank transfer is confirmed, ordered once and declared paid with one amount', async ({ page, platform, start, login }) => {
  await start('android');
  await login();
  await tap(page, '个人中心');
  await tap(page, '充值');
  await page.getByRole('button', { name: '银行卡转账' }).click();
  const method = page.getByRole('button', { name: '网银转账' });
  await expect(method, 'a long name is read as a whole').toBeInViewport({ ratio: 1 });
  await method.click();
  await page.getByText('选择银行：').click();
  await page.locator('ion-action-sheet').getByText('招商银行').click();
  await expect(page.locator('ion-action-sheet')).toHaveCount(0);
  await page.getByPlaceholder('请输入真实姓名').fill('王小明');
  const amount = page.getByPlaceholder('请输入充值金额');
  await amount.fill('2345.6');
  await amount.press('Enter');
  // What is typed on doesn't change what is being confirmed.
  await page.keyboard.type('7');
  const confirmation = page.locator('ion-modal');
  await expect(confirmation).toContainText('2345.6元');
  await page.keyboard.press('Escape');
  await expect(confirmation).toHaveCount(0);
  // The 7 typed during the confirmation didn't get into the field either: it holds 2345.6, not
  // 2345.67.
  await expect(amount).toHaveValue('2345.6');
  await tap(page, '确 定');
  await expect(confirmation).toContainText('2345.6元');
  await page.keyboard.press('Escape');
  await expect(confirmation).toHaveCount(0);
  // Closing the dialog has to give the focus back to the button that opened it, so that the Enter
  // below opens it again without a tap.
  await expect(page.getByRole('main').getByRole('button', { name: '确 定' })).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(confirmation).toContainText('2345.6元');
  await expect(page.locator('cc-loading')).toBeHidden();
  let sent = 0;
  page.on('request', (request) => (sent += Number(request.url().endsWith('app/pay/deposit'))));
  platform.fault('POST app/pay/deposit', { delay: 500, times: 1 });
  // Both clicks fall within the 500 ms that the answer takes, and the count below has to be 1.
  await confirmation.getByRole('button', { name: '确 定' }).dblclick();
  // The \D after the amount rules out a further digit, so 2345.67 wouldn't pass for 2345.6. The s
  // flag lets the pattern run over several lines.
  await expect(page.locator('pay-transfer-result')).toContainText(/中国民生银行.*真实姓名:\s*王秀英.*2345\.6\D.*6226190400123456/s);
  await declarePaid(page);
  await toast(page, '已支付订单提交成功！');
  expect(sent).toBe(1);
});

test('whoever types on while an order is made is shown what was ordered', async ({ page, platform, start, login }) => {
  await start('ios');
  await login();
  await tap(page, '个人中心');
  await tap(page, '充值');
  await page.getByRole('button', { name: '扫码支付' }).click();
  await page.getByRole('button', { name: /微信扫码\s+送 5%/ }).click();
  const field = page.getByPlaceholder('请输入充值金额');
  await field.fill('300');
  // An order that is open can be paid: what draws its code is there already.
  await page.route('**/*.js', (route) => route.abort());
  platform.fault('POST app/pay/deposit', { delay: 800, times: 1 });
  // Ties the typing to the time between request and answer: the 5 is typed once the order is out,
  // and the answer is 800 ms away.
  const sent = page.waitForRequest('**/app/pay/deposit');
  await page.getByRole('button', { name: '确 定' }).click();
  await sent;
  await field.focus();
  await page.keyboard.type('5');
  // The amount to pay may have decimals of its own, but its whole part has to be the 300 that was
  // ordered, not what the field holds after the 5 was typed.
  await expect(page.getByText(/应支付金额：300\.\d\d元/)).toBeVisible();
  await expect(page.getByRole('img', { name: '二维码' })).toBeVisible();
});

test('whoever taps on while an order rises doesn’t declare it paid', async ({ page, platform, start, login }) => {
  await start('android');
  await login();
  await fillDeposit(page);
  // As soon as there is something to hit.
  const tapped = page.evaluate(async () => {
    // Looks for the first button of the answer that isn't grey, frame by frame, and taps it in the
    // page itself. A click by Playwright would first wait until the button stands still, and so
    // come too late.
    const look = () => document.querySelector('.answer .btn:not(.grey)');
    while (!look()) await new Promise(requestAnimationFrame);
    for (const type of ['pointerdown', 'click'])
      look()!.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, detail: 1 }));
  });
  // The evaluation above is still running and mustn't be awaited earlier: it ends only when this
  // tap has brought up the answer.
  await tap(page, '确 定');
  await tapped;
  await page.waitForTimeout(500);
  // A tap that counted would have brought a message by now. The later one below does count.
  await expect(page.locator('ion-toast')).toHaveCount(0);
  await declarePaid(page);
  await toast(page, '已支付订单提交成功！');
});

test('a code whose picture got lost is asked for again, and saved once it is there', async ({ page, platform, start, login }) => {
  await start('android');
  await login();
  await tap(page, '个人中心');
  await tap(page, '充值');
  await page.getByRole('button', { name: '扫码支付' }).click();
  await page.getByRole('button', { name: '支付宝扫码', exact: false }).first().click();
  // Only the first picture fails, so the retry gets one without the fault being cleared.
  platform.fault('GET app/pay/code/*', { status: 502, times: 1 });
  // The first amount is chosen.
  await page.getByRole('button', { name: '确 定' }).click();
  const again = page.getByRole('button', { name: '获取二维码失败，请重试！' });
  await expect(again).toBeVisible();
  // The message stands for the saving itself: it has to stay away while there is no picture, and
  // while something covers it.
  const saved = page.getByText('支付二维码已保存到相册');
  await expect(saved).toHaveCount(0);
  // Nor does anybody save what lies over it.
  const lines = page.locator('.lines.open');
  await page.route('**/app/pay/code/*', (route) => lines.waitFor().then(() => route.continue()), { times: 1 });
  // The route above holds the second picture back until the choice of lines is open, so it arrives
  // while it is covered.
  const loaded = page.waitForResponse('**/app/pay/code/*');
  await again.click();
  await page.getByAltText('线路选择').click();
  await (await loaded).finished();
  await page.waitForTimeout(500);
  await expect(saved).toHaveCount(0);
  await page.keyboard.press('Escape');
  // Once the choice is closed, picture and message both appear without another tap on the code.
  await expect(page.getByRole('img', { name: '二维码' })).toBeVisible();
  await expect(saved).toBeVisible();
});

// Three kinds of form: with null there is no name to fill in, and the amount is chosen by a button
// instead of being typed.
for (const [group, method, payer] of [
  ['扫码支付', '支付宝扫码转账', '请输入真实姓名或者支付宝昵称'],
  ['扫码支付', '支付宝扫码', null],
  ['银行卡转账', '支付宝转银行卡 送 10%', '您充值所用的支付宝姓名'],
] as const) {
  test(`what was ordered by ${method} outlasts the app, until the page is left`, async ({ page, context, platform, start, login }) => {
    test.slow();
    const choose = async () => {
      await page.getByText('我的', { exact: true }).click();
      await tap(page, '充值');
      await page.getByRole('button', { name: group }).click();
      await tap(page, method);
    };
    await start();
    await login();
    await choose();
    if (payer) {
      await page.getByPlaceholder(payer).fill('小王');
      await page.getByPlaceholder('请输入充值金额').fill('200');
    } else await tap(page, '200元');
    const submit = page.getByRole('button', { name: '确 定' });
    await submit.click();
    // Of these methods, the bank transfer alone asks for confirmation before it orders.
    if (group === '银行卡转账') await page.locator('ion-modal').getByRole('button', { name: '确 定' }).click();
    const answer = page.locator('.answer');
    const code = answer.getByRole('img', { name: '二维码' });
    await expect(answer).toContainText('200');
    // Text and picture together, so that two looks can be compared. The count comes first because
    // getAttribute() would wait for a picture that this method doesn't have; it then gives 0.
    const look = async () => [await answer.innerText(), (await code.count()) && (await code.getAttribute('src'))];
    const ordered = await look();
    // The method may be withdrawn meanwhile: the money has been sent.
    platform.fault('GET app/pay/type/group/list', { refuse: '支付渠道已关闭！' });
    // Once online, once with a reload that fails for want of a line, and once more after that. The
    // order has to look the same in all three rounds, though the server refuses to list the
    // methods.
    for (const wakesUp of [false, true, false]) {
      // The line comes back only after the page has been asked for.
      await context.setOffline(wakesUp);
      if (wakesUp) await expect(page.reload()).rejects.toThrow();
      await context.setOffline(false);
      await page.reload();
      await expect(answer).toBeVisible();
      expect(await look()).toEqual(ordered);
    }
    platform.clearFaults();
    // A browser that is killed may not have written its local storage yet. Then it opens the app at its start.
    await page.evaluate(() => localStorage.clear());
    // From here the order can't come from local storage. Nobody signs in again either: start() and
    // the way through the menu have to be enough.
    await page.goto('about:blank');
    await start();
    await choose();
    await expect(answer).toBeVisible();
    expect(await look()).toEqual(ordered);
    // Two ways to be done with an order, declaring it paid or going back. After both, neither the
    // way forward nor a reload may bring it up again.
    if (payer) {
      await declarePaid(page);
      await toast(page, '已支付订单提交成功！');
    } else await page.goBack();
    await expect(answer).toHaveCount(0);
    await expect(page).toHaveURL(/pay-list$/);
    await page.goForward();
    await expect(submit).toBeVisible();
    await page.reload();
    await expect(submit).toBeVisible();
    await expect(answer).toHaveCount(0);
  });
}

test('an order can be paid for 15 minutes, whatever the phone’s clock is set to, and only until it is paid', async ({
  page,
  platform,
  enter,
}) => {
  await enter();
  await page.goto(`${platform.url}/#/pay-list`);
  const choose = async () => {
    await page.getByRole('button', { name: '扫码支付' }).click();
    await page.getByRole('button', { name: '支付宝扫码', exact: true }).click();
  };
  await choose();
  await page.getByRole('button', { name: '确 定' }).click();
  const answer = page.locator('.answer');
  await expect(answer).toContainText('应支付金额');
  await page.evaluate(() => {
    // Sets the clock of the page 16 minutes ahead, just beyond the 15 an order lasts. Judged by
    // that clock alone, the order would have run out.
    const { now } = Date;
    Date.now = () => now() + 16 * 60_000;
  });
  // Until it is noticed, and a server has told the time.
  await page.waitForTimeout(3000);
  await expect(answer).toContainText('应支付金额');

  const orders = platform.world.state(dwOrders);
  // The order just made stands last. This is the server's own object, so what is changed in it
  // below is what the app is told.
  const order = orders.at(-1)!;
  // An equal one was given up before.
  orders.push({ ...order, orderID: '20269999', time: order.time - 15 * 60_000 });
  // Set after the copy was made, so the copy keeps its old status. An app that confused the two
  // would go on asking for the money.
  order.dwStatus = 2;
  // While nobody knows, it may have to be paid.
  platform.fault('POST app/dw/list', { status: 502, times: 1 });
  await page.goto('about:blank');
  await page.goto(`${platform.url}/#/pay-list`);
  // The list of orders fails this once, and the code is still shown because nothing is known
  // against it. The focus event then makes the app ask again, and it learns that the order is
  // handled.
  const asked = page.waitForResponse('**/app/dw/list');
  await choose();
  await (await asked).finished();
  await expect(answer).toContainText('应支付金额');
  await page.evaluate(() => dispatchEvent(new Event('focus')));
  await expect(answer).toContainText('该订单已处理，请勿再付款！');
  await tap(page, '返回');
  // With the handled order left behind, the same method opens with a form again.
  await page.getByRole('button', { name: '支付宝扫码', exact: true }).click();
  await expect(page.getByRole('button', { name: '确 定' })).toBeVisible();
  await expect(answer).toHaveCount(0);
});

test('a withdrawal whose answer got lost is not repeated unasked', async ({ page, platform, start, login }) => {
  const { members } = platform.world;
  const before = members.get('demo')!.balanceAmount;
  // Not every card names its bank's code.
  for (const card of members.get('demo')!.cards) Reflect.deleteProperty(card, 'bankNO');
  await start('android');
  await login();
  await tap(page, '个人中心');
  // The 1.5 seconds give time to see the page without its fees, which the check for hidden text
  // below needs.
  platform.fault('GET app/dw/withdraw/config', { delay: 1500, times: 1 });
  await tap(page, '提现');
  await expect(page.getByText('用户消费量已满足，可以取款。')).toBeVisible();
  // No fees of 0% until they are known.
  await expect(page.getByText('手续费说明')).toBeHidden();
  await expect(page.getByText('手续费说明')).toContainText('1％');
  await expect(page.getByText('12,345.678元')).toBeVisible();
  const amount = page.getByRole('textbox', { name: '取款金额' });
  // All of it can be taken out.
  await amount.fill('12345.678');
  await expect(amount).toHaveValue('12345.678');
  await amount.fill('300');
  await page.getByLabel('资金密码').fill('888888');
  // Later than a burst of taps, of which only the first counts.
  platform.fault('POST app/dw/withdraw', { delay: 400, status: 502, done: true, times: 1 });
  // From now on, some of the balance has to be bet first.
  members.get('demo')!.toBeBet = 45;
  // The server books this withdrawal and answers 502 all the same, so the app can't know whether
  // it went through.
  await tap(page, '确定');
  await toast(page, '您的网络不稳定，请重试！(502)');
  // 12345.678 less the 300 withdrawn less the 45 still to be bet is 12000.678. The page has
  // fetched this by itself after the error.
  await expect(page.getByText('12,000.678元')).toBeVisible();
  await expect(page.getByText('用户消费量未满足，不可以取款。')).toBeVisible();
  await expect(page.getByText('您今天提款次数还有4次')).toBeVisible();
  await tap(page, '确定');
  // The second tap asks first. Once that is cancelled, the balance below has to have gone down by
  // 300 and not by 600.
  await expect(page.getByText('上次提交（300元）没有收到结果，可能已经成功。请先查看记录，确定要再次提交吗?')).toBeVisible();
  await tap(page, '取消');
  expect(members.get('demo')!.balanceAmount).toBe(before - 300);
});

test('a withdrawal that succeeded while nobody looked is not repeated unasked after the phone has ended the app', async ({
  page,
  platform,
  start,
  login,
}) => {
  test.slow();
  const left = () => platform.world.members.get('demo')!.balanceAmount;
  const before = left();
  // Makes the page believe it is hidden or shown again: the property is replaced and the event
  // sent by hand. It has to stay configurable, or the second call would throw.
  const look = (hidden: boolean) =>
    page.evaluate((hidden) => {
      Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, hidden);
  const open = async () => {
    await tap(page, '个人中心');
    await tap(page, '提现');
  };
  const withdraw = async () => {
    await page.getByRole('textbox', { name: '取款金额' }).fill('300');
    await page.getByLabel('资金密码').fill('888888');
    await tap(page, '确定');
  };
  // The answer takes 600 ms and the page is hidden before that, so success arrives while nobody
  // can see it. The last 300 ms let the app deal with it.
  const withdrawUnseen = async () => {
    const answer = page.waitForResponse('**/app/dw/withdraw');
    platform.fault('POST app/dw/withdraw', { delay: 600, times: 1 });
    await withdraw();
    await look(true);
    await answer;
    await page.waitForTimeout(300);
  };
  const question = page.getByText('上次提交（300元）没有收到结果');
  await start('android');
  await login();
  await open();
  await withdrawUnseen();
  await look(false);
  // Time enough for the first success to be seen. The second withdrawal then goes out without a
  // question, which the 600 below prove.
  await page.waitForTimeout(2500);
  await withdrawUnseen();
  await expect(question).toBeHidden();
  expect(left()).toBe(before - 600);

  // The second success was still unseen when the app ended. After the restart the same withdrawal
  // has to bring the question, and the balance must not move.
  await page.goto('about:blank');
  await start('android');
  await open();
  await withdraw();
  await expect(question).toBeVisible();
  expect(left()).toBe(before - 600);
});

test('whoever has withdrawn in another window reads here, too, how many are left: only the first costs nothing', async ({
  page,
  platform,
  enter,
}) => {
  await enter();
  await page.goto(`${platform.url}/#/withdraw`);
  await expect(page.getByText('您今天提款次数还有5次')).toBeVisible();
  const orders = platform.world.state(dwOrders);
  // A copy of an order with dwType 2 counts as one more withdrawal of today. It is put straight
  // into the server's state, so the open page hears of it only when the focus event makes it ask.
  orders.push({ ...orders[0], orderID: '20269999', dwType: 2 });
  await page.evaluate(() => dispatchEvent(new Event('focus')));
  await expect(page.getByText('您今天提款次数还有4次')).toBeVisible();
});

test('a refused withdrawal brings what has changed elsewhere, and goes out with the next tap', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/withdraw`);
  await expect(page.getByText('您今天提款次数还有5次')).toBeVisible();
  await page.getByRole('textbox', { name: '取款金额' }).fill('300');
  await page.getByLabel('资金密码').fill('888888');
  const demo = platform.world.members.get('demo')!;
  const orders = platform.world.state(dwOrders);
  // Three things change behind the back of the open form: one more withdrawal today, the first
  // card gone, and a balance of 1000. The refusal names only the card, but the page has to show
  // the other two as well.
  orders.push({ ...orders[0], orderID: '20269999', dwType: 2 });
  demo.cards.shift();
  Object.assign(demo, { balanceAmount: 1000 });
  await tap(page, '确定');
  await toast(page, '请选择正确的提款账户！');
  await expect(page.getByText('您今天提款次数还有4次')).toBeVisible();
  await expect(page.getByText('1,000.00元')).toBeVisible();
  const card = page.getByRole('button', { name: '选择银行' });
  await expect(card, 'no other is paid unasked').toContainText('请选择');
  await card.click();
  await page.locator('ion-action-sheet').getByText('上海浦东发展银行').click();
  // Amount and password are still filled in; only the card was chosen anew.
  await tap(page, '确定');
  await toast(page, '已提交提款申请!');
  // 1000 less 300: the refused attempt took nothing.
  expect(demo.balanceAmount).toBe(700);
});

test('no other card comes under the finger while one is chosen', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/withdraw`);
  const card = page.getByRole('button', { name: '选择银行' });
  const choice = page.locator('ion-action-sheet');
  await card.click();
  await choice.getByText('支付宝').click();
  await page.getByRole('textbox', { name: '取款金额' }).fill('300');
  await page.getByLabel('资金密码').fill('888888');
  // Takes away the card that was chosen above, the fourth, so the server has to refuse the
  // withdrawal.
  platform.world.members.get('demo')!.cards.splice(3, 1);
  // The new list of cards takes three seconds, long enough to open the choice and to rest the
  // pointer on a row before it arrives.
  platform.fault('GET app/account/card_list', { delay: 3000 });
  const renewed = page.waitForResponse(/card_list$/);
  await tap(page, '确定');
  await toast(page, '请选择正确的提款账户！');
  await card.click();
  await choice.getByText('上海浦东发展银行').hover();
  await renewed;
  // Whoever looks at the card doesn't see that the others have moved.
  await page.waitForTimeout(500);
  // Pressed where the pointer already is. A click() on the row would look for its present place
  // and so hide that it had moved.
  await page.mouse.down();
  await page.mouse.up();
  await expect(card).toContainText('上海浦东发展银行');
});

test('what can be taken out is read to its last digit, also where a narrow phone draws large letters', async ({
  page,
  platform,
  enter,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  // Servers leave out what a member has none of.
  Object.assign(platform.world.members.get('demo')!, { balanceAmount: 123456789.123, coinAmount: undefined });
  await enter();
  await page.goto(`${platform.url}/#/withdraw`);
  const amount = page.locator('page-withdraw .money');
  await expect(amount).toContainText('123,456,789.123元');
  await drawLarge(page.locator('page-withdraw .field span'));
  // Both boxes are read after the letters have grown. The right edge of the balance has to lie
  // within that of the rows, or its last digits would stick out.
  const [inner, outer] = await Promise.all([amount.locator('cc-balance').boundingBox(), page.locator('page-withdraw .rows').boundingBox()]);
  expect(inner!.x + inner!.width).toBeLessThan(outer!.x + outer!.width);
  await page.getByRole('button', { name: '选择银行' }).click();
  await page.locator('ion-action-sheet').getByText('USDT').click();
  // A member without an amount in coins reads 0, not an empty field or NaN.
  await expect(amount).toHaveText('0 USDT');
});

test('whoever heard nothing of a paid order, and then that it is handled, gets on', async ({ page, platform, start, login }) => {
  await start('android');
  await login();
  await fillDeposit(page);
  await tap(page, '确 定');
  // Nobody reads the message within a burst of taps.
  platform.fault('PUT app/dw/deposit/reviewing/*', { delay: 400, status: 502, done: true, times: 1 });
  // The server accepts the declaration but answers 502. The second one is therefore told that the
  // order is handled, though the member never saw the first succeed.
  await declarePaid(page);
  await toast(page, '您的网络不稳定，请重试！(502)');
  await declarePaid(page);
  await toast(page, '该订单已处理！');
  // That answer leaves open whether the first attempt did it, so the app asks before it leaves the
  // page.
  await expect(page.getByText('上次提交没有收到结果，可能已经成功。要离开此页吗?')).toBeVisible();
  await tap(page, '确定');
  await expect(page.locator('page-pay-qr-transfer')).toHaveCount(0);
  await expect(page.locator('page-pay-list')).toBeVisible();
});

test('nobody is asked to pay an order any more once the server has refused to take it for open', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/pay-list`);
  await orderTransfer(page);
  await expect(page.locator('.answer')).toContainText('6226190400123456');
  // Closes the order on the server while the page still shows it as open.
  platform.world.state(dwOrders).at(-1)!.dwStatus = 5;
  await declarePaid(page);
  await toast(page, '该订单已处理！');
  await expect(page.locator('.answer')).toContainText('请勿再付款！');
  // The account number has to go too, so that nobody transfers money to it after the warning.
  await expect(page.locator('.answer')).not.toContainText('6226190400123456');
});

test('two tabs with one deposit method share the newest order, and whoever leaves or pays it in one finds a new form in the other', async ({
  page,
  context,
  enter,
}) => {
  await enter();
  await fillDeposit(page, '我的');
  const other = await context.newPage();
  // Opened before anything is ordered, so both tabs start with an empty form of the same method.
  // They share one context and with it their storage.
  await other.goto(page.url());
  const order = async (tab: Page, amount: number) => {
    await tab.getByPlaceholder('请输入真实姓名或者支付宝昵称').fill('小王');
    await tab.getByPlaceholder('请输入充值金额').fill(String(amount));
    await tap(tab, '确 定');
    // stands() is declared further down, which works because order() isn't called before that.
    await stands(tab, amount);
  };
  const answer = (tab: Page) => tab.locator('.answer');
  const stands = (tab: Page, amount: number) => expect(answer(tab)).toContainText(`充值金额：${amount}`);
  const isNew = async (tab: Page) => {
    await expect(tab.getByRole('button', { name: '确 定' })).toBeVisible();
    await expect(answer(tab)).toHaveCount(0);
  };
  await order(page, 300);
  await order(other, 200);
  await page.reload();
  // The order of the other tab came later and takes the place of this tab's own 300.
  await stands(page, 200);

  await page.goBack();
  await expect(answer(page)).toHaveCount(0);
  // Leaving in one tab doesn't touch what the other shows at that moment. The reload then finds
  // the order gone.
  await stands(other, 200);
  await other.reload();
  await isNew(other);

  await order(other, 100);
  await page.goForward();
  await page.reload();
  // The way forward leads back to the method, and there to the 100 ordered in the other tab
  // meanwhile.
  await stands(page, 100);
  await declarePaid(page);
  await toast(page, '已支付订单提交成功！');
  await other.reload();
  await isNew(other);
});

test('banks that could not be had come into the list that is opened to choose one', async ({ page, platform, enter }) => {
  await enter();
  platform.fault('GET app/pay/bank/group/list', { status: 502 });
  await page.goto(`${platform.url}/#/pay-list`);
  await page.getByRole('button', { name: '网银充值' }).click();
  // The list has to have failed before the fault is lifted. Opening the choice must then ask for
  // the banks once more.
  const refused = page.waitForResponse(/bank\/group\/list$/);
  await page.getByRole('button', { name: '网银快充' }).click();
  await refused;
  platform.clearFaults();
  await page.getByRole('button', { name: '选择银行' }).click();
  await page.locator('ion-action-sheet').getByText('中国工商银行').click();
  await expect(page.getByRole('button', { name: '选择银行' })).toContainText('中国工商银行');
});

test('on a screen that doesn’t hold the whole form, the answer to an order is read from its top', async ({ page, platform, enter }) => {
  // A low one has no room for the form, as a narrow one with large letters.
  await page.setViewportSize({ width: 640, height: 360 });
  await enter();
  await page.goto(`${platform.url}/#/pay-list`);
  await orderTransfer(page);
  // Waits until the answer has finished rising, as its place counts only then. The empty then()
  // keeps the animations from being returned, which the page couldn't hand over as plain data.
  const risen = (answer: Element) => Promise.all(answer.getAnimations().map(({ finished }) => finished)).then(() => {});
  await page.locator('.answer').evaluate(risen);
  // This check doesn't scroll by itself, so the app has to have brought the top of the answer into
  // view.
  await expect(page.locator('pay-transfer-result').getByText('中国民生银行')).toBeInViewport({ ratio: 1 });
});

test('what became of an order stands on its buttons in full, also where a narrow phone draws large letters', async ({
  page,
  platform,
  enter,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await enter();
  const cut = async () => {
    const shown = page.locator('.answer .buttons .btn');
    // Measuring several buttons at once doesn't wait for them, so the first has to be there.
    await shown.first().waitFor();
    await drawLarge(shown);
    return shown.evaluateAll((buttons) => {
      const { right: edge } = buttons[0].parentElement!.getBoundingClientRect();
      return buttons
        .filter((button) => {
          // A range around the words measures the text itself, whatever the size of the button.
          // Words that wrap onto more lines than fit are higher than its box.
          const words = document.createRange();
          words.selectNodeContents(button);
          const box = button.getBoundingClientRect();
          // The other fault is a button that sticks out of its row on the right. One pixel is
          // allowed for fractions.
          return words.getBoundingClientRect().height > box.height || box.right > edge + 1;
        })
        .map(({ textContent }) => textContent);
    });
  };
  await fillDeposit(page, '我的');
  await tap(page, '确 定');
  expect(await cut()).toEqual([]);
  await page.goto(`${platform.url}/#/pay-list`);
  await orderTransfer(page);
  await expect(page.locator('pay-transfer-result')).toBeVisible();
  expect(await cut()).toEqual([]);
});
