import { Component, DestroyRef, ElementRef, inject, input, output, signal } from '@angular/core';
import { giveBackFocus } from '../../core/helpers/focus';
import { IconComponent } from './icon';

/** A digit, the left action key (backspace) or the right one. */
export type KeyboardKey = number | 'left' | 'right';

const keys: readonly { key: number; letters: string }[] = ['', 'ABC', 'DEF', 'GHI', 'JKL', 'MNO', 'PQRS', 'TUV', 'WXYZ'].map(
  (letters, index) => ({ key: index + 1, letters }),
);

/** Digits at the foot of a page, down until `show()` is called. */
@Component({
  selector: 'cc-keyboard',
  imports: [IconComponent],
  templateUrl: './keyboard.html',
  styleUrl: './keyboard.scss',
  host: {
    tabindex: '-1',
    '[hidden]': '!up()',
    // Digits that no key ends belong to their page, and go with it.
    '[attr.data-goes-first]': "up() && rightText() ? '' : null",
    '(back)': 'hide()',
    '(keydown)': 'typed($event)',
    '(pointerdown)': 'touched($event)',
    '(pointerup)': 'released($event)',
  },
})
export class KeyboardComponent {
  /** Label of the right action key. Without one there is no such key. */
  readonly rightText = input('');
  readonly swipeToHide = input(true);
  readonly pressed = output<KeyboardKey>();
  /** It has gone down. */
  readonly gone = output();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private leaving?: Animation;
  private before: Element | null = null;
  protected readonly up = signal(false);
  protected readonly keys = keys;
  private touchedAt = 0;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.stopWatching());
  }

  get height(): number {
    return this.host.offsetHeight;
  }

  show(): void {
    this.leaving?.cancel();
    if (!this.host.contains(document.activeElement)) this.before = document.activeElement;
    // At once, not with the next redraw: only what is shown can take the focus, and with it a desk's own keys.
    this.host.hidden = false;
    this.host.focus({ preventScroll: true });
    this.host.scrollIntoView?.({ block: 'nearest' });
    document.addEventListener('click', this.tapped, { capture: true });
    if (!this.up()) this.slide('100%', '0');
    this.up.set(true);
  }

  hide(): void {
    if (!this.up() || this.leaving?.playState === 'running') return;
    this.stopWatching();
    this.leaving = this.slide('0', '100%');
    this.leaving.onfinish = () => {
      const isOwn = this.host.contains(document.activeElement) || document.activeElement === document.body;
      this.up.set(false);
      this.host.hidden = true;
      this.gone.emit();
      if (isOwn) giveBackFocus(this.before);
    };
  }

  protected typed(event: KeyboardEvent): void {
    const { key, target } = event;
    if (/^\d$/.test(key)) this.pressed.emit(Number(key));
    if (key === 'Backspace') this.pressed.emit('left');
    // On one of its buttons, Enter presses that.
    if (key === 'Enter' && this.rightText() && target === this.host) this.pressed.emit('right');
    if (key === 'Escape' && this.swipeToHide()) {
      // The window that it belongs to stays open. On a page, the key is the played phone's way back.
      if (this.host.closest('ion-modal')) event.stopPropagation();
      this.hide();
    }
  }

  protected touched({ clientY, isPrimary }: PointerEvent): void {
    if (isPrimary) this.touchedAt = clientY;
  }

  /** The other thumb only types. */
  protected released({ clientY, isPrimary }: PointerEvent): void {
    if (isPrimary && this.swipeToHide() && clientY - this.touchedAt > 40) this.hide();
  }

  /** Beside it, it goes. The buttons around it would move with it, away from who taps them again and again. */
  private readonly tapped = ({ target }: Event) => {
    const around = this.host.closest('ion-footer, .ion-page');
    const button = (target as Element).closest('button, input, [role=button]');
    if (!this.host.contains(target as Node) && !(button && around?.contains(button))) this.hide();
  };

  private stopWatching(): void {
    document.removeEventListener('click', this.tapped, { capture: true });
  }

  private slide(from: string, to: string): Animation {
    return this.host.animate({ transform: [`translateY(${from})`, `translateY(${to})`] }, { duration: 200, easing: 'ease-out' });
  }
}
