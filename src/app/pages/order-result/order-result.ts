import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { dispatches } from '../../core/dispatches';
import { hexToStr } from '../../core/helpers/text';
import { IconComponent } from '../../shared/components/icon';
import { PageComponent } from '../../shared/components/page';
import { getFdGameLottery, getGameLottery, getLotteryName } from '../../store/selectors';
import { rebuildGamePage } from '../new-game/page-lottery';

/** Tells that a bet was placed; all of it stands in the address. */
@Component({
  selector: 'page-order-result',
  imports: [IconComponent, PageComponent],
  template: `
    <cc-page title="投注结果" [wayBack]="normal ? undefined : setPageShoppingCarPage">
      <div class="stack">
        @if (redPacket() === 0) {
          <div class="banner"><cc-icon name="check" />恭喜您，投注成功！</div>
        } @else if (redPacket() > 0) {
          <div class="banner"><img src="assets/imgs/red-packet/opened.png" alt="红包" /></div>
        }
        <div class="card rows">
          <p>彩&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;种：{{ name() }}</p>
          <p>期&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;号：第 {{ issueNO() }} 期</p>
          <p>投注金额：{{ totalBetAmount() }} 元</p>
        </div>
        <button type="button" class="btn quiet wide" (click)="toOrderHistPage()">查看投注记录</button>
        <button type="button" class="btn wide" (click)="popGamePage()">继续购彩</button>
      </div>
    </cc-page>
  `,
  styles: `
    .banner {
      display: grid;
      justify-items: center;
      gap: 12px;
      padding: 24px 0 12px;
      font-size: 18px;
      font-weight: 600;
    }
    .banner cc-icon {
      width: 64px;
      height: 64px;
      padding: 14px;
      border-radius: 50%;
      color: #fff;
      background: var(--ok);
    }
    .banner img {
      height: 96px;
    }
    p {
      margin: 0;
      padding: 14px 0;
    }
  `,
})
export class OrderResultPage {
  // Those that name the lottery are in hexadecimal.
  readonly lotteryID = input('');
  readonly lotteryName = input('');
  readonly lotteryGroupID = input('');
  readonly issueNO = input('');
  readonly totalBetAmount = input('');
  readonly redPacketAmount = input<string | number>('');

  private readonly store = inject(Store);
  private readonly nameOf = this.store.selectSignal(getLotteryName);
  protected readonly name = computed(() => this.nameOf()(hexToStr(this.lotteryID()), hexToStr(this.lotteryName())));
  protected readonly redPacket = computed(() => (this.redPacketAmount() === '' ? NaN : Number(this.redPacketAmount())));
  /** A game page lies beneath. */
  protected readonly normal = [getGameLottery, getFdGameLottery].some((lottery) => this.store.selectSignal(lottery)() !== null);

  protected readonly toOrderHistPage = dispatches(() => AppActions.NavPush({ page: 'OrderHistPage' }));

  protected popGamePage(): void {
    if (this.normal) this.store.dispatch(AppActions.NavPop('NewGamePage'));
    else this.setPageShoppingCarPage();
  }

  protected readonly setPageShoppingCarPage = (): void => {
    rebuildGamePage(this.store, this);
  };
}
