/*
 * Checks the address that each listed method of `LotteryProvider` requests, and how the stored
 * choice of lotteries is read. HTTP runs against Angular's testing backend and `AppStorage` is
 * replaced by an object with a mocked `get`, so neither network nor device is touched.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { Observable } from 'rxjs';
import { lzmaCompress } from '../core/helpers/lzma';
import { AppStorage } from '../device/app-storage';
import { LotteryProvider } from './lottery.provider';

describe('requests about lotteries', () => {
  const get = vi.fn();
  let provider: LotteryProvider;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [provideHttpClient(), provideHttpClientTesting(), { provide: AppStorage, useValue: { get } }],
    });
    provider = TestBed.inject(LotteryProvider);
  });

  it.each([
    ['getIssueInfo', 'app/issue/info/packed'],
    ['getIssueInfos', 'app/issue/infos/packed'],
    ['getLotteryConfig', 'app/cty/config/packed'],
    ['getGameGroupList', 'app/cty/game/packed'],
    ['getDfLotteryConfig', 'app/cty/credit/config/packed'],
    ['getCoinGameList', 'app/coin/config/hk6'],
    ['getCoinGameWalletAddress', 'app/coin/wallet/hk6'],
  ] as const)('%s asks for %s', (method, path) => {
    // The request goes out only on subscribing. The cast gives the methods' different answer types
    // one common form.
    (provider[method]('hk6') as Observable<unknown>).subscribe();
    // "packed" stands for the compressed ID; the coin addresses lack that word, so `replace`
    // leaves their plain "hk6". `expectOne` fails on no match as well as on several.
    TestBed.inject(HttpTestingController).expectOne({ method: 'GET', url: path.replace('packed', lzmaCompress('hk6')) });
  });

  it('know nothing stored from nothing chosen', async () => {
    // Answers are used up in order: the first read finds an empty list, the second fails and must
    // give null.
    get.mockResolvedValueOnce([]).mockRejectedValueOnce(new Error());
    expect(await provider.getMyLotteryList()).toEqual([]);
    expect(await provider.getMyLotteryList()).toBeNull();
  });
});
