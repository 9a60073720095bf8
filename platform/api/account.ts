/*
 * Answers what members ask about their own account and changes names, passwords, questions and the
 * authenticator switch. The handlers work on the member object of the call itself, so a change
 * shows in the next user_info. Each one makes its checks first and assigns last; refuse ends the
 * request, so a refused change leaves the account as it was.
 */
import { withdrawable } from './book.ts';
import { refuse, text, type MemberCall, type Routes } from './call.ts';
import { modeOf } from './members.ts';
import { checkNewPassword } from './registration.ts';
import { secret } from './secrets.ts';

/** What members see and change of their own account; their cards have a family of their own. */
export const account: Routes = {
  'GET app/account/user_info': userInfo,
  'PUT app/account/nickname': changeNickname,
  'PUT app/account/account_name/bind': bindAccountName,
  'PUT app/account/ga/:value': switchAuthenticator,
  'PUT app/account/user_pwd': changePassword,
  'PUT app/account/cash_pwd': changeCashPassword,
  'PUT app/account/pwd_qa': saveQuestions,
  'GET app/account/pwd/question': ({ member }) => member.questions.map(({ id, question }) => ({ id, question })),
};

/**
 * Passwords, questions and cards are reported only as 0 or 1, which tells the client whether they
 * are set without handing them out.
 */
function userInfo({ member }: MemberCall): unknown {
  return {
    userName: member.userName,
    nickname: member.nickname,
    bankAccountName: member.bankAccountName,
    cashPwdStatus: Number(member.cashPassword !== ''),
    userType: member.userType,
    rebate: member.rebate,
    mode: modeOf(member),
    balanceAmount: member.balanceAmount,
    actualWithdrawAmount: withdrawable(member),
    minDepositAmount: 10,
    maxDepositAmount: 50000,
    minWithdrawAmount: 100,
    maxWithdrawAmount: 200000,
    salary: 0,
    dividend: 0,
    dailyDividend: 0,
    pwdQaStatus: Number(member.questions.length > 0),
    cardStatus: Number(member.cards.length > 0),
    test: member.test,
    gaSwitch: member.gaSwitch,
    // The highest agents open accounts of the levels next to them only.
    isCrossOpenAccount: Number(member.userType < 3),
    coinAmount: member.coinAmount,
  };
}

/**
 * The spaces around the name are cut off before the checks, so a name of spaces counts as empty.
 * The member is left out of the search, so saving one's present nickname again is allowed.
 */
function changeNickname({ world, member, body }: MemberCall): void {
  const nickname = text(body, 'nickname').trim();
  if (!nickname) refuse('昵称不能为空！');
  if (nickname.length > 16) refuse('昵称不能超过16个字符！');
  if (world.members.values().some((other) => other !== member && other.nickname === nickname)) refuse('昵称已被使用！');
  member.nickname = nickname;
}

/**
 * Can be done once: when a name is bound, every further try is refused, even with the same name.
 */
function bindAccountName({ member, body }: MemberCall): void {
  const name = text(body, 'accountName').trim();
  if (!name) refuse('银行卡账户名不能为空！');
  if (member.bankAccountName) refuse('银行卡账户名已绑定，无法修改！');
  member.bankAccountName = name;
}

/**
 * The value comes from the address as text, hence the comparison with '0' and '1' before it
 * becomes a number.
 */
function switchAuthenticator({ member, params }: MemberCall): void {
  if (params.value !== '0' && params.value !== '1') refuse('参数错误！');
  member.gaSwitch = params.value === '1' ? 1 : 0;
}

/** Ends the member's sessions everywhere. */
function changePassword({ world, member, body }: MemberCall): void {
  if (secret(world, body, 'oldPwd') !== member.password) refuse('旧密码错误！');
  const password = secret(world, body, 'newPwd');
  checkNewPassword(password);
  if (password === member.password) refuse('新密码不能与旧密码相同！');
  member.password = password;
  // The session that sent the request is among those ended, so the member has to log in again here
  // too.
  for (const session of world.sessions.values()) if (session.member === member) world.end(session);
}

/** Also binds the first one. The old one is the empty text then. */
function changeCashPassword({ world, member, body }: MemberCall): void {
  if (secret(world, body, 'oldPwd') !== member.cashPassword) refuse('旧资金密码错误！');
  const password = secret(world, body, 'newPwd');
  checkNewPassword(password);
  if (password === member.password) refuse('资金密码不能与登录密码相同！');
  member.cashPassword = password;
}

/**
 * Needs the cash password, then replaces all three questions together. A single missing answer
 * refuses the whole set.
 */
function saveQuestions({ world, member, body }: MemberCall): void {
  checkCashPassword(member, secret(world, body, 'cashPwd'));
  const questions = ['1', '2', '3'].map((id) => ({ id, question: text(body, `pwdQ${id}`), answer: secret(world, body, `pwdA${id}`) }));
  if (questions.some(({ question, answer }) => !question || !answer)) refuse('密保问题和答案不能为空！');
  // Two equal questions among three leave a set of size 2, which is less than 3.
  if (new Set(questions.map(({ question }) => question)).size < questions.length) refuse('请选择不同的密保问题！');
  if (questions.some(({ answer }) => answer.length > 80)) refuse('密保答案不能超过80个汉字！');
  member.questions = questions;
}

/**
 * Guards the questions here and the transfers in agents.ts. A member without a cash password is
 * told to bind one before anything is compared.
 */
export function checkCashPassword(member: MemberCall['member'], typed: string): void {
  if (!member.cashPassword) refuse('请先绑定资金密码！');
  if (typed !== member.cashPassword) refuse('资金密码错误！');
}
