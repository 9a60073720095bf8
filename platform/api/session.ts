/*
 * Takes a member from password to full entry. login begins a session that still needs a place and,
 * with gaSwitch on, a code; authenticate clears the code, then verifyLocation or unlock clears the
 * place. These flags on the session keep the order: neither location step goes through while a
 * code is needed.
 */
import dayjs from 'dayjs';
import type { Session, World } from '../world.ts';
import { captchas, checkCaptcha } from './captcha.ts';
import { refuse, text, unreadAnswer, type Call, type MemberCall, type Routes } from './call.ts';
import { TIME, type Member } from './members.ts';
import { secret } from './secrets.ts';

/** Logging in, in up to three steps, and out. */
export const session: Routes = {
  'POST app/login': { anyone: login },
  'POST app/ga/authenticate': { entering: authenticate },
  'GET app/mem/location/verify': { entering: verifyLocation },
  'PUT app/mem/location/unlock': { entering: unlock },
  'GET app/logout': {
    // Open to sessions that are still part way through the login too.
    entering: ({ world, session }) => {
      world.end(session);
      return unreadAnswer();
    },
  },
};

/** The constant by which the server knows its own client. */
const SIGN = '5F2C1E8A9B7D4036A1C8E4F7D2B90563';

/** What the client does next: verify the location, show how to bind an authenticator, or ask for its code. */
const status = { plain: 1, bind: 2, code: 3 };

const SECRET_KEY = 'QORV4NE7DEMO2KEY';

/** The codes that every authenticator shows. Like real ones they work once; after half a minute they come again. */
const codes = ['123456', '654321'];
const CODE_LIFE = 30000;
const usedCodes = () => new Map<string, number>();

function login({ world, body, origin }: Call): unknown {
  if (text(body, 'sign') !== SIGN) refuse('客户端校验失败！');
  checkCaptcha(world, body);
  const deviceID = text(body, 'deviceID');
  // Used up before the password is checked, so a wrong password costs a new captcha.
  world.state(captchas).delete(deviceID);
  const member = world.members.get(text(body, 'username'));
  if (!member || member.password !== secret(world, body, 'password')) return refuse('用户名或密码错误！');
  const needsCode = member.gaSwitch === 1;
  const { token } = world.begin({ member, deviceID, needsCode, needsPlace: true });
  if (!needsCode) return { token, status: status.plain, qrCode: '', username: member.userName, secretKey: '', domain: '' };
  return {
    token,
    status: member.authenticator ? status.code : status.bind,
    qrCode: `otpauth://totp/Qorvane:${member.userName}?secret=${SECRET_KEY}&issuer=Qorvane`,
    username: member.userName,
    secretKey: SECRET_KEY,
    domain: `${origin}/outside/authenticator`,
  };
}

/**
 * Binds and checks alike: after the first success, later logins ask for a code instead of showing
 * how to bind. The client has to go on with the token returned here.
 */
function authenticate({ world, body, session, member }: MemberCall): string {
  if (text(body, 'deviceID') !== session.deviceID) refuse('设备已变更，请重新登录！');
  useCode(world, member, text(body, 'code'));
  member.authenticator = true;
  session.needsCode = false;
  return world.renew(session).token;
}

function useCode(world: World, member: Member, code: string): void {
  if (!codes.includes(code)) refuse('谷歌验证码错误！');
  const used = world.state(usedCodes);
  const key = `${member.userName} ${code}`;
  // A code never used counts as used in 1970 and passes. One used at 12:00:00 is refused until
  // 12:00:30, and refused tries don't prolong that.
  if (Date.now() - (used.get(key) ?? 0) < CODE_LIFE) refuse('该验证码已使用，请等待新的验证码！');
  used.set(key, Date.now());
}

function verifyLocation({ session, member }: MemberCall): void {
  if (session.needsCode) refuse('请先完成谷歌验证！');
  // Once unlock has cleared needsPlace, a travelling member passes here as well.
  if (session.needsPlace && member.travels) refuse('检测到您在异地登录，请验证银行卡信息！');
  enter(session);
}

function unlock({ body, session, member }: MemberCall): void {
  if (session.needsCode) refuse('请先完成谷歌验证！');
  const cardNO = text(body, 'cardNO');
  const known = member.cards.some((card) => card.cardNO === cardNO) && member.bankAccountName === text(body, 'bankAccountName');
  if (!known) refuse('银行卡账户名或银行卡号错误！');
  enter(session);
}

/**
 * The login time is set here, at the last step, so an abandoned login leaves the old one.
 */
function enter(session: Session): void {
  session.needsPlace = false;
  session.member.lastLoginTime = dayjs().format(TIME);
}
