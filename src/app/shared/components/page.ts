import { Component, DestroyRef, ElementRef, OnInit, effect, inject, input, output, signal, viewChild } from '@angular/core';
import type { ScrollCustomEvent } from '@ionic/angular';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { AppActions } from '../../core/app-actions';
import { AppEvents, REFRESHER_COMPLETE_EVENT, SCROLL_TOP_EVENT, Topic } from '../../core/app-events';
import { dispatches } from '../../core/dispatches';
import { UtilProvider } from '../../core/util.provider';
import { nameWindow } from '../../core/window-name';
import { IconComponent } from './icon';

/**
 * The frame of every page. Beside its content it takes what is marked `start`, `end` and `bar` (in the title's place)
 * for the title bar, `below` for rows under it, and `foot` for the bottom.
 */
@Component({
  selector: 'cc-page',
  imports: [IonButtons, IonContent, IonFooter, IonHeader, IonRefresher, IonRefresherContent, IonTitle, IonToolbar, IconComponent],
  templateUrl: './page.html',
  styleUrl: './page.scss',
  // Browsers would show an attribute of that name wherever the mouse rests.
  host: { '[attr.title]': 'null', '[class.red]': "tone() === 'red'", '[class.clear]': "tone() === 'clear'" },
})
export class PageComponent implements OnInit {
  readonly title = input('');
  /** What a page is called that shows something else in the title's place. */
  readonly name = input('');
  /** The title bar: plain, in the brand's red, or clear over the content. */
  readonly tone = input<'plain' | 'red' | 'clear'>('plain');
  /** Pages in a tab may stand under the title bar of the page around them. */
  readonly header = input(true);
  /** Pages that are never on top of another have no way back. Some are closed by a word at the other end. */
  readonly back = input<boolean | 'close'>(true);
  /** Another way back than to the page beneath; it is always there. */
  readonly wayBack = input<() => void>();
  /** The list that is shown, by the name of its requests (`fills`): a new one begins at the top. */
  readonly list = input<string>();
  /** The content can be pulled down to load it anew. */
  readonly refreshable = input(false);
  /** Let go after a pull of so many px, it loads; after the longer one, by itself. */
  readonly pullMin = input(60);
  readonly pullMax = input(120);
  readonly refresh = output();
  readonly refreshCompleteTopic = input<Topic>(REFRESHER_COMPLETE_EVENT);
  /** The content's distance from its top, below 0 while it is pulled, and how far it has moved since this scroll began. */
  readonly scrolled = output<Pick<ScrollCustomEvent['detail'], 'scrollTop' | 'deltaY'>>();

  readonly content = viewChild.required(IonContent);
  private readonly events = inject(AppEvents);
  private readonly util = inject(UtilProvider);
  private readonly destroyed = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private refresher: HTMLIonRefresherElement | null = null;
  private readonly leave = leaving();
  private lastScroll = 0;
  private readonly shown = signal(false);

  constructor() {
    // A browser's window says which page it shows.
    effect(() => {
      const title = this.title() || this.name();
      if (this.shown() && this.header()) nameWindow(title);
    });
  }

  ngOnInit(): void {
    const page = this.host.closest('.ion-page');
    page?.addEventListener('ionViewWillEnter', () => this.shown.set(true));
    page?.addEventListener('ionViewWillLeave', () => this.shown.set(false));
    this.destroyed.onDestroy(this.events.subscribe(this.refreshCompleteTopic(), () => this.refreshed()));
    this.destroyed.onDestroy(this.events.subscribe(SCROLL_TOP_EVENT, (list) => void (list && list === this.list() && this.toTop())));
    // Not in the template: they would check every row of the page's list with each step.
    this.host.addEventListener('ionScroll', (event) => {
      const area = event.target as HTMLElement;
      if (area.parentElement !== this.host) return;
      this.lastScroll = Date.now();
      this.scrolled.emit((event as ScrollCustomEvent).detail);
    });
    this.host.addEventListener('ionPull', (event) => void this.pulling(event.target as HTMLIonRefresherElement));
  }

  protected goBack(): void {
    (this.wayBack() ?? this.leave)();
  }

  /** Where the browser itself can scroll beyond the top, it has told already. */
  private async pulling(refresher: HTMLIonRefresherElement): Promise<void> {
    if (refresher.classList.contains('refresher-native') || refresher.closest('cc-page') !== this.host) return;
    this.scrolled.emit({ scrollTop: -(await refresher.getProgress()) * this.pullMin(), deltaY: 0 });
  }

  /** Not under the member's finger, and not on a page that lies beneath the one that loads. */
  private async toTop(): Promise<void> {
    if (this.host.closest('.ion-page-hidden') || Date.now() - this.lastScroll < 100) return;
    (await this.content().getScrollElement()).scrollTop = 0;
  }

  protected pulled(event: Event): void {
    this.refresher = event.target as HTMLIonRefresherElement;
    setTimeout(() => {
      this.refresh.emit();
      // Nothing is asked then, so nothing ends.
      if (!this.util.doCheckNetwork(false)) this.refreshed();
    }, 500);
  }

  private refreshed(): void {
    void this.refresher?.complete();
    this.refresher = null;
  }
}

/** Closes the page in which it is made, be it in a window or on the stack. */
export function leaving(): () => void {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  return dispatches(() => (host.closest('ion-modal') ? AppActions.ModalDismiss() : AppActions.NavPop()));
}
