import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions, showPrompt } from '../../core/app-actions';
import { setLotteryDatas, toAddress } from '../../core/current-lottery';
import { sameCode } from '../../core/helpers/numbers';
import { Loads } from '../../core/loads';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { familyOf } from '../../rules/families';
import type { Lottery } from '../../services/lottery.provider';
import { TransferAccountsActions } from '../transfer-accounts/actions';

/** The way into a lottery, from every page that shows some. */
@Injectable({ providedIn: 'root' })
export class LotteryEntrance {
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);
  private readonly view = inject(ViewProvider);
  private readonly catalogue = inject(Loads).of('lottery');

  /** `more` are parameters for the game page's address. */
  open(lottery: Lottery, more: Partial<Lottery> = {}): void {
    if (!sameCode(lottery.enableStatus, 1)) this.store.dispatch(showPrompt('亲，此彩种暂未开放，去试试其它彩种吧'));
    else if (lottery.casinoPfCode) this.openOutside(lottery.casinoPfCode, lottery.connectURL);
    else this.openGamePage(lottery, more);
  }

  private openOutside(platform: string, address?: string): void {
    if (address) {
      this.util.toBrowserBlank(address);
      return;
    }
    // Who has just opened the account, or logged in, has one: the catalogue that is on its way tells the address.
    if (this.catalogue.running()) {
      this.store.dispatch(showPrompt('加载中，请稍后...'));
      return;
    }
    void this.view.createConfirm('确认', '您还未开通VR，确认要开通吗?', () =>
      this.store.dispatch(TransferAccountsActions.OpenGame(platform)),
    );
  }

  private openGamePage(lottery: Lottery, more: Partial<Lottery>): void {
    setLotteryDatas(lottery);
    const page = familyOf(lottery.lotteryGroupID).page ?? 'NewGamePage';
    this.store.dispatch(AppActions.NavPush({ page, param: { ...toAddress(lottery), ...more } }));
  }
}
