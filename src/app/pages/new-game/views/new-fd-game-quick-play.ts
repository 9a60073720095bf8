/*
 * Shows a button that leads to the page of quick picks, but only for plays that allow them. The
 * play's id alone decides: one computed value governs both the button and the boolean sent to the
 * parent, so the two agree. A press dispatches a navigation action and changes nothing here.
 */
import { Component, computed, effect, inject, input, output } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { strToHex } from '../../../core/helpers/text';
import { isFdMultiPick } from '../../../rules/chip/count';
import { IconComponent } from '../../../shared/components/icon';

/** Leads to the numbers that are picked together. */
@Component({
  selector: 'new-fd-game-quick-play',
  imports: [IconComponent],
  template: `
    @if (shown()) {
      <button type="button" (click)="open()">快捷玩法<cc-icon name="down" /></button>
    }
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 4px;
      width: 100%;
      height: 44px;
      color: var(--text-2);
      border-bottom: 1px solid var(--line);
    }
  `,
})
export class NewFdGameQuickPlayComponent {
  readonly activeGameID = input<string | null>();
  /** Whether there is something to pick so. */
  readonly isShowSign = output<boolean>();

  private readonly store = inject(Store);
  /** Of the plays whose items are combined, only 六肖 has sets that make sense. */
  protected readonly shown = computed(() => {
    const gameID = this.activeGameID();
    // A missing or empty id gives false; 'liuxiao' passes before isFdMultiPick is asked, so that
    // answer does not matter for it.
    return !!gameID && (gameID === 'liuxiao' || !isFdMultiPick(gameID));
  });

  constructor() {
    // Emits once at the start and then only when the boolean flips, so a switch between two plays
    // that both show the button emits nothing.
    effect(() => this.isShowSign.emit(this.shown()));
  }

  protected open(): void {
    const gameID = strToHex(this.activeGameID() ?? '');
    this.store.dispatch(
      AppActions.NavModal({ page: 'FdGameQuickPlayContentPage', param: { gameID }, opts: { cssClass: 'inset-modal-fd' } }),
    );
  }
}
