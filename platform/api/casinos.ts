/*
 * Lets a member see the casino platforms, open a wallet on one, move money in and out, and get an
 * address to play at. A key in member.wallets is what counts as having an account, even with a
 * balance of 0. So openAccount has to come before connect and transfer, which refuse without that
 * key. Platforms that are only announced are still listed, with enableStatus 0, but openPlatform
 * stops anything done with them.
 */
import { move, openWallet, rounded } from './book.ts';
import { Page, number, refuse, text, type MemberCall, type Routes } from './call.ts';
import { casinoPlatforms, openPlatform } from './casino-platforms.ts';
import { visit } from './casino-visits.ts';

/** Casino platforms of other operators, on which each member has wallets of their own. */
export const casinos: Routes = {
  'GET app/sin/lobby/list': lobby,
  'POST app/sin/lobby/game/list': games,
  'GET app/sin/:lobbyType': platformList,
  'GET app/sin/open/:casinoCode': openAccount,
  'GET app/sin/connect/:target': connect,
  'PUT app/sin/balance/sync': ({ member: { wallets } }) =>
    Object.entries(casinoPlatforms).map(([casinoCode, { name, announced }]) => ({
      casinoCode,
      casinoName: name,
      balanceAmount: wallets[casinoCode] ?? 0,
      enableStatus: announced ? 0 : 1,
      casinoStatus: casinoCode in wallets ? 1 : 0,
    })),
  'POST app/sin/transfer': transfer,
};

function lobby({ member: { wallets } }: MemberCall) {
  return Object.entries(casinoPlatforms).map(([casinoPfCode, { name, categories, announced, remark = '' }]) => ({
    casinoPfCode,
    casinoPfName: name,
    casinoStatus: casinoPfCode in wallets ? 1 : 0,
    enableStatus: announced ? 0 : 1,
    balanceAmount: wallets[casinoPfCode] ?? 0,
    remark,
    casinoLobbyTypes: Object.entries(categories).map(([casinoTypeCode, { name: casinoTypeName, cols }]) => ({
      ...{ casinoTypeCode, casinoTypeName, cols: String(cols) },
    })),
  }));
}

function games({ body, origin }: MemberCall): Page {
  const casinoPfCode = text(body, 'casinoPfCode');
  const category = openPlatform(casinoPfCode).categories[text(body, 'casinoTypeCode')] ?? refuse('游戏分类不存在！');
  // The folder follows from the columns: one column takes the wide pictures, the others share
  // another folder. Games of a platform share one file, and the ID after the question mark only
  // makes the addresses differ.
  const pictures = `${origin}/assets/imgs/${category.cols === 1 ? 'real-per' : 'new-lobby'}`;
  return new Page(category.games, body, (game) => ({ casinoPfCode, ...game, imgURL: `${pictures}/${casinoPfCode}.png?${game.gameID}` }));
}

/** With an address for those who have an account, which not every platform gives in advance. */
function platformList(call: MemberCall) {
  const { wallets } = call.member;
  const lobbyType = Number(call.params.lobbyType);
  // Text that is no number becomes NaN, which isn't in the list either, so it is refused too.
  if (![1, 2, 3].includes(lobbyType)) refuse('参数错误！');
  const offered = Object.entries(casinoPlatforms).filter(([, { lobbies }]) => lobbies.includes(lobbyType));
  // Each listing registers a new visit for each platform that gets an address. SEXY gets an empty
  // one, and its address has to be asked for through connect.
  return offered.map(([casinoCode, { name, announced }]) => ({
    casinoCode,
    casinoName: name,
    casinoStatus: casinoCode in wallets ? 1 : 0,
    enableStatus: announced ? 0 : 1,
    casinoURL: casinoCode in wallets && casinoCode !== 'SEXY' ? visit(call, casinoCode) : '',
  }));
}

function openAccount(call: MemberCall) {
  const { member, params } = call;
  openPlatform(params.casinoCode);
  // Comes before openWallet, so a wallet that exists is never opened a second time.
  if (params.casinoCode in member.wallets) refuse('您已开通该平台！');
  openWallet(member, params.casinoCode);
  return { status: 1, connectURL: visit(call, params.casinoCode) };
}

function connect(call: MemberCall) {
  // Splits at the first underscore: AG_B1 gives AG and B1, and AG alone gives an empty game ID,
  // which means the hall. Platform codes therefore can't contain an underscore.
  const [, casinoCode, gameID] = /^([^_]+)_?(.*)$/.exec(call.params.target) ?? refuse('参数错误！');
  const { busy } = openPlatform(casinoCode);
  if (!(casinoCode in call.member.wallets)) refuse('您尚未开通该平台！');
  if (busy) refuse('平台繁忙，请稍后再试！');
  return { status: 1, connectURL: visit(call, casinoCode, gameID) };
}

function transfer({ world, member, body }: MemberCall): void {
  const [transferType, casinoCode, credit] = [text(body, 'transferType'), text(body, 'casinoCode'), number(body, 'credit')];
  openPlatform(casinoCode);
  if (!(casinoCode in member.wallets)) refuse('您尚未开通该平台！');
  // Written as a negation so that NaN is refused as well, which credit <= 0 would let through.
  if (!(credit > 0)) refuse('转账金额必须大于0！');
  // An amount that rounding changes has too many decimals: 1.234 passes, 1.2345 doesn't.
  if (rounded(credit) !== credit) refuse('转账金额最多三位小数！');
  const reference = `T${Date.now()}`;
  // Both halves of a transfer carry the same reference, so they can be matched in the book.
  const main = (amount: number) => move(world, member, { type: '平台转帐', amount, reference });
  // In both directions the side that pays is booked first. If that move throws, the other side has
  // received nothing.
  if (transferType === 'IN') {
    main(-credit);
    move(world, member, { wallet: casinoCode, type: '转入', amount: credit, reference });
  } else if (transferType === 'OUT') {
    move(world, member, { wallet: casinoCode, type: '转出', amount: -credit, reference });
    main(credit);
  } else refuse('参数错误！');
}
