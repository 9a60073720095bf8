/*
 * Checks the chat from its state up to what a screen shows: paging and merging in the reducer,
 * time labels, and the names of people in rooms and groups. Most tests call reducers and selectors
 * as plain functions on small hand-made states. The one about a chat left open needs a real store,
 * because it watches a signal. The label tests run on a faked clock.
 */
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { ImRoomType } from '../im-room/actions';
import { getImRoomName } from '../im-room/selectors';
import { getAddMemberListByID, getImGroupUser } from '../im-group-user/selectors';
import { imGroupUserReducer } from '../im-group-user/reducer';
import { ImGroupUserActions } from '../im-group-user/actions';
import { ImMemberType } from '../im-member/actions';
import { ImMessage, ImMessageActions } from './actions';
import { chatTimeLabel } from './chat-time-label';
import { imMessageReducer } from './reducer';
import { getMessageList } from './selectors';

/**
 * The id serves as `order` too, and by default as both times, so numeric order is the order in the
 * chat. The cast leaves out fields these tests don't need.
 */
const message = (id: number, insertTime = id) =>
  ({ id: String(id), roomID: 'r', insertTime, sendTime: insertTime, order: id }) as ImMessage;
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => message(from + index));

describe('the open chat', () => {
  const opened = imMessageReducer(undefined, ImMessageActions.LoadMessage('r'));
  const show = (...actions: Parameters<typeof imMessageReducer>[1][]) => actions.reduce(imMessageReducer, opened);
  const idsOf = ({ messages }: typeof opened) => messages.map(({ id }) => Number(id));
  // A full first page: the newest 20 of the room's 25 messages.
  const first = ImMessageActions.LoadMessageSuccess({ messages: range(6, 25), allLimit: 25 });

  it('is read back page by page, and cut to its newest when somebody writes', () => {
    const back = show(
      first,
      ImMessageActions.AppendMessages('r'),
      ImMessageActions.AppendMessagesSuccess({ messages: range(1, 5), allLimit: 25 }),
    );
    // The 5 older ones make 25 of 25, so nothing is left to read back.
    expect([idsOf(back).length, back.enabled, back.offset]).toEqual([25, false, 20]);
    const written = imMessageReducer(back, ImMessageActions.AddMessageSuccess(message(26)));
    // Message 26 cuts the list to 7 up to 26. Older ones exist again beyond it, so paging is
    // enabled and starts over at offset 0.
    expect([idsOf(written)[0], written.enabled, written.offset, written.allLimit]).toEqual([7, true, 0, 26]);
  });

  it('keeps what was written while its first page was read', () => {
    // Message 25 is also in the page and isn't taken twice. Only 26 is added behind it, which
    // makes the count 25 + 1.
    const state = show(ImMessageActions.AddMessageSuccess(message(26)), ImMessageActions.AddMessageSuccess(message(25)), first);
    expect([idsOf(state).at(-1), idsOf(state).length, state.allLimit]).toEqual([26, 20, 26]);
  });

  it('takes the newest of many at once, without those it has', () => {
    const many = range(24, 60).reverse();
    const state = show(first, ImMessageActions.AddMessagesSuccess(many));
    // The payload holds 37 messages, newest first. Its first 20, 60 down to 41, fill the window,
    // and the count becomes 25 + 37.
    expect([idsOf(state)[0], idsOf(state).at(-1), state.allLimit]).toEqual([41, 60, 62]);
    const few = show(first, ImMessageActions.AddMessagesSuccess(range(24, 27).reverse()));
    // Of these four, 24 and 25 are on screen already, so the count grows by 2.
    expect([idsOf(few).at(-1), few.allLimit]).toEqual([27, 27]);
  });

  it('ends with what the member wrote while much else was being stored', () => {
    const state = show(
      first,
      ImMessageActions.AddMessageSuccess(message(60)),
      ImMessageActions.AddMessagesSuccess(range(26, 59).reverse()),
    );
    // Message 60 was added first, yet sorting puts it behind 59. Simply appending the batch would
    // have left it in front.
    expect(idsOf(state)).toEqual(idsOf({ ...state, messages: range(41, 60) }));
  });

  it('says the time after a pause of more than five minutes', () => {
    // The gaps are 300000 and 300001 milliseconds: exactly five minutes still counts as close, one
    // more doesn't. The first message has none before it and so shows its time.
    const messages = [message(0), message(1, 300000), message(2, 600001)];
    expect(getMessageList({ imMessage: { messages } }).map(({ showTime }) => showTime !== null)).toEqual([true, false, true]);
  });
});

describe('times of chats', () => {
  // Months count from 0, so this is 9 March.
  beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 2, 9, 9, 5) }));
  afterEach(() => vi.useRealTimers());

  it.each([
    [new Date(2026, 2, 9, 9, 5), '9:05'],
    [new Date(2026, 2, 10, 23, 0), '23:00'],
    [new Date(2026, 2, 8, 0, 0), '昨天 0:00'],
    [new Date(2026, 2, 7, 18, 30), '2026年3月7日 18:30'],
  ])('%s: %s', (time, label) => {
    expect(chatTimeLabel(time.getTime())).toBe(label);
  });

  it('know yesterday also where the clocks were changed', () => {
    // The two days before the set times have 23 and 25 hours in this zone. Going back a fixed 24
    // hours from midnight would take 23:30 on 7 March for yesterday, and miss 0:30 on 1 November.
    vi.stubEnv('TZ', 'America/New_York');
    const labels = (...times: Date[]) => times.map((time) => chatTimeLabel(time.getTime()));
    vi.setSystemTime(new Date(2026, 2, 9, 8));
    expect(labels(new Date(2026, 2, 7, 23, 30), new Date(2026, 2, 8, 0, 30))).toEqual(['2026年3月7日 23:30', '昨天 0:30']);
    vi.setSystemTime(new Date(2026, 10, 2, 8));
    expect(labels(new Date(2026, 9, 31, 23, 30), new Date(2026, 10, 1, 0, 30))).toEqual(['2026年10月31日 23:30', '昨天 0:30']);
    vi.unstubAllEnvs();
  });

  it('follow the day in a chat that stays open', () => {
    TestBed.configureTestingModule({ providers: [provideStore({ imMessage: imMessageReducer })] });
    const store = TestBed.inject(Store);
    store.dispatch(ImMessageActions.LoadMessage('r'));
    store.dispatch(ImMessageActions.LoadMessageSuccess({ messages: [message(1, Date.now())], allLimit: 1 }));
    const messages = store.selectSignal(getMessageList);
    expect(messages().map(({ showTime }) => showTime)).toEqual(['9:05']);
    vi.setSystemTime(new Date(2026, 2, 10, 8));
    // No action is dispatched between the two reads; the label has to change with the day alone.
    document.dispatchEvent(new Event('visibilitychange'));
    expect(messages().map(({ showTime }) => showTime)).toEqual(['昨天 9:05']);
  });
});

describe('people in chats', () => {
  const user = (userID: string, nickname: string, userNickname = '') => ({
    groupID: 'g',
    userID,
    nickname,
    userNickname,
    avatar: '',
    vip: 0,
  });
  const users = [user('1', '', '甲'), user('2', '乙'), user('3', '丙'), user('4', '丁')];
  const members = [
    { userID: '2', type: ImMemberType.AGENT },
    { userID: '3', type: ImMemberType.JUNIOR },
    { userID: '5', type: ImMemberType.JUNIOR },
  ];
  const state = { imGroupUser: users, imMember: members, imGroup: [{ id: 'g', name: '' }] };

  it('have the names that the member knows them by', () => {
    // A group without a name is called after its first three members, so 丁 is left out.
    expect(getImRoomName('g', ImRoomType.GROUP)(state).name).toBe('甲、乙、丙');
    expect(getImRoomName('9', ImRoomType.SINGLE)(state)).toEqual({ name: '匿名', avatar: 'assets/imgs/chat/no_header.svg' });
    // Member 1 has no name in the group and falls back to their own, 2 is the agent, and 9 isn't
    // in the group.
    expect(['1', '2', '9'].map((userID) => getImGroupUser('g', userID)(state).nickname)).toEqual(['甲', '上级', '']);
    expect(getAddMemberListByID('g')(state).map(({ checked, disabled }) => [checked, disabled])).toEqual([
      [true, true],
      [undefined, false],
    ]);
  });

  it('leave a group with its new list, but the member stays', () => {
    const replaced = (userID: string) =>
      imGroupUserReducer(users, ImGroupUserActions.AddGroupUserList({ groupID: 'g', users: [user('6', '己'), user('3', '新')], userID }));
    // Member 1 isn't in the new list but stays as `userID`, 3 takes the new record in the old
    // place, and 6 comes last.
    expect(replaced('1').map(({ userID, nickname }) => userID + nickname)).toEqual(['1', '3新', '6己']);
    // Nobody is made up for a `userID` that wasn't in the group.
    expect(replaced('9').map(({ userID }) => userID)).toEqual(['3', '6']);
  });
});
