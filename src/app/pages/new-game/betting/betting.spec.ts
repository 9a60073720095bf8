/*
 * Drives the real betting page with made-up scroll events and checks when the panel of recent
 * draws opens and closes. The HTTP client never answers, so no data comes in between. The steps
 * build on one another: each begins with the panel as the last one left it.
 */
import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideStore } from '@ngrx/store';
import { NEVER } from 'rxjs';
import { setLotteryDatas } from '../../../core/current-lottery';
import { CREDENTIALS } from '../../../core/token.provider';
import * as slices from '../../../store/reducers';
import { BettingPage } from './betting';

it('the recent draws can be read to the last on a small phone: only who scrolls on closes them', () => {
  setLotteryDatas({ lotteryID: 'cqssc', lotteryGroupID: 'ssc', lotteryName: '' });
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }),
      provideIonicAngular(),
      { provide: CREDENTIALS, useValue: { entries: {} } },
      { provide: HttpClient, useValue: { get: () => NEVER } },
    ],
  });
  const page = TestBed.createComponent(BettingPage);
  page.detectChanges();
  const element: HTMLElement = page.nativeElement;
  const areOpenAfter = (scrollTop: number, deltaY: number) => {
    const event = new CustomEvent('ionScroll', { detail: { scrollTop, deltaY }, bubbles: true });
    element.querySelector('ion-content')!.dispatchEvent(event);
    page.detectChanges();
    return !!element.querySelector('new-game-open-code .panel');
  };
  // Pairs of `scrollTop` and `deltaY`. At 50 nothing is pulled, so the panel stays closed; -81 is
  // past the 80 px and opens it. Steps of 100, 80 and -120 are not above 100 and leave it open,
  // and 101 closes it.
  const steps = [
    [50, -150],
    [-81, -81],
    [100, 100],
    [180, 80],
    [60, -120],
    [161, 101],
  ];
  expect(steps.map(([scrollTop, deltaY]) => areOpenAfter(scrollTop, deltaY))).toEqual([false, true, true, true, true, false]);
});
