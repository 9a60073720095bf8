/*
 * Takes deposits and withdrawals, shows the payment page with its QR code and lists the records.
 * Orders of both kinds sit in one list per world, reached through world.state(dwOrders), and later
 * steps change an order in place. A deposit is opened first and credited once it is declared paid
 * and looked at, unless its method pays directly; a withdrawal takes the money at once and settles
 * later. Entries in the book carry the order number as their reference, which is how the records
 * find the balances around an order.
 */
import dayjs from 'dayjs';
import qrCode from 'qrcode';
import type { World } from '../world.ts';
import { checkCashPassword } from './account.ts';
import { entriesOf, move, recall, rounded, withPast, withdrawable } from './book.ts';
import { Content, Page, number, refuse, text, type Call, type MemberCall, type Routes } from './call.ts';
import { TIME, type Member } from './members.ts';
import { seeded } from './numbers.ts';
import { COINS, COIN_RATE, DIRECT, codeForms, payMethods, platformBanks } from './pay-methods.ts';
import { membersMeant } from './tree.ts';

/**
 * A live deposit goes from OPEN to CANCELLED or to DONE, with REVIEW in between unless its method
 * is DIRECT. A live withdrawal goes from REVIEW to DONE or REFUSED. The other states come only
 * from dwOrders(), which steps through 1 to 9 and so needs these numbers without a gap.
 */
const Status = { OPEN: 1, PAID: 2, DONE: 3, REVIEW: 4, CANCELLED: 5, REFUSED: 6, FAILED: 7, LOCKED: 8, ODD: 9 };
const DEPOSIT = 1;
const WITHDRAWAL = 2;
/** How long somebody looks at what was declared paid, or is to be paid out. */
const REVIEW = 5000;
/**
 * Yuan and USDT count together, and a refused withdrawal counts too, because today() doesn't look
 * at the status.
 */
const DAILY_WITHDRAWALS = 5;
/** The day's first is free. What the others cost is kept back from what is paid out. */
const withdrawalFee = { second: 0.01, further: 0.02, least: 5, most: 50 };
/** What can be taken out at once, in yuan and in USDT. */
const withdrawalLimits = [
  { least: 300, most: 49999, unit: '元' },
  { least: 50, most: 1000000, unit: 'USDT' },
];
/**
 * Live orders are numbered from here and those of the past from 20250000, so the number alone
 * tells them apart. That holds for up to 10000 past orders.
 */
const FIRST = 20260000;

/** A deposit or a withdrawal, from its request to its end. */
interface Order {
  orderID: string;
  member: Member;
  dwType: number;
  dwStatus: number;
  time: number;
  requestAmount: number;
  /** What the payment page asks for. */
  price?: string;
  fee: number | null;
  /** What a method gives on top of a deposit. */
  bonus?: number;
  /** The balance before and after, unless the book knows it: when it was asked for, or what was held in USDT. */
  before: number;
  after: number;
  memberBankName: string;
  remark: string;
}

/** Deposits, withdrawals and their records. */
export const payments: Routes = {
  'GET app/pay/type/group/list': () => payMethods,
  'GET app/pay/bank/group/list': () => platformBanks,
  'POST app/pay/deposit': deposit,
  'GET app/pay/counter/:orderID': { anyone: counter },
  'GET app/pay/counter/:orderID/paid': { anyone: payAtCounter },
  'GET app/pay/code/:orderID': { anyone: code },
  'PUT app/dw/deposit/reviewing/:orderID': (call) => declarePaid(call.world, ownOrder(call)),
  'PUT app/dw/deposit/cancel/:orderID': (call) => {
    // ownOrder() lets only an open deposit through, so one under review or already credited can't
    // be cancelled.
    ownOrder(call).dwStatus = Status.CANCELLED;
  },
  'GET app/dw/withdraw/config': ({ world, member }) => ({
    remainWithdrawDailyCount: DAILY_WITHDRAWALS - today(world, member).length,
    withdrawSecondFee: withdrawalFee.second,
    withdrawFeePercent: withdrawalFee.further,
    withdrawMinFee: withdrawalFee.least,
    withdrawMaxFee: withdrawalFee.most,
  }),
  'POST app/dw/withdraw': (call) => withdraw(call, 0),
  'POST app/dw/withdraw/coin': (call) => withdraw(call, 1),
  'POST app/dw/list': records,
};

/**
 * The checks come before open(), since nothing takes an order off the list again. What is returned
 * depends on the page type of the method; null means that the money is already credited and there
 * is no page to open.
 */
function deposit({ world, member, body, origin }: MemberCall): unknown {
  const method =
    payMethods.flatMap(({ payTypes }) => payTypes).find(({ pfID }) => pfID === text(body, 'pfID')) ?? refuse('支付渠道已关闭！');
  const amount = amountOf(body);
  if (text(body, 'payType') !== method.payTypeCode) refuse('支付方式错误！');
  if (amount < method.minDepositAmount || amount > method.maxDepositAmount + 1)
    refuse(`充值金额应在${method.minDepositAmount}到${method.maxDepositAmount}元之间`);
  // A method without an entry here needs no bank, and the order then carries the method's own
  // name.
  const banks = platformBanks[method.pfID];
  const bank = banks?.find(({ bankCode }) => bankCode === (body as { bankCode?: string }).bankCode);
  if (banks && !bank) refuse('请选择银行！');
  const payer = method.pageType.includes('TRANSFER') ? text(body, 'remark') : '';
  const order = open(world, member, DEPOSIT, amount, bank?.bankName ?? method.pfName, payer && `付款人：${payer}`);
  order.fee = feeOf(amount, method.depositFee, method.minDepositFeeAmount, method.maxDepositFeeAmount);
  order.bonus = rounded(amount * (method.extraAmount ?? 0));
  // The amount is in yuan for coins too and converted just for display: at a rate of 7, 700 yuan
  // would show as 100.00 USDT.
  order.price = method.pfID === COINS ? `${(amount / COIN_RATE).toFixed(2)} USDT` : `${amount} 元`;
  if (method.pfID === DIRECT) {
    credit(world, order);
    return null;
  }

  const address = `${origin}/app/pay/counter/${order.orderID}`;
  const { orderID } = order;
  switch (method.pageType) {
    case 'QR':
      if (codeForms[method.pfID] === 'image') return `image_qr&${origin}/app/pay/code/${orderID}`;
      return codeForms[method.pfID] === 'redirect' ? `redirect_qr&${address}` : address;
    case 'QR_TRANSFER':
      return { qrImg: address, remark: `转${orderID.slice(-4)}`, orderID };
    case 'TRANSFER':
      return {
        orderID,
        bankName: '中国民生银行',
        bankUserName: '王秀英',
        depositMoney: amount,
        bankCardNo: '6226190400123456',
        postScript: `CZ${orderID.slice(-4)}`,
        bankUrl: address,
      };
    default:
      return address;
  }
}

/**
 * isCoin selects the decimals, the row of limits, the kind of card and the payout. The password is
 * checked before the card, so a wrong card is reported only to someone who knows the password.
 */
function withdraw({ world, member, body }: MemberCall, isCoin: 0 | 1): void {
  const amount = amountOf(body, isCoin ? 6 : 3);
  const card = member.cards.find(({ memberCardID }) => memberCardID === String((body as { memberCardID: unknown }).memberCardID));
  checkCashPassword(member, text(body, 'cashPwd'));
  if (!card || card.isCoin !== isCoin) refuse('请选择正确的提款账户！');
  if (today(world, member).length >= DAILY_WITHDRAWALS) refuse('今日提款次数已用完！');
  const { least, most, unit } = withdrawalLimits[isCoin];
  if (amount < least || amount > most) refuse(`单笔提款限额：最少${least}${unit}，最高为${most}${unit}`);
  (isCoin ? payOutCoins : payOut)(world, member, amount, card.bankName);
}

function payOut(world: World, member: Member, amount: number, bankName: string): void {
  if (amount > withdrawable(member)) refuse('可取款金额不足！');
  const { second, further, least, most } = withdrawalFee;
  // Counted before open() adds the new order, or the day's first withdrawal would already cost a
  // fee.
  const before = today(world, member).length;
  const fee = before ? feeOf(amount, before > 1 ? further : second, least, most) : 0;
  // The fee is only noted on the order. The full amount leaves the balance in the next step.
  const order = Object.assign(open(world, member, WITHDRAWAL, amount, bankName), { fee });
  move(world, member, { type: '提款', amount: -amount, reference: order.orderID });
  order.dwStatus = Status.REVIEW;
  // The money has already left the balance, so success changes nothing but the status, while a
  // refusal has to move the same amount back.
  later(() => {
    // Whoever asks for 444 learns what a refusal looks like.
    if (amount !== 444) order.dwStatus = Status.DONE;
    else {
      move(world, member, { type: '提款失败', amount, reference: order.orderID });
      Object.assign(order, { dwStatus: Status.REFUSED, remark: '银行卡信息有误，款项已退回账户。\n请核对开户行与户名后重新申请。' });
    }
  });
}

/** The records know only yuan. */
function payOutCoins(world: World, member: Member, amount: number, bankName: string): void {
  if (amount > member.coinAmount) refuse('余额不足！');
  const inYuan = (coins: number) => rounded(coins * COIN_RATE);
  // Read before the coins are taken. They don't pass through the book, so the order has to carry
  // both figures itself.
  const before = inYuan(member.coinAmount);
  // Six decimals drop what binary fractions leave behind: 0.3 - 0.1 would otherwise stay
  // 0.19999999999999998.
  member.coinAmount = Number((member.coinAmount - amount).toFixed(6));
  const order = open(world, member, WITHDRAWAL, inYuan(amount), bankName, `${amount} USDT，汇率 ${COIN_RATE}`);
  Object.assign(order, { dwStatus: Status.REVIEW, before, after: inYuan(member.coinAmount) });
  later(() => (order.dwStatus = Status.DONE));
}

function declarePaid(world: World, order: Order): void {
  if (order.dwStatus !== Status.OPEN) refuse('该订单已处理！');
  // Leaving OPEN at once, and not after the wait, makes a second declaration fail, so the timer
  // that credits starts once per order.
  order.dwStatus = Status.REVIEW;
  later(() => credit(world, order));
}

function credit(world: World, order: Order): void {
  const { member, requestAmount: amount, fee, bonus, orderID: reference } = order;
  // Up to three entries share one reference. A deposit of 1000 with a fee of 10 and a bonus of 20
  // raises the balance by 1010, which records() shows as a single step.
  move(world, member, { type: '充值', amount, reference });
  if (fee) move(world, member, { type: '充值手续费', amount: -fee, reference });
  if (bonus) move(world, member, { type: '活动优惠', amount: bonus, reference });
  order.dwStatus = Status.DONE;
}

/** A share of the amount within its bounds. */
function feeOf(amount: number, rate: number, least: number, most: number): number {
  // At a rate of 0.01 with bounds 5 and 50, 300 gives 3 and is raised to 5, while 10000 gives 100
  // and is cut to 50. A rate of 0 is free only if least is 0 too.
  return rounded(Math.min(Math.max(amount * rate, least), most));
}

/** The payment page of another company: a button that pays. */
function counter({ world, params }: Call): Content {
  const { orderID, price, dwStatus } = orderNamed(world, params.orderID);
  // The link is relative to the page's own address, which ends in the order number, so it leads to
  // counter/20260057/paid.
  const button = dwStatus === Status.OPEN ? `<a href="${orderID}/paid">支付 ${price}</a>` : '<p>已支付，可以关闭本页。</p>';
  return page(`<h1>收银台</h1><p>订单 ${orderID}</p>${button}`);
}

function payAtCounter({ world, params }: Call): Content {
  const order = orderNamed(world, params.orderID);
  // A reload finds the order no longer open and shows the same page without declaring it again.
  if (order.dwStatus === Status.OPEN) declarePaid(world, order);
  return page('<h1>支付成功</h1><p>可以关闭本页，返回应用。</p>');
}

async function code({ world, params, origin }: Call): Promise<Content> {
  const { orderID } = orderNamed(world, params.orderID);
  return new Content('image/svg+xml', await qrCode.toString(`${origin}/app/pay/counter/${orderID}`, { type: 'svg', margin: 1 }));
}

function page(body: string): Content {
  const style =
    'body{font:18px sans-serif;text-align:center;padding:20vh 5vw}a{padding:12px 32px;border-radius:24px;color:#fff;background:#1677ff;text-decoration:none}';
  return new Content(
    'text/html; charset=utf-8',
    `<!doctype html><meta name="viewport" content="width=device-width"><style>${style}</style>${body}`,
  );
}

function records({ world, member, body }: MemberCall): Page {
  const { dwStatus, relationType, userName, dateFrom, dateTo } = body as Record<string, string | number | null>;
  const from = dayjs(text(body, 'dateFrom')).startOf('day');
  const to = dayjs(text(body, 'dateTo')).endOf('day');
  // dayjs takes undefined as the present moment, so a valid date doesn't prove that one was sent.
  if (!from.isValid() || !to.isValid() || !dateFrom || !dateTo) refuse('参数错误！');
  const members = new Set(membersMeant(world, member, relationType, userName));
  const dwType = number(body, 'dwType');
  const found = world
    .state(dwOrders)
    .filter((order) => members.has(order.member) && order.dwType === dwType)
    .filter((order) => dwStatus === null || order.dwStatus === dwStatus)
    .filter(({ time }) => time >= from.valueOf() && time <= to.valueOf())
    .sort((a, b) => b.time - a.time);
  // Balances by order number: before comes from the order's first entry, after from its last, so
  // the book has to give its entries oldest first. A refused withdrawal of 444 goes from 1000 to
  // 556 and back, and both figures show 1000.
  const moved = new Map<string, { before: number; after: number }>();
  for (const { reference, before, after } of entriesOf(world))
    moved.set(reference, { before: moved.get(reference)?.before ?? before, after });
  const rows = found.map(({ member: { userName: name }, time, ...order }) => {
    // Orders without an entry in the book, such as open ones and USDT withdrawals, use the figures
    // stored on them.
    const { before, after } = moved.get(order.orderID) ?? order;
    return { ...order, userName: name, createTime: dayjs(time).format(TIME), beforeBalanceAmount: before, afterBalanceAmount: after };
  });
  return new Page(rows, body);
}

/**
 * Whatever isn't a number above zero is refused, and so are too many decimals: with three, 12.345
 * passes and 12.3456 doesn't. Upper limits are left to the callers.
 */
function amountOf(body: unknown, decimals = 3): number {
  const amount = Number((body as { requestAmount: unknown } | null)?.requestAmount);
  return amount > 0 && Number(amount.toFixed(decimals)) === amount ? amount : refuse('金额错误！');
}

/**
 * Returns the same object that it puts on the list, and callers go on changing it. The number
 * comes from the length of the list, so removing orders would hand out a number twice: after 200
 * orders the next is 20260200.
 */
function open(world: World, member: Member, dwType: number, requestAmount: number, memberBankName: string, remark = ''): Order {
  const all = world.state(dwOrders);
  const order: Order = {
    orderID: String(FIRST + all.length),
    member,
    dwType,
    dwStatus: Status.OPEN,
    time: Date.now(),
    requestAmount,
    fee: 0,
    before: member.balanceAmount,
    after: member.balanceAmount,
    memberBankName,
    remark,
  };
  all.push(order);
  return order;
}

/**
 * Another member's order and a withdrawal get the same answer as an unknown number.
 */
function ownOrder({ world, member, params }: MemberCall): Order {
  const order = orderNamed(world, params.orderID);
  if (order.member !== member || order.dwType !== DEPOSIT) refuse('订单不存在！');
  return order.dwStatus === Status.OPEN ? order : refuse('该订单已处理！');
}

const orderNamed = (world: World, id: string) => world.state(dwOrders).find(({ orderID }) => orderID === id) ?? refuse('订单不存在！');

/** Those of the past have lower numbers. */
const today = (world: World, member: Member) =>
  world.state(dwOrders).filter((order) => order.member === member && order.dwType === WITHDRAWAL && Number(order.orderID) >= FIRST);

/**
 * unref() lets the process end while an order is still waiting.
 */
const later = (act: () => void) => setTimeout(act, REVIEW).unref();

withPast(dwOrders);

/** Today's and last month's, for the whole team of "demo" and none of yesterday; all states, with and without remarks. */
export function dwOrders(world: World): Order[] {
  const random = seeded('payments');
  const remarks = ['', '', '银行处理中', '付款人姓名与登记不符，请联系客服核实。\n核实后会在一个工作日内处理完毕，给您带来不便敬请谅解。'];
  const made: Order[] = [];
  const midnight = dayjs().startOf('day').valueOf();
  // The index runs through states, amounts and remarks in cycles of different length, which mixes
  // the cases. Index 1 gives PAID and 300: a deposit that is entered in the book, followed by a
  // withdrawal of the same sum one millisecond later.
  const add = (member: Member, time: number, dwType: number, index: number) => {
    const dwStatus = (index % 9) + 1;
    const requestAmount = [500, 300, 1000.5, 20000, 49999][index % 5];
    const orderID = String(20250000 + made.length);
    const moved = dwStatus === Status.PAID || dwStatus === Status.DONE;
    if (moved)
      recall(world, member, time, {
        type: dwType === DEPOSIT ? '充值' : '提款',
        amount: dwType === DEPOSIT ? requestAmount : -requestAmount,
        reference: orderID,
      });
    made.push({
      orderID,
      member,
      dwType,
      dwStatus,
      time,
      requestAmount,
      fee: index % 4 ? null : 5,
      before: member.balanceAmount,
      after: member.balanceAmount,
      memberBankName: member.cards[index % Math.max(member.cards.length, 1)]?.bankName ?? '中国工商银行',
      remark: remarks[index % remarks.length],
    });
    // What came in went out again: yesterday's balances must not be below 0.
    if (moved && dwType === DEPOSIT) add(member, time + 1, WITHDRAWAL, index);
  };
  const demo = world.members.get('demo')!;
  // A sixtieth of the time since midnight. The last index, 45, lands at three quarters of that
  // time, so nothing lies in the future: at noon it is 09:00.
  const since = (Date.now() - midnight) / 60;
  // Nine states and five amounts meet in 45 different pairs, so 46 rounds show each pair.
  for (let index = 0; index < 46; index++) {
    add(demo, midnight + Math.floor(since * index), DEPOSIT, index);
    // Multiples of three give the states 1, 4 and 7, none of which moves money, so these
    // withdrawals need no deposit to cover them.
    if (index % 3 === 0) add(demo, midnight + Math.floor(since * index) + 1, WITHDRAWAL, index);
  }
  // Whoever has only just come hasn't paid anything yet.
  const yesterday = dayjs().subtract(1, 'day').format(TIME);
  let index = 0;
  for (const member of membersMeant(world, demo, 3)) {
    if (!member.lastLoginTime || member.createTime >= yesterday) continue;
    for (const dwType of [DEPOSIT, WITHDRAWAL]) add(member, midnight + Math.floor(random() * since * 50), dwType, index++);
    // Between 10 and 34 days before today, which leaves yesterday empty.
    add(member, midnight - (10 + Math.floor(random() * 25)) * 86400000, DEPOSIT, index);
    index += 2;
  }
  return made;
}
