import { casinoCashSelectors } from './casino-cash-table';

export const {
  state: getCasinoCashHistState,
  records: getCasinoCashHistRecords,
  types: getCasinoCashHistTypeOptions,
} = casinoCashSelectors('casinoCashHist');
