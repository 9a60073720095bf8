/*
 * Counts bets by looking up each selected value in a table of counts and adding up what it finds.
 * betsBehind picks the table when a check is built, so a selection costs only the lookups.
 */
import * as LotteryUtil from '../lottery-util';
import { sum } from '../totals';
import { selectCheck, whenAtLeast } from './select-check';
import { codesOf, positionSets } from './selection';

/**
 * `offset` is the value stored at index 0: with offset 3, value 5 reads template[2].
 */
const betsBehind = (templates: LotteryUtil.BetCountTemplates, templateKey: string, offset: number) => {
  const template = templates[LotteryUtil.gameIDTOTemplateID[templateKey]];
  return (values: readonly string[]): number => sum(values.map((value) => template[Number(value) - offset]));
};

const templateCheck = (templates: LotteryUtil.BetCountTemplates) => (templateKey: string, offset: number) => {
  const countBets = betsBehind(templates, templateKey, offset);
  return selectCheck((betNum) => whenAtLeast(1, codesOf(betNum), countBets));
};

/**
 * Where both have the same key, the later spread, SSCKDTemplate, wins.
 */
const SSC_TEMPLATES = { ...LotteryUtil.SSCHZTemplate, ...LotteryUtil.SSCKDTemplate };

export const countFc3dTemplate = templateCheck(LotteryUtil.FC3DCHZTemplate);
export const countPk10Template = templateCheck(LotteryUtil.Pk10HZTemplate);
export const countPk6Template = templateCheck(LotteryUtil.Pk6HZTemplate);

export const countSscTemplate = templateCheck(SSC_TEMPLATES);

/**
 * The sum is multiplied by the ways to choose k of the ticked positions.
 */
export const countAnyTemplate = (templateKey: string, offset: number, k: number) => {
  const countBets = betsBehind(SSC_TEMPLATES, templateKey, offset);
  return selectCheck((betNum, input) => whenAtLeast(1, codesOf(betNum), (values) => countBets(values) * positionSets(input, k)));
};
