import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { EMPTY } from 'rxjs';
import { AppActions } from '../../core/app-actions';
import { BannerProvider, bannersShape } from '../../services/banner.provider';
import { DomainActions } from '../domain-health/actions';
import { HomeActions } from '../home/actions';
import { getLoginToken } from '../login/selectors';
import { request, unnoticed } from '../request';

@Injectable()
export class BannerEffects {
  private readonly bannerProvider = inject(BannerProvider);
  private readonly token = inject(Store).selectSignal(getLoginToken);

  readonly getBanner$ = createEffect(
    request({
      ...unnoticed,
      // What the old line didn't bring, the new one may.
      on: [HomeActions.GetBanner, DomainActions.SelectDomain],
      call: ({ type }) => (type === DomainActions.SelectDomain.type && !this.token() ? EMPTY : this.bannerProvider.getBannerList()),
      done: (banners) => HomeActions.GetBannerSuccess(banners),
      expects: bannersShape,
      // Whoever changed the line may be anywhere: that page isn't to blame.
      refused: (_, { type }) => (type === HomeActions.GetBanner.type ? AppActions.LoadFailAndPop() : AppActions.NoneAction(null)),
    }),
  );
}
