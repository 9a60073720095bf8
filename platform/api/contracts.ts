import type { Routes } from './call.ts';

export const contracts: Routes = {
  'GET app/contract/type/list': ({ member }) => (member.userName === 'demo' ? contractTypes : []),
};

/** Codes come as texts or numbers, in no order, and under names of the platform's own. */
const contractTypes = [
  { contractTypeCode: 21, contractTypeName: '月度分红', maxRatio: 0.3 },
  { contractTypeCode: '1', contractTypeName: '日工资契约', maxRatio: 0.29 },
  { contractTypeCode: 7, contractTypeName: '充值奖励', maxRatio: 0.05 },
  { contractTypeCode: 13, contractTypeName: '体育日工资', maxRatio: 0.125 },
];
