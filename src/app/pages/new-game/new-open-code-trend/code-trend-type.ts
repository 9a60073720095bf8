import { ChangeDetectionStrategy, Component, ElementRef, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { IconComponent } from '../../../shared/components/icon';
import { AppActions } from '../../../store/app/actions';
import { OpenCodeTrendActions } from '../../../store/open-code-trend/actions';
import { getActiveTrendOption, getOpenCodeTrendTrendConfigs } from '../../../store/selectors';

/** The window in which a trend table is chosen. */
@Component({
  selector: 'page-code-trend-type',
  imports: [IconComponent],
  template: `
    <section class="card" role="dialog" aria-label="选择走势">
      <button type="button" class="close" aria-label="关闭" (click)="close()"><cc-icon name="close" /></button>
      @for (group of groups(); track group.name) {
        <h2>{{ group.name }}：</h2>
        <div class="tiles">
          @for (option of group.items; track option.code) {
            <button
              type="button"
              [class.on]="option.code === active()?.code"
              [class.long]="option.name.length > 2"
              (click)="handleTrendSelectCode(option.code)"
            >
              {{ option.name }}
            </button>
          }
        </div>
      }
    </section>
  `,
  styleUrl: './code-trend-type.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CodeTrendTypePage {
  private readonly store = inject(Store);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly groups = this.store.selectSignal(getOpenCodeTrendTrendConfigs);
  protected readonly active = this.store.selectSignal(getActiveTrendOption);

  protected handleTrendSelectCode(code: number): void {
    this.store.dispatch(OpenCodeTrendActions.SelectTrendType(code));
    this.close();
  }

  /** Opened by its address it is a page of the stack. */
  protected close(): void {
    this.store.dispatch(this.host.closest('ion-modal') ? AppActions.ModalDismiss() : AppActions.NavPop());
  }
}
