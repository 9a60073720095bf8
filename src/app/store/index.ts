/*
 * Gathers the reducers and effects classes of the features into what the root store is set up
 * with. Reducers are keyed by slice name, and `satisfies` checks those names against SliceKey
 * while each reducer keeps its own state type for inference. Effects are first mapped by class
 * name and then laid out in the sequence of effectsOrder. An action passes through the reducers
 * before it reaches the effects, so an effect that reads the store finds the new state. The
 * remembered login is read by a function, at the time of the call and not when the module loads.
 */
import type { Type } from '@angular/core';
import type { ActionReducer } from '@ngrx/store';
import { AddCardEffects } from './add-card/effects';
import { addCardReducer } from './add-card/reducer';
import { AppEffects, ShowMessageEffects } from './app/effects';
import { BannerEffects } from './banner-list/effects';
import { bannerListReducer } from './banner-list/reducer';
import { CardListEffects } from './card-list/effects';
import { cardListReducer } from './card-list/reducer';
import { CashPasswordEffects } from './cash-password/effects';
import { ContactServiceEffects } from './contact-service/effects';
import { contactServiceReducer } from './contact-service/reducer';
import { DiscoverEffects } from './discover/effects';
import { discoverReducer } from './discover/reducer';
import { DomainEffects } from './domain-health/effects';
import { domainHealthReducer } from './domain-health/reducer';
import { EncryptKeyEffects } from './encrypt-key/effects';
import { encryptKeyReducer } from './encrypt-key/reducer';
import { GameGroupEffects } from './game-group/effects';
import { gameGroupReducer } from './game-group/reducer';
import { IssueInfoEffects } from './issue-info/effects';
import { issueInfoReducer } from './issue-info/reducer';
import { LinkRegEffects } from './link-reg/effects';
import { linkRegReducer } from './link-reg/reducer';
import { LoginEffects } from './login/effects';
import { loginReducer, rememberedLogin } from './login/reducer';
import { LoginPasswordEffects } from './login-password/effects';
import { LotteryEffects } from './lottery/effects';
import { lotteryReducer } from './lottery/reducer';
import { MailListEffects } from './mail-list/effects';
import { mailListReducer } from './mail-list/reducer';
import { MasterEffects } from './master/effects';
import { masterReducer } from './master/reducer';
import { NewGameLobbyEffects } from './new-game-lobby/effects';
import { newGameLobbyReducer } from './new-game-lobby/reducer';
import { NoticeDetailEffects } from './notice-detail/effects';
import { noticeDetailReducer } from './notice-detail/reducer';
import { NoticeListEffects } from './notice-list/effects';
import { noticeListReducer } from './notice-list/reducer';
import { OpenCodeDetailEffects } from './open-code-detail/effects';
import { openCodeDetailReducer } from './open-code-detail/reducer';
import { OpenCodeListEffects } from './open-code-list/effects';
import { openCodeListReducer } from './open-code-list/reducer';
import { OpenCodeTrendEffects } from './open-code-trend/effects';
import { openCodeTrendReducer } from './open-code-trend/reducer';
import { EffectsName, SliceKey, effectsOrder } from './order';
import { ProfileEffects } from './profile/effects';
import { profileReducer } from './profile/reducer';
import { WsClientEffects } from './push/effects';
import { PwdSecurityEffects } from './pwd-security/effects';
import { pwdSecurityReducer } from './pwd-security/reducer';
import { RankingEffects } from './rankings/effects';
import { rankingsReducer } from './rankings/reducer';
import { SettingEffects } from './setting/effects';
import { settingReducer } from './setting/reducer';
import { TransferAccountsEffects } from './transfer-accounts/effects';
import { UnlockEffects } from './unlock/effects';
import { unlockReducer } from './unlock/reducer';
import { UserInfoEffects } from './user-info/effects';
import { userInfoReducer } from './user-info/reducer';
import { WinAmountEffects } from './win-amount/effects';
import { winAmountReducer } from './win-amount/reducer';

/** A feature adds its reducer here and its effects below; `order.ts` holds the whole list and says who comes first. */
export const rootReducers = {
  addCard: addCardReducer,
  bannerList: bannerListReducer,
  cardList: cardListReducer,
  contactService: contactServiceReducer,
  discover: discoverReducer,
  domainHealth: domainHealthReducer,
  encryptKey: encryptKeyReducer,
  gameGroup: gameGroupReducer,
  issueInfo: issueInfoReducer,
  linkReg: linkRegReducer,
  login: loginReducer,
  lottery: lotteryReducer,
  mailList: mailListReducer,
  master: masterReducer,
  newGameLobby: newGameLobbyReducer,
  noticeDetail: noticeDetailReducer,
  noticeList: noticeListReducer,
  openCodeDetail: openCodeDetailReducer,
  openCodeList: openCodeListReducer,
  openCodeTrend: openCodeTrendReducer,
  profile: profileReducer,
  pwdSecurity: pwdSecurityReducer,
  rankings: rankingsReducer,
  setting: settingReducer,
  unlock: unlockReducer,
  userInfo: userInfoReducer,
  winAmount: winAmountReducer,
} satisfies Partial<Record<SliceKey, ActionReducer<any>>>;

/**
 * Looked up by name only, so the order of the entries here means nothing. The shorthand makes each
 * key the same word as the imported class, and the annotation rejects a key that EffectsName
 * doesn't have. These keys are property names, so the lookup doesn't depend on what a class is
 * called at run time. Some classes have no slice of their own above, such as AppEffects,
 * CashPasswordEffects and WsClientEffects: effects can work on actions alone, so a missing reducer
 * is no reason to drop one.
 */
const effects: Partial<Record<EffectsName, Type<unknown>>> = {
  AddCardEffects,
  AppEffects,
  BannerEffects,
  CardListEffects,
  CashPasswordEffects,
  ContactServiceEffects,
  DiscoverEffects,
  DomainEffects,
  EncryptKeyEffects,
  GameGroupEffects,
  IssueInfoEffects,
  LinkRegEffects,
  LoginEffects,
  LoginPasswordEffects,
  LotteryEffects,
  MailListEffects,
  MasterEffects,
  NewGameLobbyEffects,
  NoticeDetailEffects,
  NoticeListEffects,
  OpenCodeDetailEffects,
  OpenCodeListEffects,
  OpenCodeTrendEffects,
  ProfileEffects,
  PwdSecurityEffects,
  RankingEffects,
  SettingEffects,
  ShowMessageEffects,
  TransferAccountsEffects,
  UnlockEffects,
  UserInfoEffects,
  WinAmountEffects,
  WsClientEffects,
};

/**
 * Runs over effectsOrder and not over the map, so the result has the order of that list, and a
 * class whose name isn't in it would never get in. NgRx subscribes effects classes in the order it
 * is given them, which decides who reacts first to the same action. Partial allows a name to have
 * no class; the empty array then makes flatMap skip it instead of leaving an undefined entry:
 * names A, B and C with no class for B give A and C.
 */
export const rootEffects = effectsOrder.flatMap((name) => effects[name] ?? []);

/** What the device remembers stands in the store from the start. */
export const rememberedState = () => ({ login: rememberedLogin() });
