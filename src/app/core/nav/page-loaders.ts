/*
 * Maps page names to functions that fetch a page's component class by dynamic import, so that no
 * page's code is asked for before its loader is called. `NavProvider` looks the loaders up by
 * name, awaits them and hands the classes to the page stack or to a modal. `preparePages` calls
 * the same loaders ahead of need and swallows their failures. A name without a loader ends in
 * `notOpenYet` when it is asked for, and is left out silently when it is only in the default
 * history beneath an address.
 */
import type { Type } from '@angular/core';
import type { PageName } from './page-table';

/** The pages that are built. One without a line says that it is not open yet. */
export const pageLoaders: Partial<Record<PageName, () => Promise<Type<unknown>>>> = {
  // The path stays a literal in each line, because a bundler can only split off code whose path it
  // can read while building. `import()` gives the whole module, so `then` picks the class out of
  // it.
  AccountNamePage: () => import('../../pages/setting/account-name/account-name').then((m) => m.AccountNamePage),
  AddCardPage: () => import('../../pages/setting/add-card/add-card').then((m) => m.AddCardPage),
  AddLotteryPage: () => import('../../pages/add-lottery/add-lottery').then((m) => m.AddLotteryPage),
  CardListPage: () => import('../../pages/setting/card-list/card-list').then((m) => m.CardListPage),
  CashPasswordPage: () => import('../../pages/setting/cash-password/cash-password').then((m) => m.CashPasswordPage),
  CodeTrendTypePage: () => import('../../pages/new-game/new-open-code-trend/code-trend-type').then((m) => m.CodeTrendTypePage),
  DiscoverPage: () => import('../../pages/discover/discover').then((m) => m.DiscoverPage),
  FdLotteryListPage: () => import('../../pages/game-lobby/fd-lottery-list').then((m) => m.FdLotteryListPage),
  GameLobbyPage: () => import('../../pages/game-lobby/game-lobby').then((m) => m.GameLobbyPage),
  GoogleCheckPage: () => import('../../pages/google-check/google-check').then((m) => m.GoogleCheckPage),
  HomePage: () => import('../../pages/home/home').then((m) => m.HomePage),
  // Its values come undecoded from an address, by `asWritten`: for `#/link-reg/a%2Fb=` the `id` is
  // `a%2Fb=`, not `a/b=`.
  LinkRegPage: () => import('../../pages/link-reg/link-reg').then((m) => m.LinkRegPage),
  LoginPage: () => import('../../pages/login/login').then((m) => m.LoginPage),
  LoginPasswordPage: () => import('../../pages/setting/login-password/login-password').then((m) => m.LoginPasswordPage),
  LotteryListPage: () => import('../../pages/game-lobby/lottery-list').then((m) => m.LotteryListPage),
  NewGameLobbyPage: () => import('../../pages/new-game-lobby/new-game-lobby').then((m) => m.NewGameLobbyPage),
  NewOpenCodeDetailPage: () =>
    import('../../pages/new-game/new-open-code-detail/new-open-code-detail').then((m) => m.NewOpenCodeDetailPage),
  NewOpenCodeTrendPage: () => import('../../pages/new-game/new-open-code-trend/new-open-code-trend').then((m) => m.NewOpenCodeTrendPage),
  NicknamePage: () => import('../../pages/setting/nickname/nickname').then((m) => m.NicknamePage),
  NoticeDetailPage: () => import('../../pages/notice/notice-detail/notice-detail').then((m) => m.NoticeDetailPage),
  NoticeListPage: () => import('../../pages/notice/notice-list/notice-list').then((m) => m.NoticeListPage),
  NoticeModalListPage: () => import('../../pages/notice/notice-modal-list/notice-modal-list').then((m) => m.NoticeModalListPage),
  OpenCodeDetailPage: () => import('../../pages/open-code/open-code-detail/open-code-detail').then((m) => m.OpenCodeDetailPage),
  OpenCodeListPage: () => import('../../pages/open-code/open-code-list/open-code-list').then((m) => m.OpenCodeListPage),
  PasswordSecurityPage: () => import('../../pages/setting/password-security/password-security').then((m) => m.PasswordSecurityPage),
  ProfilePage: () => import('../../pages/profile/profile').then((m) => m.ProfilePage),
  SettingsPage: () => import('../../pages/setting/settings/settings').then((m) => m.SettingsPage),
  TabsPage: () => import('../../pages/tabs/tabs').then((m) => m.TabsPage),
  // A further page needs its name in `PageName` too, or the type refuses the key. A forgotten line
  // raises no error, since the record is `Partial`.
  VerifyPage: () => import('../../pages/verify/verify').then((m) => m.VerifyPage),
};
