/*
 * Checks for three pages with long lists that 250 entries in the store lead to 100 drawn rows. The
 * cases share one initial state, in which each page finds its own 250 records, and differ in the
 * page, its inputs and the selector that counts the rows.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { UtilProvider } from '../core/util.provider';
import { ImService } from '../im/im.service';
import { rootReducers } from '../root/store/reducers';
import { MailRecipientType } from '../services/mail-recipient';
import { CreateGroupChatPage } from './chat/create-group-chat/create-group-chat';
import { UpperLowerChatPage } from './chat/upper-lower-chat/upper-lower-chat';
import { MailNewPage } from './mail/mail-new/mail-new';

/**
 * Makes 250 records with the distinct ids '0' to '249'.
 */
const each = <T>(make: (id: string) => T) => Array.from({ length: 250 }, (_, index) => make(String(index)));

it.each([
  ['chats', UpperLowerChatPage, {}, 'room-item'],
  ['members of a group', CreateGroupChatPage, { roomID: 'g' }, 'cc-person'],
  ['recipients of a mail', MailNewPage, {}, '.names .tag'],
] as const)('of many %s, those near the screen are drawn', async (_, page, inputs, row) => {
  // This observer never calls back, so no list is told that its end has come near and the first
  // batch stays the only one. It has to be in place before a page is created.
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      observe = vi.fn();
      disconnect = vi.fn();
    },
  );
  // The groupID 'g' matches the roomID input of the second case; with another one the group would
  // have no members to draw.
  const initialState = {
    room: each((id) => ({ id, type: 0, unread: 0 })),
    imTop1Message: each((roomID) => ({ id: roomID, roomID, content: roomID, insertTime: 1 })),
    imGroupUser: each((userID) => ({ groupID: 'g', userID })),
    mailNew: { boxType: MailRecipientType.JUNIOR, recipient: each((name) => name), subject: '', body: '' },
  };
  TestBed.configureTestingModule({
    providers: [
      provideStore(rootReducers, { initialState: initialState as object }),
      { provide: UtilProvider, useValue: { isNative: () => true } },
    ],
  });
  TestBed.inject(ImService).reading.set(false);
  const fixture = TestBed.createComponent<unknown>(page);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();
  expect((fixture.nativeElement as HTMLElement).querySelectorAll(row)).toHaveLength(100);
  vi.unstubAllGlobals();
});
