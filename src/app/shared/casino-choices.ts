import { getGameTypeOptions, getPfTypeOptions } from '../store/selectors';

/** The choice of a platform and of a kind of game, for every record of theirs. */
export const casinoChoices = [
  { kind: 'choice', field: 'pfType', label: '平台类型：', options: getPfTypeOptions },
  { kind: 'choice', field: 'gameType', label: '游戏类型：', options: getGameTypeOptions },
] as const;
