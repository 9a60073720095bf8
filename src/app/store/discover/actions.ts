/*
 * Names the request for the jackpot and its answer; failure has no action here.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

export const DiscoverActions = {
  Load: createAction('[discover] Load', payload()),
  /** The jackpot's amount as text. */
  LoadSuccess: createAction('[discover] Load Success', payload<string>()),
};
