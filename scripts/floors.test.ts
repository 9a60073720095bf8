import assert from 'node:assert/strict';
import { readFileSync, readdirSync } from 'node:fs';
import { dirname, join, relative, sep } from 'node:path';
import { test } from 'node:test';
import { fileURLToPath } from 'node:url';

/**
 * Top floor first: each may use those behind it, none looks up. What has to, asks through a token that `root/` fills, as
 * `PAGE_LOADERS`.
 */
const floors = ['root', 'pages', 'shared', 'im', 'store', 'services', 'rules', 'core', 'device'];
const app = fileURLToPath(new URL('../src/app/', import.meta.url));
const floorOf = (file: string) => floors.indexOf(relative(app, file).split(sep)[0]);

test('no floor of the house uses one above it', () => {
  const upward = readdirSync(app, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.ts') && !name.endsWith('.spec.ts'))
    .flatMap((name) => {
      const file = join(app, name);
      const used = readFileSync(file, 'utf8').matchAll(/(?:from |import\()'(\.[^']+)'/g);
      return [...used].map(([, path]) => ({ name, target: join(dirname(file), path) }));
    })
    .filter(({ name, target }) => target.startsWith(app) && floorOf(target) < floorOf(join(app, name)))
    .map(({ name, target }) => `${name} -> ${relative(app, target)}`);
  assert.deepEqual(upward, []);
});
