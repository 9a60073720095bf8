/*
 * Shows an autoplaying `audio` element while the sound setting is on and `winPlay` is set, which a
 * win event does and a timer or `stop()` undoes.
 */
import { Component, OnDestroy, effect, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { WIN_NOTIFY_EVENT, listen } from '../core/app-events';
import { getSettingSound } from '../store/setting/selectors';

/** The sound of a win, for five seconds. */
@Component({
  selector: 'win-audio',
  template: `
    <div class="audio-voice">
      @if (sound() && winPlay()) {
        <audio src="assets/sound/win_audio.mp3" autoplay></audio>
      }
    </div>
  `,
})
export class WinAudioComponent implements OnDestroy {
  protected readonly sound = inject(Store).selectSignal(getSettingSound);
  protected readonly winPlay = signal(false);
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    listen(WIN_NOTIFY_EVENT, () => this.play());
    effect(() => {
      // Also forgets the win, so switching the sound on again doesn't resume it.
      if (!this.sound()) this.stop();
    });
  }

  ngOnDestroy(): void {
    this.stop();
  }

  private play(): void {
    // A second win within the five seconds neither restarts nor prolongs the sound.
    if (this.winPlay()) return;
    this.winPlay.set(true);
    this.timer = setTimeout(() => this.winPlay.set(false), 5000);
  }

  private stop(): void {
    clearTimeout(this.timer);
    this.winPlay.set(false);
  }
}
