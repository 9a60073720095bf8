/*
 * Gathers what an NgRx store is set up with: a guarded reducer for each slice, the effects classes
 * in their order, and the state that is remembered from before. An action first passes the
 * reducers and then reaches the effects. The two tables don't match one to one: `imMessage` and
 * its kin have a reducer but no effects here, while `CashPasswordEffects` and `WsClientEffects`
 * have no slice. The position of a line in the tables doesn't decide when effects run, for that
 * comes from `effectsOrder`. `rememberedState` is a function, so the login is looked up when it is
 * called, not when the module loads.
 */
import type { Type } from '@angular/core';
import type { ActionReducer } from '@ngrx/store';
import { AccountEffects } from '../../store/account/effects';
import { accountReducer } from '../../store/account/reducer';
import { AddCardEffects } from '../../store/add-card/effects';
import { addCardReducer } from '../../store/add-card/reducer';
import { AddOrderAgainEffects } from '../../store/add-order-again/effects';
import { addOrderAgainReducer } from '../../store/add-order-again/reducer';
import { AddOrderDetailEffects } from '../../store/add-order-detail/effects';
import { addOrderDetailReducer } from '../../store/add-order-detail/reducer';
import { AddOrderHistEffects } from '../../store/add-order-hist/effects';
import { addOrderHistReducer } from '../../store/add-order-hist/reducer';
import { AddOrdersEffects } from '../../store/add-orders/effects';
import { addOrdersReducer } from '../../store/add-orders/reducer';
import { AgentEffects } from '../../store/agent/effects';
import { agentReducer } from '../../store/agent/reducer';
import { AppEffects, ShowMessageEffects } from '../../store/app/effects';
import { BannerEffects } from '../../store/banner-list/effects';
import { bannerListReducer } from '../../store/banner-list/reducer';
import { CardListEffects } from '../../store/card-list/effects';
import { cardListReducer } from '../../store/card-list/reducer';
import { CashHistEffects } from '../../store/cash-hist/effects';
import { cashHistReducer } from '../../store/cash-hist/reducer';
import { CashPasswordEffects } from '../../store/cash-password/effects';
import { CasinoCashHistEffects } from '../../store/casino-cash-hist/effects';
import { casinoCashHistReducer } from '../../store/casino-cash-hist/reducer';
import { CasinoOrderDetailEffects } from '../../store/casino-order-detail/effects';
import { casinoOrderDetailReducer } from '../../store/casino-order-detail/reducer';
import { CasinoOrderHistEffects } from '../../store/casino-order-hist/effects';
import { casinoOrderHistReducer } from '../../store/casino-order-hist/reducer';
import { CasinoReportEffects } from '../../store/casino-report/effects';
import { casinoReportReducer } from '../../store/casino-report/reducer';
import { CasionListEffects } from '../../store/casion-list/effects';
import { casionListReducer } from '../../store/casion-list/reducer';
import { CoinGameEffects } from '../../store/coin-game/effects';
import { coinGameReducer } from '../../store/coin-game/reducer';
import { CoinOrderListEffects } from '../../store/coin-order-list/effects';
import { coinOrderListReducer } from '../../store/coin-order-list/reducer';
import { ContactServiceEffects } from '../../store/contact-service/effects';
import { contactServiceReducer } from '../../store/contact-service/reducer';
import { ContractEffects } from '../../store/contract/effects';
import { contractReducer } from '../../store/contract/reducer';
import { DailyDividendEffects } from '../../store/daily-dividend/effects';
import { dailyDividendReducer } from '../../store/daily-dividend/reducer';
import { DiscoverEffects } from '../../store/discover/effects';
import { discoverReducer } from '../../store/discover/reducer';
import { DividendEffects } from '../../store/dividend/effects';
import { dividendReducer } from '../../store/dividend/reducer';
import { DomainEffects } from '../../store/domain-health/effects';
import { domainHealthReducer } from '../../store/domain-health/reducer';
import { DownloadEffects } from '../../store/download/effects';
import { downloadReducer } from '../../store/download/reducer';
import { DwHistEffects } from '../../store/dw-hist/effects';
import { dwHistReducer } from '../../store/dw-hist/reducer';
import { EncryptKeyEffects } from '../../store/encrypt-key/effects';
import { encryptKeyReducer } from '../../store/encrypt-key/reducer';
import { EventBetEffects } from '../../store/event-bet/effects';
import { eventBetReducer } from '../../store/event-bet/reducer';
import { EventListEffects } from '../../store/event-list/effects';
import { eventListReducer } from '../../store/event-list/reducer';
import { EventSignDetailEffects } from '../../store/event-sign-detail/effects';
import { eventSignDetailReducer } from '../../store/event-sign-detail/reducer';
import { EventStaticEffects } from '../../store/event-static/effects';
import { eventStaticReducer } from '../../store/event-static/reducer';
import { FdGameEffects } from '../../store/fd-game/effects';
import { fdGameReducer } from '../../store/fd-game/reducer';
import { GameGroupEffects } from '../../store/game-group/effects';
import { gameGroupReducer } from '../../store/game-group/reducer';
import { GameLobbyEffects } from '../../store/game-lobby/effects';
import { gameLobbyReducer } from '../../store/game-lobby/reducer';
import { GameEffects } from '../../store/game/effects';
import { gameReducer } from '../../store/game/reducer';
import { imGroupUserReducer } from '../../store/im-group-user/reducer';
import { imGroupReducer } from '../../store/im-group/reducer';
import { imLotteryReducer } from '../../store/im-lottery/reducer';
import { imMemberReducer } from '../../store/im-member/reducer';
import { imMessageReducer } from '../../store/im-message/reducer';
import { roomReducer } from '../../store/im-room/reducer';
import { imTop1MessageReducer } from '../../store/im-top1-message/reducer';
import { IssueInfoEffects } from '../../store/issue-info/effects';
import { issueInfoReducer } from '../../store/issue-info/reducer';
import { LinkRegEffects } from '../../store/link-reg/effects';
import { linkRegReducer } from '../../store/link-reg/reducer';
import { LoginPasswordEffects } from '../../store/login-password/effects';
import { LoginEffects } from '../../store/login/effects';
import { loginReducer, rememberedLogin } from '../../store/login/reducer';
import { LotteryEffects } from '../../store/lottery/effects';
import { lotteryReducer } from '../../store/lottery/reducer';
import { MailContactsEffects } from '../../store/mail-contacts/effects';
import { mailContactsReducer } from '../../store/mail-contacts/reducer';
import { MailDetailEffects } from '../../store/mail-detail/effects';
import { mailDetailReducer } from '../../store/mail-detail/reducer';
import { MailListEffects } from '../../store/mail-list/effects';
import { mailListReducer } from '../../store/mail-list/reducer';
import { MailNewEffects } from '../../store/mail-new/effects';
import { mailNewReducer } from '../../store/mail-new/reducer';
import { MasterEffects } from '../../store/master/effects';
import { masterReducer } from '../../store/master/reducer';
import { MemberDetailEffects } from '../../store/member-detail/effects';
import { memberDetailReducer } from '../../store/member-detail/reducer';
import { MemberListEffects } from '../../store/member-list/effects';
import { memberListReducer } from '../../store/member-list/reducer';
import { MemberTransferEffects } from '../../store/member-transfer/effects';
import { memberTransferReducer } from '../../store/member-transfer/reducer';
import { NewGameLobbyEffects } from '../../store/new-game-lobby/effects';
import { newGameLobbyReducer } from '../../store/new-game-lobby/reducer';
import { NoticeDetailEffects } from '../../store/notice-detail/effects';
import { noticeDetailReducer } from '../../store/notice-detail/reducer';
import { NoticeListEffects } from '../../store/notice-list/effects';
import { noticeListReducer } from '../../store/notice-list/reducer';
import { OpenCodeDetailEffects } from '../../store/open-code-detail/effects';
import { openCodeDetailReducer } from '../../store/open-code-detail/reducer';
import { OpenCodeListEffects } from '../../store/open-code-list/effects';
import { openCodeListReducer } from '../../store/open-code-list/reducer';
import { OpenCodeTrendEffects } from '../../store/open-code-trend/effects';
import { openCodeTrendReducer } from '../../store/open-code-trend/reducer';
import { OrderDetailEffects } from '../../store/order-detail/effects';
import { orderDetailReducer } from '../../store/order-detail/reducer';
import { OrderHistEffects } from '../../store/order-hist/effects';
import { orderHistReducer } from '../../store/order-hist/reducer';
import { OrderLotteryReportEffects } from '../../store/order-lottery-report/effects';
import { orderLotteryReportReducer } from '../../store/order-lottery-report/reducer';
import { OrderReportEffects } from '../../store/order-report/effects';
import { orderReportReducer } from '../../store/order-report/reducer';
import { OrderRequestEffects } from '../../store/order-requests/effects';
import { orderRequestsReducer } from '../../store/order-requests/reducer';
import { PayCardEffects } from '../../store/pay-card/effects';
import { payCardReducer } from '../../store/pay-card/reducer';
import { PayH5Effects } from '../../store/pay-h5/effects';
import { payH5Reducer } from '../../store/pay-h5/reducer';
import { PayListEffects } from '../../store/pay-list/effects';
import { payListReducer } from '../../store/pay-list/reducer';
import { PayQrTransferEffects } from '../../store/pay-qr-transfer/effects';
import { payQrTransferReducer } from '../../store/pay-qr-transfer/reducer';
import { PayQrEffects } from '../../store/pay-qr/effects';
import { payQrReducer } from '../../store/pay-qr/reducer';
import { PayTransferEffects } from '../../store/pay-transfer/effects';
import { payTransferReducer } from '../../store/pay-transfer/reducer';
import { ProfileEffects } from '../../store/profile/effects';
import { profileReducer } from '../../store/profile/reducer';
import { PwdSecurityEffects } from '../../store/pwd-security/effects';
import { pwdSecurityReducer } from '../../store/pwd-security/reducer';
import { RankingEffects } from '../../store/rankings/effects';
import { rankingsReducer } from '../../store/rankings/reducer';
import { RebateHistEffects } from '../../store/rebate-hist/effects';
import { rebateHistReducer } from '../../store/rebate-hist/reducer';
import { RedPacketEffects } from '../../store/red-packet/effects';
import { redPacketReducer } from '../../store/red-packet/reducer';
import { SalaryEffects } from '../../store/salary/effects';
import { salaryReducer } from '../../store/salary/reducer';
import { SettingEffects } from '../../store/setting/effects';
import { settingReducer } from '../../store/setting/reducer';
import { TeamAddOrderHistEffects } from '../../store/team-add-order-hist/effects';
import { teamAddOrderHistReducer } from '../../store/team-add-order-hist/reducer';
import { TeamCashHistEffects } from '../../store/team-cash-hist/effects';
import { teamCashHistReducer } from '../../store/team-cash-hist/reducer';
import { TeamOrderHourReportEffects } from '../../store/team-order-hour-report/effects';
import { teamOrderHourReportReducer } from '../../store/team-order-hour-report/reducer';
import { TeamOrderReportEffects } from '../../store/team-order-report/effects';
import { teamOrderReportReducer } from '../../store/team-order-report/reducer';
import { TeamDwHistEffects } from '../../store/team-dw-hist/effects';
import { teamDwHistReducer } from '../../store/team-dw-hist/reducer';
import { TeamOrderHistEffects } from '../../store/team-order-hist/effects';
import { teamOrderHistReducer } from '../../store/team-order-hist/reducer';
import { TeamCasinoCashHistEffects } from '../../store/team-casino-cash-hist/effects';
import { teamCasinoCashHistReducer } from '../../store/team-casino-cash-hist/reducer';
import { TeamCasinoHourReportEffects } from '../../store/team-casino-hour-report/effects';
import { teamCasinoHourReportReducer } from '../../store/team-casino-hour-report/reducer';
import { TeamCasinoReportEffects } from '../../store/team-casino-report/effects';
import { teamCasinoReportReducer } from '../../store/team-casino-report/reducer';
import { TransferAccountsEffects } from '../../store/transfer-accounts/effects';
import { transferAccountsReducer } from '../../store/transfer-accounts/reducer';
import { UnlockEffects } from '../../store/unlock/effects';
import { unlockReducer } from '../../store/unlock/reducer';
import { UserInfoEffects } from '../../store/user-info/effects';
import { userInfoReducer } from '../../store/user-info/reducer';
import { WinAmountEffects } from '../../store/win-amount/effects';
import { winAmountReducer } from '../../store/win-amount/reducer';
import { WithdrawEffects } from '../../store/withdraw/effects';
import { withdrawReducer } from '../../store/withdraw/reducer';
import { WsClientEffects } from '../push/effects';
import { EffectsName, SliceKey, effectsOrder } from './order';
/** A feature adds its reducer here and its effects below; `order.ts` holds the whole list and says who comes first. */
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

/**
 * Each key is the imported name as written here, and `rootEffects` looks it up by the names in
 * `effectsOrder`; the name that a class carries at run time plays no part. The annotation refuses
 * a key that isn't an `EffectsName`. Because the record is partial, though, the compiler doesn't
 * ask for an entry that was forgotten: its effects simply don't run. For the same reason a lookup
 * may give undefined, which `rootEffects` has to handle. `reducers` uses `satisfies` instead, to
 * keep the exact type of each slice; here `Type<unknown>` is enough, since the classes are only
 * handed on.
 */
const effects: Partial<Record<EffectsName, Type<unknown>>> = {
  AddCardEffects,
  AddOrderAgainEffects,
  AddOrderDetailEffects,
  AddOrderHistEffects,
  AddOrdersEffects,
  AgentEffects,
  AppEffects,
  BannerEffects,
  CardListEffects,
  CashHistEffects,
  CashPasswordEffects,
  CasinoCashHistEffects,
  CasinoOrderDetailEffects,
  CasinoOrderHistEffects,
  CasinoReportEffects,
  CasionListEffects,
  CoinGameEffects,
  CoinOrderListEffects,
  ContactServiceEffects,
  ContractEffects,
  DailyDividendEffects,
  DiscoverEffects,
  DividendEffects,
  DomainEffects,
  DownloadEffects,
  DwHistEffects,
  EncryptKeyEffects,
  EventBetEffects,
  EventListEffects,
  EventSignDetailEffects,
  EventStaticEffects,
  GameEffects,
  FdGameEffects,
  GameGroupEffects,
  GameLobbyEffects,
  IssueInfoEffects,
  LinkRegEffects,
  LoginEffects,
  LoginPasswordEffects,
  LotteryEffects,
  MailContactsEffects,
  MailDetailEffects,
  MailListEffects,
  MailNewEffects,
  MasterEffects,
  AccountEffects,
  MemberDetailEffects,
  MemberListEffects,
  MemberTransferEffects,
  NewGameLobbyEffects,
  NoticeDetailEffects,
  NoticeListEffects,
  OpenCodeDetailEffects,
  OpenCodeListEffects,
  OpenCodeTrendEffects,
  OrderDetailEffects,
  OrderLotteryReportEffects,
  OrderRequestEffects,
  PayListEffects,
  PayCardEffects,
  PayH5Effects,
  PayQrEffects,
  PayTransferEffects,
  PayQrTransferEffects,
  OrderHistEffects,
  OrderReportEffects,
  ProfileEffects,
  PwdSecurityEffects,
  RankingEffects,
  RebateHistEffects,
  RedPacketEffects,
  SalaryEffects,
  SettingEffects,
  ShowMessageEffects,
  TeamAddOrderHistEffects,
  TeamCashHistEffects,
  TeamOrderHourReportEffects,
  TeamOrderReportEffects,
  TeamDwHistEffects,
  TeamOrderHistEffects,
  TeamCasinoCashHistEffects,
  TeamCasinoHourReportEffects,
  TeamCasinoReportEffects,
  TransferAccountsEffects,
  UnlockEffects,
  UserInfoEffects,
  WinAmountEffects,
  WithdrawEffects,
  WsClientEffects,
};

/** A reducer that throws leaves its slice as it was: a broken answer must not take the other screens along. */
export function guarded<S>(reducer: ActionReducer<S>): ActionReducer<S> {
  // The wrapper has the signature of the reducer it wraps and keeps nothing between calls, so it
  // can stand wherever the bare reducer could. It has to go around each slice, not around all of
  // them together: NgRx calls the reducers of the slices one after another and builds the next
  // state from all the results, so an exception in one would leave no next state for any. With the
  // guard, if `mailList` throws on an action, `mailList` stays as it was and every other slice
  // still takes in the same action.
  return (state, action) => {
    // Only what is thrown while the reducer itself runs is caught. A selector, a template or an
    // effect that fails later on the new state is outside of this block. Nor does the guard look
    // at the content: a reducer that stores a malformed answer without throwing has succeeded as
    // far as this code can tell, and the trouble then shows up where the slice is read. So a
    // reducer that depends on the shape of an answer should touch the fields it needs while it
    // reduces, rather than leave that to its readers.
    try {
      // The result is handed on untouched, and it should stay that way. A reducer that has no use
      // for an action returns the very object it was given, and NgRx tells by the reference that
      // nothing has changed, so memoized selectors don't compute again. A copy made here would
      // make every slice look new on every action. The `return` has to stay inside the `try` block
      // as well: the call is evaluated there, and that is what brings its exception to the `catch`
      // below.
      return reducer(state, action);
    } catch (error) {
      // The error ends here and isn't thrown again, so the code that dispatched the action learns
      // nothing of it and this entry in the console is the only trace. Effects still see the
      // action, because for NgRx the reducers have finished normally; an effect that reads the
      // slice afterwards may therefore find the old state, without what the action brought. The
      // message names the action by its type and leaves out its payload. The error is passed as an
      // argument of its own instead of being joined to the text, which lets the console show its
      // stack.
      console.error(`"${action.type}" could not be taken in:`, error);
      // Normally the slice exists and the same object goes back, which counts as no change. This
      // holds only if the reducer doesn't write into the old state: what it altered before it
      // threw would stay. If the slice has no state yet, the reducer is asked once more, with
      // undefined and a bare action without payload, to give its initial state; otherwise the
      // slice would begin as undefined and selectors would stumble over it. That second call isn't
      // guarded, so an exception from it does go up. `??` keeps a slice that stands at 0 or false,
      // where `||` would reset it.
      return state ?? reducer(undefined, { type: '' });
    }
  };
}

/**
 * Goes through the table once, when the module loads, and puts a guarded reducer under each key,
 * so a new line in `reducers` is covered without further work. The keys stay the same, and they
 * are the names of the slices in the state. `Object.fromEntries` forgets which key belongs to
 * which type, so the cast gives back the type of the table; that is justified because `guarded`
 * keeps the state type of its reducer. The inner cast is needed because the entries have different
 * state types and `guarded` is called here for all of them alike. Whoever sets up a store should
 * take this object, as the bare table has no guard.
 */
export const rootReducers = Object.fromEntries(
  Object.entries(reducers).map(([slice, reducer]) => [slice, guarded(reducer as ActionReducer<unknown>)]),
) as typeof reducers;

/**
 * Walks through the names in `effectsOrder` and takes the class for each, so the result has the
 * order of that list, whatever the order of the table above. A name without a class gives an empty
 * array, which `flatMap` dissolves into nothing: for the names A, B, C with no class for B the
 * result is the classes of A and C, without a gap. A plain `map` would leave an undefined there,
 * which NgRx can't create. The order matters because NgRx creates and subscribes the effects one
 * by one, so an earlier class sees an action before a later one.
 */
export const rootEffects = effectsOrder.flatMap((name) => effects[name] ?? []);

/** What the device remembers stands in the store from the start. */
export const rememberedState = () => ({ login: rememberedLogin() });
