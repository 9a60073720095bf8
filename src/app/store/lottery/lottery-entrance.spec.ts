import { TestBed } from '@angular/core/testing';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { NEVER } from 'rxjs';
import { AppActions, showPrompt } from '../../core/app-actions';
import { getLotteryDatas, setLotteryDatas } from '../../core/current-lottery';
import { Loads } from '../../core/loads';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import type { Lottery } from '../../services/lottery.provider';
import { TransferAccountsActions } from '../transfer-accounts/actions';
import { LotteryActions } from './actions';
import { LotteryEntrance } from './lottery-entrance';

const hk6 = { lotteryID: 'hk6', lotteryGroupID: 'mark6', lotteryName: '六' };

describe('opening a lottery', () => {
  const [dispatch, selectSignal, toBrowserBlank, createConfirm] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  const open = (more: object) => TestBed.inject(LotteryEntrance).open({ ...hk6, enableStatus: 1, gameMode: 2, ...more } as Lottery);

  beforeEach(() => {
    vi.resetAllMocks();
    setLotteryDatas(null);
    TestBed.configureTestingModule({
      providers: [
        { provide: Actions, useValue: NEVER },
        { provide: Store, useValue: { dispatch, selectSignal } },
        { provide: UtilProvider, useValue: { toBrowserBlank, startLoading: () => () => undefined } },
        { provide: ViewProvider, useValue: { createConfirm } },
      ],
    });
  });

  it.each([
    ['mark6', 'NewGamePage', '6d61726b36'],
    ['hash', 'NewGameHashPage', '68617368'],
  ])('of group %s stores it and then opens %s', (lotteryGroupID, page, hex) => {
    dispatch.mockImplementation(() => expect(getLotteryDatas()).toEqual({ ...hk6, lotteryGroupID }));
    open({ lotteryGroupID });
    const param = { lotteryID: '686b36', lotteryGroupID: hex, lotteryName: 'e585ad' };
    expect(dispatch).toHaveBeenCalledExactlyOnceWith(AppActions.NavPush({ page, param } as never));
  });

  it('of an outside platform leads there, or offers an account first, and stores nothing', () => {
    open({ casinoPfCode: 'VR', connectURL: 'https://vr' });
    expect(toBrowserBlank).toHaveBeenCalledExactlyOnceWith('https://vr');
    open({ casinoPfCode: 'VR' });
    expect(dispatch).not.toHaveBeenCalled();
    createConfirm.mock.calls[0][2]();
    expect(dispatch).toHaveBeenCalledExactlyOnceWith(TransferAccountsActions.OpenGame('VR'));
    expect(getLotteryDatas()).toBeNull();
  });

  it('of an outside platform waits for the catalogue that may bring the address, before it offers an account', () => {
    const vr = { ...hk6, enableStatus: 1, casinoPfCode: 'VR' };
    const catalogue = TestBed.inject(Loads).of('lottery');
    const ask = LotteryActions.Load();
    for (const connectURL of ['https://vr', undefined]) {
      catalogue.begin(ask, true);
      TestBed.tick();
      open(vr);
      TestBed.tick();
      expect(createConfirm).not.toHaveBeenCalled();
      selectSignal.mockReturnValue(() => ({ ...vr, connectURL }));
      catalogue.end(ask);
      TestBed.tick();
      expect(toBrowserBlank).toHaveBeenCalledExactlyOnceWith('https://vr');
    }
    expect(createConfirm).toHaveBeenCalledOnce();
  });

  it('that is closed only says so, wherever it is played', () => {
    open({ enableStatus: 0, casinoPfCode: 'VR', connectURL: 'https://vr' });
    expect(toBrowserBlank).not.toHaveBeenCalled();
    expect(dispatch).toHaveBeenCalledExactlyOnceWith(showPrompt('亲，此彩种暂未开放，去试试其它彩种吧'));
  });
});
