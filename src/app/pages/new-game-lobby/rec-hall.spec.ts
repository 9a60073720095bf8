/*
 * Renders the hall component with made-up casinos and checks what a member sees and can press: the
 * usable buttons for each state of the account, the cover over an announced hall, the requests
 * that transfers emit and the widths of the categories. Each test goes through `show`, which
 * builds a new component and hands back ways to query it.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { domainHealthReducer } from '../../store/domain-health/reducer';
import type { CasinoLobby } from '../../services/casino.provider';
import { RecHallComponent } from './rec-hall';

describe('a casino hall', () => {
  // The defaults stand before `...hall`, so a test names just the fields it is about. `item` is a
  // required input and must be set before the first `detectChanges`, since reading it unset
  // throws.
  function show(hall: Partial<CasinoLobby>) {
    TestBed.configureTestingModule({ providers: [provideStore({ domainHealth: domainHealthReducer })] });
    const fixture = TestBed.createComponent(RecHallComponent);
    fixture.componentRef.setInput('item', { casinoPfCode: 'AG', casinoPfName: 'AG厅', casinoLobbyTypes: [], ...hall });
    fixture.detectChanges();
    const all = <E extends HTMLElement>(selector: string) => [...(fixture.nativeElement as HTMLElement).querySelectorAll<E>(selector)];
    const usable = () => all<HTMLButtonElement>('button').filter((button) => !button.disabled);
    return {
      all,
      usable: () => usable().map((button) => button.textContent.trim()),
      component: fixture.componentInstance,
      buttons: usable,
    };
  }
  const casinoLobbyTypes = [{ casinoTypeCode: 'LIVE', casinoTypeName: '真人', cols: '1' }];

  it.each([
    ['with an account', { enableStatus: 1, casinoStatus: 1, balanceAmount: 5 }, ['转入', '转出', '真人']],
    ['with an empty wallet', { enableStatus: 1, casinoStatus: 1, balanceAmount: 0 }, ['转入', '真人']],
    ['without an account', { enableStatus: 1, casinoStatus: 0 }, ['开通账户']],
  ])('%s offers what can be done there', (_, hall, offered) => {
    // Compared as a list, so the order of the buttons counts too. With a balance of 0, '转出' has to
    // be missing from it.
    expect(show({ ...hall, casinoLobbyTypes }).usable()).toEqual(offered);
  });

  it('that is only announced is covered and shows no balance', () => {
    const { all } = show({ enableStatus: 0, casinoStatus: 1, balanceAmount: 5 });
    expect([all('.mask').length, all('.balance').length]).toEqual([1, 0]);
  });

  it('says where a transfer goes', () => {
    const { component, buttons } = show({ enableStatus: 1, casinoStatus: 1, balanceAmount: 5 });
    const asked: unknown[] = [];
    component.transferPage.subscribe((request) => asked.push(request));
    // The default hall has no categories, so the usable buttons are the two for transfers, and
    // clicking them all gives one request in and one out.
    for (const button of buttons()) button.click();
    expect(asked).toEqual([
      { page: 'TransferChangeIntoPage', transferType: 'IN', casinoCode: 'AG', casinoName: 'AG厅' },
      { page: 'TransferRollOutPage', transferType: 'OUT', casinoCode: 'AG', casinoName: 'AG厅' },
    ]);
  });

  it('gives long category names room', () => {
    // Lengths on both sides of each bound: 4 and 5, 8 and 9, 11 and 12, 15 and 16.
    const lengths = [4, 5, 8, 9, 11, 12, 15, 16];
    const { all } = show({
      casinoLobbyTypes: lengths.map((length) => ({ casinoTypeCode: `${length}`, casinoTypeName: '字'.repeat(length), cols: '1' })),
    });
    const widths = all('.categories > div').map((place) => place.style.minWidth);
    expect(widths).toEqual(['25%', '33.33%', '33.33%', '50%', '50%', '65%', '65%', '100%']);
  });
});
