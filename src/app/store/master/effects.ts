/*
 * Fills the store's lists of platforms, game types, banks and bank groups. Effects built by `when`
 * look at the store as a page's action arrives and answer with a load action or with NoneAction.
 * Those built by `silentLoad` ask a provider and hand the items to a success action. For
 * platforms, game types and bank groups the first kind sets off the second, so a list that is
 * already there costs no request.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { AppActions } from '../../core/app-actions';
import type { Shape } from '../../core/door';
import { CasinoProvider } from '../../services/casino.provider';
import { PayProvider } from '../../services/pay.provider';
import { AddCardActions } from '../add-card/actions';
import { CasinoCashHistActions } from '../casino-cash-hist/actions';
import { CasinoOrderHistActions } from '../casino-order-hist/actions';
import { CasinoReportActions } from '../casino-report/actions';
import { follow } from '../follow';
import { PayCardActions } from '../pay-card/actions';
import { PayListActions } from '../pay-list/actions';
import { PayTransferActions } from '../pay-transfer/actions';
import { Trigger, read, unnoticed } from '../request';
import { getMasterState } from '../slices';
import { TeamCasinoCashHistActions } from '../team-casino-cash-hist/actions';
import { TeamCasinoHourReportActions } from '../team-casino-hour-report/actions';
import { TeamCasinoReportActions } from '../team-casino-report/actions';
import { MasterActions } from './actions';
import { getMasterBankOptions } from './selectors';

/**
 * Each of these needs both the platforms and the game types, so both checks listen to the same
 * set.
 */
const casinoPages = [
  CasinoReportActions.Load,
  TeamCasinoHourReportActions.Load,
  TeamCasinoReportActions.Load,
  TeamCasinoCashHistActions.Load,
  CasinoCashHistActions.Load,
  CasinoOrderHistActions.CheckLoad,
];

/**
 * Not content: it is given as `expects`, the form an answer must have, and fits platforms and game
 * types alike.
 */
const options = [{ value: '', name: '' }] as const;

/** Lists that only the server knows. A load that fails stays silent; the next page that needs the list tries again. */
@Injectable()
export class MasterEffects {
  private readonly casinoProvider = inject(CasinoProvider);
  private readonly payProvider = inject(PayProvider);
  private readonly store = inject(Store);
  /**
   * Field initializers run from top to bottom, so `store` has to stand above. The signal itself is
   * read later, within the callbacks, and then gives the state of that moment.
   */
  private readonly master = this.store.selectSignal(getMasterState);
  private readonly bankOptions = this.store.selectSignal(getMasterBankOptions);

  /**
   * An empty list counts as missing: if the server had no platforms, the next casino page asks
   * again.
   */
  readonly preLoadPf$ = createEffect(this.when(casinoPages, () => this.master().pfTypes.length === 0, MasterActions.LoadPf()));

  readonly loadPf$ = createEffect(
    this.silentLoad([MasterActions.LoadPf], () => this.casinoProvider.getPfTypes(), options, MasterActions.LoadPfSuccess),
  );

  readonly preLoadGameType$ = createEffect(
    this.when(casinoPages, () => this.master().gameTypes.length === 0, MasterActions.LoadGameType()),
  );

  readonly loadGameType$ = createEffect(
    this.silentLoad([MasterActions.LoadGameType], () => this.casinoProvider.getGameTypes(), options, MasterActions.LoadGameTypeSuccess),
  );

  readonly preLoadBank$ = createEffect(
    this.when([PayTransferActions.Load], () => this.bankOptions().length === 0, MasterActions.LoadBank()),
  );

  readonly loadBank$ = createEffect(
    this.silentLoad(
      [AddCardActions.EnterAddCardPage],
      () => this.payProvider.getBankList(),
      [{ bankCode: '', bankName: '' }],
      MasterActions.LoadBankSuccess,
    ),
  );

  /**
   * Tests for null and not for emptiness, so a set that was loaded and is empty isn't asked for
   * twice.
   */
  readonly tryLoadBankGroup$ = createEffect(
    this.when([PayCardActions.Load, PayTransferActions.Load], () => this.master().bankGroups === null, MasterActions.LoadBankGroup()),
  );

  /**
   * A loaded pay list fetches the groups without a look at the store; LoadBankGroup comes only
   * from the check above, when there are none.
   */
  readonly loadBankGroup$ = createEffect(
    this.silentLoad(
      [PayListActions.LoadSuccess, MasterActions.LoadBankGroup],
      () => this.payProvider.getBankGroupList(),
      { '*': [{ bankCode: '', bankName: '' }] },
      MasterActions.LoadBankGroupSuccess,
    ),
  );

  /**
   * `missing` is called for each trigger, while `load` is one action object made at construction
   * and sent again each time. NoneAction stands for nothing to do.
   */
  private when(triggers: readonly Trigger[], missing: () => boolean, load: Action): () => Observable<Action> {
    return follow(triggers, () => (missing() ? load : AppActions.NoneAction(null)));
  }

  /**
   * NoInfer keeps `expects` out of finding T, so the sample is checked against the type that
   * `call` and `success` agree on and can't bend it.
   */
  private silentLoad<T>(
    on: readonly Trigger[],
    call: () => Observable<ApiResponse<T>>,
    expects: Shape<NoInfer<T>>,
    success: (items: T) => Action,
  ): () => Observable<Action> {
    // The spread comes first so that the settings after it win. `fills` takes the type of the
    // first trigger alone, so the order within `on` matters.
    return read({ ...unnoticed, on, call, expects, fills: on[0].type, choices: true, done: (items) => success(items) });
  }
}
