/*
 * Tests how pages, windows and dialogs come and go by taps, by the phone's back button and by the
 * browser's history, also when code gets lost or late or the page loads anew. Routes and faults
 * hold back or spoil answers, and have to stand before the step that sends the request. Where
 * timing matters, two events are often set off inside one evaluate, closer together than separate
 * steps could bring them. The blank page lies in the tab before the app, so reaching it means that
 * the app was left.
 */
import type { Route } from '@playwright/test';
import { allHasCome, cut, expect, greetings, loseCode, test, toast } from './app.ts';

test('a page slides in over the one below; a finger that taps twice opens and closes one', async ({ page, start, login }) => {
  const notices = [{ noticeId: 1, subject: '系统维护', publishTime: '2026-12-22 16:00', body: '<p>今晚</p>' }];
  await page.route('**/app/notice/list', (route) => route.fulfill({ json: { success: true, items: notices, totalPage: 1 } }));
  await page.route('**/app/notice/1', (route) => route.fulfill({ json: { success: true, items: notices[0] } }));
  await start();
  await login();
  await page.getByRole('button', { name: '公告', exact: true }).click();
  await expect(page.locator('page-home')).toBeHidden();
  const list = page.locator('page-notice-list');
  const detail = page.locator('page-notice-detail');

  // The second click comes in a task right after the first, on the same element, even if the first
  // has already begun to take it away.
  const tapTwice = (element: Element) => {
    (element as HTMLElement).click();
    setTimeout(() => (element as HTMLElement).click());
  };
  // A busy machine draws a slide of half a second only at its ends.
  const client = await page.context().newCDPSession(page);
  const slow = (playbackRate: number) => client.send('Animation.setPlaybackRate', { playbackRate });
  await client.send('Animation.enable');
  await slow(0.1);
  await list.getByText('系统维护').evaluate(tapTwice);
  const halfway = await page.evaluate(
    () =>
      new Promise((resolve) => {
        // Looks once a frame until the new page stands between the right edge and its place; as
        // long as it is missing it counts as at the edge. On 400 pixels a left of 200 will do. The
        // opacity read there has to be 1, for the page slides and doesn't fade.
        const look = () => {
          const content = document.querySelector('page-notice-detail ion-content');
          const left = content?.getBoundingClientRect().left ?? innerWidth;
          if (left > 0 && left < innerWidth - 5) resolve(getComputedStyle(content!.closest('.ion-page')!).opacity);
          else requestAnimationFrame(look);
        };
        look();
      }),
  );
  expect(halfway).toBe('1');
  await slow(1);
  await expect(detail).toHaveCount(1);
  await expect(list).toBeHidden();
  await expect(detail.getByText('今晚')).toBeVisible();

  await detail.getByLabel('返回').evaluate(tapTwice);
  await expect(list.getByText('系统维护')).toBeVisible();
  await expect(detail).toHaveCount(0);
});

test('windows that close together leave the page free', async ({ page, start, login }) => {
  await start();
  // From here on the greeting notices come from the server again; the request follows the login,
  // so the route has to go before it.
  await page.unroute(greetings);
  await login();
  await page.locator('page-notice-modal-list').waitFor();
  await page.locator('page-home [aria-label=在线客服]').dispatchEvent('click');
  await page.locator('ion-alert').waitFor();
  // Both buttons are clicked in one go, so the two closings overlap. What they share, the class on
  // the body and aria-hidden on the pages, must be cleared once both are gone.
  await page.evaluate(() => {
    for (const button of ['ion-alert button', 'page-notice-modal-list [aria-label=关闭]'])
      document.querySelector<HTMLElement>(button)!.click();
  });
  await expect(page.locator('ion-modal, ion-alert')).toHaveCount(0);
  await expect(page.locator('body')).not.toHaveClass(/no-scroll/);
  await expect(page.locator('ion-app > ion-nav')).not.toHaveAttribute('aria-hidden');
});

test('while a dialog is on its way, nothing beneath it takes a tap', async ({ page, start, login }) => {
  await start();
  await login();
  // It stands in the page before it can be seen.
  await page.evaluate(() => {
    // Runs as soon as the alert is in the document, before it is painted. Disconnecting comes
    // first so that the button is clicked once. The click goes to the element itself whatever lies
    // over it, so the app has to refuse it.
    const meanwhile = new MutationObserver(() => {
      if (!document.querySelector('ion-alert')) return;
      meanwhile.disconnect();
      document.querySelector<HTMLElement>('button[aria-label=公告]')!.click();
    });
    meanwhile.observe(document.querySelector('ion-app')!, { childList: true });
  });
  await page.locator('page-home').getByRole('button', { name: '在线客服' }).click();
  await page.locator('ion-alert').getByRole('button', { name: '确定' }).waitFor();
  await page.waitForTimeout(500);
  await expect(page.locator('page-notice-list')).toHaveCount(0);
});

test("the phone's back button closes what lies on top, and leaves only when asked twice", async ({ page, start }) => {
  const left: string[] = [];
  page.on('console', (message) => left.push(message.text()));
  await start('android');
  await page.getByRole('button', { name: '在线客服' }).dblclick();
  await expect(page.locator('ion-alert')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.locator('ion-alert')).toHaveCount(0);
  await page.getByAltText('线路选择').click();
  await expect(page.locator('.lines')).toHaveClass(/open/);
  // A dialog that comes meanwhile lies beneath it.
  await page.getByRole('button', { name: '在线客服' }).dispatchEvent('click');
  await expect(page.locator('ion-alert')).toBeVisible();
  // Each press takes one layer: first the panel, although the dialog was opened after it, then the
  // dialog.
  await page.keyboard.press('Escape');
  await expect(page.locator('.lines')).not.toHaveClass(/open/);
  await expect(page.locator('ion-alert')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.locator('ion-alert')).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(page.locator('ion-toast', { hasText: '再按一次退出应用' })).toBeVisible();
  expect(left).not.toContain('[phone] the app would close now');
  await page.keyboard.press('Escape');
  await expect.poll(() => left).toContain('[phone] the app would close now');
});

test("the browser's back button closes a window over the first page, and leaves only then", async ({ page, start, login }) => {
  await start();
  await page.unroute(greetings);
  await login();
  const notices = page.locator('page-notice-modal-list');
  await expect(notices).toBeVisible();
  await page.goBack();
  await expect(notices).toHaveCount(0);
  await page.getByRole('button', { name: '公告', exact: true }).click();
  await expect(page.locator('page-notice-list')).toBeVisible();
  await page.goBack();
  await expect(page.locator('page-notice-list')).toHaveCount(0);
  await expect(page.locator('page-home')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('a window that is just opening goes with its page', async ({ page, start, login }) => {
  await start();
  await login();
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  const game = page.locator('page-new-game');
  await expect(page.locator('page-home')).toBeHidden();
  await game.evaluate((element) => {
    element.querySelector<HTMLElement>('button.name')!.click();
    // The way back is tapped one task after the window was asked for, before it can stand. It has
    // to go with the page instead of being left over home.
    setTimeout(() => element.querySelector<HTMLElement>('[aria-label="返回"]')!.click());
  });
  await expect(game).toHaveCount(0);
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('who goes back while a choice is just opening closes it, and stays', async ({ page, start, login }) => {
  await start('android');
  await login();
  await page.getByText('个人中心', { exact: true }).click();
  await page.getByRole('button', { name: '个人报表', exact: true }).last().click();
  const report = page.locator('page-order-report');
  for (const choice of ['结束日期', '时间']) {
    // Escape comes one task after the tap, while the choice is still on its way. The 700 ms let it
    // show if it were to come after all, and the report beneath has to stay.
    await report.getByRole('button', { name: choice }).evaluate((button: HTMLElement) => {
      button.click();
      setTimeout(() => dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' })));
    });
    await page.waitForTimeout(700);
    await expect(page.locator('ion-modal, ion-action-sheet')).toHaveCount(0);
    await expect(report).toBeVisible();
  }
});

test('a page whose code got lost, or was cut, comes with the next tap, and nothing entered is', async ({ page, enter }) => {
  await enter();
  await page.waitForLoadState('networkidle');
  // This mark is gone once the document is loaded anew, so finding it at the end proves that
  // nothing entered was lost that way.
  await page.evaluate(() => ((window as { here?: boolean }).here = true));
  let dead = true;
  let lose = cut;
  // Both functions are asked at each request, so changing dead or lose is enough and the route
  // stays as it is.
  await loseCode(
    page,
    () => dead,
    (route) => lose(route),
  );
  const notices = page.getByRole('button', { name: '公告', exact: true });
  // The loop assigns to lose itself: first the code comes cut, then not at all. The toast has to
  // be gone after each round, or the next would find the old one.
  for (lose of [cut, (route: Route) => route.abort()]) {
    await notices.click();
    await toast(page, '获取数据失败,请稍后再试！');
    await expect(page.locator('ion-toast')).toHaveCount(0);
  }
  dead = false;
  await notices.click();
  await expect(page.locator('page-notice-list')).toBeVisible();
  expect(await page.evaluate(() => (window as { here?: boolean }).here)).toBe(true);
});

test('a page opens without a new start, though only the second request for its code is answered', async ({ page, platform, enter }) => {
  await enter();
  await page.getByRole('button', { name: '我的' }).click();
  await allHasCome(page);
  await page.evaluate(() => ((window as { here?: boolean }).here = true));
  // Any route switches off the browser's cache, from which the code is taken then.
  await page.unroute(greetings);
  platform.fault('GET chunk-*', { lost: 'silent', times: 1 });
  const asked = page.waitForRequest(/chunk-/);
  await page.locator('page-profile').getByRole('button', { name: '提现' }).click();
  // The name of the file isn't known before it is asked for. The leading slash is dropped, so
  // /chunk-A.js becomes GET chunk-A.js.
  const file = `GET ${new URL((await asked).url()).pathname.slice(1)}`;
  // With the fault above, the first request stays silent, the second is answered, and later ones
  // are silent again. The page can open just from that second answer.
  platform.fault(file, { lost: 'silent' });
  platform.fault(file, { times: 1 });
  await expect(page.locator('page-withdraw')).toBeVisible();
  expect(await page.evaluate(() => (window as { here?: boolean }).here)).toBe(true);
});

test('a page opens with the third tap at the latest where each file begins after twelve seconds', async ({ page, platform, enter }) => {
  test.slow();
  await enter();
  await page.getByRole('button', { name: '我的' }).click();
  await allHasCome(page);
  await page.unroute(greetings);
  platform.fault('GET chunk-*', { delay: 12_000 });
  const [withdraw, told] = [page.locator('page-withdraw'), page.locator('ion-toast')];
  // Each tap ends with the page or with a toast, and 20 seconds leave room for the 12 of one file.
  // The old toast has to be gone first, or it would answer for the new tap.
  for (let tap = 1; tap <= 3 && !(await withdraw.isVisible()); tap++) {
    await expect(told).toHaveCount(0);
    await page.locator('page-profile').getByRole('button', { name: '提现' }).click();
    await expect(withdraw.or(told)).toBeVisible({ timeout: 20_000 });
  }
  await expect(withdraw).toBeVisible();
});

test('lists can be pulled, though the first request for the code that hears it is never answered', async ({ page, enter }) => {
  let silent = true;
  // The file is known by what it exports, as its name doesn't tell. The first request for it is
  // neither fulfilled nor aborted and stays open; later ones, and those for other files, get the
  // real answer.
  await page.route(/chunk-.*\.js/, async (route) => {
    const file = await route.fetch();
    if (silent && /export\{\w+ as createGesture\}/.test(await file.text())) silent = false;
    else await route.fulfill({ response: file });
  });
  await enter();
  await expect.poll(() => silent).toBe(false);
  await page.getByRole('button', { name: '游戏大厅' }).click();
  await expect(page.locator('page-new-game-lobby')).toBeVisible();
  await allHasCome(page);
  const asked = page.waitForRequest(/app\/cty\/list/);
  // A pull of 260 pixels, in ten moves of 26, so that the gesture sees the pointer travel and not
  // jump.
  await page.mouse.move(200, 300);
  await page.mouse.down();
  await page.mouse.move(200, 560, { steps: 10 });
  await page.mouse.up();
  await asked;
});

test('for code that arrives and cannot run the app starts anew once; then the member is told, and goes on', async ({ page, enter }) => {
  await enter();
  await page.waitForLoadState('networkidle');
  let starts = 0;
  // Counts loadings of the document, not changes of the hash, which send no request.
  page.on('request', (request) => (starts += Number(request.isNavigationRequest())));
  await page.route(/chunk-.*\.js/, async (route) => {
    // The file arrives whole with its good status and fails when it runs, so asking for it again
    // wouldn't help.
    const file = await route.fetch();
    const code = await file.text();
    await route.fulfill({ response: file, body: code.includes('page-notice-list') ? `throw 0;${code}` : code });
  });
  const notices = page.getByRole('button', { name: '公告', exact: true });
  const told = async () => {
    await toast(page, '获取数据失败,请稍后再试！');
    await expect(page.locator('ion-toast')).toHaveCount(0, { timeout: 10000 });
  };
  await notices.click();
  await told();
  await notices.click();
  await told();
  expect(starts).toBe(1);
  await notices.click();
  await told();
  await page.getByRole('button', { name: '我的', exact: true }).click();
  await expect(page.locator('page-profile')).toBeVisible();
  expect(starts).toBe(1);
});

test('whoever no longer waits for lost code stays where they have gone', async ({ page, enter }) => {
  await enter();
  await page.waitForLoadState('networkidle');
  await page.route(/chunk-.*\.js/, (route) => route.abort());
  const notices = page.getByRole('button', { name: '公告', exact: true });
  await notices.click();
  await toast(page, '获取数据失败,请稍后再试！');
  await page.unroute(/chunk-.*\.js/);
  await page.route(/chunk-.*\.js/, () => undefined);
  await notices.click();
  await page.getByRole('button', { name: '首页', exact: true }).click();
  await expect(page.locator('cc-loading')).toBeHidden();
  // The app would start anew, at the page that was asked for.
  await page.waitForTimeout(6000);
  expect(new URL(page.url()).hash).toBe('#/home');
});

test('addresses that the browser loads without knowing them lead back to the home page, and out', async ({ page, enter }) => {
  const backFrom = async (...pages: string[]) => {
    for (const left of pages) {
      await page.goBack();
      await expect(page.locator(`page-${left}`)).toHaveCount(0);
    }
  };
  await enter();
  await page.evaluate(() => void (location.hash = 'event-list'));
  await expect(page.locator('page-event-list')).toBeVisible();
  // At the home page, with others ahead.
  await backFrom('event-list', 'discover');
  for (const address of ['notice-list', 'event-list']) {
    // Replacing the entry fires no event and leaves it with a null state, so after the reload it
    // carries nothing but the address. From there three steps back have to pass the pages beneath
    // and leave the app.
    await page.evaluate((to) => history.replaceState(null, '', `#/${to}`), address);
    await page.reload();
    await expect(page.locator(`page-${address}`)).toBeVisible();
  }
  await backFrom('event-list', 'discover', 'home');
  await expect(page).toHaveURL('about:blank');
});

test('whoever goes back instead of waiting for the first page they opened is still in the app', async ({ page, enter }) => {
  await enter();
  await page.waitForLoadState('networkidle');
  // The handler does nothing with the route, so the request stays open and the loading sign stays
  // up until the step back.
  await page.route(/chunk-.*\.js/, () => undefined);
  await page.getByRole('button', { name: '公告', exact: true }).click();
  await expect(page.locator('cc-loading')).toBeVisible();
  await page.goBack();
  await expect(page.locator('cc-loading')).toBeHidden();
  await expect(page.locator('page-home')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('what opens while the code of a tab is awaited outlasts its loss, and the next tap on the tab brings the new version', async ({
  page,
  platform,
  enter,
}) => {
  await enter();
  const chase = page.locator('page-add-order');
  let chosen = false;
  // Files without the history page pass. The one with it gets a 404, which waits for the chase
  // window while chosen is set, so the loss falls while that window is open.
  await page.route(/chunk-.*\.js/, async (route) => {
    const file = await route.fetch();
    if (!(await file.text()).includes('page-new-order-hist')) return route.fulfill({ response: file });
    if (chosen) await chase.getByText('同倍追号').waitFor();
    await route.fulfill({ status: 404 });
  });
  // The text "anew" shows up once the document itself is loaded again; the app's own request for
  // this address doesn't bring it on screen.
  await page.route(`${platform.url}/`, (route) => route.fulfill({ contentType: 'text/html', body: '<app-root>anew' }));
  const askedForVersion = () => page.waitForResponse(`${platform.url}/`);
  // The code is asked for ahead of the tap too, and this loss has to be over before chosen makes
  // the route wait.
  const prepared = page.waitForResponse((file) => file.status() === 404);
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  await page.locator('new-game-keyboard-normal .card').first().getByRole('button', { name: '全' }).click();
  await prepared;
  const history = page.getByRole('tab', { name: '记录' });
  const asked = askedForVersion();
  chosen = true;
  await history.click();
  await page.getByRole('button', { name: '追号', exact: true }).click();
  await asked;
  await page.waitForTimeout(1000);
  await chase.getByRole('button', { name: '关闭' }).click();
  await expect(chase).toHaveCount(0);
  // Without this the route would wait for a window that has just been closed.
  chosen = false;
  await history.click();
  await expect(page.getByText('anew')).toBeVisible();
});

test('the page and the browser go the same way back, also after a reload', async ({ page, enter }) => {
  await enter();
  // Pages beneath stay in the document, hidden or inert, and don't count as shown.
  const shown = (name: string) => expect(page.locator(`page-${name}:not(.ion-page-hidden, [inert])`)).toBeVisible();
  await page.getByRole('button', { name: '我的' }).click();
  await shown('profile');
  await page.goBack();
  await shown('home');
  await page.goForward();
  await shown('profile');
  await page.getByRole('button', { name: /彩票返点/ }).click();
  await shown('nickname');
  await page.reload();
  // After the reload the profile page has to be found again through the page's own button. The
  // browser's step that follows leads home, so this button must have gone back and added no entry.
  await page.locator('page-nickname').getByLabel('返回').click();
  await shown('profile');
  await page.goBack();
  await shown('home');
});

test('the address tells the page, where a browser that was loading anew has kept the entry of another', async ({ page, enter }) => {
  await enter();
  // The entry keeps the state written for home while its address says discover, and the address
  // has to win.
  await page.evaluate(() => history.replaceState(history.state, '', '#/discover'));
  await page.reload();
  await expect(page.locator('page-discover')).toBeVisible();
  await page.goBack();
  await expect(page.locator('page-home')).toBeVisible();
  await expect(page).toHaveURL(/#\/home$/);
});

test('whoever goes forward while the page is loading anew comes back to the page that the address tells', async ({ page, enter }) => {
  await enter();
  await page.getByRole('button', { name: '公告', exact: true }).click();
  await expect(page).toHaveURL(/#\/notice-list/);
  await page.goBack();
  await page.getByRole('button', { name: '发现' }).click();
  await expect(page).toHaveURL(/#\/discover$/);
  await page.route('**/main-*.js', async (route) => {
    // The step forward falls between the document and its main script, so the app starts on an
    // entry that no event has told it of.
    await page.evaluate(() => history.forward());
    await route.continue();
  });
  await page.reload();
  await page.locator('page-notice-list').getByLabel('返回').click();
  await expect(page.locator('page-home')).toBeVisible();
  await expect(page).toHaveURL(/#\/home$/);
});

for (const lost of [1, 2])
  test(`a page can be closed, where a browser that was loading anew has lost entries beneath it: ${lost}`, async ({ page, enter }) => {
    await enter();
    await page.getByRole('button', { name: '公告', exact: true }).click();
    await expect(page).toHaveURL(/#\/notice-list/);
    // Raises the number in the entry, which then claims one or two more entries beneath than there
    // are. A way back reckoned from it alone would lead too far and out of the app.
    await page.evaluate((by) => history.replaceState({ ...history.state, number: history.state.number + by }, ''), lost);
    await page.reload();
    const list = page.locator('page-notice-list');
    await list.getByLabel('返回').click();
    await expect(page).toHaveURL(/#\/home$/);
    await page.waitForTimeout(1000);
    await expect(list).toHaveCount(0);
    await expect(page.locator('page-home')).toBeVisible();
    await page.getByRole('button', { name: '发现' }).click();
    await page.goBack();
    await expect(page).toHaveURL(/#\/home$/);
  });

test('a page that was loading anew while its entry was written does not come back once it is closed', async ({ page, enter }) => {
  await enter();
  await page.evaluate(() => void (location.hash = 'event-sign-detail'));
  const checkIn = page.locator('page-event-sign-detail');
  await expect(checkIn).toBeVisible();
  // The browser keeps it where it was told to load anew, with the entries written since then ahead.
  const loaded = page.waitForEvent('load');
  await page.evaluate(() => {
    // The state of the page's own entry is taken here and written over the one two steps back.
    // Listening in the capture phase and stopping the event keep the app from hearing of the step
    // before the reload.
    const { state } = history;
    const land = (event: Event) => {
      event.stopImmediatePropagation();
      history.replaceState(state, '', '#/event-sign-detail');
      location.reload();
    };
    addEventListener('popstate', land, { capture: true, once: true });
    history.go(-2);
  });
  await loaded;
  await checkIn.getByLabel('返回').click();
  await expect(checkIn).toHaveCount(0);
  await expect(page).toHaveURL(/#\/home$/);
  // The old entries ahead must not bring the page back, and one step has to be enough to leave.
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('whoever goes back while pages slide in finds the one beneath', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/shopping-car/6371737363/737363/e9878de5ba86e697b6e697b6e5bda9`);
  await page.reload();
  await page.getByRole('button', { name: '添加手选' }).click();
  // This is met as soon as the page is in the document, so the step back comes while it still
  // slides in.
  await page.locator('page-new-game').waitFor({ state: 'attached' });
  await page.evaluate(() => history.back());
  await expect(page.locator('page-home')).toBeVisible();
  await expect(page).toHaveURL(/#\/home$/);
});

test('an entered address leads on to pages of the app, though the tab is full of other sites', async ({ page, platform, enter }) => {
  await enter();
  // Browsers keep a limited number of entries, 50 in Chromium. When the tab is full,
  // history.length no longer grows with a new page and can't tell that one was added.
  for (let visited = 0; visited < 50; visited++) await page.goto(`about:blank?${visited}`);
  await page.goto(`${platform.url}/#/order-result/6371737363/e9878de5ba86e697b6e697b6e5bda9/737363/1/2/0`);
  // Whatever a test asks the page counts as a touch.
  await page.waitForTimeout(2000);
  await page.getByRole('button', { name: '继续购彩' }).click();
  await expect(page.locator('page-new-game')).toBeVisible();
});

test('the notices that greet a member open at home, though they come late', async ({ page, start, login }) => {
  await start();
  await page.unroute(greetings);
  let arrive = () => {};
  // The promise runs its function at once, so arrive is the real resolve before the route can need
  // it. Until it is called, the notices are held back.
  const late = new Promise<void>((resolve) => (arrive = resolve));
  await page.route(greetings, async (route) => {
    await late;
    await route.continue();
  });
  await login();
  await page.getByRole('button', { name: '公告', exact: true }).click();
  const list = page.locator('page-notice-list');
  await expect(list).toBeVisible();
  const came = page.waitForResponse(greetings);
  arrive();
  await came;
  await expect(page.locator('page-home')).toBeHidden();
  await page.waitForTimeout(500);
  const notices = page.locator('page-notice-modal-list');
  await expect(notices).toHaveCount(0);
  await list.getByLabel('返回').click();
  await expect(notices).toBeVisible();
});

test('the notices that greet a member also come to who had no network at the start', async ({ page, context, platform, start, login }) => {
  platform.fault('GET app/notice/all', { lost: 'cut' });
  await start('android');
  await page.unroute(greetings);
  await login();
  await expect(page.getByRole('button', { name: '重庆时时彩' })).toBeVisible();
  platform.clearFaults();
  // Going offline and back makes the browser report that the network has returned, and this is the
  // occasion to ask for the notices again.
  await context.setOffline(true);
  await context.setOffline(false);
  await expect(page.locator('page-notice-modal-list')).toBeVisible();
});

test('a page that is left while the code of its next tab is on the way goes without an error', async ({ page, enter }) => {
  const errors: Error[] = [];
  page.on('pageerror', (error) => errors.push(error));
  await enter();
  // Whatever home fetches for the next pages.
  await page.waitForTimeout(1500);
  await page.waitForLoadState('networkidle');
  let arrive = () => {};
  const late = new Promise<void>((resolve) => (arrive = resolve));
  // From here on no code comes through until arrive is called. That happens 100 ms after the way
  // back was tapped, so the tab's code finds a page that is leaving.
  await page.route(/chunk-.*\.js/, async (route) => {
    await late;
    await route.continue();
  });
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  const game = page.locator('page-new-game');
  await expect(page.locator('page-betting')).toBeVisible();
  await expect(page.locator('page-home')).toBeHidden();
  await game.getByRole('tab', { name: '记录' }).click();
  await game.getByLabel('返回').click();
  await page.waitForTimeout(100);
  arrive();
  await expect(game).toHaveCount(0);
  expect(errors).toEqual([]);
});

/** What still moves while a page, a window or digits come and go. */
function watchMotion(): void {
  // A set, since the same element is met in many frames; the first 80 characters of its markup
  // name it in a failure.
  const moved = new Set<string>();
  Object.assign(window, { moved });
  const look = () => {
    for (const { effect } of document.getAnimations()) {
      const { target } = effect as KeyframeEffect;
      // More than 20 ms counts as motion: 300 would be noted, 1 or 0 would not. The loading sign
      // is left out.
      if (Number(effect!.getComputedTiming().activeDuration) > 20 && !target!.closest('cc-loading'))
        moved.add(target!.outerHTML.slice(0, 80));
    }
    requestAnimationFrame(look);
  };
  look();
}

test('nothing slides where the device asks for less motion', async ({ page, platform, enter }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.addInitScript(watchMotion);
  await enter();
  // Where the setting doesn't reach the page the check would say nothing, so the test is skipped.
  test.skip(!(await page.evaluate(() => matchMedia('(prefers-reduced-motion: reduce)').matches)), 'The driver cannot ask for it.');
  await page.goto(`${platform.url}/#/new-game-lobby`);
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  const betting = page.locator('page-betting');
  await betting.getByRole('button', { name: /^倍数/ }).click();
  await betting.locator('cc-keyboard').getByRole('button', { name: '完成' }).click();
  await expect(betting.locator('cc-keyboard')).toBeHidden();
  await betting.getByRole('button', { name: '选择玩法' }).click();
  await page.locator('page-game-list').getByRole('button', { name: '关闭' }).click();
  await expect(page.locator('page-game-list')).toHaveCount(0);
  await page.getByRole('tab', { name: '开奖' }).click();
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(page.locator('page-new-game')).toHaveCount(0);
  expect(await page.evaluate(() => [...(window as unknown as { moved: Set<string> }).moved])).toEqual([]);
});
