/*
 * Checks that stored odds are handed out to the member they were stored for, and to nobody else.
 */
import { TestBed } from '@angular/core/testing';
import { CREDENTIALS } from '../../core/token.provider';
import { PlaysMemory, chipKeys } from './plays-memory';

it('a device shows its odds to the member who was offered them', async () => {
  const entries = { username: 'player' };
  TestBed.configureTestingModule({ providers: [{ provide: CREDENTIALS, useValue: { entries } }] });
  const plays = TestBed.inject(PlaysMemory);
  // Needs at least one play, as a configuration with empty games counts as not stored.
  const config = { games: { tema: {} } } as never;
  await plays.keep(chipKeys, 'hk6', config);
  const odds = async (username: string) => {
    entries.username = username;
    return (await plays.read(chipKeys, 'hk6')).config;
  };
  // One after the other, since both calls change the same username.
  expect([await odds('demo'), await odds('player')]).toEqual([null, config]);
});
