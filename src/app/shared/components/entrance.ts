import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { getMasterAppName } from '../../store/selectors';

/** The scene of the pages before the login. */
@Component({
  selector: 'cc-entrance',
  imports: [IonContent],
  template: `
    <ion-content [scrollY]="false">
      <div class="scene">
        <img src="assets/imgs/login/logo.png" [alt]="appName()" />
        <ng-content />
      </div>
    </ion-content>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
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
      background:
        url('/assets/imgs/login/login_bg.jpg') center / cover,
        linear-gradient(#a3242f, #5a1420);
    }
    img {
      display: block;
      height: 72px;
      margin: 0 auto;
    }
    :host ::ng-deep .btn {
      height: 48px;
      border-radius: 24px;
      color: var(--brand);
      background: linear-gradient(#fff, #fdf0f0);
    }
  `,
})
export class EntranceComponent {
  protected readonly appName = inject(Store).selectSignal(getMasterAppName);
}
