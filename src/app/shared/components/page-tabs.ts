import {
  ChangeDetectionStrategy,
  Component,
  ComponentRef,
  ElementRef,
  OnDestroy,
  OnInit,
  ViewContainerRef,
  effect,
  inject,
  input,
  untracked,
  viewChild,
} from '@angular/core';
import { pageLoaders } from '../../core/nav/page-loaders';
import type { PageName } from '../../core/nav/page-table';

type Moment = 'ionViewWillEnter' | 'ionViewDidEnter' | 'ionViewWillLeave' | 'ionViewDidLeave';
const moments: Moment[] = ['ionViewWillEnter', 'ionViewDidEnter', 'ionViewWillLeave', 'ionViewDidLeave'];

type Tab = ComponentRef<Partial<Record<Moment, () => void>>>;

/**
 * Pages inside a page: each is created when it is first chosen and lives as long as the page around it. They are told
 * of the same moments as pages on the stack: when they are chosen or left, and when the page around them is.
 */
@Component({
  selector: 'cc-page-tabs',
  template: '<ng-container #place />',
  changeDetection: ChangeDetectionStrategy.OnPush,
  styles: ':host { display: block; position: relative; flex: 1; min-height: 0; }',
})
export class PageTabsComponent implements OnInit, OnDestroy {
  readonly pages = input.required<readonly PageName[]>();
  readonly selected = input(0);

  private readonly place = viewChild.required('place', { read: ViewContainerRef });
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly tabs = new Map<PageName, Tab>();
  private readonly stops = new AbortController();
  private shown: Tab | null = null;
  private wanted?: PageName;
  private outerShown = false;

  constructor() {
    effect(() => {
      const page = this.pages()[this.selected()];
      if (page) untracked(() => void this.show(page));
    });
  }

  ngOnInit(): void {
    const outer = this.host.closest('.ion-page');
    for (const moment of moments) outer?.addEventListener(moment, () => this.outerMoment(moment), { signal: this.stops.signal });
  }

  ngOnDestroy(): void {
    this.stops.abort();
  }

  private async show(page: PageName): Promise<void> {
    this.wanted = page;
    const next = this.tabs.get(page) ?? (await this.create(page));
    // Another may have been chosen while this one's code was loading.
    if (!next || this.wanted !== page || next === this.shown || this.stops.signal.aborted) return;
    const last = this.shown;
    this.shown = next;
    if (last) {
      tell(last, 'ionViewWillLeave', 'ionViewDidLeave');
      element(last).classList.add('ion-page-hidden');
    }
    element(next).classList.remove('ion-page-hidden');
    if (this.outerShown) tell(next, 'ionViewWillEnter', 'ionViewDidEnter');
  }

  private async create(page: PageName): Promise<Tab | null> {
    const component = await pageLoaders[page]?.();
    if (!component || this.stops.signal.aborted) return null;
    const known = this.tabs.get(page);
    if (known) return known;
    const tab = this.place().createComponent(component) as Tab;
    element(tab).classList.add('ion-page', 'ion-page-hidden');
    this.tabs.set(page, tab);
    return tab;
  }

  private outerMoment(moment: Moment): void {
    if (moment === 'ionViewWillEnter') this.outerShown = true;
    if (moment === 'ionViewWillLeave') this.outerShown = false;
    if (this.shown) tell(this.shown, moment);
  }
}

const element = (tab: Tab) => tab.location.nativeElement as HTMLElement;

function tell(tab: Tab, ...what: Moment[]): void {
  for (const moment of what) {
    tab.instance[moment]?.();
    // For page tabs inside this one.
    element(tab).dispatchEvent(new CustomEvent(moment));
  }
  tab.changeDetectorRef.markForCheck();
}
