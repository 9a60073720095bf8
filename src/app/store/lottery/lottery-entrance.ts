import { Injectable, inject } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, finalize, merge, take, takeUntil } from 'rxjs';
import { AppActions, showPrompt } from '../../core/app-actions';
import { setLotteryDatas } from '../../core/current-lottery';
import { sameCode } from '../../core/helpers/numbers';
import { strToHex } from '../../core/helpers/text';
import { Loads } from '../../core/loads';
import { pageRemoved } from '../../core/nav/page-life';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { familyOf } from '../../rules/families';
import type { Lottery } from '../../services/lottery.provider';
import { ofTriggers, sessionEnds } from '../request';
import { TransferAccountsActions } from '../transfer-accounts/actions';
import { getLotteryByID } from './selectors';

/** The way into a lottery, from every page that shows some. */
@Injectable({ providedIn: 'root' })
export class LotteryEntrance {
  private readonly actions = inject(Actions);
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);
  private readonly view = inject(ViewProvider);
  private readonly catalogueRuns = inject(Loads).of('lottery').running;
  private readonly catalogueRuns$ = toObservable(this.catalogueRuns);

  /** `more` are parameters for the game page's address. */
  open(lottery: Lottery, more: Partial<Lottery> = {}): void {
    if (!sameCode(lottery.enableStatus, 1)) this.store.dispatch(showPrompt('亲，此彩种暂未开放，去试试其它彩种吧'));
    else if (lottery.casinoPfCode) this.openOutside(lottery, lottery.casinoPfCode);
    else this.openGamePage(lottery, more);
  }

  private openOutside({ lotteryID, connectURL }: Lottery, platform: string): void {
    if (connectURL) this.util.toBrowserBlank(connectURL);
    else if (this.catalogueRuns()) this.openOnceKnown(lotteryID);
    else {
      void this.view.createConfirm('确认', '您还未开通VR，确认要开通吗?', () =>
        this.store.dispatch(TransferAccountsActions.OpenGame(platform)),
      );
    }
  }

  /** Who has just opened the account, or logged in, has one: the catalogue that is on its way tells the address. */
  private openOnceKnown(lotteryID: string): void {
    this.catalogueRuns$
      .pipe(
        filter((runs) => !runs),
        take(1),
        takeUntil(merge(pageRemoved, this.actions.pipe(ofTriggers(sessionEnds)))),
        finalize(this.util.startLoading('wait')),
      )
      .subscribe(() => {
        const lottery = this.store.selectSignal(getLotteryByID(lotteryID))();
        if (lottery) this.open(lottery);
      });
  }

  private openGamePage(lottery: Lottery, more: Partial<Lottery>): void {
    const { lotteryID, lotteryGroupID, lotteryName } = lottery;
    setLotteryDatas(lottery);
    this.store.dispatch(
      AppActions.NavPush({
        page: familyOf(lotteryGroupID).page ?? 'NewGamePage',
        param: {
          lotteryID: strToHex(lotteryID),
          lotteryGroupID: strToHex(lotteryGroupID),
          lotteryName: strToHex(lotteryName),
          ...more,
        },
      }),
    );
  }
}
