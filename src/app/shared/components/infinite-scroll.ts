import { Component, ElementRef, afterRenderEffect, computed, inject, input, output, viewChild } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { Loads, listLoads } from '../../core/loads';
import { LoadStateComponent } from './load-state';
import { whenNear } from './when-near';

/** The end of a paged list: while it is in view, and there is more, the next page is asked for. */
@Component({
  selector: 'cc-infinite-scroll',
  imports: [IonSpinner, LoadStateComponent],
  template: `
    @if (enabled()) {
      <i #end></i>
      <cc-load-state [of]="loads()[1]" [rows]="[true]" />
      <div role="status">
        @if (next().running()) {
          <ion-spinner name="crescent" />加载中，请稍后...
        }
      </div>
    }
  `,
  styles: `
    i {
      display: block;
      height: 1px;
    }
    div {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 8px;
      font-size: 13px;
      color: var(--text-2);
    }
  `,
})
export class InfiniteScrollComponent {
  /** The list by the name of its requests (`fills`), and of lists of one kind the one that is meant. */
  readonly of = input('');
  readonly name = input<string | null>(null);
  /** There is more. */
  readonly enabled = input(false);
  /** With new ones the end lies elsewhere, or still in view. */
  readonly rows = input<unknown>();
  readonly appendPage = output();

  private readonly all = inject(Loads);
  protected readonly loads = computed(() => listLoads(this.of(), this.name()));
  private readonly first = computed(() => this.all.of(this.loads()[0]));
  protected readonly next = computed(() => this.all.of(this.loads()[1]));
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');

  constructor() {
    afterRenderEffect((onCleanup) => {
      const end = this.end();
      this.rows();
      if (!end || this.first().running() || this.next().running()) return;
      // What couldn't be had is asked for again by its button, or when the member comes back.
      let asks = this.next().state() !== 'failed';
      onCleanup(
        whenNear(end, '100px', (near) => {
          if (near && asks) this.appendPage.emit();
          asks = true;
        }),
      );
    });
  }
}
