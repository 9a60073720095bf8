import { TestBed } from '@angular/core/testing';
import { Action, ActionsSubject, Store, provideStore } from '@ngrx/store';
import { NEVER } from 'rxjs';
import { AppActions } from '../../core/app-actions';
import { PageCode } from '../../core/nav/page-code';
import { NetworkWatcher } from '../../core/network-watcher';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { LotteryEntrance } from '../../store/lottery/lottery-entrance';
import { NoticeListActions } from '../../store/notice-list/actions';
import { noticeModalFlag } from '../../shared/run-state';
import * as slices from '../../store/reducers';
import { HomePage } from './home';

it('greets with one window, though its notices come anew before it stands', () => {
  noticeModalFlag.setIsOpened(true);
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }, { runtimeChecks: { strictActionImmutability: false } }),
      { provide: LotteryEntrance, useValue: {} },
      { provide: NetworkWatcher, useValue: { connects: NEVER } },
      { provide: PageCode, useValue: { prepare: () => undefined } },
      { provide: UtilProvider, useValue: {} },
      { provide: ViewProvider, useValue: {} },
    ],
  }).overrideComponent(HomePage, { set: { template: '', imports: [] } });
  const store = TestBed.inject(Store);
  const opened: Action[] = [];
  TestBed.inject(ActionsSubject).subscribe((action) => action.type === AppActions.NavModal.type && opened.push(action));
  const arrive = () => store.dispatch(NoticeListActions.LoadModalSuccess([{ noticeId: 1 } as never]));
  arrive();
  TestBed.createComponent(HomePage).componentInstance.ionViewDidEnter();
  arrive();
  expect(opened).toHaveLength(1);
});
