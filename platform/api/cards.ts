/*
 * Lists a member's payout accounts with masked numbers and binds new ones after a chain of checks.
 * The first check that fails refuses the request, so nothing is stored until all have passed.
 * Numbers are kept in full and masked only for the list.
 */
import { randomInt } from 'node:crypto';
import { checkCashPassword } from './account.ts';
import { banks, kindOf } from './banks.ts';
import { refuse, text, type MemberCall, type Routes } from './call.ts';

/** Bank cards, Alipay accounts and wallets to which money is paid out. */
export const cards: Routes = {
  'GET app/account/card_list': ({ member }) => member.cards.map((card) => ({ ...card, cardNO: masked(card.cardNO) })),
  'POST app/account/card': addCard,
  'GET app/pay/withdraw/bank/list': () => banks,
};

function masked(cardNO: string): string {
  // Sixteen digits show 4, then 8 stars, then 4; a 34-character address gets 11 stars instead of
  // 26. The tail starts at index 4 at the earliest, so it can't repeat characters of the head.
  return cardNO.slice(0, 4) + '*'.repeat(Math.min(Math.max(cardNO.length - 8, 0), 11)) + cardNO.slice(Math.max(cardNO.length - 4, 4));
}

/** What the accounts of each kind look like. */
const forms: Record<string, RegExp> = {
  bank: /^\d{12,19}$/,
  alipay: /^[\w.+@-]{6,20}$/,
  wallet: /^[\dA-Za-z]{6,64}$/,
  USDT: /^T[1-9A-HJ-NP-Za-km-z]{33}$/,
  USDTERC: /^0x[\dA-Fa-f]{40}$/,
  ECNY: /^\d{16}$/,
};
const numberNames = { bank: '银行卡号', alipay: '支付宝账号', wallet: '钱包地址' };

function addCard({ world, member, body }: MemberCall): void {
  const bank = banks.find(({ bankCode }) => bankCode === text(body, 'bankCode')) ?? refuse('不支持该银行！');
  const cardNO = text(body, 'cardNO');
  const kind = kindOf(bank);
  checkCashPassword(member, text(body, 'cashPwd'));
  if (!member.bankAccountName || text(body, 'accountName') !== member.bankAccountName) refuse('持卡人姓名与绑定的银行卡账户名不一致！');
  // A pattern for the bank code itself goes before the one for its kind, so USDT and USDTERC
  // addresses are told apart.
  if (!(forms[bank.bankCode] ?? forms[kind]).test(cardNO)) refuse(`${numberNames[kind]}格式错误！`);
  if (kind === 'bank' && ['bankProvince', 'bankCity', 'bankBranch'].some((field) => !text(body, field))) refuse('开户信息不完整！');
  // Searches the cards of all members, the caller's own included, so a number that is bound
  // anywhere can't be bound again.
  if (world.members.values().some((owner) => owner.cards.some((card) => card.cardNO === cardNO))) refuse('该账号已被绑定！');
  member.cards.push({
    memberCardID: String(randomInt(10000, 100000)),
    bankNO: bank.bankCode,
    bankName: bank.bankName,
    cardNO,
    isCoin: bank.bankCode.startsWith('USDT') ? 1 : 0,
  });
}
