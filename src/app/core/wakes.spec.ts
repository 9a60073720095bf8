import { wakes } from './wakes';

const show = (hidden: boolean) => {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(hidden);
  document.dispatchEvent(new Event('visibilitychange'));
};
const focus = () => window.dispatchEvent(new Event('focus'));
const sleep = () => vi.setSystemTime(Date.now() + 3600_000);

describe('a wake-up', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it.each<[what: string, happens: () => void]>([
    ['of a phone that was put away', () => [show(true), sleep(), show(false), focus()]],
    ['of one that slept with the app on its screen', sleep],
    ['of one whose clock tells it first', () => [sleep(), vi.advanceTimersByTime(1000), focus()]],
    ['by a member who comes from another tab', () => [show(true), focus(), show(false), focus()]],
    ['by one who comes from a window beside this one', focus],
  ])('%s is told once', (_, happens) => {
    const told = vi.fn();
    const heard = wakes.subscribe(told);
    vi.advanceTimersByTime(3000);
    expect(told).not.toHaveBeenCalled();
    happens();
    vi.advanceTimersByTime(3000);
    expect(told).toHaveBeenCalledOnce();
    heard.unsubscribe();
  });
});
