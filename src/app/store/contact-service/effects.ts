/*
 * Asks for the address of the customer-service chat and opens it in the browser after a warning.
 * The answer travels as LoadSuccess, so the reducer stores it and the second effect checks and
 * opens it.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { AppActions, showPrompt } from '../../core/app-actions';
import { leadsOutside } from '../../core/helpers/address';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { AppInfoProvider } from '../../services/app-info.provider';
import { follow } from '../follow';
import { read, unnoticed } from '../request';
import { ContactServiceActions } from './actions';

const warning =
  '近期有不法分子以欺诈的手段拉客户去其他黑平台游戏，请各位会员不要上当受骗，Qorvane客服唯一提示：您好，【Qorvane】客服，很高兴为您服务。';

@Injectable()
export class ContactServiceEffects {
  private readonly appInfo = inject(AppInfoProvider);
  private readonly util = inject(UtilProvider);
  private readonly view = inject(ViewProvider);

  readonly loadServiceContact$ = createEffect(
    read({
      ...unnoticed,
      on: ContactServiceActions.Load,
      call: () => this.appInfo.getServiceContact(),
      done: (address) => ContactServiceActions.LoadSuccess(address),
      network: 'silent',
      // Whoever has gone on means another page.
      ownPage: true,
      ends: [AppActions.NavPush],
    }),
  );

  readonly loadServiceContactSuccess$ = createEffect(
    follow(ContactServiceActions.LoadSuccess, ({ payload: address }) => {
      // Stops an address like javascript:alert(1) before the warning: the member gets a prompt,
      // and toBrowser isn't called.
      if (!leadsOutside(address)) return showPrompt('客服出错，请稍后再试');
      // The browser opens from the confirm callback, so nothing happens until the member agrees;
      // no further action follows.
      void this.view.createAlertConfirm('提示', warning, () => this.util.toBrowser(address));
      return [];
    }),
  );
}
