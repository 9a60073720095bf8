import { RelationType } from '../master/relation-type';
import { CasinoCashHistActions } from './actions';
import { casinoCashReducer, casinoCashTable } from './casino-cash-table';

export const casinoCashHist = casinoCashTable('casinoCashHist', CasinoCashHistActions, { relationType: RelationType.SELF });

export const casinoCashHistReducer = casinoCashReducer(casinoCashHist, CasinoCashHistActions);
