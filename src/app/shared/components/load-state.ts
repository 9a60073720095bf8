import { Component, ElementRef, afterRenderEffect, computed, inject, input, viewChild } from '@angular/core';
import { Loads } from '../../core/loads';
import { askAgain } from '../ask-again';
import { IconComponent } from './icon';
import { NoDataComponent } from './no-data';

/**
 * Stands where a list or a record will be: its outline while it is on the way, a way to ask again when it couldn't be
 * had, and the page's own notice only when the server said that there is nothing. Above rows it shows only that newer
 * ones couldn't be had.
 */
@Component({
  selector: 'cc-load-state',
  imports: [IconComponent, NoDataComponent],
  template: `
    @if (load().state() === 'failed') {
      <button #again type="button" class="failed" [class.alone]="!rows().length" (click)="retry()">
        <cc-icon name="refresh" /><span>{{ load().refusal() || '获取数据失败,请稍后再试！' }}</span>
      </button>
    } @else if (!rows().length) {
      @if (load().state() === 'waiting') {
        <div class="outline" aria-hidden="true">
          @for (_ of [1, 2, 3]; track $index) {
            <div><i></i><i></i><i></i></div>
          }
        </div>
      } @else {
        <cc-no-data [message]="message()" [selectImg]="selectImg()" />
      }
    }
  `,
  styleUrl: './load-state.scss',
  host: { tabindex: '-1' },
})
export class LoadStateComponent {
  /** What is waited for, by the name of its request (`fills`). */
  readonly of = input.required<string>();
  readonly rows = input<readonly unknown[]>([]);
  readonly message = input('');
  readonly selectImg = input(false);

  private readonly loads = inject(Loads);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly again = viewChild<ElementRef<HTMLElement>>('again');
  protected readonly load = computed(() => this.loads.of(this.of()));
  private readonly askAgain = askAgain(this.load, () => this.load().state() === 'failed');

  constructor() {
    afterRenderEffect(() => {
      const again = this.again()?.nativeElement;
      if (document.activeElement === this.host) again?.focus({ preventScroll: true });
    });
  }

  protected retry(): void {
    // The button goes while it is asked for. Who goes by keyboard stays here, and has it again if that fails too.
    this.host.focus({ preventScroll: true });
    this.askAgain();
  }
}
