import { AccountEffects } from '../../store/account/effects';
import { AddCardEffects } from '../../store/add-card/effects';
import { AddOrderAgainEffects } from '../../store/add-order-again/effects';
import { AddOrderDetailEffects } from '../../store/add-order-detail/effects';
import { AddOrderHistEffects } from '../../store/add-order-hist/effects';
import { AddOrdersEffects } from '../../store/add-orders/effects';
import { AgentEffects } from '../../store/agent/effects';
import { AppEffects, ShowMessageEffects } from '../../store/app/effects';
import { BannerEffects } from '../../store/banner-list/effects';
import { CardListEffects } from '../../store/card-list/effects';
import { CashHistEffects } from '../../store/cash-hist/effects';
import { CashPasswordEffects } from '../../store/cash-password/effects';
import { CasinoCashHistEffects } from '../../store/casino-cash-hist/effects';
import { CasinoOrderDetailEffects } from '../../store/casino-order-detail/effects';
import { CasinoOrderHistEffects } from '../../store/casino-order-hist/effects';
import { CasinoReportEffects } from '../../store/casino-report/effects';
import { CasionListEffects } from '../../store/casion-list/effects';
import { CoinGameEffects } from '../../store/coin-game/effects';
import { CoinOrderListEffects } from '../../store/coin-order-list/effects';
import { ContactServiceEffects } from '../../store/contact-service/effects';
import { ContractEffects } from '../../store/contract/effects';
import { DailyDividendEffects } from '../../store/daily-dividend/effects';
import { DiscoverEffects } from '../../store/discover/effects';
import { DividendEffects } from '../../store/dividend/effects';
import { DomainEffects } from '../../store/domain-health/effects';
import { DownloadEffects } from '../../store/download/effects';
import { DwHistEffects } from '../../store/dw-hist/effects';
import { EncryptKeyEffects } from '../../store/encrypt-key/effects';
import { EventBetEffects } from '../../store/event-bet/effects';
import { EventListEffects } from '../../store/event-list/effects';
import { EventSignDetailEffects } from '../../store/event-sign-detail/effects';
import { EventStaticEffects } from '../../store/event-static/effects';
import { FdGameEffects } from '../../store/fd-game/effects';
import { GameGroupEffects } from '../../store/game-group/effects';
import { GameLobbyEffects } from '../../store/game-lobby/effects';
import { GameEffects } from '../../store/game/effects';
import { IssueInfoEffects } from '../../store/issue-info/effects';
import { LinkRegEffects } from '../../store/link-reg/effects';
import { LoginPasswordEffects } from '../../store/login-password/effects';
import { LoginEffects } from '../../store/login/effects';
import { LotteryEffects } from '../../store/lottery/effects';
import { MailContactsEffects } from '../../store/mail-contacts/effects';
import { MailDetailEffects } from '../../store/mail-detail/effects';
import { MailListEffects } from '../../store/mail-list/effects';
import { MailNewEffects } from '../../store/mail-new/effects';
import { MasterEffects } from '../../store/master/effects';
import { MemberDetailEffects } from '../../store/member-detail/effects';
import { MemberListEffects } from '../../store/member-list/effects';
import { MemberTransferEffects } from '../../store/member-transfer/effects';
import { NewGameLobbyEffects } from '../../store/new-game-lobby/effects';
import { NoticeDetailEffects } from '../../store/notice-detail/effects';
import { NoticeListEffects } from '../../store/notice-list/effects';
import { OpenCodeDetailEffects } from '../../store/open-code-detail/effects';
import { OpenCodeListEffects } from '../../store/open-code-list/effects';
import { OpenCodeTrendEffects } from '../../store/open-code-trend/effects';
import { OrderDetailEffects } from '../../store/order-detail/effects';
import { OrderHistEffects } from '../../store/order-hist/effects';
import { OrderLotteryReportEffects } from '../../store/order-lottery-report/effects';
import { OrderReportEffects } from '../../store/order-report/effects';
import { OrderRequestEffects } from '../../store/order-requests/effects';
import { PayCardEffects } from '../../store/pay-card/effects';
import { PayH5Effects } from '../../store/pay-h5/effects';
import { PayListEffects } from '../../store/pay-list/effects';
import { PayQrTransferEffects } from '../../store/pay-qr-transfer/effects';
import { PayQrEffects } from '../../store/pay-qr/effects';
import { PayTransferEffects } from '../../store/pay-transfer/effects';
import { ProfileEffects } from '../../store/profile/effects';
import { PwdSecurityEffects } from '../../store/pwd-security/effects';
import { RankingEffects } from '../../store/rankings/effects';
import { RebateHistEffects } from '../../store/rebate-hist/effects';
import { RedPacketEffects } from '../../store/red-packet/effects';
import { SalaryEffects } from '../../store/salary/effects';
import { SettingEffects } from '../../store/setting/effects';
import { TeamAddOrderHistEffects } from '../../store/team-add-order-hist/effects';
import { TeamCashHistEffects } from '../../store/team-cash-hist/effects';
import { TeamCasinoCashHistEffects } from '../../store/team-casino-cash-hist/effects';
import { TeamCasinoHourReportEffects } from '../../store/team-casino-hour-report/effects';
import { TeamCasinoReportEffects } from '../../store/team-casino-report/effects';
import { TeamDwHistEffects } from '../../store/team-dw-hist/effects';
import { TeamOrderHistEffects } from '../../store/team-order-hist/effects';
import { TeamOrderHourReportEffects } from '../../store/team-order-hour-report/effects';
import { TeamOrderReportEffects } from '../../store/team-order-report/effects';
import { TransferAccountsEffects } from '../../store/transfer-accounts/effects';
import { UnlockEffects } from '../../store/unlock/effects';
import { UserInfoEffects } from '../../store/user-info/effects';
import { WinAmountEffects } from '../../store/win-amount/effects';
import { WithdrawEffects } from '../../store/withdraw/effects';
import { WsClientEffects } from '../push/effects';

/** All effects, in the order in which they are created and see an action. */
export const rootEffects = [
  AppEffects,
  WsClientEffects,
  ShowMessageEffects,
  MasterEffects,
  UserInfoEffects,
  LotteryEffects,
  GameGroupEffects,
  GameEffects,
  FdGameEffects,
  IssueInfoEffects,
  WithdrawEffects,
  LoginPasswordEffects,
  CashPasswordEffects,
  OrderReportEffects,
  OrderRequestEffects,
  TeamOrderReportEffects,
  TeamOrderHourReportEffects,
  AddOrdersEffects,
  CashHistEffects,
  TeamCashHistEffects,
  RebateHistEffects,
  MemberListEffects,
  MemberDetailEffects,
  MemberTransferEffects,
  AccountEffects,
  NoticeListEffects,
  NoticeDetailEffects,
  DwHistEffects,
  TeamDwHistEffects,
  DiscoverEffects,
  LinkRegEffects,
  LoginEffects,
  SettingEffects,
  ProfileEffects,
  PayListEffects,
  PayCardEffects,
  PayQrEffects,
  PayH5Effects,
  PayTransferEffects,
  PayQrTransferEffects,
  OrderHistEffects,
  AddOrderHistEffects,
  TeamOrderHistEffects,
  TeamAddOrderHistEffects,
  AddOrderDetailEffects,
  OrderDetailEffects,
  SalaryEffects,
  DividendEffects,
  DailyDividendEffects,
  AddCardEffects,
  CardListEffects,
  MailListEffects,
  MailDetailEffects,
  MailNewEffects,
  MailContactsEffects,
  OpenCodeListEffects,
  OpenCodeDetailEffects,
  AgentEffects,
  PwdSecurityEffects,
  EventListEffects,
  EventBetEffects,
  EventSignDetailEffects,
  EventStaticEffects,
  DomainEffects,
  AddOrderAgainEffects,
  RankingEffects,
  ContactServiceEffects,
  GameLobbyEffects,
  TransferAccountsEffects,
  CasinoReportEffects,
  TeamCasinoHourReportEffects,
  TeamCasinoReportEffects,
  OpenCodeTrendEffects,
  CasinoCashHistEffects,
  TeamCasinoCashHistEffects,
  CasinoOrderHistEffects,
  CasinoOrderDetailEffects,
  OrderLotteryReportEffects,
  DownloadEffects,
  BannerEffects,
  WinAmountEffects,
  RedPacketEffects,
  NewGameLobbyEffects,
  CasionListEffects,
  ContractEffects,
  EncryptKeyEffects,
  UnlockEffects,
  CoinGameEffects,
  CoinOrderListEffects,
];
