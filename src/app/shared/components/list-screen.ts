import { ChangeDetectionStrategy, ChangeDetectorRef, Component, OnInit, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { Loads } from '../../core/loads';
import { onPageRemoved, onWindowBack } from '../../core/nav/page-life';
import { FilterTable, ListTable, listName, listState, today } from '../../store/list-table';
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
  /** When the server said that there is nothing. */
  notice: string;
  /** What is shown, where it isn't a field of the list. */
  rows?: readonly unknown[];
  /** The picture of chases beside it. */
  selectImg?: boolean;
}

/**
 * The page of a list or report: title, filters, rows and their end. It loads when the page opens and clears when that is
 * removed; a page opened above changes nothing. Its content are the rows; `bar`, `end` and `foot` are those of `cc-page`.
 */
@Component({
  selector: 'cc-list-screen',
  imports: [InfiniteScrollComponent, ListFiltersComponent, LoadStateComponent, PageComponent],
  templateUrl: './list-screen.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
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

  /** The dates with which it was opened. None before it has loaded, or where a tab is loaded by its page. */
  private opened?: object;

  constructor() {
    onWindowBack(() => this.followDay());
    // The rows are drawn by the page around it.
    const page = inject(ChangeDetectorRef, { skipSelf: true });
    onPageRemoved(() => {
      page.detach();
      if (this.opened) this.store.dispatch(this.list().reset(undefined));
    });
  }

  ngOnInit(): void {
    if (!this.tab()) this.load();
  }

  private load(): void {
    const { load, opens = today } = this.list();
    this.opened = opens();
    this.store.dispatch(load(undefined));
  }

  /** Whoever has chosen no other dates means today's, also where the page has stood overnight. */
  private followDay(): void {
    if (!this.opened) return;
    const { opens = today } = this.list();
    const state = this.state() as Record<string, unknown>;
    const opened = Object.entries(this.opened);
    const isOver = JSON.stringify(opened) !== JSON.stringify(Object.entries(opens()));
    if (opened.length && isOver && opened.every(([field, value]) => state[field] === value)) this.load();
  }

  protected refresh(): void {
    this.store.dispatch(this.list().refresh!(undefined));
    this.followDay();
  }

  protected next(): void {
    this.store.dispatch(this.list().next(undefined));
  }
}
