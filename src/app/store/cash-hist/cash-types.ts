/*
 * Holds what lists of money movements share: the shape expected of their records, a reducer
 * factory and a selector factory for the type filter. The reducer puts the server's types in
 * `cashTypes`, and the selector reads them from there to build the options.
 */
import { createSelector } from '@ngrx/store';
import { ALL } from '../../core/constants';
import type { Shape } from '../../core/door';
import type { Option } from '../../core/option';
import type { CashRecord } from '../../services/cash.provider';
import { type PagedTable, listReducer } from '../list-table';
import { type Creator, type Paging, when } from '../paged-rows';

export const cashRecordsShape: Shape<CashRecord[]> = [{ cashID: true, userName: '', cashType: Number, cashTypeName: String }];

/** The reducer of a list of money movements. What types there are, the server tells. */
export const cashReducer = <S extends Paging>(table: PagedTable<S>, { LoadTypesSuccess }: { LoadTypesSuccess: Creator }) =>
  listReducer(
    table,
    when<S>(LoadTypesSuccess, (list, cashTypes) => ({ ...list, cashTypes })),
  );

/**
 * The entry for all is put in front on selection and isn't kept in the state, so the filter has
 * one option even before the types have come.
 */
export const typeOptions = (list: (state: object) => { cashTypes: Option<number>[] }) =>
  createSelector(
    (state: object) => list(state).cashTypes,
    (types) => [{ name: '全部', value: ALL }, ...types],
  );
