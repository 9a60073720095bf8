import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { of } from 'rxjs';
import type { NoticeRecord } from '../../../services/notice.provider';
import { NoticeModalListPage } from './notice-modal-list';

it('counts every tap, also when a slow phone stops between two notices', async () => {
  vi.useFakeTimers();
  TestBed.configureTestingModule({ providers: [provideStore()] });
  const page = TestBed.createComponent(NoticeModalListPage);
  page.componentRef.setInput('noticeModalList', of([1, 2, 3, 4].map((noticeId) => ({ noticeId }) as NoticeRecord)));
  page.detectChanges();
  const element: HTMLElement = page.nativeElement;
  const slider = element.querySelector('.slides')!;
  const scrollTo = vi.fn();
  Object.defineProperties(slider, { clientWidth: { value: 300 }, scrollTo: { value: scrollTo } });
  const next = () => {
    element.querySelector<HTMLElement>('footer :last-child')!.click();
    page.detectChanges();
  };
  const stop = (scrollLeft: number, time = 1000) => {
    slider.scrollLeft = scrollLeft;
    slider.dispatchEvent(new Event('scroll'));
    vi.advanceTimersByTime(time);
    page.detectChanges();
  };
  next();
  stop(100);
  next();
  // By hand.
  stop(0);
  next();
  // Right behind the tap that led here.
  stop(300, 50);
  next();
  vi.advanceTimersByTime(1000);
  next();
  expect(scrollTo.mock.calls.map(([{ left }]) => left)).toEqual([300, 600, 300, 600, 900]);
  vi.useRealTimers();
});
