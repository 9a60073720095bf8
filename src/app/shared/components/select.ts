import { Component, Injector, booleanAttribute, computed, effect, inject, input, output } from '@angular/core';
import { ActionSheetController } from '@ionic/angular/action-sheet-controller';
import { Store } from '@ngrx/store';
import { LoadingOverlay } from '../../core/loading-overlay';
import type { Option } from '../../core/option';
import { MasterActions } from '../../store/master/actions';
import { IconComponent } from './icon';

/** One choice out of a list, made in an action sheet. Only the member's own choice is reported. */
@Component({
  selector: 'cc-select',
  imports: [IconComponent],
  template: `
    <button type="button" [disabled]="disabled()" [attr.aria-label]="label()" [attr.aria-description]="shown()" (click)="open()">
      <span class="cut" [class.placeholder]="!chosen()">{{ shown() }}</span>
      <cc-icon class="faint" name="down" size="14" />
    </button>
  `,
  styles: `
    :host {
      display: block;
      min-width: 0;
    }
    button {
      display: flex;
      align-items: center;
      gap: 4px;
      width: 100%;
      min-height: 44px;
      text-align: left;
    }
    /* In a form the arrow stands at the row's end, and what was chosen can be read whole: a card by its last digits. */
    :host-context(.field) span {
      flex: 1;
      padding: 7px 0;
      line-height: 1.4;
      white-space: normal;
      overflow-wrap: anywhere;
    }
    @media (max-width: 350px) {
      button {
        gap: 2px;
      }
    }
    .placeholder {
      color: var(--placeholder);
    }
  `,
})
export class SelectComponent<V extends string | number> {
  readonly options = input<readonly Option<V>[]>([]);
  readonly value = input<V | null>();
  readonly placeholder = input('请选择');
  readonly label = input('');
  /** For what another choice has to come before; options that are on their way are seen arriving. */
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly choose = output<V>();

  private readonly injector = inject(Injector);
  private readonly overlay = inject(LoadingOverlay);
  private readonly sheets = inject(ActionSheetController);
  private readonly store = inject(Store);
  /** By their texts: an empty one can be a choice, nothing can't. */
  protected readonly chosen = computed(() => this.options().find(({ value }) => String(value) === String(this.value() ?? undefined)));
  protected readonly shown = computed(() => this.chosen()?.name ?? this.placeholder());

  private readonly buttons = computed(() => [
    ...this.options().map((option) => ({
      text: option.name,
      cssClass: option === this.chosen() ? 'chosen' : '',
      handler: () => this.choose.emit(option.value),
    })),
    { text: '取消', role: 'cancel' },
  ]);

  protected async open(): Promise<void> {
    this.store.dispatch(MasterActions.OpenChoice());
    const sheet = await this.overlay.opens(this.sheets.create({ header: this.label() || undefined, buttons: this.buttons() }));
    // On a slow line options may arrive while it stands open. Once there is a choice, none moves under the finger.
    const follow = effect(
      () => {
        const buttons = this.buttons();
        if (sheet.buttons.length < 3) sheet.buttons = buttons;
      },
      { injector: this.injector },
    );
    void sheet.onWillDismiss().then(() => follow.destroy());
    const toChosen = () => sheet.querySelector('.chosen')?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
    sheet.addEventListener('didPresent', toChosen, { once: true });
  }
}
