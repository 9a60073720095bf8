/*
 * Frames the content its parent projects with a close button and a scrolling area. It never hides
 * itself: the button only emits, and the panel stays until the parent reacts.
 */
import { Component, output } from '@angular/core';
import { IconComponent } from '../../shared/components/icon';

/** The panel from which another lottery is chosen. */
@Component({
  selector: 'lottery-group-modal',
  imports: [IconComponent],
  template: `
    <button type="button" class="tap" aria-label="关闭" (click)="handelHiddenLotteryModal()"><cc-icon name="close" /></button>
    <div class="groups stack"><ng-content /></div>
  `,
  host: { role: 'dialog', 'aria-label': '切换彩种' },
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: flex-end;
      height: 100%;
      padding-top: var(--ion-safe-area-top);
      background: var(--ground);
    }
    .groups {
      flex: 1;
      width: 100%;
      padding-top: 0;
      overflow-y: auto;
      overscroll-behavior: contain;
    }
  `,
})
export class LotteryGroupModalComponent {
  /**
   * Carries no value and fires for the close button alone; a choice made in the projected content
   * doesn't pass through here.
   */
  readonly toHiddenLotteryModal = output();

  protected handelHiddenLotteryModal(): void {
    this.toHiddenLotteryModal.emit();
  }
}
