import { AppStorage } from './app-storage';

it('what is large is at hand until the next reload, though there is no database', async () => {
  const storage = new AppStorage();
  await storage.set('config-cqssc', { games: {} }, 'large');
  expect(await storage.get('config-cqssc')).toEqual({ games: {} });
});
