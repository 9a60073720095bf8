import { ChangeDetectionStrategy, Component, input, signal } from '@angular/core';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';

const PORTION = 100;

/**
 * The end of a list that came in one piece: says how many of its rows are drawn, and draws more when the member gets near.
 * Thousands at once would stop a cheap phone for many seconds.
 */
@Component({
  selector: 'cc-more',
  imports: [IonInfiniteScroll],
  template: '<ion-infinite-scroll threshold="1200px" [disabled]="drawn() >= (of()?.length ?? 0)" (ionInfinite)="draw($event)" />',
  changeDetection: ChangeDetectionStrategy.OnPush,
  styles: `
    :host {
      display: contents;
    }
    ion-infinite-scroll {
      grid-column: 1 / -1;
      /* Without a height it never asks. */
      height: 1px;
    }
  `,
})
export class MoreComponent {
  readonly of = input.required<readonly unknown[] | null | undefined>();
  readonly drawn = signal(PORTION);

  protected draw(event: Event): void {
    this.drawn.update((drawn) => drawn + PORTION);
    void (event.target as HTMLIonInfiniteScrollElement).complete();
  }
}
