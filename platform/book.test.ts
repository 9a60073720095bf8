/*
 * Checks the account book and the tree of agents on worlds built in memory, without a server.
 * Money is moved, then the balances are compared with the before and after of the entries; agents
 * ask for members by name and must be held to those below them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { entriesOf, move, openWallet, recall } from './api/book.ts';
import { juniorNamed, membersMeant, teamOf } from './api/tree.ts';
import { World } from './world.ts';

test('every balance is what the book says, also after what is told of the past', () => {
  const world = new World('real');
  const player = world.members.get('player')!;
  const own = () => entriesOf(world).filter(({ member, reference }) => member === player && /^t\d$/.test(reference));
  move(world, player, { type: '代购', amount: -0.1, reference: 't1' });
  move(world, player, { type: '返奖', amount: 0.3, reference: 't2' });
  // The three refused moves share t3, which must not turn up among the entries below.
  assert.throws(() => move(world, player, { type: '提款', amount: -500.201, reference: 't3' }), /余额不足/);
  assert.throws(() => move(world, player, { type: '提款', amount: NaN, reference: 't3' }));
  assert.throws(() => move(world, player, { wallet: 'AG', type: '转入', amount: 1, reference: 't3' }), /尚未开通/);
  openWallet(player, 'AG');
  move(world, player, { wallet: 'AG', type: '转入', amount: 7, reference: 't4' });
  // Dated a second before the others, this entry has to come first and raise what follows in the
  // main wallet by 100: t1 took 400 to 399.9 and now reads 500 to 499.9. The AG wallet keeps its 0
  // to 7.
  recall(world, player, Date.now() - 1000, { type: '充值', amount: 100, reference: 't0' });

  assert.deepEqual([player.balanceAmount, player.wallets['AG']], [500.2, 7]);
  assert.deepEqual(
    own().map(({ reference, before, after }) => [reference, before, after]),
    [
      ['t0', 400, 500],
      ['t1', 500, 499.9],
      ['t2', 499.9, 500.2],
      ['t4', 0, 7],
    ],
  );
});

test('agents see everybody below them and nobody else', () => {
  const world = new World('real');
  const [chief, demo, player, apple] = ['chief', 'demo', 'player', 'Apple88'].map((name) => world.members.get(name)!);
  const below = teamOf(world, apple)[30];
  assert.equal(juniorNamed(world, demo, below.userName), below);
  for (const name of ['chief', 'demo', 'fresh', 'nobody', undefined]) assert.throws(() => juniorNamed(world, demo, name), /不是您的下级/);
  assert.deepEqual(membersMeant(world, demo, 5, below.userName), [below]);
  // Somebody outside the team gives an empty list here, while juniorNamed throws.
  assert.deepEqual(membersMeant(world, apple, '5', player.userName), []);
  assert.ok(membersMeant(world, chief, 3).includes(below));
  assert.throws(() => membersMeant(world, player, 2), /团队/);
});
