/*
 * Checks that Escape lowers the keyboard without the key reaching the modal around it.
 */
import { TestBed } from '@angular/core/testing';
import { KeyboardComponent } from './keyboard';

it('goes down with Escape, and leaves the window open that it belongs to', () => {
  const fixture = TestBed.createComponent(KeyboardComponent);
  const keyboard = fixture.nativeElement as HTMLElement;
  keyboard.animate = () => ({}) as Animation;
  const gone = vi.fn();
  fixture.componentInstance.gone.subscribe(gone);
  const closesWindow = vi.fn();
  const page = document.createElement('ion-modal');
  // Inside an `ion-modal`, because only there does the keyboard stop Escape from bubbling.
  page.append(keyboard);
  page.addEventListener('keydown', closesWindow);
  fixture.detectChanges();

  fixture.componentInstance.show();
  const leaving = { playState: 'running' } as Animation;
  keyboard.animate = () => leaving;
  keyboard.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  // The animation is a stub that never ends by itself, and `gone` is emitted only in its
  // `onfinish`.
  leaving.onfinish!({} as AnimationPlaybackEvent);
  expect([gone.mock.calls.length, closesWindow.mock.calls.length]).toEqual([1, 0]);
});
