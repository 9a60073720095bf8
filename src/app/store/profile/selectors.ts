/*
 * Turns the profile slice, the user's type and the fixed menu tables into what can be shown: the
 * permitted tabs and the rows that belong to a report type. A contract row appears when a granted
 * type matches it.
 */
import { createSelector } from '@ngrx/store';
import { MenuEntry, agentMenu, contractMenu, orderMenu } from '../../core/menu-tables';
import { getProfileState, getUserInfoState } from '../slices';
import { ProfileReportType } from './actions';

export const getProfileReportType = createSelector(getProfileState, (profile) => profile.reportType);

export const getProfileReportTabs = createSelector(
  (state: object) => getProfileState(state).reportTabs,
  (state: object) => getUserInfoState(state).userType > 0,
  (tabs, agent) => (agent ? tabs : tabs.slice(0, 1)),
);

/** The contracts that the platform grants, under the platform's names. */
export const getContractMenus = createSelector(
  (state: object) => getProfileState(state).contractType,
  (granted) =>
    contractMenu.flatMap((row) => {
      // The code is converted before the strict comparison, so '3' matches index 3. If two granted
      // entries share a code, the later one wins.
      const type = granted.findLast(({ contractTypeCode }) => Number(contractTypeCode) === row.index);
      // flatMap drops the empty array, so a row that was not granted vanishes instead of leaving a
      // gap.
      return type ? { ...row, title: type.contractTypeName, maxRatio: type.maxRatio } : [];
    }),
);

/** `index` is the type of a contract's row. */
export const getProfileMenus = (type: ProfileReportType) =>
  createSelector(getContractMenus, (contracts): (MenuEntry & { index?: number })[] => {
    // Each call of getProfileMenus builds a selector with its own memo, so keep the result instead
    // of calling it on every read.
    if (type === ProfileReportType.ORDE) return orderMenu;
    return type === ProfileReportType.AGENT ? [...agentMenu, ...contracts] : [];
  });
