import { ignoreSecondTaps } from './second-taps';

it('a dialog gives one answer, and a quick second tap presses nothing else', () => {
  ignoreSecondTaps();
  const pressed: string[] = [];
  const make = (name: string, tag: string) => {
    const parent = document.body.appendChild(document.createElement(tag));
    const button = parent.appendChild(document.createElement('button'));
    button.addEventListener('click', () => pressed.push(name));
    return { parent, press: (time: number) => button.dispatchEvent(at(time)) };
  };
  const at = (time: number) => Object.defineProperty(new MouseEvent('click', { bubbles: true }), 'timeStamp', { value: time });
  const page = make('page', 'div');
  const first = make('first', 'ion-alert');
  const second = make('second', 'ion-alert');

  page.press(1000);
  first.press(1200);
  first.press(1400);
  first.press(2600);
  page.press(1900);
  expect(pressed).toEqual(['page', 'first']);
  first.parent.remove();
  second.press(1500);
  second.press(1750);
  expect(pressed).toEqual(['page', 'first', 'second']);
});
