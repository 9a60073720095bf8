/*
 * Fetches the banners when HomeActions.GetBanner asks for them and passes them on in
 * GetBannerSuccess, from which the bannerList slice is filled.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { AppActions } from '../../core/app-actions';
import { BannerProvider, bannersShape } from '../../services/banner.provider';
import { HomeActions } from '../home/actions';
import { read, unnoticed } from '../request';

@Injectable()
export class BannerEffects {
  private readonly bannerProvider = inject(BannerProvider);

  readonly getBanner$ = createEffect(
    read({
      ...unnoticed,
      on: HomeActions.GetBanner,
      call: () => this.bannerProvider.getBannerList(),
      fills: 'bannerList',
      done: (banners) => HomeActions.GetBannerSuccess(banners),
      expects: bannersShape,
      // Stands after the spread of unnoticed, so it takes precedence over a refused that might
      // come from there.
      refused: () => AppActions.LoadFailAndPop(),
    }),
  );
}
