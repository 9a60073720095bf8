/*
 * Loads the groups of payment methods and opens the page that belongs to the chosen one. The
 * loaded groups pass through the reducer into the state, and a choice is looked up there by its
 * positions. The next page gets the method and its group packed into one argument.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions, showPrompt } from '../../core/app-actions';
import type { PageName } from '../../core/nav/page-table';
import { PayPageType, PayProvider, payTypeGroupsShape } from '../../services/pay.provider';
import { writePayPageArg } from '../deposit/pay-page-arg';
import { follow } from '../follow';
import { read } from '../request';
import { getPayListState } from '../slices';
import { PayListActions } from './actions';

/**
 * The Record type demands a page for each PayPageType, so a new type doesn't compile until it has
 * its entry here.
 */
const pages: Record<PayPageType, PageName> = {
  [PayPageType.CARD]: 'PayCardPage',
  [PayPageType.H5]: 'PayH5Page',
  [PayPageType.QR]: 'PayQrPage',
  [PayPageType.TRANSFER]: 'PayTransferPage',
  [PayPageType.QR_TRANSFER]: 'PayQrTransferPage',
};

@Injectable()
export class PayListEffects {
  private readonly payProvider = inject(PayProvider);
  private readonly state = inject(Store).selectSignal(getPayListState);

  readonly load$ = createEffect(
    read({
      on: PayListActions.Load,
      call: () => this.payProvider.getPayTypeGroupList(),
      expects: payTypeGroupsShape,
      done: (groups) => PayListActions.LoadSuccess(groups),
      refused: (message) => AppActions.LoadFailAndPop(message),
      ends: [PayListActions.RevertPage],
      fills: 'payList',
    }),
  );

  readonly selectPayType$ = createEffect(
    follow(PayListActions.SelectPayType, ({ payload: { index, groupIndex } }) => {
      // Both positions count in the list as it is in the state now, so a choice must come from the
      // groups shown at present.
      const group = this.state().payTypeGroups[groupIndex];
      const method = group.payTypes[index];
      // A type that this build doesn't know gives false, which leads to the prompt below.
      // Object.hasOwn also keeps inherited names such as 'toString' from passing for a page.
      const page = Object.hasOwn(pages, method.pageType) && pages[method.pageType];
      return page ? AppActions.NavPush({ page, param: { arg: writePayPageArg(method, group) } }) : showPrompt('亲，暂不支持此支付类型。');
    }),
  );
}
