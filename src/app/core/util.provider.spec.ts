import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store } from '@ngrx/store';
import { TokenProvider } from './token.provider';
import { UtilProvider } from './util.provider';

beforeEach(() => {
  const useValue = {
    dispatch: vi.fn(),
    removeToken: vi.fn(),
    removePwd: vi.fn(),
    getMember: () => 'anan',
    getToken: () => null,
    getPwd: () => null,
  };
  TestBed.configureTestingModule({ providers: [ModalController, Store, TokenProvider].map((provide) => ({ provide, useValue })) });
});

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
    const replace = vi.fn();
    const open = vi.spyOn(window, 'open').mockReturnValue({ location: { replace } } as unknown as Window);
    const util = TestBed.inject(UtilProvider);
    util.toBrowser(address);
    util.toBrowserBlank(address);
    expect(open).toHaveBeenCalledTimes(opened ? 2 : 0);
    // A page of ours, until the address has come.
    util.openWindow('#/')!(address);
    expect(replace).toHaveBeenCalledTimes(opened ? 1 : 0);
    open.mockRestore();
  });
});

it('who logs out leaves no dialog to the next member', () => {
  const dialog = Object.assign(document.createElement('ion-alert'), { dismiss: vi.fn(async () => true) });
  document.body.append(dialog);
  TestBed.inject(UtilProvider).logout();
  dialog.remove();
  expect(dialog.dismiss).toHaveBeenCalledOnce();
});
