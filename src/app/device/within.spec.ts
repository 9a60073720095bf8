/*
 * Blocks the thread past both deadlines, then checks that the 60 ms answer beats the 50 ms limit.
 */
import { within } from './within';

it('what has arrived while the app was busy is not late', async () => {
  const answer = new Promise<string>((arrive) => setTimeout(arrive, 60, 'here'));
  const heard = within(50, answer);
  const until = performance.now() + 100;
  while (performance.now() < until);
  expect(await heard).toBe('here');
});
