import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { BannerProvider } from '../../services/banner.provider';
import { AppActions, showError } from '../app/actions';
import { HomeActions } from '../home/actions';
import { request } from '../request';

@Injectable()
export class BannerEffects {
  private readonly bannerProvider = inject(BannerProvider);

  readonly getBanner$ = createEffect(
    request({
      on: HomeActions.GetBanner,
      call: () => this.bannerProvider.getBannerList(),
      done: (banners) => HomeActions.GetBannerSuccess(banners),
      expects: 'list',
      // Nothing lies beneath the home page: a pop could only close what the member has opened since.
      refused: () => showError(null),
      failed: (error) => AppActions.NoneAction(error),
      network: 'skip',
      overlay: false,
      timeout: false,
    }),
  );
}
