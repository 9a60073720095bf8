import { ChangeDetectorRef, Component, OnInit, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { Loads } from '../../core/loads';
import { onPageRemoved, renewOnceOver } from '../../core/nav/page-life';
import { FilterTable, ListTable, isOver, listName, listState } from '../../store/list-table';
import type { Paging } from '../../store/paged-rows';
import { InfiniteScrollComponent } from './infinite-scroll';
import { Filter, ListFiltersComponent } from './list-filters';
import { LoadStateComponent } from './load-state';
import { PageComponent } from './page';

/** What is special about the page of a list or report; its rows are the page's own. */
export interface ListScreen<S> {
  /** A `ListTable` or `ReportTable`. */
  list: FilterTable<S>;
  title?: string;
  filters: readonly (readonly Filter<S>[])[];
  /** When the server said that there is nothing, where it isn't told as in most lists. */
  notice?: string;
  /** What is shown, where it isn't a field of the list. */
  rows?: readonly unknown[];
  /** The picture of chases beside it. */
  selectImg?: boolean;
}

/**
 * The page of a list or report: title, filters, rows and their end. It loads when the page opens and clears when that is
 * removed; a page opened above changes nothing. Its content are the rows; `bar`, `end` and `foot` are those of `cc-page`.
 * Rows that have a number are tracked by it, not by `$index`: so new ones move none from under eye or finger.
 */
@Component({
  selector: 'cc-list-screen',
  imports: [InfiniteScrollComponent, ListFiltersComponent, LoadStateComponent, PageComponent],
  templateUrl: './list-screen.html',
  styles: ':host { display: contents; }',
})
export class ListScreenComponent<S> implements OnInit {
  readonly screen = input.required<ListScreen<S>>();
  /** A tab under another page's title bar says itself when to load, and who clears. */
  readonly tab = input(false);

  private readonly loads = inject(Loads);
  private readonly store = inject(Store);
  protected readonly list = computed(() => this.screen().list as ListTable<S>);
  protected readonly name = computed(() => listName(this.list()));
  protected readonly state = computed(() => this.store.selectSignal(listState(this.list()))() as S & Partial<Paging>);
  protected readonly outdated = computed(() => this.loads.of(this.name()).outdated());
  protected readonly rows = computed(() =>
    this.outdated() ? [] : (this.screen().rows ?? (this.state()[this.list().rows] as readonly unknown[])),
  );
  protected readonly paged = computed(() => 'next' in this.list());
  protected readonly ready = computed(() => this.list().ready?.(this.state()) ?? true);

  /** Not before it has loaded, nor where a tab is loaded and cleared by its page. */
  private clears = false;

  constructor() {
    renewOnceOver(
      () => isOver(this.list(), this.state()),
      () => this.load(),
    );
    // The rows are drawn by the page around it.
    const page = inject(ChangeDetectorRef, { skipSelf: true });
    onPageRemoved(() => {
      page.detach();
      if (this.clears) this.store.dispatch(this.list().reset(undefined));
    });
  }

  ngOnInit(): void {
    if (this.tab()) return;
    this.clears = true;
    this.load();
  }

  private load(): void {
    this.store.dispatch(this.list().load(undefined));
  }

  protected refresh(): void {
    this.store.dispatch(this.list().refresh!(undefined));
    if (isOver(this.list(), this.state())) this.load();
  }

  protected next(): void {
    this.store.dispatch(this.list().next(undefined));
  }
}
