/*
 * Tests the chats of the installed app, with a browser context for each device and the platform's
 * letters as the record of what was really sent. Helpers log a member in, wait until the token is
 * stored, and load the app again with chats switched on; pages of one context share that login and
 * the stored messages. Tests then cut connections, take away files, code or the network, and
 * compare the bubbles on the page with what was written. Since bubbles are read without waiting,
 * such comparisons are polled. Replaced scripts and faults must be in place before the load or
 * message they are meant for.
 */
import type { BrowserContext, Page } from '@playwright/test';
import { createMember } from '../platform/api/members.ts';
import type { Platform } from '../platform/platform.ts';
import { expect as soon, isKept, test } from './app.ts';
import { logIn } from './log-in.ts';

// Each of them starts the installed app several times.
test.describe.configure({ timeout: 180000 });
/**
 * Assertions on the page made with this one wait up to 15 seconds unless they set their own limit,
 * because starts and reconnections lie in between.
 */
const expect = soon.configure({ timeout: 15000 });

/**
 * Makes a member merely to read its ID. This works as long as the ID follows from the user name
 * alone, since the result has to be that of the platform's own member.
 */
const idOf = (userName: string) => createMember(userName, '').userID;

/** The installed app with one chat open. */
async function openChat(context: BrowserContext, { url }: Platform, peer: string, member?: string): Promise<Page> {
  const page = await context.newPage();
  await page.setViewportSize({ width: 390, height: 844 });
  // Needed once for each context: a later page in it finds the stored token and can leave the
  // member out.
  if (member) {
    await page.goto(`${url}/?phone=android`);
    await logIn(page, member);
    await expect(page.locator('page-tabs')).toBeVisible();
    // The next load reads the token from storage. Leaving before it is written would start the app
    // logged out.
    await isKept(page, 'token');
  }
  // The query now has `&chat`, so this loads the app anew and doesn't merely move within it.
  await page.goto(`${url}/?phone=android&chat#/private-chat/${idOf(peer)}`);
  // Contacts are known: the member can write.
  await expect(page.locator('page-private-chat ion-title')).toContainText(/..[上下]/);
  return page;
}

/** The installed app, started anew at the list of chats. Gives the first of them. */
async function openList(page: Page, start: (build: 'android', address?: string) => Promise<void>, login: () => Promise<void>) {
  // The first start serves to log in; the second, with the token kept, begins at the list with
  // chats switched on.
  await start('android');
  await login();
  await expect(page.locator('page-tabs')).toBeVisible();
  await isKept(page, 'token');
  await start('android', '&chat#/upper-lower-chat');
  const first = page.locator('room-item').first();
  await expect(first).toContainText('欢迎欢迎');
  return first;
}

/**
 * Gives the bubbles of both sides from top to bottom as they are at this moment, without waiting.
 * Callers poll it where something is still to come.
 */
const lines = (page: Page) => page.locator('page-private-chat .bubble').allTextContents();
/**
 * The sign beside a message that is still on its way; none of them left means that the platform
 * has confirmed everything.
 */
const sending = (page: Page) => page.locator('page-private-chat .chat-state');

/**
 * Returns when the bubble is shown, which also happens without a network, so it doesn't mean that
 * the text was sent. The text may not be part of another bubble's in the same chat, as two matches
 * would fail the check.
 */
async function write(page: Page, text: string): Promise<void> {
  const field = page.locator('page-private-chat').getByLabel('消息', { exact: true });
  await field.fill(text);
  await field.press('Enter');
  await expect(page.locator('page-private-chat .bubble', { hasText: text })).toBeVisible();
}

test('two members write to each other on bad lines, and both have everything once and in order', async ({ browser, platform }) => {
  // Separate contexts have separate storage, like two phones.
  const [mine, theirs] = [await browser.newContext(), await browser.newContext()];
  let demo = await openChat(mine, platform, 'player', 'demo');
  const player = await openChat(theirs, platform, 'demo', 'player');

  await write(demo, 'd1');
  await expect.poll(() => lines(player)).toEqual(['d1']);
  await write(player, 'p1');
  await expect.poll(() => lines(demo)).toEqual(['d1', 'p1']);
  expect(await demo.locator('page-private-chat .own .bubble').allTextContents()).toEqual(['d1']);

  // The server has it, and the answer is lost with the connection.
  platform.fault('OpPushMsgReply', { lost: 'cut', times: 1 });
  await write(demo, 'd2');
  // The three are d1, p1 and d2. If sending again made a second d2, the full comparison further
  // down would show it.
  await expect.poll(() => lines(player)).toHaveLength(3);
  await expect(sending(demo)).toHaveCount(0);

  // Everything comes twice, and one acknowledgement doesn't arrive.
  platform.fault('OpReceivePushMsg', { twice: true, times: 1 });
  platform.fault('OpConsumePushMsg', { lost: 'cut', times: 1 });
  await write(player, 'p2');
  await expect.poll(() => lines(demo)).toHaveLength(4);

  // Written without a network, by an app that is closed before it comes back.
  await mine.setOffline(true);
  // Being offline concerns what the browser does from now on; the connection that is already open
  // is ended from the platform's side.
  platform.chats.connection('demo', 'cut');
  await write(demo, 'd3');
  await write(demo, 'd4');
  // Gives the app time to store both texts before its page is closed. They exist nowhere else.
  await demo.waitForTimeout(500);
  await demo.close();
  await mine.setOffline(false);
  // Written while d3 and d4 are still waiting in the closed app, so the other side has p3 before
  // them.
  await write(player, 'p3');
  demo = await openChat(mine, platform, 'player');
  await expect.poll(() => lines(player)).toEqual(['d1', 'p1', 'd2', 'p2', 'p3', 'd3', 'd4']);

  // A second window takes over, and gives back.
  const second = await openChat(mine, platform, 'player');
  await write(second, 'd5');
  // Seven lines from before, and d5.
  await expect.poll(() => lines(player)).toHaveLength(8);
  await expect(sending(second)).toHaveCount(0);
  // Tells the first window that it is in front again. It has to take the chats back and also show
  // d5, which the second window wrote.
  await demo.evaluate(() => dispatchEvent(new Event('focus')));
  await expect.poll(() => lines(demo)).toHaveLength(8);
  await write(player, 'p4');
  await expect.poll(() => lines(demo)).toHaveLength(9);

  // The letters come newest first and are reversed to read like a chat. Sorting sender and
  // receiver makes both directions give 'demo,player'.
  const written = platform.chats
    .letters()
    .filter(({ from, to }) => [from, to].sort().join() === 'demo,player')
    .reverse();
  expect(written.map(({ text }) => text)).toEqual(await lines(player));
  // Compared without regard to order: demo wrote d3 and d4 before p3 reached it, so its own
  // sequence may differ from the platform's.
  expect((await lines(demo)).toSorted()).toEqual((await lines(player)).toSorted());
  // Also covers the acknowledgement that was cut off above: it has to be made up for in the end.
  await expect.poll(() => platform.chats.letters().filter(({ from, state }) => from === 'player' && state !== 'consumed')).toEqual([]);
});

test('without a network every chat is as it was left, and older messages are read back without a jump', async ({ context, platform }) => {
  // Writes 45 numbered texts, up to 第 45, so there is more than is shown at first.
  platform.chats.write('anan', 'demo', '第', 45);
  const page = await openChat(context, platform, 'anan', 'demo');
  await expect.poll(async () => (await lines(page)).at(-1)).toBe('第 45');
  // A long text makes the field higher: the newest message stays above it.
  const [field, last] = [
    page.locator('page-private-chat').getByLabel('消息', { exact: true }),
    page.locator('page-private-chat .bubble').last(),
  ];
  await field.fill('一\n二\n三\n四\n五');
  await expect(last).toBeInViewport({ ratio: 1 });
  // So it does while the member writes on, and when lines get their height late.
  await field.press('End');
  await field.pressSequentially('六七');
  // A short pause lets the view settle. Without it the check could pass on the state before the
  // typing.
  await page.waitForTimeout(100);
  await expect(last).toBeInViewport({ ratio: 1 });
  // Makes bubbles higher after they have been laid out, and the view has to follow to the new end.
  await page.addStyleTag({ content: '.bubble { line-height: 2 !important }' });
  await expect(last).toBeInViewport({ ratio: 1 });
  await context.setOffline(true);
  await expect(page.getByText('网络已断开!')).toBeVisible();

  // The twentieth text from the end. The 40 lines expected below are 第 6 to 第 45, so older ones
  // are put in above this row while it is watched.
  const row = page.locator('page-private-chat .bubble', { hasText: '第 26' });
  // The wheel acts on what lies under the mouse, so the mouse has to be over the messages.
  await page.mouse.move(200, 200);
  await page.mouse.wheel(0, -5000);
  await expect(row).toBeInViewport();
  const before = await row.boundingBox();
  const sign = page.locator('page-private-chat ion-spinner');
  await expect(sign).toBeInViewport();
  await expect.poll(async () => (await lines(page)).length).toBe(40);
  // Twenty or so bubbles added above would push the row far down if the scroll position weren't
  // corrected; less than 4 pixels is allowed.
  expect(Math.abs((await row.boundingBox())!.y - before!.y)).toBeLessThan(4);
  await expect(sign).toHaveCount(0);
});

test('the chats are kept whether the browser gives files, none, or none for a moment, and whether its database answers', async ({
  context,
  platform,
}) => {
  // Put in front of the worker's code each time it is fetched. Changing it and loading the page
  // again gives the next worker a different browser; this one has no synchronous file access.
  let begins = 'delete FileSystemFileHandle.prototype.createSyncAccessHandle;';
  await context.route(/worker-.*\.js$/, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: begins + (await response.text()) });
  });
  platform.chats.write('player', 'demo', '没有文件');
  const page = await openChat(context, platform, 'player', 'demo');
  // Waits until the newest text is shown and the platform has it as consumed, then reloads: what
  // is there afterwards shows that the browser kept it. The texts are the whole chat, oldest
  // first.
  const has = async (...texts: string[]) => {
    await expect.poll(() => lines(page)).toEqual(texts);
    await expect.poll(() => platform.chats.letters().find(({ text }) => text === texts.at(-1))?.state).toBe('consumed');
    await page.reload();
    await expect.poll(() => lines(page)).toEqual(texts);
  };
  await has('没有文件');

  // The worker now runs unchanged and can use files. What was kept without them must still be
  // there.
  begins = '';
  await page.reload();
  platform.chats.write('player', 'demo', '有了');
  await has('没有文件', '有了');

  // Fails at the first call only and puts the real function back before it throws, so a second
  // attempt succeeds.
  begins = `
    const { getDirectory } = StorageManager.prototype;
    StorageManager.prototype.getDirectory = () => {
      StorageManager.prototype.getDirectory = getDirectory;
      throw new DOMException('Not now', 'UnknownError');
    };`;
  await page.reload();
  platform.chats.write('player', 'demo', '还在');
  await has('没有文件', '有了', '还在');

  // Gives a request on which no event ever fires: the database neither opens nor fails, and the
  // chats must not wait for it.
  begins = 'IDBFactory.prototype.open = () => ({});';
  await page.reload();
  platform.chats.write('player', 'demo', '不用它');
  await has('没有文件', '有了', '还在', '不用它');
});

test('of a damaged store everything comes back that can still be read', async ({ context, platform }) => {
  // 8 characters 500 times are 4,000 for each text, and 400 of them are 1.6 million. The store
  // thus becomes much larger than the piece that is overwritten.
  platform.chats.write('anan', 'demo', '很久以前的一段话'.repeat(500), 400);
  const page = await openChat(context, platform, 'anan', 'demo');
  // The newest letter comes first, so this waits for the last of the 400.
  await expect.poll(() => platform.chats.letters().find(({ from }) => from === 'anan')?.state).toBe('consumed');
  // A picture from the same origin has the same storage but doesn't run the app, so the store's
  // files are no longer held open.
  await page.goto(`${platform.url}/assets/imgs/chat/loading.svg`);
  // The function is sent to the page as text and can't use anything declared outside its own body.
  await page.evaluate(damageChats);
  await page.goto(`${platform.url}/?phone=android&chat#/private-chat/${idOf('anan')}`);
  await expect.poll(async () => (await lines(page)).length).toBeGreaterThan(15);
  await write(page, '还在吗');
  await expect(sending(page)).toHaveCount(0);
  // A line after the member's own shows that an answer came in, so receiving works again as well
  // as sending.
  await expect.poll(async () => (await lines(page)).at(-1)).not.toBe('还在吗');
});

/** Overwrites a place in the middle of the largest file, as soon as the app has let go of it. */
async function damageChats(): Promise<void> {
  const root = await navigator.storage.getDirectory();
  const pool = await (await root.getDirectoryHandle('.chats')).getDirectoryHandle('.opaque');
  const files: FileSystemFileHandle[] = [];
  for await (const file of (pool as unknown as { values(): AsyncIterable<FileSystemFileHandle> }).values()) files.push(file);
  // The names of the files don't tell which one has the messages, so the largest is taken.
  const sizes = await Promise.all(files.map(async (file) => (await file.getFile()).size));
  const size = Math.max(...sizes);
  // Without `keepExistingData` the file would begin empty, and everything would be lost instead of
  // one place.
  const open = await files[sizes.indexOf(size)].createWritable({ keepExistingData: true });
  // In a file of 5,000,000 bytes this would overwrite those from 2,500,000 up to 2,900,000, and
  // leave the beginning and the end as they were.
  await open.write({ type: 'write', position: Math.floor(size / 2), data: new Uint8Array(400000).fill(7) });
  // What was written reaches the file only with this call.
  await open.close();
}

test('a group is made, named and joined, and everybody in it sees that', async ({ browser, platform }) => {
  const [mine, theirs] = [await browser.newContext(), await browser.newContext()];
  const demo = await openChat(mine, platform, 'player', 'demo');
  const player = await openChat(theirs, platform, 'demo', 'player');
  await demo.goto(`${platform.url}/?phone=android#/upper-lower-chat`);
  await demo.getByRole('button', { name: '发起聊天' }).click();
  // These two and the maker are three; with 苹果姐姐, added later, they are the four in the title.
  for (const name of ['晚风', '安安']) await demo.getByRole('checkbox', { name }).click();
  await demo.getByRole('button', { name: '确定' }).click();

  const group = demo.locator('page-group-chat');
  await expect(group.getByText('您创建了房间')).toBeVisible();
  await group.getByRole('button', { name: '群聊信息' }).click();
  await demo.getByRole('button', { name: '聊天名称' }).click();
  await demo.getByLabel('群聊名称').fill('新朋友');
  await demo.getByRole('button', { name: '保存' }).click();
  await demo.getByRole('button', { name: '添加' }).click();
  await demo.getByRole('checkbox', { name: '苹果姐姐' }).click();
  await demo.getByRole('button', { name: '添加', exact: true }).last().click();
  await expect(demo.locator('page-create-group-chat').getByText('苹果姐姐')).toBeVisible();

  await player.goto(`${platform.url}/?phone=android#/upper-lower-chat`);
  // Looked up at each use: first it finds the badge, and after the group has been read it must
  // find none.
  const unread = player.locator('room-item', { hasText: '新朋友' }).locator('.badge');
  await expect(unread).toHaveCount(1);
  await player.getByRole('button', { name: /新朋友.*苹果姐姐被?加入/ }).click();
  await expect(player.locator('page-group-chat')).toContainText(/您被加入了群聊.*群名修改为'新朋友'.*苹果姐姐被?加入/);
  await expect(player.locator('page-group-chat ion-title')).toHaveText('新朋友 (4)');
  // What a group is, and who is in it, is its owner's.
  await player.getByRole('button', { name: '群聊信息' }).click();
  const info = player.locator('page-create-group-chat');
  await info.getByRole('button', { name: '聊天名称' }).click();
  // The members have to be there before the missing button means anything; on a page still empty
  // it would be missing too.
  await expect(info.getByText('苹果姐姐')).toBeVisible();
  await expect(info.getByAltText('添加')).toHaveCount(0);
  await info.getByRole('button', { name: '返回' }).click();
  await player.locator('page-group-chat').getByRole('button', { name: '返回' }).click();
  await expect(unread).toHaveCount(0);
});

test('whoever reads further up by keys is left there, whatever has just asked for the newest message', async ({ context, platform }) => {
  const page = await openChat(context, platform, '小龙女', 'demo');
  await expect(page.locator('page-private-chat .bubble')).not.toHaveCount(0);
  const area = page.locator('page-private-chat ion-content .inner-scroll');
  // The pixels left below the view: a height of 3000, scrolled to 2200, with 800 visible gives 0.
  // Rounded, because scrollTop may be a fraction.
  const toEnd = () => area.evaluate(({ scrollHeight, scrollTop, clientHeight }) => Math.round(scrollHeight - scrollTop - clientHeight));
  await expect.poll(toEnd).toBeLessThan(2);
  await page.getByRole('button', { name: '表情' }).click();
  // Pressed right after the emoji button, whose panel may still be bringing the newest message
  // into view. The pause below would reveal a late jump back to the end.
  await area.press('PageUp');
  await expect.poll(toEnd).toBeGreaterThan(100);
  await page.waitForTimeout(1500);
  expect(await toEnd()).toBeGreaterThan(100);
  platform.chats.write('小龙女', 'demo', '新消息');
  // A new message does take the reader to the end. The key pressed straight afterwards must win
  // again.
  await expect.poll(toEnd).toBeLessThan(2);
  await area.press('PageUp');
  await page.waitForTimeout(500);
  expect(await toEnd()).toBeGreaterThan(100);
});

test('whoever puts the keyboard away to read on further up stays there', async ({ context, platform }) => {
  platform.chats.write('anan', 'demo', '第', 45);
  const page = await openChat(context, platform, 'anan', 'demo');
  // Puts the switch into the query, before the #, which loads the app anew with a keyboard drawn
  // on the page.
  await page.goto(page.url().replace('#', '&keyboard#'));
  await expect.poll(async () => (await lines(page)).at(-1)).toBe('第 45');
  const field = page.locator('page-private-chat').getByLabel('消息', { exact: true });
  await field.focus();
  await expect(page.getByText('键盘')).toBeVisible();
  await page.waitForTimeout(1000);
  const row = page.locator('page-private-chat .bubble', { hasText: '第 29' });
  await page.mouse.move(200, 200);
  await page.mouse.wheel(0, -600);
  await expect(row).toBeInViewport();
  // Puts the keyboard away, which changes the height of the view. The second that follows leaves
  // time for a scroll that comes late.
  await field.blur();
  await expect(page.getByText('键盘')).toBeHidden();
  await page.waitForTimeout(1000);
  await expect(row).toBeInViewport();
});

test('a text of several lines to customer service is written above the keyboard', async ({ context, platform }) => {
  const page = await openChat(context, platform, 'player', 'demo');
  await page.goto(`${platform.url}/?phone=android&keyboard#/service-chat`);
  const field = page.getByLabel('消息', { exact: true });
  await field.focus();
  await expect(page.getByText('键盘')).toBeVisible();
  await field.fill('一\n二\n三');
  // A trial does all the checks of a click, also that nothing covers the button, but sends
  // nothing. A keyboard lying over it would make this fail.
  await page.getByRole('button', { name: '发送' }).click({ trial: true, timeout: 5000 });
});

test('a chat opens at the first tap in a list that has long stood, also when the browser has none of its code yet', async ({
  page,
  platform,
  start,
  login,
}) => {
  const first = await openList(page, start, login);
  // Time for the app to fetch the code of the chats ahead. From the next line on, requests for
  // scripts get no answer, so the tap can rely only on what has been loaded.
  await page.waitForTimeout(3000);
  platform.fault('GET *.js', { lost: 'silent' });
  await first.click();
  await expect(page.locator('page-group-chat')).toBeVisible({ timeout: 3000 });
});

test('chats and the way to another line open, though nobody answers the first requests for their code', async ({ page, start, login }) => {
  const first = await openList(page, start, login);
  // Pieces of text by which the two chunks are recognized, since their file names don't tell what
  // they hold.
  const silent = ['初始化DB成功', '线路选择'];
  await page.route(/chunk-.*\.js/, async (route) => {
    const file = await route.fetch();
    const text = await file.text();
    const place = silent.findIndex((each) => text.includes(each));
    // A chunk with one of the texts gets no answer at all, neither content nor an error. Its text
    // is then struck off the list, so the next request for it is answered.
    if (place < 0) await route.fulfill({ response: file });
    else silent.splice(place, 1);
  });
  await page.reload();
  // The app has to give up on the silent request before it asks again, hence the longer limit.
  await expect(first).toContainText('欢迎欢迎', { timeout: 40_000 });
  await expect(page.getByAltText('线路选择')).toBeVisible();
  // Both requests were really left unanswered; otherwise the test would have shown nothing.
  expect(silent).toEqual([]);
});

test('a tap in the list opens the chat that lies there, also when a message has just moved it', async ({
  page,
  platform,
  start,
  login,
}) => {
  const first = await openList(page, start, login);
  // Measured before the new message moves the rows, and used after it.
  const { x, y } = (await first.boundingBox())!;
  platform.chats.write('anan', 'demo', '新消息');
  await page.waitForFunction(() => document.querySelector('room-item')!.textContent!.includes('新消息'));
  // Clicks on a place, not on an element: a locator would look for its row again and so miss what
  // this is about. The chat that has just moved to the top is the one to open.
  await page.mouse.click(x + 100, y + 30);
  await expect(page.locator('page-private-chat ion-title')).toContainText('安安');
});

test("from a lottery's room the way leads to bets on that lottery, whichever was open before", async ({ page, platform, start, login }) => {
  await start('android');
  await login();
  await expect(page.locator('page-tabs')).toBeVisible();
  await isKept(page, 'token');
  // Leaves another lottery behind as the one last open, which the room's own must replace when the
  // member goes on to bet.
  await page.evaluate(() => {
    const other = { lotteryID: 'cqssc', lotteryGroupID: 'ssc', lotteryName: '重庆时时彩' };
    localStorage.setItem('current-lottery', JSON.stringify(other));
  });
  // Addresses carry these IDs as the hex of their bytes: 'ssc' becomes 737363.
  const hex = (text: string) => Buffer.from(text).toString('hex');
  await page.goto(`${platform.url}/?phone=android&chat#/chat/${hex('ffssc')}/${hex('ssc')}`);
  const room = page.locator('page-lottery-chat');
  await expect(room.getByText(/:\d\d:\d\d/).first()).toBeVisible();
  await room.getByLabel('消息', { exact: true }).fill('大家好');
  await room.getByLabel('消息', { exact: true }).press('Enter');
  await expect(room.getByText('锦鲤小队长:大家好')).toBeVisible();
  await room.getByRole('button', { name: '表情' }).click();
  await expect(room.locator('emoji-picker')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(room.locator('emoji-picker')).toHaveCount(0);
  await page.getByRole('button', { name: '马上投注' }).click();
  await expect(page.locator('page-new-game').getByRole('button', { name: '分分时时彩' })).toBeVisible();
});

test('in a browser, where no chats run, an address of theirs is no dead end', async ({ page, platform, enter }) => {
  await enter();
  // A blank page in between makes the next address start the app, so there is no earlier page of
  // it to go back to.
  await page.goto('about:blank');
  await page.goto(`${platform.url}/#/cty-chat/${Buffer.from('ffssc').toString('hex')}`);
  const room = page.locator('page-lottery-chat');
  await room.getByLabel('消息', { exact: true }).fill('大家好');
  await room.getByRole('button', { name: '发送' }).click();
  await expect(page.getByText('已断开网络连接，请检查您的网络！')).toBeVisible();
  await room.getByRole('button', { name: '返回' }).click();
  await expect(page.locator('page-home')).toBeVisible();

  await page.goto('about:blank');
  await page.goto(`${platform.url}/#/private-chat/1`);
  const chat = page.locator('page-private-chat');
  // Opened by key, the panel puts the focus on its first emoji. Tab then leads to the second, 😃,
  // and Enter writes that one into the field.
  await chat.getByRole('button', { name: '表情' }).press('Enter');
  await expect(chat.getByRole('button', { name: '😀' })).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(chat.getByLabel('消息', { exact: true })).toHaveValue('😃');
  await chat.getByRole('button', { name: '发送' }).click();
  await expect(page.getByText('已断开网络连接，请检查您的网络！')).toBeVisible();

  await page.goto('about:blank');
  await page.goto(`${platform.url}/#/select-group-member`);
  await page.getByRole('button', { name: '关闭' }).click();
  await expect(page.locator('page-home')).toBeVisible();

  await page.goto('about:blank');
  await page.goto(`${platform.url}/#/amend-group-name`);
  await page.getByLabel('群聊名称').fill('新朋友');
  await page.getByRole('button', { name: '保存' }).click();
  // Not only when the time for an answer is over.
  await expect(page.getByText('您的网络不太稳定，请切换路线试试！')).toBeVisible({ timeout: 5000 });
});

test('chats whose code could not be had at the start open when the line is back', async ({ browser, platform }) => {
  const context = await browser.newContext();
  const asked: string[] = [];
  // Tells what can't be had at present and is read at each request. It goes from the worker to the
  // database's file, and finally to a pattern that fits no address.
  let gone = /\/worker-/;
  await context.route(/worker-|sqlite3\.wasm/, async (route) => {
    const url = route.request().url();
    if (gone.test(url)) {
      // Determined before the address is added to the list, or no request would count as the
      // first.
      const isFirst = !asked.includes(url);
      asked.push(url);
      // The database's own file is neither refused nor sent at first.
      return isFirst && url.endsWith('wasm') ? undefined : route.abort('internetdisconnected');
    }
    const response = await route.fetch();
    // Runs before the worker's own code and makes its timers fifty times faster: a wait of 30
    // seconds takes 0.6.
    const impatient = `for (const name of ['setInterval', 'setTimeout']) {
      const wait = self[name];
      self[name] = (act, time) => wait(act, time / 50);
    }`;
    await route.fulfill(url.endsWith('js') ? { response, body: impatient + (await response.text()) } : { response });
  });
  // Not awaited yet, because it finishes only when the chats work, and the steps below are what
  // lets them.
  const opened = openChat(context, platform, 'player', 'demo');
  await expect.poll(() => asked.length).toBeGreaterThan(0);
  gone = /wasm/;
  // More than one request means that the app didn't stay with the first, which gets no answer, but
  // asked again.
  await expect.poll(() => asked.filter((url) => gone.test(url)).length, { timeout: 20000 }).toBeGreaterThan(1);
  gone = /^$/;
  await write(await opened, 'Here again');
});
