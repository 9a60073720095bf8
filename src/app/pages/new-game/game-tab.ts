import { Directive, OnInit, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { GAME_SELECT_EVENT, listen } from '../../core/app-events';
import { isInTab } from '../../shared/components/page-tabs';
import { GameLottery } from './game-lottery';

/** A tab of the game page. Opened by its address it is a page of its own. */
@Directive()
export abstract class GameTab implements OnInit {
  readonly lotteryID = input<string>();
  readonly lotteryGroupID = input<string>();
  readonly lotteryName = input<string>();

  protected readonly store = inject(Store);
  private readonly owner = inject(GameLottery);
  protected readonly alone = !isInTab();
  protected readonly lottery = this.owner.current;
  /** Its place among the tabs. */
  protected abstract readonly index: number;

  constructor() {
    listen(GAME_SELECT_EVENT, ({ index }) => {
      if (index === this.index) this.load();
    });
  }

  ngOnInit(): void {
    if (this.alone) this.owner.open(this);
  }

  ionViewWillEnter(): void {
    this.load();
  }

  /** Asks for what it shows of the lottery. */
  protected abstract load(): void;
}
