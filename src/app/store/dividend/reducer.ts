/*
 * Describes the dividend's slice once, for its reducer and its effects alike.
 */
import { DateUtil } from '../../core/helpers/date-util';
import { formerContracts, formerReducer } from '../contract/former';
import { dividendContractTabs } from '../master/option-tables';
import { DividendActions } from './actions';

export const dividendContracts = formerContracts({
  slice: 'dividend',
  actions: DividendActions,
  segments: dividendContractTabs,
  summary: 'dividendSummary',
  own: 'myDividend',
  juniors: 'dividendContract',
  hists: 'dividendHist',
  paid: 'dividendStatus',
  // A function, so the half month is worked out at the call and not frozen when the module loads;
  // its key stays beside its dates.
  period: () => {
    const dateType = DateUtil.getFirstHalfMonthKey();
    return { dateType, ...DateUtil.getSelectDate(dateType) };
  },
});

export const dividendReducer = formerReducer(dividendContracts);
