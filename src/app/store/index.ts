import type { Type } from '@angular/core';
import type { ActionReducer } from '@ngrx/store';
import { AppEffects, ShowMessageEffects } from './app/effects';
import { ContactServiceEffects } from './contact-service/effects';
import { contactServiceReducer } from './contact-service/reducer';
import { DomainEffects } from './domain-health/effects';
import { domainHealthReducer } from './domain-health/reducer';
import { GameGroupEffects } from './game-group/effects';
import { gameGroupReducer } from './game-group/reducer';
import { IssueInfoEffects } from './issue-info/effects';
import { issueInfoReducer } from './issue-info/reducer';
import { LoginEffects } from './login/effects';
import { loginReducer, rememberedLogin } from './login/reducer';
import { LotteryEffects } from './lottery/effects';
import { lotteryReducer } from './lottery/reducer';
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
import { WsClientEffects } from './push/effects';
import { SettingEffects } from './setting/effects';
import { settingReducer } from './setting/reducer';
import { TransferAccountsEffects } from './transfer-accounts/effects';
import { UserInfoEffects } from './user-info/effects';
import { userInfoReducer } from './user-info/reducer';

/** A feature adds its reducer here and its effects below; `order.ts` holds the whole list and says who comes first. */
export const rootReducers = {
  contactService: contactServiceReducer,
  domainHealth: domainHealthReducer,
  gameGroup: gameGroupReducer,
  issueInfo: issueInfoReducer,
  login: loginReducer,
  lottery: lotteryReducer,
  master: masterReducer,
  newGameLobby: newGameLobbyReducer,
  noticeDetail: noticeDetailReducer,
  noticeList: noticeListReducer,
  openCodeDetail: openCodeDetailReducer,
  openCodeList: openCodeListReducer,
  openCodeTrend: openCodeTrendReducer,
  setting: settingReducer,
  userInfo: userInfoReducer,
} satisfies Partial<Record<SliceKey, ActionReducer<any>>>;

const effects: Partial<Record<EffectsName, Type<unknown>>> = {
  AppEffects,
  ContactServiceEffects,
  DomainEffects,
  GameGroupEffects,
  IssueInfoEffects,
  LoginEffects,
  LotteryEffects,
  MasterEffects,
  NewGameLobbyEffects,
  NoticeDetailEffects,
  NoticeListEffects,
  OpenCodeDetailEffects,
  OpenCodeListEffects,
  OpenCodeTrendEffects,
  SettingEffects,
  ShowMessageEffects,
  TransferAccountsEffects,
  UserInfoEffects,
  WsClientEffects,
};

export const rootEffects = effectsOrder.flatMap((name) => effects[name] ?? []);

/** What the device remembers stands in the store from the start. */
export const rememberedState = () => ({ login: rememberedLogin() });
