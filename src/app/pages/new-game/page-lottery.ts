import { Injectable, Signal, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { CurrentLottery, forgetLotteryDatas, getLotteryDatas, setLotteryDatas } from '../../core/current-lottery';
import { hexToStr, strToHex } from '../../core/helpers/text';
import { onPageRemoved } from '../../core/nav/page-life';
import { getLotteryName } from '../../store/selectors';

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

/** For who came by an address: the home page, and on it this lottery's. An earlier visit may have left another one stored. */
export function rebuildGamePage(store: Store, page: Record<keyof CurrentLottery, Signal<string>>): void {
  const params = { lotteryID: page.lotteryID(), lotteryGroupID: page.lotteryGroupID(), lotteryName: page.lotteryName() };
  const [lotteryID, lotteryGroupID, lotteryName] = Object.values(params).map(hexToStr);
  setLotteryDatas({ lotteryID, lotteryGroupID, lotteryName });
  store.dispatch(AppActions.NavSetPages([{ page: 'HomePage' }, { page: 'NewGamePage', params }]));
}

/** The lottery of a page: the stored one, for as long as the page stands. */
@Injectable()
export class PageLottery {
  protected readonly store = inject(Store);
  private readonly lotteryDatas = signal(getLotteryDatas());
  private readonly nameOf = this.store.selectSignal(getLotteryName);
  readonly current = computed(() => {
    const lottery = this.lotteryDatas();
    return lottery && { ...lottery, lotteryName: this.nameOf()(lottery.lotteryID, lottery.lotteryName) };
  });

  constructor() {
    onPageRemoved(() => forgetLotteryDatas(this.current()));
  }

  /** Who comes by an address alone has no lottery stored. */
  openAddress(page: AddressedPage): void {
    if (this.current()) return;
    const [lotteryID, lotteryGroupID, lotteryName] = [page.lotteryID?.(), page.lotteryGroupID?.(), page.lotteryName?.()];
    if (!lotteryID || !lotteryGroupID) {
      this.store.dispatch(AppActions.NavPop());
      return;
    }
    this.keep({ lotteryID: hexToStr(lotteryID), lotteryGroupID: hexToStr(lotteryGroupID), lotteryName: hexToStr(lotteryName ?? '') });
  }

  /** Pages above have stored theirs, and forgotten it. */
  remember(): void {
    const lottery = this.current();
    if (lottery) setLotteryDatas(lottery);
  }

  protected keep(lottery: CurrentLottery): void {
    setLotteryDatas(lottery);
    this.lotteryDatas.set(lottery);
  }
}
