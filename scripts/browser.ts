/*
 * Finds the browser for the end-to-end tests, trying the cheapest way first: the environment
 * variable, then known command names, then an installation.
 */
import { execFileSync, spawnSync } from 'node:child_process';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const onPath = () => {
  for (const name of names) {
    // `command -v` belongs to the shell, hence `sh`. An unknown name prints nothing, and the empty
    // string moves the loop on.
    const found = spawnSync('sh', ['-c', `command -v ${name}`], { encoding: 'utf8' }).stdout.trim();
    if (found) return found;
  }
  return null;
};

/** The machine's own Chromium, or `BROWSER_PATH`. Where there is none and Debian's packages can be had, it is installed. */
export function findBrowser(): string {
  const known = process.env['BROWSER_PATH'] || onPath();
  if (known) return known;
  // Where the platform has no `getuid`, the comparison is false and nothing is installed.
  const mayInstall = process.getuid?.() === 0 && spawnSync('sh', ['-c', 'command -v apt-get']).status === 0;
  if (mayInstall) {
    console.log('Installing Chromium …');
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' });
    execFileSync('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk'], { stdio: ['ignore', 'ignore', 'inherit'] });
    const installed = onPath();
    if (installed) return installed;
  }
  throw new Error('The journeys need Chromium: install it, or name one in BROWSER_PATH.');
}
