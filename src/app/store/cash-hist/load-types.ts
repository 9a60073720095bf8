/*
 * Builds the effect that fetches the types for a filter, for whichever set of actions has the
 * three it needs. `LoadTypes` starts the request, the answer goes out as `LoadTypesSuccess`, and
 * `RevertPage` is given as what ends it.
 */
import type { Action } from '@ngrx/store';
import type { Observable } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import type { Option } from '../../core/option';
import type { Creator } from '../paged-rows';
import { read } from '../request';

type TypeActions = Record<'LoadTypes' | 'LoadTypesSuccess' | 'RevertPage', Creator>;

/** The types of money movements, asked for anew each time the page opens. */
export const loadTypes = (
  { LoadTypes, LoadTypesSuccess, RevertPage }: TypeActions,
  call: () => Observable<ApiResponse<Option<number>[]>>,
): (() => Observable<Action>) =>
  read({
    on: LoadTypes,
    call,
    expects: [{ value: 0, name: '' }, 'value'],
    // The types go on as they came; the entry for all is added later, when they are selected.
    done: (types) => LoadTypesSuccess(types),
    overlay: false,
    ends: [RevertPage],
    fills: LoadTypes.type,
    choices: true,
  });
