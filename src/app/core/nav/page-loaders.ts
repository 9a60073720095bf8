import type { Type } from '@angular/core';
import type { PageName } from './page-table';

/** The pages that are built, in the order of the page table. A page without a line says that it isn't open yet. */
export const pageLoaders: Partial<Record<PageName, () => Promise<Type<unknown>>>> = {
  AddLotteryPage: () => import('../../pages/add-lottery/add-lottery').then((m) => m.AddLotteryPage),
  CodeTrendTypePage: () => import('../../pages/new-game/new-open-code-trend/code-trend-type').then((m) => m.CodeTrendTypePage),
  FdLotteryListPage: () => import('../../pages/game-lobby/fd-lottery-list').then((m) => m.FdLotteryListPage),
  GameLobbyPage: () => import('../../pages/game-lobby/game-lobby').then((m) => m.GameLobbyPage),
  LoginPage: () => import('../../pages/login/login').then((m) => m.LoginPage),
  LotteryListPage: () => import('../../pages/game-lobby/lottery-list').then((m) => m.LotteryListPage),
  NewGameLobbyPage: () => import('../../pages/new-game-lobby/new-game-lobby').then((m) => m.NewGameLobbyPage),
  NewOpenCodeDetailPage: () =>
    import('../../pages/new-game/new-open-code-detail/new-open-code-detail').then((m) => m.NewOpenCodeDetailPage),
  NewOpenCodeTrendPage: () => import('../../pages/new-game/new-open-code-trend/new-open-code-trend').then((m) => m.NewOpenCodeTrendPage),
  NoticeDetailPage: () => import('../../pages/notice/notice-detail/notice-detail').then((m) => m.NoticeDetailPage),
  NoticeListPage: () => import('../../pages/notice/notice-list/notice-list').then((m) => m.NoticeListPage),
  NoticeModalListPage: () => import('../../pages/notice/notice-modal-list/notice-modal-list').then((m) => m.NoticeModalListPage),
  OpenCodeDetailPage: () => import('../../pages/open-code/open-code-detail/open-code-detail').then((m) => m.OpenCodeDetailPage),
  OpenCodeListPage: () => import('../../pages/open-code/open-code-list/open-code-list').then((m) => m.OpenCodeListPage),
  TabsPage: () => import('../../pages/tabs/tabs').then((m) => m.TabsPage),
};
