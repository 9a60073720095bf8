/*
 * Shows the games of one category at one platform and leads into a game. The two codes arrive as
 * inputs and go into Load, and the games come back through the store; the lobby state serves only
 * to find the category's name. Column count and notice are derived from the inputs and the list,
 * and entering a game is left to CasinoEntrance.
 */
import { Component, OnInit, computed, inject, input, linkedSignal } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../../core/dispatches';
import { sameCode } from '../../../core/helpers/numbers';
import { onPageRemoved } from '../../../core/nav/page-life';
import type { CasinoGame } from '../../../services/casino.provider';
import { IconComponent } from '../../../shared/components/icon';
import { InfiniteScrollComponent } from '../../../shared/components/infinite-scroll';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { PagesPipe } from '../../../shared/pipes/pages';
import { CasionListActions } from '../../../store/casion-list/actions';
import { CasinoEntrance } from '../../../store/game-lobby/casino-entrance';
import { NewGameLobbyActions } from '../../../store/new-game-lobby/actions';
import { getCasionListState, getNewGameLobbyState } from '../../../store/selectors';

/** The games of one category of a platform. */
@Component({
  selector: 'page-casion-list',
  imports: [IconComponent, InfiniteScrollComponent, LoadStateComponent, PageComponent, PagesPipe],
  templateUrl: './casion-list.html',
  styleUrl: './casion-list.scss',
})
export class CasionListPage implements OnInit {
  readonly casinoPfCode = input('');
  readonly casinoTypeCode = input('');
  readonly casinoTypeName = input('');
  readonly cols = input('');

  private readonly entrance = inject(CasinoEntrance);
  private readonly store = inject(Store);
  protected readonly list = this.store.selectSignal(getCasionListState);
  private readonly lobby = this.store.selectSignal(getNewGameLobbyState);
  /**
   * Looks for the platform first and then for the category within it. The lobby's name wins; the
   * one passed in serves while the lobby isn't loaded or doesn't know the codes.
   */
  protected readonly title = computed(() => {
    const hall = this.lobby().casinos.find(({ casinoPfCode }) => sameCode(casinoPfCode, this.casinoPfCode()));
    const type = hall?.casinoLobbyTypes.find(({ casinoTypeCode }) => sameCode(casinoTypeCode, this.casinoTypeCode()));
    return type?.casinoTypeName ?? this.casinoTypeName();
  });
  /**
   * Takes 1, 2 or 3 and falls back to 2: '3' gives 3, while '5' or no value gives 2. String() lets
   * a real number through as well, should one arrive in spite of the declared type.
   */
  protected readonly columns = computed(() => (['1', '2', '3'].includes(String(this.cols())) ? Number(this.cols()) : 2));
  private readonly first = computed(() => this.list().casionList[0]);
  /** The first game speaks for the category, also when it has gone. */
  protected readonly notice = linkedSignal<CasinoGame | undefined, string>({
    source: this.first,
    // Runs when the first game changes. If there is none, or it has no remake, the previous notice
    // stays: after a game with the remake 'A', an emptied list still shows 'A'. Before there was
    // any, the notice is empty.
    computation: (game, last) => game?.remake ?? last?.value ?? '',
  });

  protected readonly doRefresh = dispatches(CasionListActions.Refresher);
  protected readonly appendPage = dispatches(CasionListActions.AppendList);

  constructor() {
    onPageRemoved(() => this.store.dispatch(CasionListActions.RevertPage()));
  }

  ngOnInit(): void {
    // An address doesn't name it.
    if (!this.title()) this.store.dispatch(NewGameLobbyActions.LoadCasino());
    // Goes out whether or not the title is known, since the list needs just the two codes.
    this.store.dispatch(CasionListActions.Load({ casinoPfCode: this.casinoPfCode(), casinoTypeCode: this.casinoTypeCode() }));
  }

  protected toGame({ casinoPfCode, gameID }: CasinoGame): void {
    // With a gameID the two are joined: platform AB and game 12 make AB_12. Without one the
    // platform code alone is passed on.
    this.entrance.enterGame(gameID ? `${casinoPfCode}_${gameID}` : casinoPfCode);
  }
}
