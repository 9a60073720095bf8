/*
 * Makes the member's own list of casino fund records from the shared table, and the reducer that
 * goes with it.
 */
import { cashReducer } from '../cash-hist/cash-types';
import { RelationType } from '../master/relation-type';
import { CasinoCashHistActions } from './actions';
import { casinoCashTable } from './casino-cash-table';

/**
 * No `userName` is given, so the starting state has none.
 */
export const casinoCashHist = casinoCashTable('casinoCashHist', CasinoCashHistActions, { relationType: RelationType.SELF });

export const casinoCashHistReducer = cashReducer(casinoCashHist, CasinoCashHistActions);
