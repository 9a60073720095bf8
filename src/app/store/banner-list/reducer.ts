/*
 * Holds the banners, empty at first; each successful answer replaces the whole list.
 */
import { createReducer, on } from '@ngrx/store';
import type { BannerRecord } from '../../services/banner.provider';
import { HomeActions } from '../home/actions';

export const bannerListReducer = createReducer(
  [] as BannerRecord[],
  on(HomeActions.GetBannerSuccess, (_, { payload }) => payload),
);
