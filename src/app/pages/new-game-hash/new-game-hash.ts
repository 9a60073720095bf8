/*
 * Runs the page of a game on block hashes: it settles which lottery is open, loads the coin game
 * with that ID, and lets the user select a game or copy an address. PageLottery is provided by the
 * component itself, so an instance belongs to one page. What it holds after ngOnInit has opened it
 * decides what is loaded.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../core/dispatches';
import { copyText } from '../../device/clipboard';
import { HtmlComponent } from '../../shared/components/html';
import { IconComponent } from '../../shared/components/icon';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { ScrollMenuComponent } from '../../shared/components/scroll-menu';
import { AccountActions } from '../../store/account/actions';
import { CoinGameActions } from '../../store/coin-game/actions';
import { getActiveCoinGame, getCoinGameBanner, getCoinGameOptions, getCoinGameState } from '../../store/selectors';
import { PageLottery } from '../new-game/page-lottery';

/** A game on block hashes: members bet by sending coins from their own wallets. */
@Component({
  selector: 'page-new-game-hash',
  imports: [HtmlComponent, IconComponent, LoadStateComponent, PageComponent, ScrollMenuComponent],
  providers: [PageLottery],
  templateUrl: './new-game-hash.html',
  styleUrl: './new-game-hash.scss',
})
export class NewGameHashPage implements OnInit {
  readonly lotteryID = input<string>();
  readonly lotteryGroupID = input<string>();
  readonly lotteryName = input<string>();

  private readonly owner = inject(PageLottery);
  private readonly store = inject(Store);
  /**
   * The signal itself is shared, not its value, so the template follows when the lottery changes.
   */
  protected readonly lottery = this.owner.current;
  protected readonly state = this.store.selectSignal(getCoinGameState);
  protected readonly game = this.store.selectSignal(getActiveCoinGame);
  protected readonly options = this.store.selectSignal(getCoinGameOptions);
  protected readonly banner = this.store.selectSignal(getCoinGameBanner);

  protected readonly handleSelectGame = dispatches(CoinGameActions.SelectGame);
  private readonly handleCopySuccess = dispatches(AccountActions.Copy);

  ngOnInit(): void {
    // Has to come before current is read below, as it settles the lottery from the page, which
    // hands itself over with its three inputs.
    this.owner.open(this);
    const coinID = this.lottery()?.lotteryID;
    // Without a lottery there is no ID to load by, and nothing is dispatched.
    if (coinID) this.store.dispatch(CoinGameActions.Load({ coinID }));
  }

  protected copy(address: string | null): void {
    // A null or empty address is ignored. The success action waits for the result and goes out
    // only if copyText resolves to something truthy, so a copy reported as failed isn't announced
    // as done.
    if (address) void copyText(address).then((copied) => copied && this.handleCopySuccess());
  }
}
