/*
 * Gives the pages before the login their background, logo and scrolling, with the page's own form
 * projected below the logo. Keydowns bubble from the focused element to the host, where `pressed`
 * sorts out the Enters that count and emits `enter`. What is then sent is up to the page.
 */
import { Component, inject, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Store } from '@ngrx/store';
import { isComposed } from '../../core/helpers/focus';
import { nameWindow } from '../../core/window-name';
import { getMasterAppName } from '../../store/selectors';

/** The scene of the pages before the login. */
@Component({
  selector: 'cc-entrance',
  imports: [IonContent],
  template: `
    <ion-content [forceOverscroll]="false">
      <!-- A click beside the fields leaves the focus on the page, where Enter is heard. -->
      <div class="scene" tabindex="-1">
        <img src="assets/imgs/login/logo.png" [alt]="appName()" />
        <ng-content />
      </div>
    </ion-content>
  `,
  host: { '(keydown.enter)': 'pressed($event)' },
  styles: `
    :host {
      display: contents;
    }
    .scene {
      display: flex;
      flex-direction: column;
      gap: 16px;
      min-height: 100%;
      padding: calc(48px + env(safe-area-inset-top)) 20px 20px;
      outline: none;
      background:
        url('/assets/imgs/login/login_bg.jpg') center / cover,
        linear-gradient(#a3242f, #5a1420);
    }
    img {
      display: block;
      height: 72px;
      margin: 0 auto;
    }
    /* Beside a keyboard there is room for the form alone. */
    @container app (height < 400px) {
      .scene {
        gap: 4px;
        padding-block: 8px;
      }
      img,
      :host ::ng-deep h1 {
        display: none;
      }
    }
    :host ::ng-deep .btn {
      height: 48px;
      border-radius: 24px;
      color: var(--brand-text);
      background: linear-gradient(#fff, #fdf0f0);
    }
  `,
})
export class EntranceComponent {
  /** The Enter key, anywhere on the page. */
  readonly enter = output();
  /**
   * A signal, so the logo's `alt` text follows the store when the name arrives or changes.
   */
  protected readonly appName = inject(Store).selectSignal(getMasterAppName);

  constructor() {
    // Runs once for each scene created, not again when a page that was kept is returned to.
    nameWindow('');
  }

  /** Not the Enter that presses a button. */
  protected pressed(event: Event): void {
    // The target is the element with the focus, not the host that listens.
    const { repeat, target } = event as KeyboardEvent;
    // An Enter that ends a composition only accepts the text, and a key held down would emit over
    // and over. On a button the browser makes a click of Enter, so emitting as well would act
    // twice.
    if (!isComposed(event as KeyboardEvent) && !repeat && !(target instanceof HTMLButtonElement)) this.enter.emit();
  }
}
