/*
 * Runs the steps one after another with the same environment, their output going straight to this
 * terminal, and ends at the first failure with that step's exit code.
 */
import { spawnSync } from 'node:child_process';
import { findBrowser } from './browser.ts';

/** Every test there is, in the order in which they are quickest to fail. */
const steps: [what: string, command: string, ...options: string[]][] = [
  ['types outside the client', 'tsc', '-p', 'tsconfig.node.json'],
  ['unit tests', 'ng', 'test', '--watch=false'],
  ['the platform and the house', 'node', '--test', '{platform,scripts}/**/*.test.ts'],
  ['the build', 'npm', 'run', 'build'],
  ['journeys in a browser', 'playwright', 'test'],
];

const env = { ...process.env, BROWSER_PATH: findBrowser() };
for (const [what, command, ...options] of steps) {
  console.log(`\n── ${what}`);
  const { status } = spawnSync(command, options, { stdio: 'inherit', env });
  if (status !== 0) {
    console.error(`\nFailed: ${what}`);
    // `status` is null when a signal ended the command or it couldn't start; that counts as 1.
    process.exit(status ?? 1);
  }
}
