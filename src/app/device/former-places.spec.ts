/*
 * Fills the places where a former version kept things, several IndexedDB stores and local storage,
 * then reads them back through memory and browserSecrets. useDatabase gives each test empty
 * databases. Seeding comes before the first read, as formerTimes moves only what it finds.
 */
import { createStore, set } from 'idb-keyval';
import { browserSecrets } from './browser-secrets';
import { memory } from './memory';
import { useDatabase } from './testing/use-database';

useDatabase();

it('what a former version has kept is found after the update', async () => {
  const order = { lotteryID: 'cqssc' };
  const lost = { id: '1', member: 'REAL anan', name: 'bet ', since: 1 };
  const own = {
    'auto-login': false,
    'my-lottery': ['cqssc'],
    'my-games-cqssc': ['ssc1xdwd'],
    'cart REAL anan': { orders: [order], at: 2 },
  };
  for (const [name, value] of Object.entries(own)) await set(name, value);
  await set('1', lost, createStore('unanswered', 'entries'));
  // It can't be exported, but IndexedDB stores the CryptoKey object itself.
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  await set('key', key, createStore('secret-keys', 'keys'));
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode('t0ken'));
  await set('token', { iv, data }, createStore('secrets', 'entries'));
  // The cart in the database is from time 2, this one from 1: as 2 > 1, formerTimes lets the order
  // replace the empty list.
  Object.assign(localStorage, { 'domain-mode': 'TEST', cart: '[]', 'cart-kept-at': '1', 'secrets-kept': 'yes' });
  // Whoever is quicker than the database doesn't know what it holds.
  void memory.refresh();
  void memory.set('my-lottery', ['hk6']);

  // The second round must find in the database what the first has brought there.
  for (let start = 0; start < 2; start++) {
    expect(await browserSecrets().readAll()).toEqual({ token: 't0ken' });
    expect(['auto-login', 'my-lottery', 'my-games-cqssc', 'cart', 'unanswered', 'domain-mode'].map(memory.get)).toEqual([
      false,
      ['cqssc'],
      ['ssc1xdwd'],
      [order],
      [lost],
      'TEST',
    ]);
    // From now on, local storage alone holds nothing.
    localStorage.clear();
  }
});

it('a login takes the place of one that a former version has kept', async () => {
  const sealed = createStore('secrets', 'entries');
  localStorage.setItem('secrets-kept', 'yes');
  const secrets = browserSecrets();
  await secrets.write('token', 'new');
  // Put there after the new one: which was stored last must not decide.
  await set('token', { iv: new Uint8Array(12), data: new ArrayBuffer(20) }, sealed);
  expect(await secrets.readAll()).toEqual({ token: 'new' });
});
