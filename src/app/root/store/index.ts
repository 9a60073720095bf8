import type { ActionReducer } from '@ngrx/store';
import { accountReducer } from '../../store/account/reducer';
import { addCardReducer } from '../../store/add-card/reducer';
import { addOrderAgainReducer } from '../../store/add-order-again/reducer';
import { addOrderDetailReducer } from '../../store/add-order-detail/reducer';
import { addOrderHistReducer } from '../../store/add-order-hist/reducer';
import { addOrdersReducer } from '../../store/add-orders/reducer';
import { agentReducer } from '../../store/agent/reducer';
import { bannerListReducer } from '../../store/banner-list/reducer';
import { cardListReducer } from '../../store/card-list/reducer';
import { cashHistReducer } from '../../store/cash-hist/reducer';
import { casinoCashHistReducer } from '../../store/casino-cash-hist/reducer';
import { casinoOrderDetailReducer } from '../../store/casino-order-detail/reducer';
import { casinoOrderHistReducer } from '../../store/casino-order-hist/reducer';
import { casinoReportReducer } from '../../store/casino-report/reducer';
import { casionListReducer } from '../../store/casion-list/reducer';
import { coinGameReducer } from '../../store/coin-game/reducer';
import { coinOrderListReducer } from '../../store/coin-order-list/reducer';
import { contactServiceReducer } from '../../store/contact-service/reducer';
import { contractReducer } from '../../store/contract/reducer';
import { dailyDividendReducer } from '../../store/daily-dividend/reducer';
import { discoverReducer } from '../../store/discover/reducer';
import { dividendReducer } from '../../store/dividend/reducer';
import { domainHealthReducer } from '../../store/domain-health/reducer';
import { downloadReducer } from '../../store/download/reducer';
import { dwHistReducer } from '../../store/dw-hist/reducer';
import { encryptKeyReducer } from '../../store/encrypt-key/reducer';
import { eventBetReducer } from '../../store/event-bet/reducer';
import { eventListReducer } from '../../store/event-list/reducer';
import { eventSignDetailReducer } from '../../store/event-sign-detail/reducer';
import { eventStaticReducer } from '../../store/event-static/reducer';
import { fdGameReducer } from '../../store/fd-game/reducer';
import { gameGroupReducer } from '../../store/game-group/reducer';
import { gameLobbyReducer } from '../../store/game-lobby/reducer';
import { gameReducer } from '../../store/game/reducer';
import { imGroupUserReducer } from '../../store/im-group-user/reducer';
import { imGroupReducer } from '../../store/im-group/reducer';
import { imLotteryReducer } from '../../store/im-lottery/reducer';
import { imMemberReducer } from '../../store/im-member/reducer';
import { imMessageReducer } from '../../store/im-message/reducer';
import { roomReducer } from '../../store/im-room/reducer';
import { imTop1MessageReducer } from '../../store/im-top1-message/reducer';
import { issueInfoReducer } from '../../store/issue-info/reducer';
import { linkRegReducer } from '../../store/link-reg/reducer';
import { loginReducer, rememberedLogin } from '../../store/login/reducer';
import { lotteryReducer } from '../../store/lottery/reducer';
import { mailContactsReducer } from '../../store/mail-contacts/reducer';
import { mailDetailReducer } from '../../store/mail-detail/reducer';
import { mailListReducer } from '../../store/mail-list/reducer';
import { mailNewReducer } from '../../store/mail-new/reducer';
import { masterReducer } from '../../store/master/reducer';
import { memberDetailReducer } from '../../store/member-detail/reducer';
import { memberListReducer } from '../../store/member-list/reducer';
import { memberTransferReducer } from '../../store/member-transfer/reducer';
import { newGameLobbyReducer } from '../../store/new-game-lobby/reducer';
import { noticeDetailReducer } from '../../store/notice-detail/reducer';
import { noticeListReducer } from '../../store/notice-list/reducer';
import { openCodeDetailReducer } from '../../store/open-code-detail/reducer';
import { openCodeListReducer } from '../../store/open-code-list/reducer';
import { openCodeTrendReducer } from '../../store/open-code-trend/reducer';
import { orderDetailReducer } from '../../store/order-detail/reducer';
import { orderHistReducer } from '../../store/order-hist/reducer';
import { orderLotteryReportReducer } from '../../store/order-lottery-report/reducer';
import { orderReportReducer } from '../../store/order-report/reducer';
import { orderRequestsReducer } from '../../store/order-requests/reducer';
import { payCardReducer } from '../../store/pay-card/reducer';
import { payH5Reducer } from '../../store/pay-h5/reducer';
import { payListReducer } from '../../store/pay-list/reducer';
import { payQrTransferReducer } from '../../store/pay-qr-transfer/reducer';
import { payQrReducer } from '../../store/pay-qr/reducer';
import { payTransferReducer } from '../../store/pay-transfer/reducer';
import { profileReducer } from '../../store/profile/reducer';
import { pwdSecurityReducer } from '../../store/pwd-security/reducer';
import { rankingsReducer } from '../../store/rankings/reducer';
import { rebateHistReducer } from '../../store/rebate-hist/reducer';
import { redPacketReducer } from '../../store/red-packet/reducer';
import { salaryReducer } from '../../store/salary/reducer';
import { settingReducer } from '../../store/setting/reducer';
import { teamAddOrderHistReducer } from '../../store/team-add-order-hist/reducer';
import { teamCashHistReducer } from '../../store/team-cash-hist/reducer';
import { teamOrderHourReportReducer } from '../../store/team-order-hour-report/reducer';
import { teamOrderReportReducer } from '../../store/team-order-report/reducer';
import { teamDwHistReducer } from '../../store/team-dw-hist/reducer';
import { teamOrderHistReducer } from '../../store/team-order-hist/reducer';
import { teamCasinoCashHistReducer } from '../../store/team-casino-cash-hist/reducer';
import { teamCasinoHourReportReducer } from '../../store/team-casino-hour-report/reducer';
import { teamCasinoReportReducer } from '../../store/team-casino-report/reducer';
import { transferAccountsReducer } from '../../store/transfer-accounts/reducer';
import { unlockReducer } from '../../store/unlock/reducer';
import { userInfoReducer } from '../../store/user-info/reducer';
import { winAmountReducer } from '../../store/win-amount/reducer';
import { withdrawReducer } from '../../store/withdraw/reducer';
import type { SliceKey } from './order';

/** A feature adds its reducer here, and its effects in `effects.ts`; `order.ts` holds both lists. */
const reducers = {
  addCard: addCardReducer,
  addOrderAgain: addOrderAgainReducer,
  addOrderDetail: addOrderDetailReducer,
  addOrderHist: addOrderHistReducer,
  addOrders: addOrdersReducer,
  bannerList: bannerListReducer,
  cardList: cardListReducer,
  cashHist: cashHistReducer,
  casinoCashHist: casinoCashHistReducer,
  casinoOrderDetail: casinoOrderDetailReducer,
  casinoOrderHist: casinoOrderHistReducer,
  casinoReport: casinoReportReducer,
  casionList: casionListReducer,
  coinGame: coinGameReducer,
  coinOrderList: coinOrderListReducer,
  contactService: contactServiceReducer,
  contract: contractReducer,
  dailyDividend: dailyDividendReducer,
  discover: discoverReducer,
  dividend: dividendReducer,
  domainHealth: domainHealthReducer,
  download: downloadReducer,
  dwHist: dwHistReducer,
  encryptKey: encryptKeyReducer,
  eventBet: eventBetReducer,
  eventList: eventListReducer,
  eventSignDetail: eventSignDetailReducer,
  eventStatic: eventStaticReducer,
  game: gameReducer,
  fdGame: fdGameReducer,
  gameGroup: gameGroupReducer,
  gameLobby: gameLobbyReducer,
  imGroup: imGroupReducer,
  imGroupUser: imGroupUserReducer,
  imLottery: imLotteryReducer,
  imMember: imMemberReducer,
  imMessage: imMessageReducer,
  imTop1Message: imTop1MessageReducer,
  issueInfo: issueInfoReducer,
  linkReg: linkRegReducer,
  login: loginReducer,
  lottery: lotteryReducer,
  mailContacts: mailContactsReducer,
  mailDetail: mailDetailReducer,
  mailList: mailListReducer,
  mailNew: mailNewReducer,
  master: masterReducer,
  account: accountReducer,
  agent: agentReducer,
  memberDetail: memberDetailReducer,
  memberList: memberListReducer,
  memberTransfer: memberTransferReducer,
  newGameLobby: newGameLobbyReducer,
  noticeDetail: noticeDetailReducer,
  noticeList: noticeListReducer,
  openCodeDetail: openCodeDetailReducer,
  openCodeList: openCodeListReducer,
  openCodeTrend: openCodeTrendReducer,
  orderDetail: orderDetailReducer,
  orderLotteryReport: orderLotteryReportReducer,
  orderRequests: orderRequestsReducer,
  payList: payListReducer,
  payCard: payCardReducer,
  payH5: payH5Reducer,
  payQr: payQrReducer,
  payTransfer: payTransferReducer,
  payQrTransfer: payQrTransferReducer,
  orderHist: orderHistReducer,
  orderReport: orderReportReducer,
  profile: profileReducer,
  pwdSecurity: pwdSecurityReducer,
  rankings: rankingsReducer,
  rebateHist: rebateHistReducer,
  redPacket: redPacketReducer,
  salary: salaryReducer,
  room: roomReducer,
  setting: settingReducer,
  teamAddOrderHist: teamAddOrderHistReducer,
  teamCashHist: teamCashHistReducer,
  teamOrderHourReport: teamOrderHourReportReducer,
  teamOrderReport: teamOrderReportReducer,
  teamCasinoCashHist: teamCasinoCashHistReducer,
  teamCasinoHourReport: teamCasinoHourReportReducer,
  teamCasinoReport: teamCasinoReportReducer,
  transferAccounts: transferAccountsReducer,
  teamDwHist: teamDwHistReducer,
  teamOrderHist: teamOrderHistReducer,
  unlock: unlockReducer,
  userInfo: userInfoReducer,
  winAmount: winAmountReducer,
  withdraw: withdrawReducer,
} satisfies Partial<Record<SliceKey, ActionReducer<any>>>;

/** A reducer that throws leaves its slice as it was: a broken answer must not take the other screens along. */
export function guarded<S>(reducer: ActionReducer<S>): ActionReducer<S> {
  return (state, action) => {
    try {
      return reducer(state, action);
    } catch (error) {
      console.error(`"${action.type}" could not be taken in:`, error);
      return state ?? reducer(undefined, { type: '' });
    }
  };
}

export const rootReducers = Object.fromEntries(
  Object.entries(reducers).map(([slice, reducer]) => [slice, guarded(reducer as ActionReducer<unknown>)]),
) as typeof reducers;

/** What the device remembers stands in the store from the start. */
export const rememberedState = () => ({ login: rememberedLogin() });
