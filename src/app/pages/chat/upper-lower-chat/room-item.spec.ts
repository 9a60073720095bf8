/*
 * Checks that a row already on the screen changes its time label when the day does. ImService is
 * replaced by signals that keep their values, so nothing but the clock can alter the label.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ImService } from '../../../im/im.service';
import { RoomItemComponent } from './room-item';

afterEach(() => vi.useRealTimers());

it('calls a message yesterday’s from midnight on, while the list stays on the screen', () => {
  // Only `Date` is faked, so timers run as usual.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 8, 23, 58) });
  const sentAt = Date.now();
  const imService = {
    getImRoomName: () => signal({ name: '安安', avatar: '' }),
    getMessageByRoomID: () => signal({ content: '在吗？' }),
    getImRoomTime: () => signal(sentAt),
  };
  TestBed.configureTestingModule({ providers: [{ provide: ImService, useValue: imService }] });
  const fixture = TestBed.createComponent(RoomItemComponent);
  fixture.componentRef.setInput('room', { id: '7', type: 0, unread: 0 });
  const label = () => {
    fixture.detectChanges();
    return (fixture.nativeElement as HTMLElement).querySelector('time')!.textContent;
  };
  expect(label()).toBe('23:58');
  // Three minutes take 23:58 to 00:01 of the next day. Setting the clock notifies nobody, hence
  // the event on the document before the label is read again.
  vi.setSystemTime(sentAt + 180_000);
  document.dispatchEvent(new Event('visibilitychange'));
  expect(label()).toBe('昨天 23:58');
});
