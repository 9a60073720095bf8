import { Injectable, Signal, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { CurrentLottery, forgetLotteryDatas, getLotteryDatas, setLotteryDatas } from '../../core/current-lottery';
import { hexToStr } from '../../core/helpers/text';
import { onPageRemoved } from '../../core/nav/page-life';
import { getLotteryName } from '../../store/selectors';

/** What a page was opened with, each value in hexadecimal. */
interface AddressedPage {
  lotteryID?: Signal<string | undefined>;
  lotteryGroupID?: Signal<string | undefined>;
  lotteryName?: Signal<string | undefined>;
}

/** For who came by an address: the home page, and on it this lottery's. */
export function rebuildGamePage(store: Store, page: { lotteryID: Signal<string>; lotteryGroupID: Signal<string> }): void {
  const params = { lotteryID: page.lotteryID(), lotteryGroupID: page.lotteryGroupID() };
  store.dispatch(AppActions.NavSetPages([{ page: 'HomePage' }, { page: 'NewGamePage', params }]));
}

/** The lottery of a page: the one that it was opened for, whatever other windows have open. */
@Injectable()
export class PageLottery {
  protected readonly store = inject(Store);
  private readonly lotteryDatas = signal<CurrentLottery | null>(null);
  private readonly nameOf = this.store.selectSignal(getLotteryName);
  readonly current = computed(() => {
    const lottery = this.lotteryDatas();
    return lottery && { ...lottery, lotteryName: this.nameOf()(lottery.lotteryID, lottery.lotteryName) };
  });

  constructor() {
    onPageRemoved(() => forgetLotteryDatas(this.current()));
  }

  /** A page whose address names no lottery shows the one that was open last. */
  open(page: AddressedPage): void {
    const given = [page.lotteryID?.(), page.lotteryGroupID?.(), page.lotteryName?.()];
    const [lotteryID, lotteryGroupID, lotteryName] = given.map((hex) => hexToStr(hex ?? ''));
    const lottery = lotteryID && lotteryGroupID ? { lotteryID, lotteryGroupID, lotteryName } : getLotteryDatas();
    if (lottery) this.keep(lottery);
    else this.store.dispatch(AppActions.NavPop());
  }

  protected keep(lottery: CurrentLottery): void {
    setLotteryDatas(lottery);
    this.lotteryDatas.set(lottery);
  }
}
