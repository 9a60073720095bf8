/*
 * Drives the rule page through its DOM, one case per row, and checks the `CheckRule` action that
 * saving sends. The store runs the real contract reducer but no effects, so the state is set up by
 * dispatching success actions by hand. Each case saves twice, the second time after the list has
 * brought another contract ID for the same junior.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, provideStore } from '@ngrx/store';
import { UtilProvider } from '../../../core/util.provider';
import { ConfirmFormComponent } from '../../../shared/components/confirm-form';
import { ContractActions } from '../../../store/contract/actions';
import { contractReducer } from '../../../store/contract/reducer';
import { ContractRulePage } from './contract-rule-page';

const junior = { userName: 'anan', contractID: 'C7' };

it.each([
  [
    4,
    0.015,
    ['100', '-5', '3', '2'],
    75,
    '0.75%',
    { maxAmount: 100, maxBcAmount: -5, maxPlAmount: 3, betMemberCount: 2, bonusAmount: 0.0075 },
  ],
  [1, 0.0029, ['', '0', '0'], 29, '0.29%', { maxAmount: undefined, betMemberCount: 0, maxPlAmount: 0, bonusAmount: 0.0029 }],
  [1, 0.00125, ['1', '0', '0'], 13, '0.125%', { maxAmount: 1, betMemberCount: 0, maxPlAmount: 0, bonusAmount: 0.00125 }],
  [11, 0.0012, [], 15, '0.12%', { maxAmount: undefined, maxPlAmount: undefined, betMemberCount: undefined, bonusAmount: 0.0012 }],
  [21, 0.357, ['1', '-1', '0'], 36, '35%', { maxAmount: 1, maxPlAmount: -1, betMemberCount: 0, bonusAmount: 0.35 }],
  [3, 0.0125, ['1', '-1', '0'], 5, '0.50%', { maxAmount: 1, maxPlAmount: -1, betMemberCount: 0, bonusAmount: 0.005 }],
  ['7', 20, [], null, null, { maxAmount: 10000, bonusType: 1, bonusAmount: 0.004 }],
  [5, 20, ['12.', ''], null, null, { maxAmount: 12, bonusType: 1, bonusAmount: 0 }],
])('type %s with a share of %d, typed %j, slider at %d', (type, ratio, typed, position, shown, rule) => {
  // `provideEffects()` without arguments is there for the `Actions` stream, which the test listens
  // to.
  TestBed.configureTestingModule({
    providers: [
      provideStore({ contract: contractReducer }),
      provideEffects(),
      { provide: UtilProvider, useValue: { isNative: () => false } },
    ],
  });
  const seen: Action[] = [];
  TestBed.inject(Actions).subscribe((action) => seen.push(action));
  const fixture = TestBed.createComponent(ContractRulePage);
  const store = fixture.componentInstance['store'];
  // Type and summary must be in the store before the first `detectChanges`: that runs `ngOnInit`,
  // which closes the page when it finds no kind.
  store.dispatch(ContractActions.LoadContractGameType(type));
  store.dispatch(ContractActions.LoadContractGameTypeSuccess([{ name: '彩票', value: 'LOTTERY' }]));
  store.dispatch(ContractActions.LoadContractSummarySuccess({ ratio, status: 1 } as never));
  fixture.componentRef.setInput('userName', junior.userName);
  fixture.componentRef.setInput('contractID', junior.contractID);
  fixture.detectChanges();
  const page = fixture.nativeElement as HTMLElement;
  const enter = (field: HTMLInputElement, text: string) => {
    field.value = text;
    field.dispatchEvent(new Event('input'));
    fixture.detectChanges();
  };
  // Follows the order of the kind's fields, so for type 4 the second text, '-5', lands in
  // `maxBcAmount`.
  const fields = [...page.querySelectorAll<HTMLInputElement>('cc-text-field input')];
  typed.forEach((text, index) => enter(fields[index], text));
  if (position !== null) {
    const slider = page.querySelector<HTMLInputElement>('input[type=range]')!;
    // The range input counts steps, not units. Types 4 and 11 have a step of 5, so position 75 is
    // entered as 15.
    enter(slider, String(position / (type === 4 || type === 11 ? 5 : 1)));
    expect(page.querySelector('output')!.textContent).toBe(shown);
  }
  const save = () => fixture.debugElement.query(By.directive(ConfirmFormComponent)).componentInstance.confirm.emit();
  save();
  expect(seen.at(-1)).toEqual(ContractActions.CheckRule({ ...junior, ...rule }));
  // Signed elsewhere meanwhile.
  store.dispatch(
    ContractActions.LoadContractListSuccess({
      contractStatus: [{ userName: 'anan', contractID: 'C8', contractStatus: 1 }],
      totalPage: 1,
      contractSummary: { ratio, status: 1 } as never,
    }),
  );
  // Nothing was typed again: only the ID changes, as the row in the list goes before the input.
  save();
  expect(seen.at(-1)).toEqual(ContractActions.CheckRule({ ...junior, ...rule, contractID: 'C8' }));
});
