import { refuse, text, type Call, type Routes } from './call.ts';
import { createMember, type UserType } from './members.ts';
import { takeQuota } from './quotas.ts';

/** New accounts by the link that an agent gave away. */
export const registration: Routes = { 'POST app/register': { anyone: register } };

/** The referral that is always there: `#/link-reg/` and this. */
export const REFERRAL = '888888';

/** What an account opened by a referral starts with, and how often that may happen. */
interface Referral {
  agentName: string;
  userType: UserType;
  rebate: number;
  uses: number;
  totalCnt: number;
  expires: number;
}
export const referrals = () =>
  new Map<string, Referral>([[REFERRAL, { agentName: 'demo', userType: 0, rebate: 7, uses: 0, totalCnt: Infinity, expires: Infinity }]]);

const userNames = /^[a-z0-9]{4,16}$/i;

function register({ world, body }: Call): void {
  const userName = text(body, 'username');
  const password = text(body, 'password');
  const referral = world.state(referrals).get(text(body, 'refid'));
  if (!referral || referral.uses >= referral.totalCnt || referral.expires < Date.now()) refuse('注册链接无效或已过期！');
  if (!userNames.test(userName)) refuse('用户名由4至16个字母或数字组成！');
  if (world.members.has(userName)) refuse('用户名已存在！');
  checkNewPassword(password);
  if (password !== text(body, 'againPassword')) refuse('两次输入密码不一致！');
  const { agentName, userType, rebate } = referral;
  takeQuota(world, world.members.get(agentName)!, userType);
  referral.uses++;
  world.members.set(userName, createMember(userName, password, { agentName, userType, rebate }));
}

export function checkNewPassword(password: string): void {
  if (password.length < 6 || password.length > 16) refuse('密码由6至16个字符组成！');
}
