import { casinoCashSelectors } from '../casino-cash-hist/casino-cash-table';

export const {
  state: getTeamCasinoCashHistState,
  records: getTeamCasinoCashHistRecords,
  types: getTeamCasinoCashHistTypeOptions,
} = casinoCashSelectors('teamCasinoCashHist');
