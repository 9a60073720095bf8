/** The slices of the store, those to come too. */
// prettier-ignore
const sliceKeys = [
  'master', 'domainHealth', 'userInfo', 'setting', 'profile', 'linkReg', 'login',
  'addCard', 'cardList', 'pwdSecurity', 'encryptKey', 'unlock', 'issueInfo', 'gameGroup',
  'lottery', 'openCodeList', 'openCodeDetail', 'openCodeTrend', 'newGameLobby', 'game', 'fdGame',
  'orderRequests', 'addOrders', 'addOrderAgain', 'coinGame', 'noticeList', 'noticeDetail', 'discover',
  'mailList', 'mailDetail', 'mailNew', 'mailContacts', 'eventList', 'eventSignDetail', 'eventStatic',
  'eventBet', 'rankings', 'contactService', 'download', 'bannerList', 'winAmount', 'redPacket',
  'imLottery', 'imMember', 'imMessage', 'imTop1Message', 'room', 'imGroup', 'imGroupUser',
  'withdraw', 'dwHist', 'teamDwHist', 'payList', 'payCard', 'payQr', 'payH5',
  'payTransfer', 'payQrTransfer', 'orderReport', 'orderLotteryReport', 'cashHist', 'teamOrderReport', 'teamOrderHourReport',
  'teamCashHist', 'rebateHist', 'orderHist', 'orderDetail', 'addOrderHist', 'addOrderDetail', 'teamOrderHist',
  'teamAddOrderHist', 'coinOrderList', 'memberList', 'memberDetail', 'account', 'agent', 'memberTransfer',
  'contract', 'salary', 'dailyDividend', 'dividend', 'gameLobby', 'transferAccounts', 'casinoReport',
  'teamCasinoHourReport', 'teamCasinoReport', 'casinoCashHist', 'teamCasinoCashHist', 'casinoOrderHist', 'casinoOrderDetail', 'casionList',
] as const;

/** The order in which the effects classes are created and see an action. */
// prettier-ignore
export const effectsOrder = [
  'AppEffects', 'WsClientEffects', 'ShowMessageEffects', 'MasterEffects', 'UserInfoEffects',
  'LotteryEffects', 'GameGroupEffects', 'GameEffects', 'FdGameEffects', 'IssueInfoEffects',
  'WithdrawEffects', 'LoginPasswordEffects', 'CashPasswordEffects', 'OrderReportEffects', 'OrderRequestEffects',
  'TeamOrderReportEffects', 'TeamOrderHourReportEffects', 'AddOrdersEffects', 'CashHistEffects', 'TeamCashHistEffects',
  'RebateHistEffects', 'MemberListEffects', 'MemberDetailEffects', 'MemberTransferEffects', 'AccountEffects',
  'NoticeListEffects', 'NoticeDetailEffects', 'DwHistEffects', 'TeamDwHistEffects', 'DiscoverEffects',
  'LinkRegEffects', 'LoginEffects', 'SettingEffects', 'ProfileEffects', 'PayListEffects',
  'PayCardEffects', 'PayQrEffects', 'PayH5Effects', 'PayTransferEffects', 'PayQrTransferEffects',
  'OrderHistEffects', 'AddOrderHistEffects', 'TeamOrderHistEffects', 'TeamAddOrderHistEffects', 'AddOrderDetailEffects',
  'OrderDetailEffects', 'SalaryEffects', 'DividendEffects', 'DailyDividendEffects', 'AddCardEffects',
  'CardListEffects', 'MailListEffects', 'MailDetailEffects', 'MailNewEffects', 'MailContactsEffects',
  'OpenCodeListEffects', 'OpenCodeDetailEffects', 'AgentEffects', 'PwdSecurityEffects', 'EventListEffects',
  'EventBetEffects', 'EventSignDetailEffects', 'EventStaticEffects', 'DomainEffects', 'AddOrderAgainEffects',
  'RankingEffects', 'ContactServiceEffects', 'GameLobbyEffects', 'TransferAccountsEffects', 'CasinoReportEffects',
  'TeamCasinoHourReportEffects', 'TeamCasinoReportEffects', 'OpenCodeTrendEffects', 'CasinoCashHistEffects', 'TeamCasinoCashHistEffects',
  'CasinoOrderHistEffects', 'CasinoOrderDetailEffects', 'OrderLotteryReportEffects', 'DownloadEffects', 'BannerEffects',
  'WinAmountEffects', 'RedPacketEffects', 'NewGameLobbyEffects', 'CasionListEffects', 'ContractEffects',
  'EncryptKeyEffects', 'UnlockEffects', 'CoinGameEffects', 'CoinOrderListEffects', 'ImMemberEffects',
  'ImTop1MessageEffects', 'ImRoomEffects', 'ImMessageEffects', 'ImGroupUserEffects', 'ImGroupEffects',
  'ImControllerEffects',
] as const;

/**
 * The names above as a union. `as const` keeps each of them as a literal; without it this would be
 * plain `string`, and a misspelled slice would pass. The order of the list means nothing here, and
 * a name that stands there twice goes unnoticed, as a union holds it once. A new slice has to be
 * entered in the list, spelled exactly like its key in the store, before code typed with SliceKey
 * accepts it.
 */
export type SliceKey = (typeof sliceKeys)[number];
/**
 * The same for the effects classes, but here the list is also exported as a value, and its order
 * counts: a new class needs the right place, not just an entry, and the type can't tell a wrong
 * place from a right one. The names can't be worked out from the slices either: `lottery` goes
 * with LotteryEffects, but `rankings` with RankingEffects and `room` with ImRoomEffects, while
 * WsClientEffects and ImControllerEffects have no slice of that name at all. So both lists are
 * kept by hand.
 */
export type EffectsName = (typeof effectsOrder)[number];
