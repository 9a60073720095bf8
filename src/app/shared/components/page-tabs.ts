import {
  Component,
  ComponentRef,
  ElementRef,
  OnDestroy,
  OnInit,
  Type,
  ViewContainerRef,
  effect,
  inject,
  input,
  model,
  untracked,
  viewChild,
} from '@angular/core';
import { Store } from '@ngrx/store';
import { notOpenYet, showError } from '../../core/app-actions';
import { orReload } from '../../core/helpers/code';
import { LoadingOverlay } from '../../core/loading-overlay';
import { PageCode } from '../../core/nav/page-code';
import { onPageRemoved } from '../../core/nav/page-life';
import type { PageName } from '../../core/nav/page-table';
import { isInUse } from '../../core/open-windows';

type Moment = 'ionViewWillEnter' | 'ionViewDidEnter' | 'ionViewWillLeave' | 'ionViewDidLeave';
const moments: Moment[] = ['ionViewWillEnter', 'ionViewDidEnter', 'ionViewWillLeave', 'ionViewDidLeave'];

type Tab = ComponentRef<Partial<Record<Moment, () => void>>>;

export interface TabPage {
  page: PageName;
  params?: Record<string, unknown>;
}

/** Chosen when not even the first page could be had: each button asks for its own again. */
const NONE = -1;
const SWIPE = 60;
const SLIDE = { duration: 250, easing: 'ease-out' };

/**
 * Pages inside a page: each is created when it is first chosen and lives as long as the page around it. They are told
 * of the same moments as pages on the stack: when they are chosen or left, and when the page around them is.
 */
@Component({
  selector: 'cc-page-tabs',
  template: '<ng-container #place />',
  styles: ':host { display: block; position: relative; flex: 1; min-height: 0; overflow: hidden; }',
})
export class PageTabsComponent implements OnInit, OnDestroy {
  readonly pages = input.required<readonly (PageName | TabPage)[]>();
  readonly selected = model(0);
  /** A swipe leads to the neighbour, and the pages slide. */
  readonly swipeable = input(false);

  private readonly place = viewChild.required('place', { read: ViewContainerRef });
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly code = inject(PageCode);
  private readonly overlay = inject(LoadingOverlay);
  private readonly store = inject(Store);
  private readonly tabs = new Map<number, Tab>();
  private readonly stops = new AbortController();
  private shown: Tab | null = null;
  private shownIndex = 0;
  /** None once the page around goes: one that is created then would never be drawn. */
  private wanted?: number;
  /** What the page around was told last. */
  private outer?: Moment;
  private touch?: Touch;

  constructor() {
    onPageRemoved(() => (this.wanted = undefined));
    effect(() => {
      const index = this.selected();
      if (this.pages()[index]) untracked(() => void this.show(index));
    });
  }

  ngOnInit(): void {
    const { signal } = this.stops;
    const outer = this.host.closest('.ion-page');
    for (const moment of moments) outer?.addEventListener(moment, () => this.outerMoment(moment), { signal });
    if (!this.swipeable()) return;
    this.host.addEventListener('touchstart', (event) => this.touched(event), { signal, passive: true });
    this.host.addEventListener('touchend', (event) => this.released(event), { signal, passive: true });
    // A finger that moves what is inside a page doesn't leave the page.
    this.host.addEventListener('scroll', () => (this.touch = undefined), { signal, capture: true });
  }

  ngOnDestroy(): void {
    this.stops.abort();
  }

  private async show(index: number): Promise<void> {
    this.wanted = index;
    const next = this.tabs.get(index) ?? (await this.create(index));
    // Another may have been chosen while this one's code was loading.
    if (this.wanted !== index) return;
    if (!next) this.selected.set(index === this.shownIndex ? NONE : this.shownIndex);
    if (!next || next === this.shown) return;
    const last = this.shown;
    const forward = index > this.shownIndex;
    this.shown = next;
    this.shownIndex = index;
    element(next).classList.remove('ion-page-hidden');
    if (last) {
      tell(last, 'ionViewWillLeave', 'ionViewDidLeave');
      if (this.swipeable()) void this.slide(last, next, forward);
      else element(last).classList.add('ion-page-hidden');
    }
    if (this.outer === 'ionViewWillEnter') tell(next, 'ionViewWillEnter');
    else if (this.outer === 'ionViewDidEnter') tell(next, 'ionViewWillEnter', 'ionViewDidEnter');
  }

  private async slide(last: Tab, next: Tab, forward: boolean): Promise<void> {
    const beside = { transform: `translateX(${forward ? 100 : -100}%)` };
    const away = { transform: `translateX(${forward ? -100 : 100}%)` };
    element(next).animate([beside, {}], SLIDE);
    await element(last).animate([{}, away], SLIDE).finished;
    if (this.shown !== last) element(last).classList.add('ion-page-hidden');
  }

  /** Null when it cannot be had; the member has been told. */
  private async create(index: number): Promise<Tab | null> {
    const entry = this.pages()[index];
    const { page, params = {} }: TabPage = typeof entry === 'string' ? { page: entry } : entry;
    const component = await this.load(page, index);
    if (!component || this.wanted !== index) return null;
    const known = this.tabs.get(index);
    if (known) return known;
    const tab = this.place().createComponent(component) as Tab;
    for (const [name, value] of Object.entries(params)) tab.setInput(name, value);
    element(tab).classList.add('ion-page', 'ion-page-hidden');
    this.tabs.set(index, tab);
    return tab;
  }

  private async load(page: PageName, index: number): Promise<Type<unknown> | null> {
    const load = this.code.load(page);
    if (!load) {
      this.store.dispatch(notOpenYet());
      return null;
    }
    const release = this.overlay.hold('read');
    try {
      return await load.catch((error) => {
        if (this.wanted !== index) return null;
        // What has been opened meanwhile may hold something typed.
        return orReload(error, () => this.wanted === index && isInUse(this.host));
      });
    } catch (error) {
      console.error('A page could not be loaded:', error);
      this.store.dispatch(showError(null));
      return null;
    } finally {
      release();
    }
  }

  private touched({ touches }: TouchEvent): void {
    this.touch = touches.length === 1 ? touches[0] : undefined;
  }

  private released({ changedTouches: [end], target }: TouchEvent): void {
    if (!this.touch) return;
    const across = end.clientX - this.touch.clientX;
    const along = end.clientY - this.touch.clientY;
    const next = this.selected() - Math.sign(across);
    if (Math.abs(across) <= SWIPE || Math.abs(across) <= 2 * Math.abs(along) || !this.pages()[next]) return;
    if (!slidesSideways(target as HTMLElement, this.host, across)) this.selected.set(next);
  }

  private outerMoment(moment: Moment): void {
    this.outer = moment;
    if (this.shown) tell(this.shown, moment);
  }
}

/** Whether the page that asks stands in a tab of another one. */
export const isInTab = (): boolean => inject(PageTabsComponent, { optional: true }) !== null;

const element = (tab: Tab) => tab.location.nativeElement as HTMLElement;

/**
 * What can be scrolled sideways, or follows a finger that moves so: with `touch-action: pan-y` it says that it does. A row
 * that is only ever pushed to the left, and snaps back, leaves the way to the right to the tabs.
 */
function slidesSideways(touched: HTMLElement | null, within: HTMLElement, across: number): boolean {
  for (let part = touched; part && part !== within; part = part.parentElement) {
    const { overflowX, scrollSnapType, touchAction } = getComputedStyle(part);
    const rests = across > 0 && part.scrollLeft === 0 && scrollSnapType.startsWith('x');
    if (touchAction === 'pan-y' || (!rests && part.scrollWidth > part.clientWidth && /auto|scroll/.test(overflowX))) return true;
  }
  return false;
}

function tell(tab: Tab, ...what: Moment[]): void {
  for (const moment of what) {
    tab.instance[moment]?.();
    // For page tabs inside this one.
    element(tab).dispatchEvent(new CustomEvent(moment));
  }
  tab.changeDetectorRef.markForCheck();
}
