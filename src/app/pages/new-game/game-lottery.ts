import { Injectable, Provider, Signal, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { AppEvents, GAME_SELECT_EVENT } from '../../core/app-events';
import { CurrentLottery, forgetLotteryDatas, getLotteryDatas, setLotteryDatas } from '../../core/current-lottery';
import { hexToStr, strToHex } from '../../core/helpers/text';
import { onPageRemoved } from '../../core/nav/page-life';
import { FdGameActions } from '../../store/fd-game/actions';
import { GameActions } from '../../store/game/actions';
import { OpenCodeDetailActions } from '../../store/open-code-detail/actions';
import { OpenCodeTrendActions } from '../../store/open-code-trend/actions';
import { OrderRequestActions } from '../../store/order-requests/actions';

/** What a page was given by its address, each value in hexadecimal. */
interface AddressedPage {
  lotteryID?: Signal<string | undefined>;
  lotteryGroupID?: Signal<string | undefined>;
  lotteryName?: Signal<string | undefined>;
}

export const toAddress = ({ lotteryID, lotteryGroupID, lotteryName }: CurrentLottery) => ({
  lotteryID: strToHex(lotteryID),
  lotteryGroupID: strToHex(lotteryGroupID),
  lotteryName: strToHex(lotteryName),
});

/** The lottery of a game page. The page owns it, and its tabs take it from here. */
@Injectable()
export class GameLottery {
  private readonly events = inject(AppEvents);
  private readonly store = inject(Store);
  private readonly lotteryDatas = signal(getLotteryDatas());
  readonly current = this.lotteryDatas.asReadonly();

  constructor() {
    onPageRemoved(() => {
      this.store.dispatch(GameActions.RestPage());
      this.store.dispatch(OrderRequestActions.ResetOrders());
      this.store.dispatch(FdGameActions.RestPage());
      this.store.dispatch(OpenCodeTrendActions.RevertPage());
      this.store.dispatch(OpenCodeDetailActions.RevertPage());
      this.store.dispatch({ type: '[order-hist] Revert Page' });
      forgetLotteryDatas(this.current());
    });
  }

  /** Who comes by an address alone has no lottery stored. */
  openAddress(page: AddressedPage): void {
    if (this.current()) return;
    const [lotteryID, lotteryGroupID, lotteryName] = [page.lotteryID?.(), page.lotteryGroupID?.(), page.lotteryName?.()];
    if (!lotteryID || !lotteryGroupID) {
      this.store.dispatch(AppActions.NavPop());
      return;
    }
    const named = { lotteryID: hexToStr(lotteryID), lotteryGroupID: hexToStr(lotteryGroupID), lotteryName: hexToStr(lotteryName ?? '') };
    this.keep(named);
  }

  /** Pages above have stored theirs, and forgotten it. */
  remember(): void {
    const lottery = this.current();
    if (lottery) setLotteryDatas(lottery);
  }

  /** Only the tab that is shown loads the new lottery at once. */
  select(lottery: CurrentLottery, shownTab: number): void {
    this.keep(lottery);
    this.events.publish(GAME_SELECT_EVENT, { ...lottery, index: shownTab });
    this.store.dispatch(OrderRequestActions.ResetOrders());
    this.store.dispatch(GameActions.UpdateAutoPlay(false));
  }

  private keep(lottery: CurrentLottery): void {
    setLotteryDatas(lottery);
    this.lotteryDatas.set(lottery);
  }
}

/** For the `providers` of a tab: that of the page around it, or one of its own when it was opened by its address. */
export const gameLotteryOfTab: Provider = {
  provide: GameLottery,
  useFactory: () => inject(GameLottery, { optional: true, skipSelf: true }) ?? new GameLottery(),
};
