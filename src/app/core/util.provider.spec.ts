import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store } from '@ngrx/store';
import { TokenProvider } from './token.provider';
import { UtilProvider } from './util.provider';

describe('addresses that a server names', () => {
  it.each([
    ['https://pay.example/1', true],
    ['alipays://platformapi/startapp', true],
    ['', false],
    [' ', false],
    ['java\nscript:alert(1)', false],
    [' DATA:text/html,x', false],
    [['https://a'] as unknown as string, false],
  ])('%j is opened: %s', (address, opened) => {
    TestBed.configureTestingModule({ providers: [ModalController, Store, TokenProvider].map((provide) => ({ provide, useValue: {} })) });
    const open = vi.spyOn(window, 'open').mockReturnValue({ location: { replace: vi.fn() } } as unknown as Window);
    const util = TestBed.inject(UtilProvider);
    util.toBrowser(address);
    util.toBrowserBlank(address);
    expect(open).toHaveBeenCalledTimes(opened ? 2 : 0);
    open.mockRestore();
  });
});
