/*
 * Shows the remaining time that countdown events bring, and plays a sound when one second is left.
 * Each event sets a signal whose text is split at the colons into boxes. The event for the last
 * second also sets an autoplay flag in the store, which a timer takes back after five seconds. The
 * audio element exists only while both that flag and the sound setting are on.
 */
import { Component, DestroyRef, ElementRef, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { timer } from 'rxjs';
import { ISSUE_COUNTDOWN_EVENT, listen } from '../../../core/app-events';
import { dispatches } from '../../../core/dispatches';
import { GameActions } from '../../../store/game/actions';
import { getGameAutoPlay, getSettingSound } from '../../../store/selectors';

/** The sound of a closing issue may last so long. */
const SOUND = 5000;

/** How long the open issue can be bet on; its last second is heard. */
@Component({
  selector: 'new-game-issue-time',
  template: `
    @for (field of fields(); track $index) {
      @if ($index) {
        <i>:</i>
      }
      <b>{{ field }}</b>
    }
    @if (sounds()) {
      <audio src="assets/sound/guoan.mp3" autoplay></audio>
    }
  `,
  host: { role: 'timer' },
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: flex-end;
      gap: 3px;
    }
    i {
      font-style: normal;
      font-weight: 600;
    }
    b {
      display: grid;
      place-items: center;
      min-width: 30px;
      height: 30px;
      padding: 0 4px;
      font-size: 16px;
      /* The colour and its corners are the picture's: it may not have come. */
      border-radius: 21%;
      background: var(--quiet) url('/assets/imgs/new-lobby/lottery_time.png') center / 100% 100%;
    }
  `,
})
export class NewGameIssueTimeComponent {
  /** False while the clock still runs for the lottery before. */
  readonly isOwn = input(true);

  private readonly store = inject(Store);
  private readonly destroyed = inject(DestroyRef);
  private readonly sound = this.store.selectSignal(getSettingSound);
  private readonly autoPlay = this.store.selectSignal(getGameAutoPlay);
  private readonly displayTime = signal('::');
  /**
   * '100:00:01' gives 100, 00 and 01; the placeholder '::' gives three empty fields, so the boxes
   * and colons stay in place.
   */
  protected readonly fields = computed(() => (this.isOwn() ? this.displayTime() : '::').split(':'));
  protected readonly sounds = computed(() => this.sound() && this.autoPlay());
  private readonly handleSetAudioPlay = dispatches(GameActions.UpdateAutoPlay);

  constructor() {
    // Taken here because inject() needs the constructor's injection context, which the later event
    // callback does not have.
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    listen(ISSUE_COUNTDOWN_EVENT, ({ displayTime }) => {
      this.displayTime.set(displayTime);
      // The clock goes on beneath other pages, where its sound would mean nothing.
      if (displayTime === '00:00:01' && this.isOwn() && !host.closest('.ion-page-hidden')) this.closing();
    });
    // The timer in closing() is cancelled with the component, so without this the flag would stay
    // true in the store.
    this.destroyed.onDestroy(() => this.handleSetAudioPlay(false));
  }

  private closing(): void {
    this.handleSetAudioPlay(true);
    // The DestroyRef is handed over because this runs outside an injection context.
    timer(SOUND)
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(() => this.handleSetAudioPlay(false));
  }
}
