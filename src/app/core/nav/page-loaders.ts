import type { Type } from '@angular/core';
import type { PageName } from './page-table';

/** The pages that are built, in the order of the page table. A page without a line says that it isn't open yet. */
export const pageLoaders: Partial<Record<PageName, () => Promise<Type<unknown>>>> = {
  LoginPage: () => import('../../pages/login/login').then((m) => m.LoginPage),
  TabsPage: () => import('../../pages/tabs/tabs').then((m) => m.TabsPage),
};
