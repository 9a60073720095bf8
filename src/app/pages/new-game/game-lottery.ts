import { Injectable, Provider, inject } from '@angular/core';
import { AppEvents, GAME_SELECT_EVENT, NAV_PARAMS_EVENT } from '../../core/app-events';
import { CurrentLottery, toAddress } from '../../core/current-lottery';
import { onPageRemoved } from '../../core/nav/page-life';
import { FdGameActions } from '../../store/fd-game/actions';
import { GameActions } from '../../store/game/actions';
import { OpenCodeDetailActions } from '../../store/open-code-detail/actions';
import { OpenCodeTrendActions } from '../../store/open-code-trend/actions';
import { OrderHistActions } from '../../store/order-hist/actions';
import { OrderRequestActions } from '../../store/order-requests/actions';
import { PageLottery } from './page-lottery';

/** The lottery of a game page. The page owns it, and its tabs take it from here. */
@Injectable()
export class GameLottery extends PageLottery {
  private readonly events = inject(AppEvents);

  constructor() {
    super();
    onPageRemoved(() => {
      this.store.dispatch(GameActions.RestPage());
      this.store.dispatch(OrderRequestActions.ResetOrders());
      this.store.dispatch(FdGameActions.RestPage());
      this.store.dispatch(OpenCodeTrendActions.RevertPage());
      this.store.dispatch(OpenCodeDetailActions.RevertPage());
      this.store.dispatch(OrderHistActions.RevertPage());
    });
  }

  /** Only the tab that is shown loads the new lottery at once. */
  select(lottery: CurrentLottery, shownTab: number): void {
    this.keep(lottery);
    this.events.publish(NAV_PARAMS_EVENT, toAddress(lottery));
    this.events.publish(GAME_SELECT_EVENT, { ...lottery, index: shownTab });
    this.store.dispatch(OrderRequestActions.ResetOrders());
    this.store.dispatch(GameActions.UpdateAutoPlay(false));
  }
}

/** For the `providers` of a tab: that of the page around it, or one of its own when it was opened by its address. */
export const gameLotteryOfTab: Provider = {
  provide: GameLottery,
  useFactory: () => inject(GameLottery, { optional: true, skipSelf: true }) ?? new GameLottery(),
};
