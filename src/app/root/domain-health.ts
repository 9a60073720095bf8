/*
 * Shows the server lines and settings held in the store and turns the member's choices into store
 * actions. Opening and closing the card goes through the store as well: its showPage drives
 * guardFocus(), which locks or frees the pages beside this component and moves the focus. Picking
 * a line ends in a selection or a prompt, depending on its health, and can also send the browser
 * to that line's address.
 */
import { Component, ElementRef, afterRenderEffect, inject, input, signal, viewChild } from '@angular/core';
import { Store } from '@ngrx/store';
import { showPrompt } from '../core/app-actions';
import { dispatches } from '../core/dispatches';
import { giveBackFocus } from '../core/helpers/focus';
import { ToggleComponent } from '../shared/components/toggle';
import { DragDirective } from '../shared/directives/drag';
import { DomainActions, DomainHealthStatus, SpeedStatus } from '../store/domain-health/actions';
import { getDomainHealthDomains } from '../store/domain-health/selectors';
import { getDomainHealthState, getSettingState } from '../store/slices';
import { getSession } from '../store/login/selectors';
import { SettingActions } from '../store/setting/actions';

/** The floating button and the card on which a member chooses the server line. */
@Component({
  selector: 'cc-domain-health',
  imports: [DragDirective, ToggleComponent],
  templateUrl: './domain-health.html',
  styleUrl: './domain-health.scss',
})
export class DomainHealthComponent {
  readonly _notNative = input<boolean>();

  private readonly store = inject(Store);
  protected readonly domainHealth = this.store.selectSignal(getDomainHealthState);
  protected readonly domains = this.store.selectSignal(getDomainHealthDomains);
  protected readonly setting = this.store.selectSignal(getSettingState);
  /** Before a login it is the only way off a dead line. */
  protected readonly session = this.store.selectSignal(getSession);
  /**
   * Turns true one second after the component is created.
   */
  protected readonly display = signal(false);
  protected readonly status = DomainHealthStatus;
  protected readonly speeds = {
    [SpeedStatus.FAST]: { text: '快', look: 'fast' },
    [SpeedStatus.NORMAL]: { text: '中', look: 'normal' },
    [SpeedStatus.SLOW]: { text: '慢', look: 'slow' },
  };

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly card = viewChild<ElementRef<HTMLElement>>('card');
  /** What had the focus when the card opened. */
  private before: Element | null = null;

  protected readonly handelOpenPage = dispatches(DomainActions.OpenDomainCard);
  protected readonly handelClosePage = dispatches(DomainActions.CloseDomainCard);
  protected readonly handelToggleShowSuspension = dispatches(SettingActions.ToggleShowSuspension);
  protected readonly handelToggleAutoToggle = dispatches(SettingActions.ToggleAutoToggle);
  protected readonly handelCheckAllHealth = dispatches(DomainActions.CheckAllDomainHealth);

  constructor() {
    setTimeout(() => this.display.set(true), 1000);
    // Reads both signals, so it runs again when the card is opened or closed and when its element
    // comes or goes. Running after the render, it finds an element that can take the focus.
    afterRenderEffect(() => this.guardFocus(this.domainHealth().showPage, this.card()?.nativeElement));
  }

  /** While the card is open, nothing behind it can be reached by keyboard. */
  private guardFocus(open: boolean, card: HTMLElement | undefined): void {
    const pages = this.host.parentElement?.querySelector('ion-nav');
    // Repeated runs with an unchanged state stop here; otherwise a later one would overwrite the
    // remembered element with something inside the card. The card's element must still exist when
    // showPage turns false, or the pages would stay inert.
    if (!card || !pages || pages.inert === open) return;
    // Must come before the pages turn inert, because that takes the focus from whatever has it
    // there.
    if (open) this.before = document.activeElement;
    pages.inert = open;
    // When closing, inert has already been lifted by now; an element in inert pages couldn't take
    // the focus back.
    if (open) card.focus({ preventScroll: true });
    else giveBackFocus(this.before);
  }

  protected handelSelectDomain(index: number, healthStatus: DomainHealthStatus, domainUrl: string): void {
    // Assigning the address doesn't end the method: for a line with SUCCESS the store is told of
    // the choice, too. A line with ERROR leads nowhere and only brings the prompt.
    if (this._notNative() && healthStatus !== DomainHealthStatus.ERROR) location.assign(domainUrl);
    if (healthStatus === DomainHealthStatus.SUCCESS) this.store.dispatch(DomainActions.SelectDomain({ domain: domainUrl, index }));
    else if (healthStatus === DomainHealthStatus.ERROR) this.store.dispatch(showPrompt('该线路异常，请选择正常线路!'));
    else this.store.dispatch(showPrompt('正在测速，请稍等!'));
  }
}
