/*
 * Gives access to the banners in the 'bannerList' slice.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { BannerRecord } from '../../services/banner.provider';

export const getBannerListState = createFeatureSelector<BannerRecord[]>('bannerList');
