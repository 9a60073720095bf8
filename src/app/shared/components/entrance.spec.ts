/*
 * Sends Enter keydowns from an element inside the scene and counts how often `enter` is emitted,
 * with one row for each case that `pressed` tells apart.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { masterReducer } from '../../store/master/reducer';
import { EntranceComponent } from './entrance';

describe('the Enter key before the login', () => {
  it.each([
    ['in a field', 'input', {}, 1],
    ['on a button, which it presses', 'button', {}, 0],
    ['that takes over a composed text', 'input', { isComposing: true }, 0],
    ['that takes over a composed text in Safari', 'input', { keyCode: 229 }, 0],
    ['held down', 'input', { repeat: true }, 0],
  ])('%s', (_, tag, how, times) => {
    // The scene reads the app's name from the store, so it can't be created without one.
    TestBed.configureTestingModule({ providers: [provideStore({ master: masterReducer })] });
    const page = TestBed.createComponent(EntranceComponent);
    let entered = 0;
    page.componentInstance.enter.subscribe(() => entered++);
    // Stands in for a projected field or button: the listener is on the host, so the event has to
    // bubble up to it.
    const target = page.nativeElement.appendChild(document.createElement(tag));
    target.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, ...how }));
    expect(entered).toBe(times);
  });
});
