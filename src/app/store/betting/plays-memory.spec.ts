import { TestBed } from '@angular/core/testing';
import { CREDENTIALS } from '../../core/token.provider';
import { memory } from '../../device/memory';
import { MEMBER_KEY } from '../unanswered';
import { PlaysMemory, chipKeys } from './plays-memory';

it('a window shows nobody the odds of its last member, though the next one has logged in elsewhere first', async () => {
  const entries = { username: 'player' };
  TestBed.configureTestingModule({ providers: [{ provide: CREDENTIALS, useValue: { entries } }] });
  const plays = TestBed.inject(PlaysMemory);
  const odds = async () => (await plays.read(chipKeys, 'hk6')).config;
  const config = { games: { tema: {} } } as never;
  plays.belongTo('player');
  void plays.keep(chipKeys, 'hk6', config);
  expect(await odds()).toBe(config);
  void memory.set(MEMBER_KEY, (entries.username = 'demo'));
  plays.belongTo('demo');
  expect(await odds()).toBeNull();
});
