import { test as base, expect, selectors, type BrowserContext, type Locator, type Page, type Request, type Route } from '@playwright/test';
import { startPlatform, type Platform } from '../platform/platform.ts';
import { logIn } from './log-in.ts';

type Build = 'web' | 'android' | 'ios';

/** The window that they open after a login would stand in the way; a test that is about them takes this route off. */
export const greetings = '**/app/notice/all';

/** Finds the whole page while another page, a window, a tab or digits slide over it, or a part unfolds. */
await selectors.register(
  'sliding',
  () => ({
    queryAll: () => {
      const pages = document.querySelector('ion-nav > .ion-page:not(.ion-page-hidden) + .ion-page:not(.ion-page-hidden)');
      const windows = [...document.querySelectorAll('ion-modal')].flatMap(({ shadowRoot }) => shadowRoot ?? []);
      const animations = [document, ...windows].flatMap((part) => part.getAnimations());
      // Of a stylesheet's own only those that unfold something move what lies there.
      const moves = (each: Animation) => each.constructor === Animation || (each as CSSTransition).transitionProperty === 'height';
      const slides = animations.some((each) => moves(each) && each.playState === 'running');
      return pages || slides ? [document.body] : [];
    },
  }),
  { contentScript: true },
);

/** A tap on what slides means what will lie there. Members tap on what stands, and so do journeys, however slow the machine is. */
function waitForSlides(context: BrowserContext): void {
  context.on('page', (page) => {
    // A window may be gone at once.
    page.addLocatorHandler(page.locator('sliding=any'), async () => {}).catch(() => undefined);
  });
}

/** A platform of its own for each test, and the app in front of it. */
export const test = base.extend<{
  platform: Platform;
  start: (build?: Build, address?: string) => Promise<void>;
  login: (member?: string, password?: string, captcha?: string) => Promise<void>;
  /** Starts the web build and logs in: the home page stands. */
  enter: (member?: string) => Promise<void>;
}>({
  browser: [
    async ({ browser }, use) => {
      browser.on('context', waitForSlides);
      await use(browser);
    },
    { scope: 'worker' },
  ],
  platform: async ({ browser }, use) => {
    const platform = await startPlatform();
    await use(platform);
    // What a test has opened would go on asking for its platform, and slow down the next one.
    for (const context of browser.contexts()) {
      // A file that is still on its way is missed by nobody.
      for (const routed of [context, ...context.pages()]) await routed.unrouteAll({ behavior: 'ignoreErrors' });
      await context.close();
    }
    await platform.close();
  },
  start: async ({ page, platform }, use) => {
    const nothing = { json: { success: true, items: [] }, headers: { 'Access-Control-Allow-Origin': '*' } };
    await page.route(greetings, (route) => route.fulfill(nothing));
    await use(async (build = 'web', address = '') => {
      await page.goto(`${platform.url}/${build === 'web' ? '' : `?phone=${build}`}${address}`);
    });
  },
  login: async ({ page }, use) => {
    await use((...entries) => logIn(page, ...entries));
  },
  enter: async ({ page, start, login }, use) => {
    await use(async (member) => {
      await start();
      await login(member);
      await expect(page.getByRole('heading', { name: '常玩彩种' })).toBeVisible();
    });
  },
});

export const toast = (page: Page, text: string | RegExp) => expect(page.locator('ion-toast', { hasText: text }).first()).toBeVisible();

/** What the app prepares on a busy machine, it asks for with pauses, and waits long for it. */
export async function allHasCome(page: Page): Promise<void> {
  let quietSince = Date.now();
  const awaited = new Set<Request>();
  const ended = (request: Request) => {
    quietSince = Date.now();
    awaited.delete(request);
  };
  page.on('request', (request) => awaited.add(request));
  page.on('requestfinished', ended).on('requestfailed', ended);
  await expect.poll(() => awaited.size === 0 && Date.now() - quietSince > 2000).toBe(true);
}

/** As Firefox takes a file whose line was cut: for a whole one. */
export async function cut(route: Route): Promise<void> {
  const response = await route.fetch();
  const text = await response.text();
  await route.fulfill({ response, body: text.slice(0, text.length / 2) });
}

export const beFirefox = () => Object.defineProperty(navigator, 'userAgent', { value: `${navigator.userAgent} Firefox/121.0` });

/** Code gets lost while `isLost` says so. As in Firefox, a module that got lost is lost until the page is loaded anew. */
export async function loseCode(page: Page, isLost: () => boolean, lose = (route: Route) => route.abort()): Promise<void> {
  const lost = new Set<string>();
  await page.addInitScript(beFirefox);
  await page.evaluate(beFirefox);
  page.on('framenavigated', () => lost.clear());
  await page.route(/chunk-.*\.js/, (route) => {
    const request = route.request();
    const module = request.resourceType() === 'script' && request.url();
    if (!isLost()) return module && lost.has(module) ? route.abort() : route.continue();
    if (module) lost.add(module);
    return lose(route);
  });
}

/** As browsers stop a tab that nobody looks at. Gives what wakes it. */
export async function fallAsleep(page: Page): Promise<() => Promise<unknown>> {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Debugger.enable');
  await browser.send('Debugger.pause');
  return () => browser.send('Debugger.resume');
}

/** As phones draw letters for members who need them larger. */
export const drawLarge = (texts: Locator) =>
  texts.evaluateAll((elements) => {
    const sizes = elements.map((element) => parseFloat(getComputedStyle(element).fontSize));
    elements.forEach((element, index) => ((element as HTMLElement).style.fontSize = `${1.3 * sizes[index]}px`));
  });

/** What the device keeps sealed, as a login, is there after a restart only when it has been written. */
export const isKept = (page: Page, name: string) =>
  expect.poll(() => page.evaluate(() => Object.keys(localStorage))).toContainEqual(expect.stringMatching(`^sealed .*${name}`));

export { expect };
