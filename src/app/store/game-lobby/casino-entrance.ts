import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { finalize, takeUntil, timeout, timer } from 'rxjs';
import { AppActions } from '../../core/app-actions';
import { HTTP_TIMEOUT } from '../../core/constants';
import { UtilProvider } from '../../core/util.provider';
import { inSteps } from '../../device/within';
import { CasinoProvider, LobbyPlatform } from '../../services/casino.provider';
import { ofTriggers, sessionEnds } from '../request';
import { GameLobbyActions } from './actions';

/** How long the game of a stored address has before the next address is made: one may end the other. */
const FIRST_STEPS = 8000;

/** The way into the games of outside platforms. */
@Injectable({ providedIn: 'root' })
export class CasinoEntrance {
  private readonly actions = inject(Actions);
  private readonly casinoProvider = inject(CasinoProvider);
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);

  /** A platform by its code, or one of its games: the code, "_" and the game's id. */
  enterGame(target: string): void {
    const send = this.util.isNative() ? null : this.util.openWindow('#/casion-loading');
    // A window of the game's own waits for it by itself.
    const release = send ? () => undefined : this.util.startLoading();
    this.casinoProvider
      .connectCasino(target)
      .pipe(timeout(HTTP_TIMEOUT, inSteps), takeUntil(this.sessionEnd()), finalize(release))
      .subscribe({
        next: ({ success, items }) => {
          if (!success || !items?.connectURL) return;
          if (send) send(items.connectURL);
          else this.util.toBrowserBlank(items.connectURL);
        },
        error: (error: unknown) => {
          if (!send) this.store.dispatch(AppActions.HandleError(error));
        },
      });
  }

  /** The stored address opens at once, and only once: a new one takes its place. */
  enterPlatform({ casinoCode, casinoURL }: LobbyPlatform, lobbyType: number): void {
    if (!casinoURL) {
      this.enterGame(casinoCode);
      return;
    }
    this.util.toBrowserBlank(casinoURL);
    timer(FIRST_STEPS)
      .pipe(takeUntil(this.sessionEnd()))
      .subscribe(() => this.store.dispatch(GameLobbyActions.EnterGame({ casinoCode, lobbyType })));
  }

  private sessionEnd() {
    return this.actions.pipe(ofTriggers(sessionEnds));
  }
}
