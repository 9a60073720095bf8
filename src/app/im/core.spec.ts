/*
 * Runs the chats as a whole on a real store, real effects and real SQLite statements, with a fake
 * worker, socket, HTTP backend and clock. Tests act through store actions, services and
 * `Socket.say`, and read the outcome from selectors and from the frames in `Socket.last.sent`.
 * `start` builds the app anew while `Files.all` and the local storage stay, so what shows up
 * afterwards was kept by the device or sent again by the test. The usual order is `start`,
 * `logIn`, `connect`; `enter` does the last two. Answers of the database come on the fake clock,
 * so they wait until a test advances it.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, TestRequest, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { ScannedActionsSubject, Store, provideStore } from '@ngrx/store';
import sqlite3InitModule, { type Database } from '@sqlite.org/sqlite-wasm';
import { UtilProvider } from '../core/util.provider';
import { AppActions, showError } from '../core/app-actions';
import { NetworkWatcher } from '../core/network-watcher';
import { NetStatus } from '../core/ws-status';
import { held } from '../device/memory';
import { rootReducers } from '../root/store/reducers';
import { DomainActions, DomainHealthStatus } from '../store/domain-health/actions';
import { LoginActions } from '../store/login/actions';
import { ImMessageStatus, ImMessageType, ImOpType } from '../store/im-message/actions';
import { getImGroupState, getImJuniors, getMemberByID, getMessageList, getRoomChatTotal, getRoomInfo } from '../store/selectors';
import { ImControllerService, imEffects } from './core';
import { buildFrame, readBodies, readOp } from './frame';
import { ImLotteryService } from './im-lottery.service';
import { ImOp } from './im-op';
import { ImService } from './im.service';
import type { SqlAnswer, SqlRequest, SqlResult } from './sql/protocol';

/** The database's worker: real statements, on files that last as long as the test. */
class Files {
  static engine: Awaited<ReturnType<typeof sqlite3InitModule>>;
  /**
   * The databases live in memory, so this map is what lets them outlast a worker and a `start`. It
   * also keeps the order in which the files were first opened, which tests rely on when they take
   * the first or second of its values.
   */
  static all = new Map<string, Database>();
  static refuse?: RegExp;
  /**
   * The wording matters to the code under test: a text with SQLITE_FULL is met as a full device,
   * one with SQLITE_IOERR alone as files that were taken, and this default as the failure of a
   * single statement.
   */
  static refusal = 'refused';
  static asked: string[] = [];
  /** By another window: what is asked meanwhile waits. */
  static held = false;
  /** By the phone: until they are opened anew. */
  static taken = false;
  /** In milliseconds, for the code to come. */
  static delay = 1;
  onmessage?: (event: { data: SqlAnswer }) => void;
  private open?: Database;
  private ended = false;

  terminate = () => void (this.ended = true);

  postMessage(request: SqlRequest): void {
    // Nothing is queued: a request made while this is set gets no answer even after it is lifted,
    // so the app has to ask anew by itself.
    if (Files.held) return;
    // The statement runs at once and merely its answer is late. A test can therefore see a row in
    // the file before the app knows of it, and dropping the timers or ending the worker leaves the
    // row where it is.
    const data = this.answer(request);
    // `ended` is looked at when the timer fires, so a worker terminated in the meantime stays
    // silent. The delay, on the other hand, is fixed when the request is made; a later change of
    // `Files.delay` hastens nothing that is already under way.
    setTimeout(() => this.ended || this.onmessage?.({ data }), Files.delay);
  }

  private answer(request: SqlRequest): SqlAnswer {
    const { id } = request;
    // A request without a statement opens or closes. Both let go of the current file first, so
    // after a mere close any statement is answered with the refusal.
    if (!('statement' in request)) {
      this.open = undefined;
      if ('open' in request) {
        // Opening is the one way out of this state: until then each statement fails, whichever
        // worker asks.
        Files.taken = false;
        // The same name yields the same database again, with all its rows; a new name begins
        // empty.
        this.open = Files.all.get(request.open) ?? new Files.engine.oo1.DB(':memory:');
        Files.all.set(request.open, this.open);
      }
      return { id, res: { rows: [], rowsAffected: 0 } };
    }
    const { open } = this;
    if (Files.taken) return { id, err: 'SQLITE_IOERR: disk I/O error' };
    // Parameters are joined to the statement, so a pattern can pick out one row: `/INTO
    // message.*odd/` refuses the insert that carries the id 'odd' and lets those of 'a' and 'b'
    // pass.
    if (!open || Files.refuse?.test(`${request.statement} ${request.parameters}`)) return { id, err: Files.refusal };
    Files.asked.push(request.statement);
    // The running total is compared, because the plain count of changes keeps the number of the
    // last write when a statement writes nothing. An `INSERT OR IGNORE` that meets an existing key
    // gives 0 this way, which tells a repeated message from a new one.
    const before = Number(open.changes(true));
    const rows = open.exec(request.statement, { bind: [...request.parameters], rowMode: 'object', returnValue: 'resultRows' });
    return { id, res: { rows: rows as SqlResult['rows'], rowsAffected: Number(open.changes(true)) - before } };
  }
}

class Socket {
  static last: Socket;
  static count = 0;
  sent: { op: number; data: any }[] = [];
  onopen?: () => void;
  onmessage?: (event: { data: ArrayBuffer | string }) => void;
  onclose?: (event: object) => void;
  constructor(readonly url: string) {
    Socket.last = this;
    Socket.count++;
  }
  /**
   * Closing raises no event here. A test that wants the app to hear of a lost line calls `onclose`
   * itself.
   */
  close = () => undefined;
  send(frame: ArrayBuffer): void {
    // The body begins after a header of 16 bytes. The token travels as plain text and a heartbeat
    // has no body, so what doesn't begin with a brace stays a string.
    const text = new TextDecoder().decode(new Uint8Array(frame, 16));
    const data = text.startsWith('{') ? JSON.parse(text) : text;
    // The payload is JSON inside JSON. It is unpacked here so that expectations can name its
    // fields.
    if (data.payload) data.payload = JSON.parse(data.payload);
    this.sent.push({ op: readOp(frame), data });
  }
  say(op: number, ...envelopes: object[]): void {
    // Each envelope gets a frame of its own, and these are laid end to end behind the header of
    // the outer one. One call with two pushes is thus a single arrival with two messages, while a
    // call without envelopes delivers the bare header, as for a reply to the token or a heartbeat.
    const packets = envelopes.map((each) => new Uint8Array(buildFrame(0, JSON.stringify(each))));
    const body = packets.flatMap((packet) => [...packet]);
    this.onmessage?.({ data: new Uint8Array([...new Uint8Array(buildFrame(op)), ...body]).buffer });
  }
  ops = (op: number) => this.sent.filter((each) => each.op === op).map(({ data }) => data);
}

const me = '100';
const anan = { userID: '7', username: 'anan', nickname: '安安' };
/**
 * `more` is spread last, so it can override any field of the payload. The room named in it is the
 * member's own id, '100', yet the chat is expected under the sender's, '7'. `sendTime` is the same
 * for all, so the order of messages can't come from it.
 */
const push = (id: string, content = id, more = {}) => ({
  messageID: id,
  userID: anan.userID,
  payload: JSON.stringify({ id, content, messageType: 'TEXT', opType: 0, sendTime: 5, roomID: me, ...more }),
});
/**
 * The same message as the server hands it out after an absence: with its sender, the conversation
 * '7_100' and the kind of frame it would have come in when live. Because the id is equal, the two
 * forms count as one message.
 */
const pulled = (id: string) => ({ ...push(id), sender: anan.userID, groupID: `${anan.userID}_${me}`, opType: ImOp.OpReceivePushMsg });

describe('chats', () => {
  let store: Store;
  let released = 0;

  // Loaded before any test puts the clock under its control, and once for all of them, since the
  // engine keeps nothing itself; the data is in the databases.
  beforeAll(async () => (Files.engine = await sqlite3InitModule()));

  beforeEach(() => {
    vi.useFakeTimers();
    vi.spyOn(console, 'info').mockReturnValue();
    vi.spyOn(console, 'error').mockReturnValue();
    vi.stubGlobal('WebSocket', Socket);
    // The count starts anew for each test, so an expected 1 means the first connection still
    // stands and 2 that it was replaced once.
    Socket.count = released = 0;
    vi.stubGlobal('Worker', Files);
    Files.all.clear();
    Files.refuse = undefined;
    Files.held = false;
    Files.refusal = 'refused';
    start();
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  /** The app, opened anew on the same device. */
  function start(): void {
    // What the app holds in memory has to go together with the injector. Left there, it would pass
    // for something read back from the device.
    held.clear();
    TestBed.resetTestingModule();
    TestBed.configureTestingModule({
      providers: [
        provideStore(rootReducers, { runtimeChecks: { strictActionImmutability: false } }),
        provideEffects(imEffects),
        provideHttpClient(),
        provideHttpClientTesting(),
        {
          provide: UtilProvider,
          useValue: {
            isNative: () => true,
            // Each release of a loading indicator is counted, so a test can tell whether the app
            // has let go of it, and when.
            startLoading: () => () => released++,
            doCheckNetwork: () => true,
            scrollToComplete: () => undefined,
          },
        },
      ],
    });
    store = TestBed.inject(Store);
    store.dispatch(DomainActions.LoadRealDomainsSuccess([{ domainUrl: 'https://line:8', healthStatus: DomainHealthStatus.SUCCESS }]));
    TestBed.inject(ImControllerService).init();
  }

  // The user name decides which database is opened, the token doesn't: 'demo' with 't' and then
  // 't2' stays with one file, 'player' gets another.
  const logIn = (token: string, username = 'demo') => store.dispatch(LoginActions.LoadSuccess({ username, password: null, token }));
  // With 1 ms for an answer this leaves room for some thirty statements asked one after the other.
  // Tests that set off more, or wait for a retry, advance the clock by themselves.
  const settle = () => vi.advanceTimersByTimeAsync(30);

  // The pause between the two steps matters: the database has to be open and the socket made
  // before `connect` can speak through `Socket.last`.
  async function enter(token = 't', userName = 'demo', groupIDs: string[] = []): Promise<void> {
    logIn(token, userName);
    await settle();
    await connect(groupIDs);
  }

  // Plays the server's part in its usual order: token accepted, contacts, then the conversations
  // in which something waits. With no `groupIDs` nothing was missed; with '7_100' the app asks for
  // those messages, and the test has to answer.
  async function connect(groupIDs: string[] = []): Promise<void> {
    Socket.last.onopen?.();
    Socket.last.say(ImOp.OpAuthReply);
    Socket.last.say(ImOp.OpContactsReply, { success: true, user: { userID: me, nickname: '我' }, juniors: [anan] });
    Socket.last.say(ImOp.OpPullMessageGroupReply, { success: true, groupIDs });
    await settle();
  }

  // Written as the chat page would do it, to the same peer each time and as `PADDING`, the state
  // in which a message waits for the server's reply.
  const write = (content: string) =>
    TestBed.inject(ImService).sendMessage(anan.userID, {
      content,
      sender: me,
      sendTime: 1,
      messageType: ImMessageType.TEXT,
      opType: ImOpType.NORMAL,
      status: ImMessageStatus.PADDING,
    });
  const rooms = () =>
    store
      .selectSignal(getRoomInfo)()
      .map(({ id, unread, message }) => [id, unread, message.content, message.status]);
  const open = () =>
    store
      .selectSignal(getMessageList)()
      .map(({ content, status }) => [content, status]);
  const { PADDING, SUCCESS, ERROR, RECEIVE } = ImMessageStatus;

  // Nothing may precede the token, so the first three frames are compared in order. The log is
  // searched as a whole, since the token must not reach it by any call.
  it('begins with the token, then speaks', async () => {
    await enter('秘密');
    expect(Socket.last.url).toBe('wss://line:8/app/goim');
    expect(Socket.last.sent.slice(0, 3).map(({ op }) => op)).toEqual([ImOp.OpAuth, ImOp.OpHeartbeat, ImOp.OpPullMessageGroup]);
    expect(Socket.last.sent[0].data).toBe('秘密');
    expect(JSON.stringify(vi.mocked(console.info).mock.calls)).not.toContain('秘密');
  });

  it('does not read every message that was ever written when it starts', async () => {
    Files.asked = [];
    await enter();
    const [chats] = Files.all.values();
    const steps = Files.asked
      .filter((statement) => statement.startsWith('SELECT'))
      .flatMap((statement) => chats.selectObjects(`EXPLAIN QUERY PLAN ${statement}`))
      .map(({ detail }) => detail);
    // Makes sure that the plans speak of the table at all; otherwise the next line would hold for
    // an empty list too. A step that reads the table through an index has a longer text and
    // passes, the bare 'SCAN message' is a walk through all rows.
    expect(steps).toContainEqual(expect.stringMatching('message'));
    expect(steps).not.toContain('SCAN message');
  });

  it('asks the phone to keep the chats, however full it gets', async () => {
    const persist = vi.fn().mockResolvedValue(true);
    // The real navigator stays as the prototype, so other properties are still found while
    // `storage` is replaced.
    vi.stubGlobal('navigator', Object.create(navigator, { storage: { value: { persist } } }));
    await enter();
    expect(persist).toHaveBeenCalled();
  });

  // Three arrivals, two messages: 'b' comes twice and is counted once, but acknowledged both
  // times. A repeat means that the server hasn't taken note of the first acknowledgement, and
  // silence would make it send the message again.
  it('counts, shows and acknowledges what comes, once however often it comes', async () => {
    await enter();
    Socket.last.say(ImOp.OpReceivePushMsg, push('a'), push('b'));
    Socket.last.say(ImOp.OpReceivePushMsg, push('b'));
    await settle();
    expect(rooms()).toEqual([[anan.userID, 2, 'b', RECEIVE]]);
    expect(store.selectSignal(getRoomChatTotal)()).toBe(2);
    expect(Socket.last.ops(ImOp.OpConsumePushMsg).map(({ messageID }) => messageID)).toEqual(['a', 'b', 'b']);
  });

  // The member without a nickname becomes '匿名' and the agent '上级'; 'quiet' is a junior, so the
  // user name serves. A nickname that exists, as that of '7', stays untouched.
  it('has a name for everybody without a nickname, and shows the user name of juniors only', async () => {
    await enter();
    const nameless = (username: string) => ({ userID: username, username, nickname: '' });
    const juniors = [anan, nameless('quiet')];
    Socket.last.say(ImOp.OpContactsReply, { success: true, user: nameless('me'), agent: nameless('chief'), juniors });
    const names = ['me', 'chief', 'quiet', anan.userID].map((userID) => store.selectSignal(getMemberByID(userID))()?.nickname);
    expect(names).toEqual(['匿名', '上级', 'quiet', '安安']);
  });

  it('leaves everybody in their place of the address book when the contacts come again after a start', async () => {
    const juniors = ['1', '2', '3'].map((userID) => ({ userID, nickname: userID }));
    const come = () => Socket.last.say(ImOp.OpContactsReply, { success: true, user: { userID: me }, juniors });
    const shown = () =>
      store
        .selectSignal(getImJuniors)()
        .map(({ userID }) => userID);
    logIn('t');
    await settle();
    come();
    await settle();
    start();
    logIn('t');
    await settle();
    // Taken before the contacts arrive, hence from the database alone. The order itself is left
    // open; what counts is that the rows don't jump when the server's list replaces the stored
    // one.
    const before = shown();
    come();
    expect(shown()).toEqual(before);
    expect(before).toHaveLength(3);
  });

  it('takes nobody at their word who writes system lines', async () => {
    await enter();
    TestBed.inject(ImService).loadMessage(anan.userID);
    // Both fields are claims of the sender. Had they been believed, an ordinary message would look
    // like a line of the app's own, here even one about the removal of a room.
    Socket.last.say(ImOp.OpReceivePushMsg, push('a', '系统提示', { opType: ImOpType.REMOVE_ROOM, messageType: 'NOTICE' }));
    await settle();
    expect(store.selectSignal(getMessageList)()).toMatchObject([{ opType: ImOpType.NORMAL, messageType: ImMessageType.TEXT }]);
  });

  it('sends what was written without a connection after the next start, in the order in which it was written', async () => {
    await enter();
    Socket.last.onclose?.({});
    write('1');
    await settle();
    start();
    await enter('t2');
    // The socket is the one made after the start, so the message can only have come from the
    // device. It stays `PADDING` until a reply bears the same `messageID`.
    const [{ messageID, payload }] = Socket.last.ops(ImOp.OpPushMsg);
    expect(payload).toMatchObject({ content: '1', receiver: anan.userID });
    expect(rooms()).toEqual([[anan.userID, 0, '1', PADDING]]);
    Socket.last.say(ImOp.OpPushMsgReply, { messageID, success: true });
    await settle();
    expect(rooms()).toEqual([[anan.userID, 0, '1', SUCCESS]]);
  });

  it('keeps what was written when the app ended before its database was open, and sends it first', async () => {
    await enter();
    start();
    // The database doesn't open in this run, so '1' has to be kept elsewhere, and the following
    // start has to bring it in before '2' is sent.
    Files.held = true;
    logIn('t2');
    write('1');
    await settle();
    start();
    Files.held = false;
    logIn('t3');
    write('2');
    await settle();
    await connect();
    expect(Socket.last.ops(ImOp.OpPushMsg).map(({ payload }) => payload.content)).toEqual(['1', '2']);
    expect(rooms()).toEqual([[anan.userID, 0, '2', PADDING]]);
    start();
    // Neither message has had a reply, so both go out again on the next connection. Each appears
    // once, which shows that nothing of the place where '1' was first kept has been left behind to
    // be sent a second time.
    await enter('t4');
    expect(Socket.last.ops(ImOp.OpPushMsg).map(({ payload }) => payload.content)).toEqual(['1', '2']);
  });

  it('keeps what was written before its database was open, though the device has no room to keep the next one', async () => {
    await enter();
    start();
    Files.held = true;
    logIn('t2');
    write('1');
    // Fails the keeping of '2' only. '1' was put away before and must survive this, though '2' is
    // lost with the app that ends right after.
    const full = vi.spyOn(Storage.prototype, 'setItem').mockThrow(new Error('QuotaExceededError'));
    write('2');
    full.mockRestore();
    start();
    Files.held = false;
    await enter('t3');
    expect(rooms()).toEqual([[anan.userID, 0, '1', PADDING]]);
  });

  it('opens its database though a line never brought the code for that at first', async () => {
    Files.held = true;
    logIn('t');
    await settle();
    Files.held = false;
    // The first request to open was dropped and gets no answer. Within these 30 s the app has to
    // stop waiting and ask again, now that answers come.
    await vi.advanceTimersByTimeAsync(30_000);
    await connect();
    write('1');
    await settle();
    expect(rooms()).toEqual([[anan.userID, 0, '1', PADDING]]);
  });

  it('opens its database though a slow line takes long for the code of that', async () => {
    Files.delay = 40_000;
    logIn('t');
    await vi.advanceTimersByTimeAsync(65_000);
    // Whatever was asked during the first 65 s still takes its 40 s; only later requests are
    // quick. An app that gave up each attempt early and then stayed idle would have no socket
    // after the 71 s.
    Files.delay = 1;
    await vi.advanceTimersByTimeAsync(6000);
    expect(Socket.count).toBe(1);
  });

  it('shows and sends what could not be read at first', async () => {
    await enter();
    write('1');
    await settle();
    start();
    Files.refuse = /^SELECT/;
    await enter('t2');
    TestBed.inject(ImService).loadMessage(anan.userID);
    await settle();
    // Until now each read has failed while writes went through. The retry must reach all three
    // uses of the stored rows: the list of chats, the open chat, and the messages that still have
    // to be sent, of which there is one.
    Files.refuse = undefined;
    await vi.advanceTimersByTimeAsync(5000);
    expect([rooms(), open()]).toEqual([[[anan.userID, 0, '1', PADDING]], [['1', PADDING]]]);
    expect(Socket.last.ops(ImOp.OpPushMsg)).toMatchObject([{ payload: { content: '1' } }]);
  });

  it('puts what an earlier run left before what was written since', async () => {
    await enter();
    Socket.last.onclose?.({});
    write('1');
    await settle();
    start();
    class QuickSocket extends Socket {
      constructor(url: string) {
        super(url);
        // Handlers are set once the constructor has returned, so the events wait for a microtask.
        // That still comes before any answer of the database, which needs a timer: the line is
        // ready while '1' hasn't been read, and '2' must not overtake it.
        queueMicrotask(() => {
          this.onopen?.();
          this.say(ImOp.OpAuthReply);
        });
      }
    }
    vi.stubGlobal('WebSocket', QuickSocket);
    logIn('t2');
    write('2');
    await settle();
    expect(Socket.last.ops(ImOp.OpPushMsg).map(({ payload }) => payload.content)).toEqual(['1', '2']);
  });

  it('gives up a message after a minute, and one that cannot be stored at once', async () => {
    await enter();
    TestBed.inject(ImService).loadMessage(anan.userID);
    await settle();
    write('1');
    await settle();
    // The insert is refused for '2' alone, as '1' is already in the file. A message that isn't
    // stored is not sent either: it would be gone after a start though the server had it. So one
    // frame has left, and '2' shows `ERROR` without waiting for the minute.
    Files.refuse = /^INSERT OR IGNORE INTO message/;
    write('2');
    await settle();
    expect([open(), Socket.last.ops(ImOp.OpPushMsg).length]).toEqual([
      [
        ['1', PADDING],
        ['2', ERROR],
      ],
      1,
    ]);
    await vi.advanceTimersByTimeAsync(60000);
    expect(open()).toEqual([
      ['1', ERROR],
      ['2', ERROR],
    ]);
  });

  it.each([
    ['at once', []],
    ['while older messages are fetched', ['7_100']],
  ])('gives up no message before a new connection has carried it, when the line is lost %s', async (_, groupIDs) => {
    await enter('t', 'demo', groupIDs);
    Socket.last.say(ImOp.OpHeartbeatReply);
    write('1');
    // More than twice the minute after which a message is given up, yet the line has fallen silent
    // and been replaced meanwhile. The message keeps `PADDING`, goes out on the new connection,
    // and the reply there settles it.
    await vi.advanceTimersByTimeAsync(130000);
    expect([Socket.count > 1, rooms()]).toEqual([true, [[anan.userID, 0, '1', PADDING]]]);
    await connect();
    const [{ messageID }] = Socket.last.ops(ImOp.OpPushMsg);
    Socket.last.say(ImOp.OpPushMsgReply, { messageID, success: true });
    expect(rooms()).toEqual([[anan.userID, 0, '1', SUCCESS]]);
  });

  it('keeps its chats when somebody logs in again and gets the same token', async () => {
    await enter();
    Socket.last.say(ImOp.OpReceivePushMsg, push('a'));
    await settle();
    // Logging in empties the list although the token is the same as before, so a change of the
    // token can't be the sign to read the chats again. They return after the verification.
    store.dispatch(LoginActions.LoginSuccess({ token: 't', username: 'demo' } as never));
    expect(rooms()).toEqual([]);
    store.dispatch(LoginActions.VerifySuccess());
    await settle();
    expect(rooms()).toEqual([[anan.userID, 1, 'a', RECEIVE]]);
  });

  it('acknowledges nothing beyond what a full device could not store, and says that it is full', async () => {
    await enter();
    const said: object[] = [];
    TestBed.inject(ScannedActionsSubject).subscribe((action) => said.push(action));
    const acknowledged = () => Socket.last.ops(ImOp.OpConsumePushMsg).map(({ messageID }) => messageID);
    Files.refuse = /^INSERT OR IGNORE INTO message/;
    Files.refusal = 'SQLITE_FULL: disk I/O error';
    Socket.last.say(ImOp.OpReceivePushMsg, push('a'));
    await settle();
    // 'b' could be stored from here on, but an acknowledgement of it would also cover 'a', which
    // isn't in the file yet. Both wait for the retry, then go in their order, and the notice
    // appears once for the two.
    Files.refuse = undefined;
    Socket.last.say(ImOp.OpReceivePushMsg, push('b'));
    await settle();
    expect([acknowledged(), said]).toEqual([[], [showError('手机存储空间已满，暂时无法接收新消息！')]]);
    await vi.advanceTimersByTimeAsync(5000);
    expect([acknowledged(), rooms()]).toEqual([['a', 'b'], [[anan.userID, 2, 'b', RECEIVE]]]);
  });

  const UNSTORED = showError('消息无法保存，请检查手机存储空间！');

  it.each(['live', 'in their absence'])(
    'goes on without a message that alone cannot be stored, which stays with the server: %s',
    async (when) => {
      await enter();
      const said: object[] = [];
      TestBed.inject(ScannedActionsSubject).subscribe((action) => said.push(action));
      const acknowledged = () => Socket.last.ops(ImOp.OpConsumePushMsg).map(({ messageID }) => messageID);
      // One row fails while its neighbours don't, so waiting for it would hold up everything
      // behind. The chat goes on with 'a' and 'b', and that of '8' isn't touched by it.
      Files.refuse = /INTO message.*odd/;
      if (when === 'live') Socket.last.say(ImOp.OpReceivePushMsg, push('a'), push('odd'), push('b'), { ...push('c'), userID: '8' });
      else {
        await enter('t2', 'demo', ['7_100', '8_100']);
        Socket.last.say(ImOp.OpPullMessageReply, { success: true, messages: ['b', 'odd', 'a'].map(pulled) });
        Socket.last.say(ImOp.OpPullMessageReply, { success: true, messages: [{ ...pulled('c'), sender: '8', groupID: '8_100' }] });
      }
      await vi.advanceTimersByTimeAsync(10000);
      expect(rooms()).toEqual(
        expect.arrayContaining([
          [anan.userID, 2, 'b', RECEIVE],
          ['8', 1, 'c', RECEIVE],
        ]),
      );
      // 'b' is stored but not acknowledged, as that would take 'odd' from the server as well.
      // Live, 'a' came before the gap and can be confirmed; fetched messages are confirmed by the
      // newest of them, so for this conversation nothing is said at all.
      expect(acknowledged()).toEqual(when === 'live' ? ['a', 'c'] : ['c']);
      expect(said).toContainEqual(UNSTORED);

      Files.refuse = undefined;
      await enter('t3', 'demo', ['7_100']);
      // The server still has what was not acknowledged and hands it out again. 'b' is known and
      // adds nothing, 'odd' is new: 2 unread become 3, and now 'b' may be acknowledged.
      Socket.last.say(ImOp.OpPullMessageReply, { success: true, messages: ['b', 'odd'].map(pulled) });
      await settle();
      expect([acknowledged().at(-1), rooms().find(([id]) => id === anan.userID)?.[1]]).toEqual(['b', 3]);
    },
  );

  it('waits while nothing can be stored, whatever the reason, and says so', async () => {
    await enter();
    const said: object[] = [];
    TestBed.inject(ScannedActionsSubject).subscribe((action) => said.push(action));
    // Unlike above, no write succeeds, so the fault isn't that of a message. Skipping would lose
    // them one after the other; the app holds them, complains once in 20 s of retries, and stores
    // both when it can.
    Files.refuse = /^(INSERT|UPDATE)/;
    Socket.last.say(ImOp.OpReceivePushMsg, push('a'), push('b'));
    await vi.advanceTimersByTimeAsync(20000);
    expect([rooms(), said]).toEqual([[], [UNSTORED]]);
    Files.refuse = undefined;
    await vi.advanceTimersByTimeAsync(5000);
    expect(rooms()).toEqual([[anan.userID, 2, 'b', RECEIVE]]);
  });

  it('shows the next member nothing of the last one, who finds everything again', async () => {
    await enter();
    Socket.last.say(ImOp.OpReceivePushMsg, push('a'));
    await settle();
    // The list of the first member's connection is held on to, because `Socket.last` moves on.
    // Nothing written by the next member may appear in it.
    const { sent } = Socket.last;
    await enter('t2', 'player');
    expect(rooms()).toEqual([]);
    write('of player');
    await settle();
    expect(sent.some(({ data }) => data.payload?.content === 'of player')).toBe(false);
    await enter('t3', 'demo');
    expect(rooms()).toEqual([[anan.userID, 1, 'a', RECEIVE]]);
  });

  // As members' devices have them. Whoever changes a table or a name takes over what is there.
  it('reads what is stored, and goes on with it', async () => {
    const file = 'demo_qorvane_data_real1.db';
    const stored = new Files.engine.oo1.DB(':memory:');
    stored.exec(`
      CREATE TABLE message (id VARCHAR(32), roomID VARCHAR(32), content VARCHAR(32), sender VARCHAR(64), sendTime NUMBER(32),
        messageType VARCHAR(10), status NUMBER(1), opType NUMBER(2), m_order NUMBER(4), insertTime NUMBER(32), PRIMARY KEY (id));
      CREATE TABLE room (id VARCHAR(32), type NUMBER(1), unread NUMBER(3), PRIMARY KEY (id));
      CREATE TABLE members (userID VARCHAR(64), username VARCHAR(20), nickname VARCHAR(64), userDesc VARCHAR(20), type NUMBER(1),
        avatar VARCHAR(200), vip NUMBER(2), PRIMARY KEY (userID));
      CREATE TABLE group_info (id VARCHAR(32), name VARCHAR(1), notice VARCHAR(200), owner VARCHAR(32), PRIMARY KEY (id));
      CREATE TABLE group_user (groupID VARCHAR(32), userID VARCHAR(64), nickname VARCHAR(32), userNickname VARCHAR(32),
        avatar VARCHAR(200), vip NUMBER(2), PRIMARY KEY (groupID, userID));
      INSERT INTO room VALUES ('7', 0, 1), ('g', 1, 0);
      INSERT INTO message VALUES ('a', '7', 'hello', '7', 5, 'TEXT', 3, 0, 1, 5), ('b', '7', 'waits', '100', 6, 'TEXT', 0, 0, 1, 6),
        ('e', 'g', 'hello all', '7', 5, 'TEXT', 3, 0, 1, 5);
      INSERT INTO members VALUES ('7', 'anan', '安安', '', 0, '', 0);
      INSERT INTO group_info VALUES ('g', '朋友', '', '100');
      INSERT INTO group_user VALUES ('g', '7', '', '安安', '', 0);`);
    Files.all.set(file, stored);
    // A message left in the local storage by a run that ended before its database was open. The
    // key joins the file's name and the message's id, so it belongs to this member alone.
    const written = {
      ...{ id: 'c', roomID: '7', content: 'cut off', sender: me, sendTime: 7, insertTime: 7 },
      ...{ messageType: 'TEXT', status: 0, opType: 0 },
    };
    localStorage.setItem(`unstored-${file}-c`, JSON.stringify({ message: written, type: 0 }));
    await enter();
    Socket.last.say(ImOp.OpReceivePushMsg, push('d', 'news'));
    await settle();
    // 'b' has status 0 and was inserted at 6, the one from the local storage at 7, so 'waits' goes
    // first. Both reach the server, though they were kept in different places. In the list, chat
    // '7' had 1 unread and gets 1 more with 'news'.
    expect(Socket.last.ops(ImOp.OpPushMsg).map(({ payload }) => payload.content)).toEqual(['waits', 'cut off']);
    expect(rooms()).toEqual([
      ['7', 2, 'news', RECEIVE],
      ['g', 0, 'hello all', RECEIVE],
    ]);
  });

  it('puts nothing of one member into the file of the next', async () => {
    await enter('t0', 'player');
    await enter('t', 'demo', ['7_100']);
    const many = Array.from({ length: 800 }, (_, index) => pulled(`m${index}`));
    Socket.last.say(ImOp.OpPullMessageReply, { success: true, messages: many });
    const counts = () => [...Files.all.values()].map((file) => Number(file.selectValue('SELECT COUNT(*) FROM message')));
    // Stops as soon as the first rows are in, in the middle of storing. The files stand in the
    // order of their opening: 0 is that of 'player', 1 that of 'demo'.
    while (counts()[1] === 0) await vi.advanceTimersByTimeAsync(1);
    await enter('t2', 'player');
    expect(counts()[0]).toBe(0);
    // Fewer than 800 proves that the change of members did fall into the storing. With all rows in
    // place, the line above would hold without having tested anything.
    expect(counts()[1]).toBeLessThan(800);
  });

  it('keeps the order of its messages when the clock is set back, and however many came at once', async () => {
    await enter('t', 'demo', ['7_100']);
    Socket.last.say(ImOp.OpPullMessageReply, {
      success: true,
      messages: Array.from({ length: 90 }, (_, index) => pulled(`m${90 - index}`)),
    });
    await settle();
    for (const [index, content] of ['a', 'b', 'c'].entries()) {
      Socket.last.say(ImOp.OpReceivePushMsg, push(content));
      await settle();
      // After 'b' the clock loses a minute, so 'c' comes at an earlier time than 'b' has. Were
      // messages sorted by the clock as it stands, 'c' would land before 'b' and the list would
      // show the wrong last line after the start.
      if (index) vi.setSystemTime(Date.now() - 60000);
      start();
      await enter(`t${index}`);
      expect(rooms()).toEqual([[anan.userID, 91 + index, content, RECEIVE]]);
    }
    TestBed.inject(ImService).loadMessage(anan.userID);
    await settle();
    expect(
      open()
        .slice(-4)
        .map(([content]) => content),
    ).toEqual(['m90', 'a', 'b', 'c']);
  });

  describe('what came meanwhile', () => {
    // Takes the ids newest first, as the server sends them.
    const answer = (...ids: string[]) => Socket.last.say(ImOp.OpPullMessageReply, { success: true, messages: ids.map(pulled) });

    it('stands before what comes while it is fetched, and counts once', async () => {
      await enter('t', 'demo', ['7_100']);
      Socket.last.say(ImOp.OpReceivePushMsg, push('d'), push('c'));
      // 'c' is in both the live frame and the fetched answer, so four messages are counted, not
      // five. 'd' came live before 'c' and still ends up behind it: the fetched answer settles
      // where 'c' belongs.
      answer('c', 'b', 'a');
      await settle();
      expect(rooms()).toEqual([[anan.userID, 4, 'd', RECEIVE]]);
      TestBed.inject(ImService).loadMessage(anan.userID);
      await settle();
      expect(open().map(([content]) => content)).toEqual(['a', 'b', 'c', 'd']);
    });

    it('is kept by the server until it is stored', async () => {
      await enter('t', 'demo', ['7_100']);
      Files.refuse = /^INSERT OR IGNORE INTO message/;
      answer('b', 'a');
      await settle();
      // Without an acknowledgement the server keeps them, so a failure to store costs nothing. 'c'
      // then comes on top, and after the retry all three are there with 'c' as the last.
      expect([rooms(), Socket.last.ops(ImOp.OpConsumePushMsg)]).toEqual([[], []]);
      Files.refuse = undefined;
      Socket.last.say(ImOp.OpReceivePushMsg, push('c'));
      await vi.advanceTimersByTimeAsync(5000);
      expect(rooms()).toEqual([[anan.userID, 3, 'c', RECEIVE]]);
    });

    const asked = () => Socket.last.ops(ImOp.OpPullMessageGroup).length;
    const acknowledged = () => Socket.last.ops(ImOp.OpConsumePushMsg).map(({ messageID }) => messageID);

    it('may be refused as well because there is nothing: what comes live is acknowledged, and it is asked for again', async () => {
      await enter();
      Socket.last.onclose?.({});
      await vi.advanceTimersByTimeAsync(1500);
      Socket.last.onopen?.();
      Socket.last.say(ImOp.OpAuthReply);
      const refuse = async () => {
        Socket.last.say(ImOp.OpPullMessageGroupReply, { success: false });
        await vi.advanceTimersByTimeAsync(2000);
      };
      Socket.last.say(ImOp.OpReceivePushMsg, push('c'));
      await refuse();
      // It may have been busy. Whatever is acknowledged covers what is older.
      expect([asked(), acknowledged()]).toEqual([2, []]);
      await refuse();
      await refuse();
      // The third refusal is taken as a sign that there is nothing to fetch: no further question
      // follows at once, and 'c' is released.
      expect([asked(), acknowledged()]).toEqual([3, ['c']]);
      // Each pass takes 30 s, so this covers two and a half minutes. The heartbeats are answered
      // throughout, otherwise the line would be given up and the new one would ask for its own
      // reasons. In that time there is one more question, the fourth.
      for (let minute = 0; minute < 5; minute++) {
        Socket.last.say(ImOp.OpHeartbeatReply);
        await vi.advanceTimersByTimeAsync(15000);
        Socket.last.say(ImOp.OpHeartbeatReply);
        await vi.advanceTimersByTimeAsync(15000);
      }
      expect([asked(), Socket.count]).toEqual([4, 2]);
      Socket.last.say(ImOp.OpPullMessageGroupReply, { success: true, groupIDs: ['7_100'] });
      answer('b', 'a');
      await settle();
      // 'b' is confirmed after 'c' although it is older: it was stored later, and the server has
      // to learn that it has arrived.
      expect([rooms()[0][1], acknowledged()]).toEqual([3, ['c', 'b']]);
    });

    it('is not given up by an acknowledgement while the server holds it back', async () => {
      await enter('t', 'demo', ['7_100']);
      const refuse = async () => {
        Socket.last.say(ImOp.OpPullMessageReply, { success: false });
        await vi.advanceTimersByTimeAsync(2000);
        Socket.last.say(ImOp.OpPullMessageGroupReply, { success: true, groupIDs: ['7_100'] });
      };
      await refuse();
      await refuse();
      Socket.last.say(ImOp.OpPullMessageReply, { success: false });
      Socket.last.say(ImOp.OpReceivePushMsg, push('c'));
      Socket.last.say(ImOp.OpReceivePushMsg, { ...push('x'), userID: '8' });
      await settle();
      // Three refusals for '7_100' mean here that something is there and is held back, since the
      // server has named the conversation. 'c' belongs to it and stays unconfirmed; 'x' is from
      // '8', where nothing is missing.
      expect(acknowledged()).toEqual(['x']);
      await vi.advanceTimersByTimeAsync(60000);
      Socket.last.say(ImOp.OpPullMessageGroupReply, { success: true, groupIDs: ['7_100'] });
      answer('c', 'b', 'a');
      await settle();
      // 'c' comes a second time with the fetched ones and, as the newest, covers 'a' and 'b'.
      expect([Socket.count, acknowledged()]).toEqual([1, ['x', 'c']]);
    });

    it('is asked for on a new connection when it was never answered, and nothing is acknowledged meanwhile', async () => {
      await enter('t', 'demo', ['7_100']);
      Socket.last.say(ImOp.OpReceivePushMsg, push('c'));
      await vi.advanceTimersByTimeAsync(100000);
      // The heartbeat may go on, but the question about '7_100' has no answer. At 100 s the line
      // still stands and 'c' is unconfirmed; by 125 s it has been replaced, and the question is
      // put again there.
      expect([Socket.count, Socket.last.ops(ImOp.OpConsumePushMsg)]).toEqual([1, []]);
      await vi.advanceTimersByTimeAsync(25000);
      await connect(['7_100']);
      answer('c', 'b', 'a');
      await settle();
      expect([Socket.count, Socket.last.ops(ImOp.OpConsumePushMsg)]).toMatchObject([2, [{ messageID: 'c' }]]);
    });

    it('is acknowledged though the server keeps back another conversation', async () => {
      await enter('t', 'demo', ['G', '7_100']);
      // The refusal names no conversation; it comes first, as 'G' does in the list. It must not
      // keep '7_100' from being fetched and confirmed.
      Socket.last.say(ImOp.OpPullMessageReply, { success: false });
      answer('b', 'a');
      await settle();
      expect(Socket.last.ops(ImOp.OpConsumePushMsg)).toMatchObject([{ messageID: 'b' }]);
    });

    it.each<[what: string, groupIDs: string[], come: (ids: string[]) => void]>([
      ['live', [], (ids) => Socket.last.say(ImOp.OpReceivePushMsg, ...ids.map((id) => push(id)))],
      ['after an absence', ['7_100'], (ids) => answer(...ids.toReversed())],
    ])('counts as unread though the app is closed while much is being stored that came %s', async (_, groupIDs, come) => {
      const ids = Array.from({ length: 500 }, (_, index) => `m${index}`);
      await enter('t', 'demo', groupIDs);
      write('before');
      await settle();
      come(ids);
      const stored = () => Number([...Files.all.values()][0].selectValue('SELECT COUNT(*) FROM message'));
      // Counts 'before' as well, so about 300 of the 501 rows are written. Clearing the timers
      // then takes away the answers under way, as if the app had been ended at that moment.
      while (stored() < 300) await vi.advanceTimersByTimeAsync(1);
      vi.clearAllTimers();
      start();
      await enter('t2', 'demo', ['7_100']);
      answer(...ids.toReversed());
      await settle();
      // The server sends all 500 again. Those already in the file must have been counted before
      // the end or be counted now, but not both; the member's own 'before' is no unread message.
      expect(rooms()[0][1]).toBe(500);
    });

    it('changes nothing when it comes again', async () => {
      await enter('t', 'demo', ['7_100']);
      answer('b', 'a');
      await settle();
      Socket.last.say(ImOp.OpReceivePushMsg, push('c'));
      await settle();
      Socket.last.onclose?.({});
      await vi.advanceTimersByTimeAsync(1500);
      await connect(['7_100']);
      answer('b', 'a');
      await settle();
      expect(rooms()).toEqual([[anan.userID, 3, 'c', RECEIVE]]);
      // The new connection shows one acknowledgement for the repeated pair. It is needed even
      // though nothing changed, or the server would go on handing them out.
      expect(Socket.last.ops(ImOp.OpConsumePushMsg)).toMatchObject([{ messageID: 'b' }]);
    });
  });

  describe('a group', () => {
    const group = { success: true, roomID: 'G', owner: me, notice: '', roomName: '旧名', users: [{ userID: me }, anan] };
    // The id depends on the kind of notice alone, so the same call made twice is one notice that
    // arrives twice.
    const notice = (op: number, payload: object) =>
      Socket.last.say(op, { messageID: `n${op}`, userID: anan.userID, payload: JSON.stringify({ roomID: 'G', sendTime: 5, ...payload }) });
    /** The same, as it is fetched after an absence. */
    const item = (messageID: string, opType: number, more: object) => {
      const payload = JSON.stringify({ roomID: 'G', sendTime: 5, ...more });
      return { messageID, sender: anan.userID, groupID: 'G', opType, payload };
    };
    const named = () =>
      store
        .selectSignal(getImGroupState)()
        .map(({ name }) => name);

    it.each<[what: string, op: number, payload: object, line: string]>([
      ['a new name', ImOp.OpChangeRoomNameNotice, { roomName: '新名' }, "群名修改为'新名'"],
      ['others who join', ImOp.OpJoinRoomNotice, { names: ['A', 'B'], userIDs: ['8', '9'] }, 'A,B被加入了群聊'],
      ['the member joining', ImOp.OpJoinRoomNotice, { names: ['我'], userIDs: [me] }, '您被加入了群聊'],
      ['others who are removed', ImOp.OpLeaveRoomNotice, { names: ['A'], userIDs: ['8'] }, 'A被移除了群聊'],
    ])('tells of %s, once', async (_, op, payload, line) => {
      await enter();
      Socket.last.say(ImOp.OpRoomInfoReply, group);
      notice(op, payload);
      notice(op, payload);
      await settle();
      expect(rooms()).toEqual([['G', 1, line, SUCCESS]]);
      // Both arrivals are acknowledged, while the line and the unread count appear once. The line
      // is the app's own text, hence `SUCCESS` and not `RECEIVE`.
      expect(Socket.last.ops(ImOp.OpConsumeRoomMsg)).toHaveLength(2);
    });

    it('takes its new name when the answer comes, however late', async () => {
      await enter();
      Socket.last.say(ImOp.OpRoomInfoReply, group);
      TestBed.inject(ImService).sendUpdateGroupName('G', '新名');
      const [{ messageID }] = Socket.last.ops(ImOp.OpChangeRoomName);
      await vi.advanceTimersByTimeAsync(20000);
      // After 20 s the indicator has been released without an answer, and the name is still the
      // old one, for nobody has confirmed the new one.
      expect([released, named()]).toEqual([1, ['旧名']]);
      // The second answer contradicts the first under the same `messageID`. The question is
      // settled by then, so the refusal neither takes the name back nor adds a line.
      for (const success of [true, false]) Socket.last.say(ImOp.OpChangeRoomNameReply, { messageID, success });
      await settle();
      expect([named(), rooms()]).toEqual([['新名'], [['G', 1, "群名修改为'新名'", SUCCESS]]]);
    });

    it.each([
      ['asked for its name', 'was closed before', 1],
      ['not asked for anything', 'had', 0],
    ])('is %s after a start when the app %s the answer to a new one', async (_, __, questions) => {
      await enter();
      Socket.last.say(ImOp.OpReceiveRoomMsg, push('a', 'a', { roomID: 'G' }));
      await settle();
      // The group is fully known before its name is changed. If the app asks about it after the
      // start, that is because the change was left without an answer; with the answer, 0 questions
      // are expected.
      Socket.last.say(ImOp.OpRoomInfoReply, group);
      TestBed.inject(ImService).sendUpdateGroupName('G', '新名');
      const [{ messageID }] = Socket.last.ops(ImOp.OpChangeRoomName);
      if (!questions) Socket.last.say(ImOp.OpChangeRoomNameReply, { messageID, success: true });
      await settle();
      start();
      await enter();
      expect(Socket.last.ops(ImOp.OpRoomInfo)).toHaveLength(questions);
    });

    it('is opened when it has been made and its first line is stored', async () => {
      await enter();
      const seen: object[] = [];
      TestBed.inject(ScannedActionsSubject).subscribe((action) => seen.push(action));
      const http = TestBed.inject(HttpTestingController);
      TestBed.inject(ImService).sendCreateGroup([anan]);
      TestBed.inject(ImService).sendCreateGroup([anan]);
      // `expectOne` fails when there are two requests, so the second tap must have been dropped
      // while the first is still on its way.
      const asked = http.expectOne('app/imapi/createRoom');
      const { roomID, userIDs } = JSON.parse(asked.request.body.payload);
      asked.flush({ success: true, messageID: asked.request.body.messageID });
      // The server has agreed, but the indicator is still shown: the page is opened after the
      // first line is in the file, or it would open on a chat that a start could lose.
      expect([userIDs, released]).toEqual([[anan.userID], 0]);
      await settle();
      expect(released).toBeGreaterThan(0);
      expect(seen.slice(-2)).toEqual([AppActions.ModalDismiss(), AppActions.NavPush({ page: 'GroupChatPage', param: { roomID } })]);
      Socket.last.say(ImOp.OpRoomInfoReply, { ...group, roomID });
      expect(rooms()).toEqual([[roomID, 0, '您创建了房间', SUCCESS]]);
    });

    it('is made once, though the answer got lost and it is asked for again; after an answer that is another request', async () => {
      await enter();
      const http = TestBed.inject(HttpTestingController);
      const ask = () => {
        TestBed.inject(ImService).sendCreateGroup([anan]);
        return http.expectOne('app/imapi/createRoom');
      };
      const first = ask();
      first.error(new ProgressEvent('error'));
      const { body } = first.request;
      const again = ask();
      // The answer got lost, so the room may exist already. The same `messageID` and room let the
      // server see one request in the two; a fresh id could make a second group.
      expect(again.request.body).toEqual(body);
      again.flush({ success: true, messageID: body.messageID });
      await settle();
      const second = ask();
      second.flush({ success: false });
      const ids = [body, second.request.body, ask().request.body].map(({ messageID }) => messageID);
      // A success and a refusal both end a request. What is asked next is a new wish with a new
      // id, so the three ids differ.
      expect(new Set(ids).size).toBe(3);
    });

    it.each(['before', 'while'])('can be read by who was in it only for a moment, and was removed %s that was fetched', async (when) => {
      await enter('t', 'demo', ['G']);
      const among = { names: ['我'], userIDs: [me] };
      const [joined, removed] = [item('a', ImOp.OpJoinRoomNotice, among), item('c', ImOp.OpLeaveRoomNotice, among)];
      const said = item('b', ImOp.OpReceiveRoomMsg, { content: '欢迎', messageType: 'TEXT' });
      if (when === 'while') notice(ImOp.OpLeaveRoomNotice, among);
      // The fetched messages come newest first. In the 'while' case the removal arrived live
      // before them, and it must remain the last line although it was heard first. Being out of
      // the group, the member gets no details of it, yet the chat has to be shown with all three
      // lines.
      Socket.last.say(ImOp.OpPullMessageReply, { success: true, messages: when === 'while' ? [said, joined] : [removed, said, joined] });
      Socket.last.say(ImOp.OpRoomInfoReply, { success: false });
      await settle();
      expect(rooms()).toEqual([['G', 3, '您被移除了群聊', expect.anything()]]);
    });

    it('has the newest name and notice after an absence in which they changed twice', async () => {
      // '二' is the newer pair and stands first in the answer. Applied simply in the order of
      // arrival, the older '一' would win.
      await enter('t', 'demo', ['G']);
      Socket.last.say(ImOp.OpRoomInfoReply, group);
      const changes = ['二', '一'].flatMap((text) => [
        item(`name ${text}`, ImOp.OpChangeRoomNameNotice, { roomName: text }),
        item(`notice ${text}`, ImOp.OpChangeRoomNoticeNotice, { notice: text }),
      ]);
      Socket.last.say(ImOp.OpPullMessageReply, { success: true, messages: changes });
      await settle();
      expect(store.selectSignal(getImGroupState)()).toMatchObject([{ name: '二', notice: '二' }]);
    });

    it('keeps a name that it was given while what came in the absence was being fetched', async () => {
      await enter('t', 'demo', ['G']);
      Socket.last.say(ImOp.OpPullMessageReply, { success: true, messages: [item('a', ImOp.OpReceiveRoomMsg, { content: 'a' })] });
      // Lets the storing of the fetched message begin without any answer of the database, so that
      // the details and the new name fall right into it.
      await vi.advanceTimersByTimeAsync(0);
      Socket.last.say(ImOp.OpRoomInfoReply, group);
      notice(ImOp.OpChangeRoomNameNotice, { roomName: '新名' });
      await settle();
      expect(named()).toEqual(['新名']);
      start();
      logIn('t');
      await settle();
      // There is no connection after this start, so the name comes from the file. Screen and file
      // must agree, or the old name would return with each start.
      expect(named()).toEqual(['新名']);
    });

    it.each(['connection was lost', 'app was closed'])('shows who has joined it, though the %s before the answer', async (what) => {
      await enter();
      Socket.last.say(ImOp.OpRoomInfoReply, group);
      if (what === 'connection was lost') Socket.last.onclose?.({});
      TestBed.inject(ImService).sendAddUsers('G', ['8'], ['小溪']);
      const asked = TestBed.inject(HttpTestingController).expectOne('app/imapi/joinRoom');
      asked.flush({ success: true, messageID: asked.request.body.messageID });
      // The agreement of the server came over HTTP, but the list of members is still the old one.
      // The app has to remember that it needs a new one, across a new connection as well as across
      // a start.
      await vi.advanceTimersByTimeAsync(1500);
      if (what === 'app was closed') {
        start();
        logIn('t');
        await settle();
      }
      await connect();
      expect(Socket.last.ops(ImOp.OpRoomInfo)).toMatchObject([{ payload: { roomID: 'G' } }]);
    });

    it('is told no user name of who joins it, though the agent reads that', async () => {
      await enter();
      TestBed.inject(ImService).loadMessage('G');
      const juniors = [anan, { userID: '8', username: 'quiet', nickname: '' }];
      Socket.last.say(ImOp.OpContactsReply, { success: true, user: { userID: me }, juniors });
      TestBed.inject(ImService).sendAddUsers('G', ['7', '8'], ['安安', 'quiet']);
      const asked = TestBed.inject(HttpTestingController).expectOne('app/imapi/joinRoom');
      // The names go to everybody in the group, so '8', who has no nickname, is '匿名' there. The
      // line below is shown to the agent alone and may say 'quiet'.
      expect(JSON.parse(asked.request.body.payload).names).toEqual(['安安', '匿名']);
      asked.flush({ success: true, messageID: asked.request.body.messageID });
      await settle();
      expect(open()).toEqual([["您将'安安,quiet'加入了群聊", SUCCESS]]);
    });

    // In all three cases the app can't know who is in the group now: a lost or late request may
    // have been carried out, and a refusal shows that its own picture is wrong. So it asks instead
    // of assuming.
    it.each<[what: string, answer: (asked: TestRequest) => void]>([
      ['lost', (asked) => asked.error(new ProgressEvent('error'))],
      ['a refusal', (asked) => asked.flush({ success: false })],
      ['late', () => vi.advanceTimersByTime(20000)],
    ])('is asked who belongs to it when the answer to a change of that is %s', async (_, answer) => {
      await enter();
      TestBed.inject(ImService).sendDelUsers('G', ['8'], ['小溪']);
      answer(TestBed.inject(HttpTestingController).expectOne('app/imapi/leaveRoom'));
      expect(Socket.last.ops(ImOp.OpRoomInfo)).toMatchObject([{ payload: { roomID: 'G' } }]);
    });

    it('is asked about until it is known', async () => {
      await enter();
      Socket.last.say(ImOp.OpReceiveRoomMsg, push('a', 'a', { roomID: 'G' }));
      await settle();
      Socket.last.onclose?.({});
      await vi.advanceTimersByTimeAsync(1500);
      await connect();
      // The question of the first connection got no answer. The second one has to repeat it,
      // exactly once, for the group is still unknown.
      expect(Socket.last.ops(ImOp.OpRoomInfo)).toMatchObject([{ payload: { roomID: 'G' } }]);
      Socket.last.say(ImOp.OpRoomInfoReply, group);
      expect(rooms()).toEqual([['G', 1, 'a', RECEIVE]]);
    });
  });

  it('comes back into its lottery room, and hears everybody but the member there', async () => {
    await enter();
    const lotteries = TestBed.inject(ImLotteryService);
    lotteries.joinLotteryRoom('ssc', { sender: me, nickname: '我' });
    Socket.last.onclose?.({});
    await vi.advanceTimersByTimeAsync(1500);
    await connect();
    expect(Socket.last.ops(ImOp.OpJoinLotteryRoom)).toMatchObject([{ messageID: 'ssc', payload: { sender: me, lotteryID: 'ssc' } }]);
    // The member's own id comes as the number 100 while it is kept as the string '100'. The
    // comparison must see through that, or the member would hear themselves; 8 is somebody else
    // and is heard.
    for (const sender of [Number(me), 8]) {
      const payload = JSON.stringify({ sender, nickname: '小明', lotteryID: 'ssc', content: 'hi', messageType: 'NOTICE' });
      Socket.last.say(ImOp.OpJoinLotteryRoomNotice, { payload });
      Socket.last.say(ImOp.OpReceiveLotteryRoomMsg, { payload });
    }
    expect(
      lotteries
        .getImLotteryMessage()()
        .map(({ content, messageType }) => [content, messageType]),
    ).toEqual([
      ['[小明]进入聊天室', 'NOTICE'],
      ['hi', 'TEXT'],
    ]);
  });

  it('hears nothing more from a lottery room that the member has left for another', async () => {
    await enter();
    const lotteries = TestBed.inject(ImLotteryService);
    const visitor = { sender: me, nickname: '我' };
    const say = (lotteryID: string) => {
      const payload = JSON.stringify({ sender: 8, nickname: '小明', lotteryID, content: lotteryID, messageType: 'TEXT' });
      Socket.last.say(ImOp.OpReceiveLotteryRoomMsg, { payload });
    };
    lotteries.joinLotteryRoom('ssc', visitor);
    lotteries.leaveLotteryRoom('ssc', visitor);
    say('ssc');
    lotteries.joinLotteryRoom('pk10', visitor);
    // Said twice, once in no room and once in the next one. Leaving must stop the first, and
    // comparing the `lotteryID` the second, as late messages of the old room may still be under
    // way.
    say('ssc');
    say('pk10');
    expect(lotteries.getImLotteryMessage()()).toMatchObject([{ content: 'pk10' }]);
  });

  it('counts nothing as unread in a chat that is open when the stored ones are read, nor after the next start', async () => {
    await enter();
    Socket.last.say(ImOp.OpReceivePushMsg, push('a'));
    await settle();
    start();
    // The chat is opened before the stored ones are read, where it still has 1 unread. The reading
    // must not bring that 1 back, and the 0 has to be written too, since the last start opens no
    // chat and would show it.
    TestBed.inject(ImService).loadMessage(anan.userID);
    await enter('t2');
    expect(rooms()).toEqual([[anan.userID, 0, 'a', RECEIVE]]);
    start();
    await enter('t3');
    expect(rooms()).toEqual([[anan.userID, 0, 'a', RECEIVE]]);
  });

  it('notices soon that a connection has not outlived a change of networks', async () => {
    await enter();
    Socket.last.say(ImOp.OpHeartbeatReply);
    const network = TestBed.inject(NetworkWatcher);
    // Eleven seconds for each state. A silence of 30 s is otherwise borne without a new
    // connection, so the change of networks must have led to an earlier check.
    for (const status of [NetStatus.NONE, NetStatus.HAS]) {
      network.setNetStatus(status);
      await vi.advanceTimersByTimeAsync(11000);
    }
    expect(Socket.count).toBe(2);
  });

  it('leaves a connection that has died in the member’s absence after five seconds', async () => {
    await enter();
    Socket.last.say(ImOp.OpHeartbeatReply);
    document.dispatchEvent(new Event('visibilitychange'));
    // Five seconds for an answer that doesn't come, and the rest for the pause before the next
    // connection is made.
    await vi.advanceTimersByTimeAsync(6500);
    expect(Socket.count).toBe(2);
  });

  it('leaves a connection on which nothing is answered from the start, or no more', async () => {
    logIn('t');
    await vi.advanceTimersByTimeAsync(25000);
    expect(Socket.count).toBe(2);
    // Sets the second connection as the new first one, so the same numbers can be used for the
    // other case: this line has spoken, so 30 s of silence are allowed, and it is replaced by 61.5
    // s.
    Socket.count = 1;
    await connect();
    Socket.last.say(ImOp.OpHeartbeatReply);
    await vi.advanceTimersByTimeAsync(30000);
    expect(Socket.count).toBe(1);
    await vi.advanceTimersByTimeAsync(31500);
    expect(Socket.count).toBe(2);
  });

  it.each(['message', 'room'])(
    'opens its database anew when the phone has taken the files from a %s, and misses nothing',
    async (table) => {
      await enter();
      Socket.last.say(ImOp.OpReceivePushMsg, { ...push('other'), userID: '8' });
      await settle();
      // In one run the message itself fails, in the other its chat, so the storing breaks off at
      // different points. The messages come again on the new connection, and what had already been
      // written must not make the unread count differ from 2.
      Files.refuse = new RegExp(`^INSERT OR IGNORE INTO ${table}`);
      Files.refusal = 'SQLITE_IOERR: disk I/O error';
      Socket.last.say(ImOp.OpReceivePushMsg, push('a'), push('b'));
      await settle();
      Files.refuse = undefined;
      expect(Socket.count).toBe(2);
      await connect(['7_100']);
      Socket.last.say(ImOp.OpPullMessageReply, { success: true, messages: [pulled('b'), pulled('a')] });
      await settle();
      expect(rooms()[0]).toEqual([anan.userID, 2, 'b', RECEIVE]);
    },
  );

  it('keeps what is written, and its chat, whenever the phone has taken the files just then', async () => {
    await enter();
    // The first round creates the chat, the second finds it there, so both ways of storing meet
    // the loss. Opening the file ends it, hence it is set anew for each round.
    for (const written of [['1', '2'], ['3']]) {
      Files.taken = true;
      written.forEach(write);
      await vi.advanceTimersByTimeAsync(15000);
    }
    start();
    await enter();
    expect(Socket.last.ops(ImOp.OpPushMsg).map(({ payload }) => payload.content)).toEqual(['1', '2', '3']);
    expect(rooms()).toEqual([[anan.userID, 0, '3', PADDING]]);
  });

  it('sends what was half stored when the app ended, before later messages', async () => {
    await enter();
    let stored = 0;
    // Lets the first insert through and refuses the later ones; the counter rises for inserts
    // only. So the storing of '1' stops halfway, with one part in the file and the other missing.
    Files.refuse = { test: (statement: string) => statement.startsWith('INSERT') && stored++ > 0 } as RegExp;
    write('1');
    vi.clearAllTimers();
    start();
    Files.refuse = undefined;
    await enter();
    write('2');
    await settle();
    start();
    await enter();
    expect(Socket.last.ops(ImOp.OpPushMsg).map(({ payload }) => payload.content)).toEqual(['1', '2']);
  });

  it('brings no chat back that was removed while its database was being opened anew', async () => {
    await enter();
    Socket.last.say(ImOp.OpReceivePushMsg, push('a'));
    await settle();
    // Two changes without a pause leave the member's own file just being opened when the chat is
    // removed. The removal has to wait for it and must not be lost.
    logIn('t2', 'player');
    logIn('t3');
    TestBed.inject(ImService).removeRoom(anan.userID);
    await settle();
    start();
    await enter();
    expect(rooms()).toEqual([]);
  });

  it.each([
    ['one of several', ['7', '8']],
    ['the only one', ['7']],
  ])('keeps what comes in a chat that another window has removed: %s', async (_, peers) => {
    await enter();
    for (const userID of peers) Socket.last.say(ImOp.OpReceivePushMsg, { ...push(`to ${userID}`), userID });
    await settle();
    // Written straight into the files, behind the app's back. The app may still think that the
    // chat exists and merely update it, which changes no row; the new message would then be
    // without a chat after the start.
    for (const file of Files.all.values()) file.exec("DELETE FROM room WHERE id = '7'; DELETE FROM message WHERE roomID = '7'");
    await enter('t2');
    Socket.last.say(ImOp.OpReceivePushMsg, push('new'));
    await settle();
    const shown = rooms().find(([id]) => id === '7');
    expect(shown?.[2]).toBe('new');
    start();
    await enter('t2');
    expect(rooms().find(([id]) => id === '7')).toEqual(['7', 1, 'new', RECEIVE]);
  });

  it('brings no chat back that was removed while the device had no room for a message', async () => {
    await enter();
    Socket.last.say(ImOp.OpReceivePushMsg, push('a'));
    await settle();
    Files.refuse = /^INSERT/;
    Files.refusal = 'SQLITE_FULL: disk I/O error';
    // 'b' is held in memory for a retry when its chat is removed. It has to go with the chat, or
    // the retry would create it again.
    Socket.last.say(ImOp.OpReceivePushMsg, push('b'));
    await settle();
    TestBed.inject(ImService).removeRoom(anan.userID);
    await settle();
    start();
    await enter();
    expect(rooms()).toEqual([]);
  });

  it('keeps a message that comes while its chat is being removed', async () => {
    await enter();
    Socket.last.say(ImOp.OpReceivePushMsg, push('a'));
    await settle();
    Socket.last.say(ImOp.OpReceivePushMsg, push('b'));
    TestBed.inject(ImService).removeRoom(anan.userID);
    await settle();
    const shown = rooms();
    // 'b' is not part of what the member saw and removed, so it stays with a count of 1, and 'a'
    // is gone. The file must say the same, which the start below checks.
    expect(shown).toEqual([[anan.userID, 1, 'b', RECEIVE]]);
    start();
    await enter();
    expect(rooms()).toEqual(shown);
  });

  it('brings no chat back with a message that could not be stored before its removal', async () => {
    await enter();
    start();
    Files.held = true;
    logIn('t2');
    write('1');
    start();
    Files.held = false;
    Files.refuse = /^INSERT/;
    await enter('t3');
    // '1' still lies outside the database, as its insert is refused. Removing the chat has to
    // clear that place too, for the next start would otherwise store it and bring the chat back.
    TestBed.inject(ImService).removeRoom(anan.userID);
    await settle();
    Files.refuse = undefined;
    start();
    await enter('t4');
    expect(rooms()).toEqual([]);
  });

  it('brings no chat back that could not be removed at once', async () => {
    await enter();
    Socket.last.say(ImOp.OpReceivePushMsg, push('a'));
    await settle();
    Files.refuse = /^DELETE/;
    Files.refusal = 'SQLITE_FULL: disk I/O error';
    TestBed.inject(ImService).removeRoom(anan.userID);
    await settle();
    Files.refuse = undefined;
    // The removal is tried again in this time. Without the wait, the start would end the app
    // before the rows are gone.
    await vi.advanceTimersByTimeAsync(4000);
    start();
    await enter();
    expect(rooms()).toEqual([]);
  });

  it('says that it is still reading until the stored chats are there', async () => {
    await enter();
    Socket.last.say(ImOp.OpReceivePushMsg, push('a'));
    await settle();
    start();
    const { reading } = TestBed.inject(ImService);
    const seen = new Set<string>();
    TestBed.inject(ScannedActionsSubject).subscribe(() => seen.add(`${reading() ? 'reads' : 'has read'} ${rooms().length}`));
    await enter('t2');
    // The set drops repeats and keeps the order. 'has read 0' must not occur: the page would tell
    // the member that there are no chats while they are still being read.
    expect([...seen]).toEqual(['reads 0', 'reads 1', 'has read 1']);
  });

  it('keeps the chat of a message that was written while the device had no room for another', async () => {
    await enter();
    Files.refuse = /^UPDATE/;
    // Names both troubles. Being full decides, for opening the file anew would free no space; so
    // the connection stays, and the count below is 1.
    Files.refusal = 'SQLITE_FULL: SQLITE_IOERR_WRITE: disk I/O error';
    TestBed.inject(ImService).clearUnread('9');
    await settle();
    expect(Socket.count).toBe(1);
    write('1');
    await settle();
    // Updates are still refused in this start. The chat therefore has to come from the insert of
    // the message's own storing, and not from an update queued behind the one that failed.
    start();
    await enter();
    expect(rooms()).toEqual([[anan.userID, 0, '1', PADDING]]);
  });

  it.each([
    ['could not be', /^INSERT OR IGNORE INTO message/],
    ['is just being', undefined],
  ])('reads older pages back without a gap behind a message that %s stored', async (_, refuse) => {
    await enter('t', 'demo', ['7_100']);
    const all = Array.from({ length: 45 }, (_, index) => `m${index + 1}`);
    Socket.last.say(ImOp.OpPullMessageReply, { success: true, messages: [...all].reverse().map(pulled) });
    await settle();
    const im = TestBed.inject(ImService);
    im.loadMessage(anan.userID);
    await settle();
    Files.refuse = refuse;
    write('last');
    // In one case '1 more' is shown than the file holds, in the other the insert is still
    // unanswered. If the place of the next page were reckoned from the messages on the screen,
    // 'last' would shift it and one of the 45 would be left out.
    if (refuse) await settle();
    for (let page = 0; page < 2; page++) {
      im.appendMessages(anan.userID);
      await settle();
    }
    expect(open().map(([content]) => content)).toEqual([...all, 'last']);
    // The first page and two older ones have reached 'm1', so nothing more is offered.
    expect(im.getAppendMessagesEnabled()()).toBe(false);
  });

  it('reads older pages back without a gap where messages of several chats came in the same moment', async () => {
    await enter();
    const all = Array.from({ length: 25 }, (_, index) => `m${index + 1}`);
    const other = (id: string) => ({ ...push(`other ${id}`), userID: '8' });
    // Fifty messages in one frame, alternating between two chats. Their times may be equal, so a
    // page that ends between two of them must tell them apart by more than the time, and within
    // one chat only.
    Socket.last.say(ImOp.OpReceivePushMsg, ...all.flatMap((id) => [push(id), other(id)]));
    await vi.advanceTimersByTimeAsync(200);
    const im = TestBed.inject(ImService);
    im.loadMessage(anan.userID);
    await settle();
    im.appendMessages(anan.userID);
    await settle();
    expect(open().map(([content]) => content)).toEqual(all);
  });

  it('keeps the order of messages that came in one moment, between those of another chat', async () => {
    await enter();
    const other = { ...push('other'), userID: '8' };
    // The message of '8' splits those of '7' into two runs. 'd' has to be ordered after 'c' though
    // the storing may begin afresh behind the other chat.
    Socket.last.say(ImOp.OpReceivePushMsg, push('a'), push('b'), push('c'), other, push('d'));
    await settle();
    start();
    await enter('t2');
    TestBed.inject(ImService).loadMessage(anan.userID);
    await settle();
    expect(open().map(([content]) => content)).toEqual(['a', 'b', 'c', 'd']);
    expect(rooms()).toContainEqual([anan.userID, 4, 'd', RECEIVE]);
  });

  it('ends the wait for an older page when its database closes', async () => {
    await enter();
    const ended = vi.spyOn(TestBed.inject(UtilProvider), 'scrollToComplete');
    TestBed.inject(ImService).loadMessage(anan.userID);
    await settle();
    // The page is asked for and the file is closed before its answer, which then doesn't come. The
    // scroller still has to be told, or it would wait for ever.
    TestBed.inject(ImService).appendMessages(anan.userID);
    logIn('t2', 'player');
    await settle();
    expect(ended).toHaveBeenCalled();
  });

  it('goes on with a renewed token after a loss', async () => {
    await enter();
    logIn('renewed');
    await settle();
    // A new token alone is no reason to give up a line that works. It is used when the next
    // connection has to prove itself, where the old one may have expired.
    expect(Socket.count).toBe(1);
    Socket.last.onclose?.({});
    await vi.advanceTimersByTimeAsync(1500);
    Socket.last.onopen?.();
    expect(Socket.last.sent[0].data).toBe('renewed');
  });

  it('sends no token of one area to a line of the other', async () => {
    await enter();
    store.dispatch(DomainActions.ToTestMode());
    store.dispatch(AppActions.SessionEnded());
    store.dispatch(DomainActions.LoadTestDomainsSuccess([{ domainUrl: 'https://test', healthStatus: DomainHealthStatus.SUCCESS }]));
    await vi.advanceTimersByTimeAsync(5000);
    // The token belongs to the real area. With the session ended, the healthy test line must not
    // be connected to, so the count stays at the first connection.
    expect(Socket.count).toBe(1);
  });

  it('goes on after something that is no frame', async () => {
    await enter();
    // A text, and a buffer shorter than the 16 bytes of a header. Neither may stop the handler;
    // nor may the empty envelope below, which stands in one frame with a good message.
    for (const data of ['502 Bad Gateway', new ArrayBuffer(4)]) Socket.last.onmessage?.({ data });
    Socket.last.say(ImOp.OpReceivePushMsg, {}, push('a'));
    await settle();
    expect(rooms()).toEqual([[anan.userID, 1, 'a', RECEIVE]]);
  });

  it('reads no frame further than its packets are true', () => {
    // A true packet with 'a', then 20 zero bytes: enough for a header, but with a length of 0 in
    // it. Stepping on by that length would not move at all, so the reader has to throw.
    const frame = new Uint8Array([...new Uint8Array(buildFrame(1)), ...new Uint8Array(buildFrame(0, 'a')), ...new Uint8Array(20)]);
    const read: string[] = [];
    expect(() => {
      // The bodies are handed out one by one, so 'a' has been received before the error comes.
      for (const body of readBodies(frame.buffer)) read.push(body);
    }).toThrow(RangeError);
    expect(read).toEqual(['a']);
  });
});
