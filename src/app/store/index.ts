import type { Type } from '@angular/core';
import type { ActionReducer } from '@ngrx/store';
import { AppEffects, ShowMessageEffects } from './app/effects';
import { BannerEffects } from './banner-list/effects';
import { bannerListReducer } from './banner-list/reducer';
import { ContactServiceEffects } from './contact-service/effects';
import { contactServiceReducer } from './contact-service/reducer';
import { DomainEffects } from './domain-health/effects';
import { domainHealthReducer } from './domain-health/reducer';
import { LoginEffects } from './login/effects';
import { loginReducer, rememberedLogin } from './login/reducer';
import { MasterEffects } from './master/effects';
import { masterReducer } from './master/reducer';
import { NoticeDetailEffects } from './notice-detail/effects';
import { noticeDetailReducer } from './notice-detail/reducer';
import { NoticeListEffects } from './notice-list/effects';
import { noticeListReducer } from './notice-list/reducer';
import { EffectsName, SliceKey, effectsOrder } from './order';
import { WsClientEffects } from './push/effects';
import { RankingEffects } from './rankings/effects';
import { rankingsReducer } from './rankings/reducer';
import { settingReducer } from './setting/reducer';
import { userInfoReducer } from './user-info/reducer';
import { WinAmountEffects } from './win-amount/effects';
import { winAmountReducer } from './win-amount/reducer';

/** A feature adds its reducer here and its effects below; `order.ts` holds the whole list and says who comes first. */
export const rootReducers = {
  bannerList: bannerListReducer,
  contactService: contactServiceReducer,
  domainHealth: domainHealthReducer,
  login: loginReducer,
  master: masterReducer,
  noticeDetail: noticeDetailReducer,
  noticeList: noticeListReducer,
  rankings: rankingsReducer,
  setting: settingReducer,
  userInfo: userInfoReducer,
  winAmount: winAmountReducer,
} satisfies Partial<Record<SliceKey, ActionReducer<any>>>;

const effects: Partial<Record<EffectsName, Type<unknown>>> = {
  AppEffects,
  BannerEffects,
  ContactServiceEffects,
  DomainEffects,
  LoginEffects,
  MasterEffects,
  NoticeDetailEffects,
  NoticeListEffects,
  RankingEffects,
  ShowMessageEffects,
  WinAmountEffects,
  WsClientEffects,
};

export const rootEffects = effectsOrder.flatMap((name) => effects[name] ?? []);

/** What the device remembers stands in the store from the start. */
export const rememberedState = () => ({ login: rememberedLogin() });
