/*
 * Reads the master state for pages and effects. `field` makes a selector for a single key, and the
 * others build on such selectors: options with 全部 in front, banks turned into options, platforms
 * that have sub types. Their results stay the same object until their input changes. The tyre list
 * alone bypasses the state, because it depends on the clock.
 */
import { createSelector } from '@ngrx/store';
import type { Bank } from '../../services/pay.provider';
import { getMasterState } from '../slices';
import { tyreGroups } from './mark-six';
import type { MasterState } from './reducer';

/**
 * K carries the key through, so a wrong key doesn't compile and each selector has the exact type
 * of its field.
 */
const field = <K extends keyof MasterState>(key: K) => createSelector(getMasterState, (master) => master[key]);

export const getMasterAppName = field('appName');
export const getMasterDateTypes = field('dateTypes');
export const getMasterDateIntTypes = field('dateIntTypes');
export const getMasterRelationTypes = field('relationTypes');
export const getMasterDwStatus = field('dwStatus');
export const getMasterOrderStatusList = field('orderStatusList');
export const getMasterAddOrderStatusList = field('addOrderStatusList');
export const getMasterSalaryStatusOptions = field('salaryStatusOptions');
export const getMasterPwdQuestionOptions = field('pwdQuestionOptions');
export const getMasterTransferTypes = field('transferTypes');
/** The lunar year may turn while the app is open, and a phone's clock be set right. */
export const getMasterTyreList = () => tyreGroups();
export const getMasterOrdersList = field('ordersList');
export const getMasterZodiacList = field('zodiacList');
export const getMasterMantissaList = field('mantissaList');
export const getMasterPfTypes = field('pfTypes');
export const getMasterGameTypes = field('gameTypes');
/** Of casino platforms and games: their filters send an empty text for "全部". */
export const getPfTypeOptions = createSelector(getMasterPfTypes, (types) => [{ name: '全部', value: '' }, ...types]);
/**
 * Never empty, as 全部 is there before anything is loaded; whether the types are missing shows only
 * in getMasterGameTypes.
 */
export const getGameTypeOptions = createSelector(getMasterGameTypes, (types) => [{ name: '全部', value: '' }, ...types]);
export const getMasterBankGroups = field('bankGroups');
export const getMasterValidDays = field('validDays');
export const getMasterLinkTypes = field('linkTypes');

const toOption = ({ bankCode, bankName }: Pick<Bank, 'bankCode' | 'bankName'>) => ({ value: bankCode, name: bankName });

export const getMasterBankOptions = createSelector(field('banks'), (banks) => banks.map(toOption));

/**
 * Each call makes a new selector with a memory of its own, so keep the one you got. Groups not
 * loaded yet and an unknown key both give an empty list.
 */
export const getBankOptionsByGroup = (groupKey: string) =>
  createSelector(getMasterBankGroups, (groups) => (groups?.[groupKey] ?? []).map(toOption));

/** Platforms whose orders are kept apart by game type, with those types in the order shown. */
export const platformSubTypes: Record<string, string[]> = { AG: ['ROUND', 'HUNTER', 'SLOT', 'SPORT', 'YOPLAY'] };

/**
 * `Object.hasOwn` looks at the table's own keys alone; `in` would also find inherited names such
 * as toString.
 */
export const getSubTypePfTypes = createSelector(getMasterPfTypes, (types) =>
  types.filter(({ value }) => Object.hasOwn(platformSubTypes, value)),
);
