/*
 * Measures the chat pages of the installed app in a real browser, against one local platform that
 * the figures share. Each figure works in browser contexts of its own, so it begins with an empty
 * device; those that need a long history go through filledApp, which writes messages straight into
 * the database while no app runs. The functions handed to evaluate or addInitScript are sent to
 * the page as source, so they can use nothing of this module but the arguments given to them.
 * Where the yardstick is one millisecond, the limit is in milliseconds; the first two figures are
 * compared with a small chat instead.
 */
import { readFileSync, readdirSync } from 'node:fs';
import { type Browser, type Page, chromium } from '@playwright/test';
import { logIn } from '../e2e/log-in.ts';
import { chats } from '../platform/chat/chats.ts';
import { type Platform, startPlatform } from '../platform/platform.ts';
import { findBrowser } from '../scripts/browser.ts';
import { type BenchRow, ONE_MILLISECOND, median } from './measure.ts';
import { workOf } from './paging.ts';
import { typingTime } from './typing.ts';

const RUNS = 5;
const PEER = 'anan';
const SMALL_PEER = 'player';
const ROOM = 'cqssc';

/** How soon a chat stands, and whether the screen keeps up with what is read, written and stored. */
export async function benchChats(): Promise<BenchRow[]> {
  const platform = await startPlatform();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  // With 200 messages a tenth is 20, just the number of bubbles that timeFirstPage waits for; with
  // 100,000 the chat has 10,000.
  const small = await firstPage(browser, platform, 200);
  const large = await firstPage(browser, platform, 100000);
  const taps = await fromTap(browser, platform);
  const frame = await longestFrame(browser, platform);
  const long = await readBack(browser, platform);
  const line = await lineInFullRoom(browser, platform);
  await browser.close();
  await platform.close();
  return [
    { name: 'first page of a chat of 10,000 among 100,000', value: large, yardstick: small, limit: 3 },
    { name: 'from a tap to the newest of 10,000 messages', value: taps.large, yardstick: taps.small, limit: 1.5 },
    { name: 'longest frame while 2,000 messages are stored', value: frame, yardstick: ONE_MILLISECOND, limit: 50 },
    { name: 'longest frame of scrolling 1,000 messages', value: long.frame, yardstick: ONE_MILLISECOND, limit: 32 },
    { name: 'type a letter below 1,000 messages', value: long.letter, yardstick: ONE_MILLISECOND, limit: 16 },
    { name: 'a new line in a lottery room of 500', value: line, yardstick: ONE_MILLISECOND, limit: 32 },
  ];
}

/** From the moment when the database can be read until the chat stands. A tenth of the messages are its own. */
async function firstPage(browser: Browser, platform: Platform, messages: number): Promise<number> {
  const page = await filledApp(browser, platform, messages);
  // Added only after the database is filled, so it runs in the loads below, before the app's own
  // scripts.
  await page.addInitScript(timeFirstPage);
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    // The changed run in the query makes this a new document each time; a change behind the #
    // alone would keep the app and its old marks.
    await page.goto(`${platform.url}/?phone=android&run=${run}#/private-chat/${platform.world.members.get(PEER)!.userID}`);
    await page.waitForFunction(() => performance.getEntriesByName('chat').length > 0, null, { polling: 200 });
    times.push(await page.evaluate(() => performance.getEntriesByName('chat')[0].duration));
  }
  await page.context().close();
  return median(times);
}

/** The installed app, whose device has the login and an empty database. */
async function loggedIn(browser: Browser, url: string): Promise<Page> {
  const page = await (await browser.newContext({ viewport: { width: 390, height: 844 } })).newPage();
  // Listening begins before the page is loaded, as the line could otherwise be gone before anyone
  // waits for it.
  const created = page.waitForEvent('console', (line) => line.text().includes('初始化Table成功'));
  await page.goto(`${url}/?phone=android`);
  await logIn(page);
  await created;
  await page.waitForTimeout(1000);
  return page;
}

/** The installed app of a member with so many messages. It stands at an address without the app. */
async function filledApp(browser: Browser, { url, world }: Platform, messages: number): Promise<Page> {
  const page = await loggedIn(browser, url);
  const idOf = (userName: string) => world.members.get(userName)!.userID;
  // The full name of the built worker isn't known here, so it is found by its content; dist has to
  // hold a build of the client.
  const worker = readdirSync('dist').find(
    (file) => /^worker-.*\.js$/.test(file) && readFileSync(`dist/${file}`, 'utf8').includes('sqlite3'),
  )!;
  // A plain image of the same origin: the page can reach the app's storage and its worker, but
  // runs none of the app's code.
  await page.goto(`${url}/assets/imgs/chat/loading.svg`);
  await page.evaluate(fill, { worker, roomID: idOf(PEER), smallID: idOf(SMALL_PEER), messages });
  return page;
}

/** From the list of chats into a long one and a short one. */
async function fromTap(browser: Browser, platform: Platform): Promise<{ large: number; small: number }> {
  const page = await filledApp(browser, platform, 100000);
  await page.goto(`${platform.url}/?phone=android#/upper-lower-chat`);
  const times = { large: [] as number[], small: [] as number[] };
  for (let run = 0; run < RUNS; run++) {
    for (const [size, userName] of [
      ['large', PEER],
      ['small', SMALL_PEER],
    ] as const) {
      const row = page.locator('room-item', { hasText: platform.world.members.get(userName)!.nickname }).locator('.room');
      await row.waitFor();
      times[size].push(await row.evaluate(timeTap));
      await page.locator('page-private-chat').getByRole('button', { name: '返回' }).click();
      await page.waitForTimeout(1000);
    }
  }
  await page.context().close();
  return { large: median(times.large), small: median(times.small) };
}

/** A member reads on until 1,000 messages stand there, looks through them, and writes. */
async function readBack(browser: Browser, platform: Platform): Promise<{ frame: number; letter: number }> {
  const page = await filledApp(browser, platform, 100000);
  await page.goto(`${platform.url}/?phone=android#/private-chat/${platform.world.members.get(PEER)!.userID}`);
  await page.locator('.bubble').nth(19).waitFor();
  await page.waitForTimeout(1000);
  await page.evaluate(loadOlder, 1000);
  const frames: number[] = [];
  for (let run = 0; run < RUNS; run++) frames.push(await page.evaluate(scrollThrough));
  const letter = await typingTime(page, 'page-private-chat textarea', 'how is it going');
  await page.context().close();
  return { frame: median(frames), letter };
}

/**
 * Scrolls to the top again and again until enough bubbles stand there. The chat needs at least
 * that many messages, or the loop doesn't end; here it has 10,000 of its own.
 */
async function loadOlder(messages: number): Promise<void> {
  const area = await document.querySelector('page-private-chat ion-content')!.getScrollElement();
  while (document.querySelectorAll('page-private-chat .bubble').length < messages) {
    area.scrollTop = 0;
    await new Promise((wait) => setTimeout(wait, 50));
  }
}

/** The longest frame on the way from the newest message up. */
async function scrollThrough(): Promise<number> {
  const area = await document.querySelector('page-private-chat ion-content')!.getScrollElement();
  area.scrollTop = area.scrollHeight;
  let last = await new Promise(requestAnimationFrame);
  let longest = 0;
  // Each step is 300 pixels for one frame. The loop ends between 700 and 1,000 pixels from the
  // top, so the scrolling stays away from the edge to which loadOlder goes.
  while (area.scrollTop > 1000) {
    area.scrollTop -= 300;
    const now = await new Promise<number>(requestAnimationFrame);
    longest = Math.max(longest, now - last);
    last = now;
  }
  return longest;
}

async function lineInFullRoom(browser: Browser, { url, world }: Platform): Promise<number> {
  const page = await loggedIn(browser, url);
  // The hash takes the room's name in hexadecimal: cqssc becomes 6371737363. The extra room in the
  // query forces a new document.
  await page.goto(`${url}/?phone=android&room#/cty-chat/${Buffer.from(ROOM).toString('hex')}`);
  const lines = page.locator('chat-msg, system-msg');
  while ((await lines.count()) < 500) {
    for (let line = 0; line < 50; line++) {
      const said = { sender: '9001', nickname: '阿强', messageType: 'TEXT', content: `line ${line}`, sendTime: Date.now() };
      world.state(chats).tellRoom(ROOM, 'OpReceiveLotteryRoomMsg', said);
    }
    await page.waitForTimeout(200);
  }
  const work = await workOf(page);
  const times: number[] = [];
  for (let line = 0; line < 15; line++) {
    await page.locator('page-lottery-chat textarea').fill(`my line ${line}`);
    // Read after the text is filled in, so only the sending counts. The fixed wait below adds
    // nothing by itself, since workOf tells processor time and not time passed.
    const before = await work();
    await page.evaluate(() => document.querySelector<HTMLElement>('page-lottery-chat chat-footer .btn')!.click());
    await page.waitForTimeout(300);
    times.push((await work()) - before);
  }
  await page.context().close();
  return median(times);
}

function timeTap(row: HTMLElement | SVGElement): Promise<number> {
  return new Promise((done) => {
    const start = performance.now();
    (row as HTMLElement).click();
    // Looks once a frame until 20 bubbles stand there. The short chat is given exactly 20
    // messages; with fewer, this would wait for ever.
    requestAnimationFrame(function look() {
      if (document.querySelectorAll('page-private-chat .bubble').length >= 20) done(performance.now() - start);
      else requestAnimationFrame(look);
    });
  });
}

/** Writes into the member's file as it lies on the device, while no app has it. */
async function fill({
  worker,
  roomID,
  smallID,
  messages,
}: Record<'worker' | 'roomID' | 'smallID', string> & { messages: number }): Promise<void> {
  const database = new Worker(`/${worker}`, { type: 'module' });
  // Sends one request and settles with its answer. The handler is replaced on each call and the id
  // stays 1, so a request has to be awaited before the next is sent.
  const ask = (request: object) =>
    new Promise<void>((resolve, reject) => {
      const send = () => database.postMessage({ id: 1, ...request });
      database.onmessage = ({ data }) => {
        if ('res' in data) resolve();
        // The app that stood here has not quite gone.
        else if (data.held) setTimeout(send, 100);
        else reject(new Error(data.err));
      };
      send();
    });
  await ask({ open: 'demo_qorvane_data_real1.db' });
  // The count fills the first question mark and the further parameters those in the room
  // expression, so their order matters. Sent times rise by a minute with i, which makes the
  // highest i the newest.
  const write = (prefix: string, room: string, count: number, ...parameters: string[]) =>
    ask({
      statement: `INSERT INTO message WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < ?)
        SELECT '${prefix}' || i, ${room}, 'A message of some length ' || i, '7', i, 'TEXT', 3, 0, 0, 1600000000000 + i * 60000 FROM n`,
      parameters: [count, ...parameters],
    });
  // Rows 10, 20, 30 and so on go to the measured chat. The others spread over 81 rooms: 11 and 101
  // both land in room11, and a remainder that ends in 0 doesn't come up among them.
  await write('bench', "CASE i % 10 WHEN 0 THEN ? ELSE 'room' || (i % 90) END", messages, roomID);
  await write('small', '?', 20, smallID);
  await ask({ statement: 'INSERT OR IGNORE INTO room VALUES (?, 0, 0), (?, 0, 0)', parameters: [roomID, smallID] });
  await ask({ close: true });
}

function timeFirstPage(): void {
  const { info } = console;
  // The app's own log line serves as the signal that the database can be read, so a change of its
  // wording would leave this waiting.
  console.info = (...what) => {
    if (String(what[0]).includes('初始化Table成功')) performance.mark('ready');
    info(...what);
  };
  const look = () => {
    const ready = performance.getEntriesByName('ready').length > 0;
    if (ready && document.querySelectorAll('.bubble').length >= 20) performance.measure('chat', 'ready');
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

async function longestFrame(browser: Browser, platform: Platform): Promise<number> {
  const longest: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const page: Page = await (await browser.newContext()).newPage();
    platform.chats.write(PEER, 'demo', 'line', 2000);
    await page.addInitScript(timeFrames);
    await page.goto(`${platform.url}/?phone=android`);
    await logIn(page);
    await page.waitForFunction(() => performance.getEntriesByName('pulled').length > 0, null, { polling: 500, timeout: 60000 });
    longest.push(await page.evaluate(() => (performance.getEntriesByName('pulled')[0] as PerformanceMark).detail));
    await page.context().close();
  }
  return median(longest);
}

/** The longest frame between the answer with the messages and the end of the pull. */
function timeFrames(): void {
  let longest = 0;
  let counts = false;
  let last = 0;
  const { info } = console;
  console.info = (...what) => {
    if (String(what[0]).includes('拉取离线消息详情start')) counts = true;
    if (String(what[0]).includes('处理离线消息end')) performance.mark('pulled', { detail: longest });
    info(...what);
  };
  requestAnimationFrame(function frame(now) {
    // last moves on even while nothing is counted; the first counted frame is therefore measured
    // from the frame before it and not from the page's start.
    if (counts) longest = Math.max(longest, now - last);
    last = now;
    requestAnimationFrame(frame);
  });
}
