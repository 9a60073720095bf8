/*
 * Sends clicks with chosen times and places through ignoreSecondTaps and records which ones reach
 * their button.
 */
import { ignoreSecondTaps } from './second-taps';

it('a dialog gives one answer, and a quick second tap presses nothing else', () => {
  ignoreSecondTaps();
  const pressed: string[] = [];
  const make = (name: string, tag: string) => {
    const parent = document.body.appendChild(document.createElement(tag));
    const button = parent.appendChild(document.createElement('button'));
    button.addEventListener('click', () => pressed.push(name));
    return { parent, press: (time: number, clientX = 0) => button.dispatchEvent(at(time, clientX)) };
  };
  // An event's own timeStamp is read-only, so a property on the instance covers it.
  const at = (time: number, clientX: number) =>
    Object.defineProperty(new MouseEvent('click', { bubbles: true, clientX }), 'timeStamp', { value: time });
  const page = make('page', 'div');
  const first = make('first', 'ion-alert');
  const second = make('second', 'ion-alert');

  page.press(1000);
  for (const time of [1200, 1600, 1800]) first.press(time);
  // Of three taps on the first dialog one counts, and this one, 100 ms later at the same place,
  // must not reach the page.
  page.press(1900);
  expect(pressed).toEqual(['page', 'first']);
  // Another place is meant.
  page.press(1950, 200);
  first.parent.remove();
  for (const time of [2100, 2500, 2700]) second.press(time, 200);
  expect(pressed).toEqual(['page', 'first', 'page', 'second']);
});
