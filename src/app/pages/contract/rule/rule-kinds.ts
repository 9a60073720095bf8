type Threshold = 'maxAmount' | 'maxBcAmount' | 'maxPlAmount' | 'betMemberCount';
type Field = [label: string, hint: string, field: Threshold];

/** A share that is chosen between 0 and the agent's own. */
interface Share {
  label: string;
  /** How many of its units make a whole. */
  scale: number;
  step: number;
  decimals: number;
  /** What of the agent's own share can be given: all, all in whole units, or all once a game type is chosen. */
  most: 'own' | 'whole' | 'ofGameType';
}
/** Yuan, typed like the base beside them. */
interface Pay {
  maxAmount: string;
  bonusAmount: string;
}
export interface RuleKind {
  /** Follows 添加 or 设定. */
  title: string;
  fields?: Field[];
  share?: Share;
  pay?: Pay;
}

const bets: Field = ['日量要求:', '请输入日量要求', 'maxAmount'];
const loss: Field = ['亏损要求：', '请输入亏损要求', 'maxPlAmount'];
const players: Field = ['活跃人数:', '请输入活跃人数', 'betMemberCount'];
const total: Field[] = [
  ['累计投注：', '请输入累计投注', 'maxAmount'],
  ['累计盈亏：', '请输入累计盈亏', 'maxPlAmount'],
  ['活跃人数：', '请输入活跃人数', 'betMemberCount'],
];

const salaryShare: Share = { label: '工资比例：', scale: 10000, step: 5, decimals: 2, most: 'own' };
const dividendShare: Share = { label: '分红比例：', scale: 100, step: 1, decimals: 0, most: 'whole' };

const salary: RuleKind = {
  title: '契约工资条件',
  fields: [bets, players, ['亏损要求:', '请输入亏损要求', 'maxPlAmount']],
  share: { ...salaryShare, step: 1, most: 'ofGameType' },
};

/** By the contract type's code. */
export const ruleKinds: Record<string, RuleKind> = {
  1: salary,
  13: salary,
  2: { title: '契约分红条件', fields: total, share: dividendShare },
  3: {
    title: '契约日分红条件',
    fields: [bets, loss, players],
    share: { ...dividendShare, label: '日分红比例：', scale: 1000, decimals: 2 },
  },
  4: {
    title: '返奖抽水工资条件',
    fields: [bets, ['抽水要求:', '请输入抽水要求', 'maxBcAmount'], loss, ['活跃人数:', '请输入活跃人数要求', 'betMemberCount']],
    share: salaryShare,
  },
  5: { title: '时工资条件', pay: { maxAmount: '1000', bonusAmount: '20' } },
  7: { title: '充值工资条件', pay: { maxAmount: '10000', bonusAmount: '0.004' } },
  11: { title: '私返工资条件', fields: [bets, loss, players], share: salaryShare },
  21: { title: '月分红条件', fields: total, share: { ...dividendShare, label: '月分红比例：' } },
};
