/*
 * Describes the salary contracts in one definition, from which both the reducer here and the
 * salary effects are built, so a change to it reaches both.
 */
import { formerContracts, formerReducer, yesterday } from '../contract/former';
import { salaryContractTabs } from '../master/option-tables';
import { SalaryActions } from './actions';

export const salaryContracts = formerContracts({
  slice: 'salary',
  actions: SalaryActions,
  segments: salaryContractTabs,
  summary: 'salarySummary',
  own: 'mySalary',
  juniors: 'contractSalary',
  hists: 'salaryHist',
  paid: 'salaryStatus',
  period: yesterday,
});

export const salaryReducer = formerReducer(salaryContracts);
