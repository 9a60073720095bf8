import type { Type } from '@angular/core';
import type { ActionReducer } from '@ngrx/store';
import { AddCardEffects } from './add-card/effects';
import { addCardReducer } from './add-card/reducer';
import { AppEffects, ShowMessageEffects } from './app/effects';
import { CardListEffects } from './card-list/effects';
import { cardListReducer } from './card-list/reducer';
import { CashPasswordEffects } from './cash-password/effects';
import { ContactServiceEffects } from './contact-service/effects';
import { contactServiceReducer } from './contact-service/reducer';
import { DomainEffects } from './domain-health/effects';
import { domainHealthReducer } from './domain-health/reducer';
import { EncryptKeyEffects } from './encrypt-key/effects';
import { encryptKeyReducer } from './encrypt-key/reducer';
import { LinkRegEffects } from './link-reg/effects';
import { linkRegReducer } from './link-reg/reducer';
import { LoginPasswordEffects } from './login-password/effects';
import { LoginEffects } from './login/effects';
import { loginReducer, rememberedLogin } from './login/reducer';
import { MailListEffects } from './mail-list/effects';
import { mailListReducer } from './mail-list/reducer';
import { MasterEffects } from './master/effects';
import { masterReducer } from './master/reducer';
import { NoticeDetailEffects } from './notice-detail/effects';
import { noticeDetailReducer } from './notice-detail/reducer';
import { NoticeListEffects } from './notice-list/effects';
import { noticeListReducer } from './notice-list/reducer';
import { EffectsName, SliceKey, effectsOrder } from './order';
import { ProfileEffects } from './profile/effects';
import { profileReducer } from './profile/reducer';
import { WsClientEffects } from './push/effects';
import { PwdSecurityEffects } from './pwd-security/effects';
import { pwdSecurityReducer } from './pwd-security/reducer';
import { SettingEffects } from './setting/effects';
import { settingReducer } from './setting/reducer';
import { UnlockEffects } from './unlock/effects';
import { unlockReducer } from './unlock/reducer';
import { UserInfoEffects } from './user-info/effects';
import { userInfoReducer } from './user-info/reducer';

/** A feature adds its reducer here and its effects below; `order.ts` holds the whole list and says who comes first. */
export const rootReducers = {
  addCard: addCardReducer,
  cardList: cardListReducer,
  contactService: contactServiceReducer,
  domainHealth: domainHealthReducer,
  encryptKey: encryptKeyReducer,
  linkReg: linkRegReducer,
  login: loginReducer,
  mailList: mailListReducer,
  master: masterReducer,
  noticeDetail: noticeDetailReducer,
  noticeList: noticeListReducer,
  profile: profileReducer,
  pwdSecurity: pwdSecurityReducer,
  setting: settingReducer,
  unlock: unlockReducer,
  userInfo: userInfoReducer,
} satisfies Partial<Record<SliceKey, ActionReducer<any>>>;

const effects: Partial<Record<EffectsName, Type<unknown>>> = {
  AddCardEffects,
  AppEffects,
  CardListEffects,
  CashPasswordEffects,
  ContactServiceEffects,
  DomainEffects,
  EncryptKeyEffects,
  LinkRegEffects,
  LoginEffects,
  LoginPasswordEffects,
  MailListEffects,
  MasterEffects,
  NoticeDetailEffects,
  NoticeListEffects,
  ProfileEffects,
  PwdSecurityEffects,
  SettingEffects,
  ShowMessageEffects,
  UnlockEffects,
  UserInfoEffects,
  WsClientEffects,
};

export const rootEffects = effectsOrder.flatMap((name) => effects[name] ?? []);

/** What the device remembers stands in the store from the start. */
export const rememberedState = () => ({ login: rememberedLogin() });
