import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { Observable } from 'rxjs';
import { UtilProvider } from '../core/util.provider';
import { AppStorage } from '../device/app-storage';
import { LotteryProvider } from './lottery.provider';

describe('requests about lotteries', () => {
  const get = vi.fn();
  let provider: LotteryProvider;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: UtilProvider, useValue: { lzmaCompress: (text: string) => `packed ${text}` } },
        { provide: AppStorage, useValue: { get } },
      ],
    });
    provider = TestBed.inject(LotteryProvider);
  });

  it.each([
    ['getIssueInfo', 'app/issue/info/packed%20hk6'],
    ['getIssueInfos', 'app/issue/infos/packed%20hk6'],
    ['getLotteryConfig', 'app/cty/config/packed%20hk6'],
    ['getGameGroupList', 'app/cty/game/packed%20hk6'],
    ['getDfLotteryConfig', 'app/cty/credit/config/packed%20hk6'],
    ['getCoinGameList', 'app/coin/config/hk6'],
    ['getCoinGameWalletAddress', 'app/coin/wallet/hk6'],
  ] as const)('%s asks for %s', (method, path) => {
    (provider[method]('hk6') as Observable<unknown>).subscribe();
    TestBed.inject(HttpTestingController).expectOne({ method: 'GET', url: path });
  });

  it('know nothing stored from nothing chosen', async () => {
    get.mockResolvedValueOnce([]).mockRejectedValueOnce(new Error());
    expect(await provider.getMyLotteryList()).toEqual([]);
    expect(await provider.getMyLotteryList()).toBeNull();
  });
});
