/*
 * Holds the fixed rows of the app's menus and tabs, from the home page to the agent, contract and
 * security lists. Rows that lead somewhere name their target as a `PageName`, so a name outside
 * that type doesn't compile. `entry` and `contract` build rows from positional arguments, and
 * tables with other fields write them out. The arrays are shared by whoever imports them, so a row
 * changed in place is changed for all.
 */
import type { PageName } from './nav/page-table';

/** A row whose feature isn't offered has no page. */
export interface MenuEntry {
  /** An image's path, or the key that its holder turns into one. */
  icon: string;
  title: string;
  page?: PageName;
}

/**
 * Unlike a `MenuEntry` it must have a page, and its icon and page may be those of another row.
 */
export interface ContractTypeEntry {
  /** The contract type's code. */
  index: number;
  icon: string;
  title: string;
  page: PageName;
  /** Only the server knows it. */
  maxRatio: number | null;
}

/**
 * Without a third argument the key `page` is still there, with the value undefined, as for '幸运选号'.
 * Whether a row leads anywhere shows in the value, not in the presence of the key.
 */
const entry = (icon: string, title: string, page?: PageName): MenuEntry => ({ icon, title, page });
/**
 * Each row starts with a `maxRatio` of null, which means not known and must not be taken for 0.
 */
const contract = (index: number, icon: string, title: string, page: PageName): ContractTypeEntry => ({
  index,
  icon,
  title,
  page,
  maxRatio: null,
});

/** No page shows these. */
export const homeBanners = [{ icon: 'assets/imgs/home/banner_4.png' }];

/** No page shows these either. "serve" stands for customer service, which has no page. */
export const homeShortcuts: { icon: string; title: string; page: PageName | 'serve' }[] = [
  { icon: 'assets/imgs/home/cz.png', title: '充值', page: 'PayListPage' },
  { icon: 'assets/imgs/home/tx.png', title: '提现', page: 'WithdrawPage' },
  { icon: 'assets/imgs/home/tzjl.png', title: '投注记录', page: 'OrderHistPage' },
  { icon: 'assets/imgs/home/zxkf.png', title: '在线客服', page: 'serve' },
];

/** `index` is the root tab of the installed app, `subIndex` the lobby's section. */
export const homeSections: { title: string; icon: string; index: number; subIndex: number; page: PageName }[] = [
  { title: '购彩大厅', icon: 'assets/imgs/home/sec_str.png', index: 1, subIndex: 1, page: 'NewGameLobbyPage' },
  { title: '真人娱乐', icon: 'assets/imgs/home/sec_cas.png', index: 1, subIndex: 2, page: 'NewGameLobbyPage' },
  { title: '电子游艺', icon: 'assets/imgs/home/sec_video.png', index: 1, subIndex: 2, page: 'NewGameLobbyPage' },
  { title: '体育竞技', icon: 'assets/imgs/home/sec_sport.png', index: 1, subIndex: 2, page: 'NewGameLobbyPage' },
];

/** Icons stand under "assets/imgs/discover/" as ".png". */
export const discoverMenu: (MenuEntry & { desc: string })[] = [
  { ...entry('yhhd', '优惠活动', 'EventListPage'), desc: '回馈新老客户' },
  { ...entry('kjgg', '开奖公告', 'OpenCodeListPage'), desc: '掌握最新情报' },
  { ...entry('xyxh', '幸运选号'), desc: '敬请您的期待' },
];

/**
 * Here `code` is also the row's position, counted from 0. Code that uses one for the other holds
 * only while the order stays.
 */
export const newGameTabs = [
  { displayName: '投注', code: 0 },
  { displayName: '记录', code: 1 },
  { displayName: '走势', code: 2 },
  { displayName: '开奖', code: 3 },
];

/**
 * The codes start again at 0, so a code tells which tab is meant only together with its table: 1
 * is '聊天' here and '记录' in `newGameTabs`.
 */
export const chatTabs = [
  { displayName: '彩种聊天室', code: 0 },
  { displayName: '聊天', code: 1 },
];

/** Icons of the three tables of the profile hub stand under "assets/imgs/profile/" as ".png". */
export const orderMenu: MenuEntry[] = [
  entry('order_hist', '投注记录', 'OrderHistPage'),
  entry('add_order_hist', '追号记录', 'AddOrderHistPage'),
  entry('order_report', '个人报表', 'OrderReportPage'),
  entry('order_cty_report', '彩种报表', 'OrderLotteryReportPage'),
  entry('dw_hist', '存取款记录', 'DwHistPage'),
  entry('cash_hist', '账变记录', 'CashHistPage'),
  entry('rebate_hist', '返点记录', 'RebateHistPage'),
  entry('sin_report', '真人报表', 'CasinoReportPage'),
  entry('sin_cash', '真人账变记录', 'CasinoCashHistPage'),
  entry('coin_order_list', '虚拟币记录', 'CoinOrderListPage'),
];

/**
 * Several rows are the team's counterpart of one in `orderMenu` and have pages of their own, such
 * as 'TeamDwHistPage' beside 'DwHistPage'.
 */
export const agentMenu: MenuEntry[] = [
  entry('agent', '代理首页', 'AgentPage'),
  entry('account', '开户中心', 'AccountPage'),
  entry('team_report', '团队报表', 'TeamOrderReportPage'),
  entry('member', '会员管理', 'MemberListPage'),
  entry('team_cash_hist', '团账变记录', 'TeamCashHistPage'),
  entry('team_order_hist', '团投注记录', 'TeamOrderHistPage'),
  entry('team_add_order_hist', '团追号记录', 'TeamAddOrderHistPage'),
  entry('team_dw_hist', '团存取款记录', 'TeamDwHistPage'),
  entry('team_sin_report', '真人团队报表', 'TeamCasinoReportPage'),
  entry('team_sin_cash', '真人团账变记录', 'TeamCasinoCashHistPage'),
];

/**
 * The first argument is the type's code and not a position: after 5 come 11, 13 and 21, so
 * `contractMenu[5]` is the row with code 11. Rows have to be found by `index`. Neither icon nor
 * page will do for that, since codes 1 and 13 share both 'salary' and 'SalaryPage'.
 */
export const contractMenu: ContractTypeEntry[] = [
  contract(1, 'salary', '工资', 'SalaryPage'),
  contract(2, 'dividend', '分红', 'DividendPage'),
  contract(3, 'dailyDividend', '日分红', 'DailyDividendPage'),
  contract(4, 'return_dividend', '返奖抽水工资', 'ReturnDividendPage'),
  contract(5, 'time_dividend', '时工资', 'TimeSalaryPage'),
  contract(11, 'draw_dividend', '私返工资', 'DrawDividendPage'),
  contract(13, 'salary', '平博体育工资', 'SalaryPage'),
  contract(21, 'moon_dividend', '月分红', 'MoonDividendPage'),
];

/** Icons stand under "assets/imgs/settings/" as ".svg". */
export const securityMenu: MenuEntry[] = [
  entry('lock', '修改登录密码', 'LoginPasswordPage'),
  entry('money', '修改资金密码', 'CashPasswordPage'),
  entry('security', '密码保护', 'PasswordSecurityPage'),
  entry('card', '绑定银行卡账户名', 'AccountNamePage'),
  entry('cardTwo', '银行卡管理', 'CardListPage'),
];

/**
 * The type leaves the icon out, so rows are written out here instead of being built by `entry`,
 * which asks for one.
 */
export const aboutLinks: Omit<MenuEntry, 'icon'>[] = [
  { title: '关于Qorvane', page: 'AboutQvPage' },
  { title: '服务条款', page: 'TermServicePage' },
  { title: '隐私政策', page: 'PrivacyPoliciesPage' },
  { title: '免责声明', page: 'FreeStatementPage' },
];
