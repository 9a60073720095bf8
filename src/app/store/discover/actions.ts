import { createAction } from '@ngrx/store';
import { payload } from '../payload';

export const DiscoverActions = {
  Load: createAction('[discover] Load', payload()),
};
