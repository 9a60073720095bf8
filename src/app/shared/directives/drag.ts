import { Directive, ElementRef, OnDestroy, OnInit, inject, input, output } from '@angular/core';

const TAP_TOLERANCE = 6;
const REST_AFTER = 4000;

/**
 * A floating button: dragged inside the app's view, it glides to the nearest edge when let go. Until it is touched, and
 * again some seconds later, it has the class `resting`; `--edge-x` and `--edge-y` (-1, 0 or 1) tell on which edge it lies.
 */
@Directive({
  selector: '[app-drag]',
  host: {
    style: 'position: fixed; touch-action: none',
    '(pointerdown)': 'start($event)',
    '(pointermove)': 'move($event)',
    '(pointerup)': 'end($event)',
    // The phone has taken the finger for a gesture of its own, as "back" from the edge.
    '(pointercancel)': 'end($event)',
    '(pointerenter)': 'wake()',
    '(pointerleave)': 'wake()',
    // Not when the finger leaves: what opens by then would take this tap's click.
    '(click)': 'click($event)',
  },
})
export class DragDirective implements OnInit, OnDestroy {
  readonly isDraggable = input(false);
  /** Share of the free height at which the button starts, at the right edge. */
  readonly isShow = input<number>();
  readonly isChat = input(false);
  readonly isAd = input(false);
  readonly staticClick = output();

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private grip: { x: number; y: number } | null = null;
  /** Since it was touched last: browsers may send a click after that, too. */
  private dragged = false;
  private rest?: ReturnType<typeof setTimeout>;

  ngOnInit(): void {
    const share = this.isShow();
    if (share === undefined) return;
    this.place({ left: 1, top: share });
    this.lieOn(1, 0);
    this.element.classList.add('resting');
  }

  ngOnDestroy(): void {
    clearTimeout(this.rest);
  }

  protected wake(): void {
    this.element.classList.remove('resting');
    clearTimeout(this.rest);
    this.rest = setTimeout(() => this.element.classList.add('resting'), REST_AFTER);
  }

  protected start(event: PointerEvent): void {
    this.wake();
    const { left, top } = this.element.getBoundingClientRect();
    this.grip = { x: event.clientX - left, y: event.clientY - top };
    this.dragged = false;
    // A finger's click goes to what lies there when it leaves.
    for (const glide of this.element.getAnimations()) glide.pause();
    this.element.setPointerCapture(event.pointerId);
  }

  protected move(event: PointerEvent): void {
    const { grip } = this;
    if (!grip) return;
    const { left, top } = this.element.getBoundingClientRect();
    const x = event.clientX - grip.x;
    const y = event.clientY - grip.y;
    this.dragged ||= this.isDraggable() && Math.hypot(x - left, y - top) > TAP_TOLERANCE;
    if (!this.dragged) return;
    const { width, height, size, originX, originY } = this.room();
    const share = (value: number, most: number) => Math.max(0, Math.min(value / most, 1)) || 0;
    this.place({ left: share(x - originX, width - size), top: share(y - originY, height - size) });
  }

  protected end(event: PointerEvent): void {
    this.grip = null;
    this.element.releasePointerCapture(event.pointerId);
    for (const glide of this.element.getAnimations()) glide.play();
    if (this.dragged) this.snap();
  }

  protected click({ detail }: MouseEvent): void {
    const byKeyboard = detail === 0;
    if (byKeyboard || !this.dragged) this.staticClick.emit();
  }

  private snap(): void {
    const { side, at } = nearestEdge({ ...this.room(), x: this.element.offsetLeft, y: this.element.offsetTop });
    const glide = side === 'left' ? 'moveLeft' : 'moveTop';
    const end = at === 0 ? -1 : 1;
    this.lieOn(side === 'left' ? end : 0, side === 'top' ? end : 0);
    this.wake();
    setTimeout(() => {
      this.element.classList.add(glide);
      this.place({ [side]: at });
    }, 100);
    setTimeout(() => this.element.classList.remove(glide), 600);
  }

  private lieOn(edgeX: number, edgeY: number): void {
    this.element.style.setProperty('--edge-x', String(edgeX));
    this.element.style.setProperty('--edge-y', String(edgeY));
  }

  /** As shares of the free room: there it stays when the phone is turned, or a keyboard opens. */
  private place(shares: { left?: number; top?: number }): void {
    for (const [side, share] of Object.entries(shares)) {
      this.element.style.setProperty(side, `calc(${share} * (100% - ${this.element.offsetWidth}px))`);
    }
  }

  /** The app's view: on a wide window it is narrower than the page's body. */
  private room() {
    const view = (this.element.closest('ion-app') ?? document.body).getBoundingClientRect();
    return { width: view.width, height: view.height, originX: view.left, originY: view.top, size: this.element.offsetWidth };
  }
}

/** Where a square glides to: the beginning of that side, or its end. On a tie the later edge wins, in the order left, top, right, bottom. */
export function nearestEdge({ x, y, width, height, size }: Record<'x' | 'y' | 'width' | 'height' | 'size', number>) {
  const edges = [
    { distance: x, side: 'left', at: 0 },
    { distance: y, side: 'top', at: 0 },
    { distance: width - x - size, side: 'left', at: 1 },
    { distance: height - y - size, side: 'top', at: 1 },
  ] as const;
  return edges.reduce((best, edge) => (edge.distance <= best.distance ? edge : best));
}
