/*
 * Checks how a tapped lottery is dispatched to its destination: a closed one only gets a prompt,
 * one of an outside platform goes to the browser or an account offer, and the rest are stored and
 * opened as a game page. Store, UtilProvider and ViewProvider are replaced by mocks, so each
 * outcome shows as a call. The current lottery and Loads are the real ones, since the tests read
 * and set their state.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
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
  const [dispatch, toBrowserBlank, createConfirm] = [vi.fn(), vi.fn(), vi.fn()];
  // `more` is spread last, so a test can override the open status or add a platform to an
  // otherwise ordinary lottery.
  const open = (more: object) => TestBed.inject(LotteryEntrance).open({ ...hk6, enableStatus: 1, gameMode: 2, ...more } as Lottery);

  beforeEach(() => {
    // The three mocks are shared by the tests, so both their recorded calls and their
    // implementations have to go.
    vi.resetAllMocks();
    setLotteryDatas(null);
    TestBed.configureTestingModule({
      providers: [
        { provide: Store, useValue: { dispatch } },
        { provide: UtilProvider, useValue: { toBrowserBlank } },
        { provide: ViewProvider, useValue: { createConfirm } },
      ],
    });
  });

  it.each([
    ['mark6', 'NewGamePage', '6d61726b36'],
    ['hash', 'NewGameHashPage', '68617368'],
  ])('of group %s stores it and then opens %s', (lotteryGroupID, page, hex) => {
    // The check runs inside dispatch, which proves the order: the lottery must already be stored
    // at the moment the navigation is sent.
    dispatch.mockImplementation(() => expect(getLotteryDatas()).toEqual({ ...hk6, lotteryGroupID }));
    open({ lotteryGroupID });
    // Each value is the hex of its UTF-8 bytes: "hk6" gives 68 6b 36, and the one character of the
    // name gives three bytes.
    const param = { lotteryID: '686b36', lotteryGroupID: hex, lotteryName: 'e585ad' };
    expect(dispatch).toHaveBeenCalledExactlyOnceWith(AppActions.NavPush({ page, param } as never));
  });

  it('of an outside platform leads there, or offers an account first, and stores nothing', () => {
    open({ casinoPfCode: 'VR', connectURL: 'https://vr' });
    expect(toBrowserBlank).toHaveBeenCalledExactlyOnceWith('https://vr');
    open({ casinoPfCode: 'VR' });
    expect(dispatch).not.toHaveBeenCalled();
    // Calling the third argument plays the member's consent; up to here nothing may have been
    // dispatched.
    createConfirm.mock.calls[0][2]();
    expect(dispatch).toHaveBeenCalledExactlyOnceWith(TransferAccountsActions.OpenGame('VR'));
    expect(getLotteryDatas()).toBeNull();
  });

  it('of an outside platform offers no account while the catalogue that may tell the address is on its way', () => {
    const catalogue = TestBed.inject(Loads).of('lottery');
    // Marks the same "lottery" load as running that the entrance looks up for itself.
    catalogue.begin(LotteryActions.Load(), true);
    open({ casinoPfCode: 'VR' });
    expect(createConfirm).not.toHaveBeenCalled();
    expect(dispatch).toHaveBeenCalledExactlyOnceWith(showPrompt('加载中，请稍后...'));
  });

  it('that is closed only says so, wherever it is played', () => {
    // Even a known address doesn't help, because the status is checked before the platform.
    open({ enableStatus: 0, casinoPfCode: 'VR', connectURL: 'https://vr' });
    expect(toBrowserBlank).not.toHaveBeenCalled();
    expect(dispatch).toHaveBeenCalledExactlyOnceWith(showPrompt('亲，此彩种暂未开放，去试试其它彩种吧'));
  });
});
