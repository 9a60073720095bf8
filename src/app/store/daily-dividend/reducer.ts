/*
 * Describes the daily dividend's slice once and builds its reducer from that description, which
 * the effects use too.
 */
import { formerContracts, formerReducer, yesterday } from '../contract/former';
import { dailyDividendContractTabs } from '../master/option-tables';
import { DailyDividendActions } from './actions';

/**
 * The option table's first tab is cut off by slice(1).
 */
export const dailyDividendContracts = formerContracts({
  slice: 'dailyDividend',
  actions: DailyDividendActions,
  segments: dailyDividendContractTabs.slice(1),
  summary: 'dailyDividendSummary',
  juniors: 'contractDailyDividend',
  hists: 'dailyDividendHist',
  paid: 'dividendStatus',
  period: yesterday,
});

export const dailyDividendReducer = formerReducer(dailyDividendContracts);
