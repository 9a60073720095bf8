import { inject } from '@angular/core';
import type { Action } from '@ngrx/store';
import { Observable, merge } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { Loads } from '../../core/loads';
import type { Option } from '../../core/option';
import { follow } from '../follow';
import { MasterActions } from '../master/actions';
import type { Creator } from '../paged-rows';
import { read } from '../request';

type TypeActions = Record<'LoadTypes' | 'LoadTypesSuccess' | 'RevertPage', Creator>;

/** The types of money movements, asked for anew each time the page opens, and once more when the member looks for what got lost. */
export function loadTypes(
  { LoadTypes, LoadTypesSuccess, RevertPage }: TypeActions,
  call: () => Observable<ApiResponse<Option<number>[]>>,
): () => Observable<Action> {
  const fills = LoadTypes.type;
  const load = inject(Loads).of(fills);
  const asks = read({
    on: LoadTypes,
    call,
    expects: [{ value: 0, name: '' }, 'value'],
    done: (types) => LoadTypesSuccess(types),
    overlay: false,
    ends: [RevertPage],
    fills,
  });
  const asksAgain = follow(MasterActions.OpenChoice, () => (load.state() === 'failed' ? LoadTypes(undefined) : []));
  return () => merge(asks(), asksAgain());
}
