/*
 * Leads the user from asking for red packets to opening one. A positive count is stored and then
 * opens the modal page; otherwise a message appears. Opening a packet ends in a prize, an empty
 * result or a lost one, and each of these replaces the null that the reducer set when the request
 * began.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { AppActions, showError, showPrompt } from '../../core/app-actions';
import { HomeProvider } from '../../services/home.provider';
import { follow } from '../follow';
import { HomeActions } from '../home/actions';
import { change, read, unnoticed } from '../request';

@Injectable()
export class RedPacketEffects {
  private readonly homeProvider = inject(HomeProvider);

  /**
   * The shared options are spread first, so whatever is named after them takes precedence.
   */
  readonly getRedPacketNumber$ = createEffect(
    read({
      ...unnoticed,
      on: HomeActions.GetRedPacketNumber,
      call: () => this.homeProvider.getRedPacketNumber(),
      // A count of null or -1 is not above 0 either, so it leads to the same prompt as 0.
      done: (count) => (count > 0 ? HomeActions.GetModalRedPacketNumberSuccess(Number(count)) : showPrompt('您目前没有可以领取的红包')),
      refused: () => showError('没有要领取的红包'),
    }),
  );

  readonly getRedPacketNumberSuccess$ = createEffect(
    follow(HomeActions.GetModalRedPacketNumberSuccess, ({ payload: redPacketNumber }) =>
      AppActions.NavModal({ page: 'RedPacketPage', param: { redPacketNumber }, opts: { cssClass: 'inset-modal-red-packet' } }),
    ),
  );

  /** The next one can't be opened before this one has answered: its prize would never be seen. */
  readonly getRedPacket$ = createEffect(
    change({
      on: HomeActions.GetRedPacket,
      call: () => this.homeProvider.getRedPacket(),
      // Without a prize there may be no items at all.
      done: (redPacket) => HomeActions.GetModalRedPacketSuccess(redPacket ?? {}),
      // The message alone would leave the stored packet at null, which means still being opened;
      // the empty object ends that state.
      refused: () => [showError('红包已领完'), HomeActions.RedPacketUnopened({})],
      // Without an answer nobody knows whether there was a prize, so the mark differs from the
      // empty object of a refusal.
      failed: () => HomeActions.RedPacketUnopened({ lost: true }),
      money: true,
      network: 'skip',
    }),
  );
}
