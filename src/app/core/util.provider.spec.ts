import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store } from '@ngrx/store';
import { TokenProvider } from './token.provider';
import { UtilProvider } from './util.provider';

/** A window, in which somebody may be logged in. */
function start(member = 'anan', token: string | null = null) {
  const useValue = {
    dispatch: vi.fn(),
    removeToken: vi.fn(),
    removePwd: vi.fn(),
    getMember: () => member,
    getToken: () => token,
    getPwd: () => null,
  };
  TestBed.resetTestingModule().configureTestingModule({
    providers: [ModalController, Store, TokenProvider].map((provide) => ({ provide, useValue })),
  });
  return { util: TestBed.inject(UtilProvider), ends: useValue.removeToken };
}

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
    const { util } = start();
    util.toBrowser(address);
    util.toBrowserBlank(address);
    expect(open).toHaveBeenCalledTimes(opened ? 2 : 0);
    // A page of ours, until the address has come.
    util.openWindow('#/')!(address);
    expect(replace).toHaveBeenCalledTimes(opened ? 1 : 0);
    open.mockRestore();
  });
});

it.each(['logout', 'goLogin'] as const)('a session that ends by %s leaves no dialog to the next member', (end) => {
  const dialog = Object.assign(document.createElement('ion-alert'), { dismiss: vi.fn(async () => true) });
  document.body.append(dialog);
  start().util[end]();
  dialog.remove();
  expect(dialog.dismiss).toHaveBeenCalledOnce();
});

it('a logout ends the sessions of its member in other windows, and no others', async () => {
  const [own, others] = [start('anan', 't0ken'), start('bao', 't0ken')];
  start().util.logout();
  await vi.waitFor(() => expect(own.ends).toHaveBeenCalledOnce());
  expect(others.ends).not.toHaveBeenCalled();
  // Those that slept hear of a change alone: the next logout must be one, too.
  expect(localStorage.getItem('logout')).toBeNull();
});
