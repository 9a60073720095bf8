/*
 * Reads the app's sources as text and compares what exists with what is named, so that a forgotten
 * entry fails here and not in the running app. The first tests go from files to the lists that
 * must import them. The others collect names with `named`, which takes the first group of each
 * match in the `.ts` and `.html` files except specs, and compare these among themselves or with
 * the files on disk.
 */
import assert from 'node:assert/strict';
import { existsSync, readFileSync, readdirSync } from 'node:fs';
import { test } from 'node:test';
import { fileURLToPath } from 'node:url';
import * as menus from '../src/app/core/menu-tables.ts';

const src = fileURLToPath(new URL('../src/', import.meta.url));
const read = (file: string) => readFileSync(`${src}app/${file}`, 'utf8');
/**
 * Paths are brought to forward slashes, since the patterns below are written with them and Windows
 * gives backslashes.
 */
const files = readdirSync(`${src}app`, { recursive: true, encoding: 'utf8' }).map((file) => file.replaceAll('\\', '/'));

/** What exists, and the list that makes the app know it. */
const lists: [what: RegExp, list: string, holds?: RegExp][] = [
  [/^store\/[\w-]+\/reducer\.ts$/, 'store/reducers.ts'],
  [/^store\/[\w-]+\/selectors\.ts$/, 'store/selectors.ts'],
  [/^store\/[\w-]+\/effects\.ts$/, 'root/store/effects.ts'],
  [/^im\/[\w-]+\.effects\.ts$/, 'im/core.ts'],
  [/^pages\/.+(?<!\.spec)\.ts$/, 'root/nav/page-loaders.ts', /^export class \w+Page\b/m],
];

for (const [what, list, holds] of lists) {
  test(`${list} knows every one there is`, () => {
    const known = read(list);
    const all = files.filter((file) => what.test(file) && (!holds || holds.test(read(file))));
    // Without this, a pattern that matches nothing, for instance after a folder was renamed, would
    // let the test pass without having checked anything.
    assert.notEqual(all.length, 0);
    // Each list names a file as its own folder sees it.
    const forgotten = all.filter((file) => !known.includes(`/${file.replace(/^(store|im)\//, '').replace(/\.ts$/, '')}'`));
    assert.deepEqual(forgotten, []);
  });
}

/** What the code's own texts say. */
const named = (what: RegExp) =>
  files.filter((file) => /(?<!\.spec)\.(ts|html)$/.test(file)).flatMap((file) => [...read(file).matchAll(what)].map(([, name]) => name));

// A text is reported when it was found earlier too: of `a, b, a` the third has `indexOf` 0, below
// its index 2, and is listed.
test('each action has a text of its own', () => {
  const texts = named(/createAction\(\s*'(.+?)'/g);
  assert.deepEqual(
    texts.filter((text, index) => texts.indexOf(text) < index),
    [],
  );
});

// An `app-reads` value may hold several names divided by single spaces, and each must occur in
// some `.changed('…'` call. Two spaces in a row would yield an empty name, which no call can
// match.
test('what a button reads is told when it changes', () => {
  const told = named(/\.changed\('(\w+)'/g);
  assert.deepEqual(
    named(/app-reads'?[=:] ?["']([\w ]+)/g)
      .flatMap((names) => names.split(' '))
      .filter((name) => !told.includes(name)),
    [],
  );
});

// Menu icons are put together from the tables because their full paths don't stand in the code as
// text, where the pattern could find them.
test('every picture and sound that the code names exists, and so does that of each entry of a menu', () => {
  const pictures = [
    ...named(/(assets\/[\w/.-]+\.\w+)/g),
    ...menus.discoverMenu.map(({ icon }) => `assets/imgs/discover/${icon}.png`),
    ...[...menus.orderMenu, ...menus.agentMenu, ...menus.contractMenu].map(({ icon }) => `assets/imgs/profile/${icon}.png`),
    ...menus.securityMenu.map(({ icon }) => `assets/imgs/settings/${icon}.svg`),
  ];
  assert.deepEqual(
    pictures.filter((picture) => !existsSync(src + picture)),
    [],
  );
});
