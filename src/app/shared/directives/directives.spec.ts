/*
 * Checks with fake timers when a debounced button reports its taps, and to which edge a dragged
 * square glides. Page changes are played by hand, through `beforeChange`, the `inert` attribute
 * and the stack's `waiting`.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { beforeChange } from '../../core/before-change';
import { PageStack } from '../../core/nav/page-stack';
import { DebounceClickDirective } from './debounce-click';
import { nearestEdge } from './drag';

@Component({
  selector: 'test-buttons',
  imports: [DebounceClickDirective],
  template: `
    <button aria-label="返回"></button>
    <div (click)="outside()"><button app-debounce-click (debounceClick)="sent()">确定</button></div>
  `,
})
class ButtonsComponent {
  readonly outside = vi.fn();
  readonly sent = vi.fn();
}

it('a burst of taps counts once, 300 ms after the last, and never on a page that has gone', () => {
  vi.useFakeTimers();
  const fixture = TestBed.createComponent(ButtonsComponent);
  fixture.detectChanges();
  const { sent, outside } = fixture.componentInstance;
  const button = fixture.nativeElement.querySelector('[app-debounce-click]') as HTMLButtonElement;
  // Each tap starts the 300 ms anew. The last one comes at 400 and the loop ends at 500, so 200
  // more are needed.
  for (let tap = 0; tap < 5; tap++) {
    button.click();
    vi.advanceTimersByTime(100);
  }
  expect(sent).toHaveBeenCalledTimes(0);
  vi.advanceTimersByTime(200);
  expect(sent).toHaveBeenCalledTimes(1);
  const page = fixture.nativeElement as HTMLElement;
  page.classList.add('ion-page');
  button.click();
  // Set after the tap: whether the page has gone is looked up when the burst ends, not when it
  // begins.
  page.setAttribute('inert', '');
  vi.advanceTimersByTime(300);
  page.removeAttribute('inert');
  const stack = TestBed.inject(PageStack);
  stack.waiting = 1;
  button.click();
  vi.advanceTimersByTime(300);
  stack.waiting = 0;
  button.click();
  // Destroying clears the timer, so the tap just made is dropped.
  fixture.destroy();
  vi.advanceTimersByTime(300);
  // The one report is that of the first burst; no click has bubbled up to the surrounding div.
  expect([sent.mock.calls.length, outside.mock.calls.length]).toEqual([1, 0]);
  vi.useRealTimers();
});

// The pairs count the reports right after the change, and after a second tap and its 300 ms. With
// null the burst goes on, so the second tap is swallowed; a touch elsewhere ends it, and the
// second tap counts anew.
it.each([
  ['a finger or key elsewhere goes out first, and is followed by another one', 'body', [1, 2]],
  ['the store goes out first, with the whole burst', null, [1, 1]],
  ['the same finger waits', '[app-debounce-click]', [0, 1]],
  ['the way back goes out first, too', '[aria-label="返回"]', [1, 2]],
])('what was asked for before a change by %s', (_, touched, sentBy) => {
  vi.useFakeTimers();
  const fixture = TestBed.createComponent(ButtonsComponent);
  fixture.detectChanges();
  const { sent } = fixture.componentInstance;
  const button = fixture.nativeElement.querySelector('[app-debounce-click]') as HTMLButtonElement;
  button.click();
  beforeChange.next(touched === null ? null : document.querySelector(touched));
  const early = sent.mock.calls.length;
  button.click();
  vi.advanceTimersByTime(300);
  expect([early, sent.mock.calls.length]).toEqual(sentBy);
  vi.useRealTimers();
});

it.each([
  ['the middle of a square', { x: 40, y: 40, width: 100, height: 100 }, { side: 'top', at: 1 }],
  ['the middle of a phone', { x: 40, y: 200, width: 100, height: 500 }, { side: 'left', at: 1 }],
  ['near the top', { x: 40, y: 10, width: 100, height: 500 }, { side: 'top', at: 0 }],
  ['near the left', { x: 10, y: 200, width: 100, height: 500 }, { side: 'left', at: 0 }],
])('a button let go in %s glides to an edge', (_, place, edge) => {
  // With a size of 20 the square leaves 40 on all four sides, and the last edge, the bottom, wins
  // the tie.
  expect(nearestEdge({ ...place, size: 20 })).toMatchObject(edge);
});
