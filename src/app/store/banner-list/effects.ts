import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { AppActions } from '../../core/app-actions';
import { BannerProvider, bannersShape } from '../../services/banner.provider';
import { DomainActions } from '../domain-health/actions';
import { HomeActions } from '../home/actions';
import { request, unnoticed } from '../request';

@Injectable()
export class BannerEffects {
  private readonly bannerProvider = inject(BannerProvider);

  readonly getBanner$ = createEffect(
    request({
      ...unnoticed,
      // What the old line didn't bring, the new one may.
      on: [HomeActions.GetBanner, DomainActions.SelectDomain],
      call: () => this.bannerProvider.getBannerList(),
      done: (banners) => HomeActions.GetBannerSuccess(banners),
      expects: bannersShape,
      refused: () => AppActions.LoadFailAndPop(),
    }),
  );
}
