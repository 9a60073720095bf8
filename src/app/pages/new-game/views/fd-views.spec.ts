/*
 * Renders three views of chip play on their own and checks what they offer and emit. Inputs are
 * set through the component reference, and detectChanges then draws the template before any button
 * is looked up. The views that need the store get one with a single slice.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { domainHealthReducer } from '../../../store/domain-health/reducer';
import { NewFdGameCheckChipComponent } from './new-fd-game-check-chip';
import { NewFdGameFooterComponent } from './new-fd-game-footer';
import { NewFdGameQuickPlayComponent } from './new-fd-game-quick-play';

it.each([
  ['tema', true],
  ['liuxiao', true],
  ['lm2qz', false],
  ['bz5', false],
  [null, false],
])('the quick picks of the play %s: %s', (activeGameID, offered) => {
  TestBed.configureTestingModule({ providers: [provideStore({ domainHealth: domainHealthReducer })] });
  const fixture = TestBed.createComponent(NewFdGameQuickPlayComponent);
  const said: boolean[] = [];
  // Subscribed before the first drawing, because an output does not repeat what it has already
  // emitted.
  fixture.componentInstance.isShowSign.subscribe((shown) => said.push(shown));
  fixture.componentRef.setInput('activeGameID', activeGameID);
  fixture.detectChanges();
  // The list must equal [offered], so a second emission would fail the test as surely as a wrong
  // one.
  expect([said, !!fixture.nativeElement.querySelector('button')]).toEqual([[offered], offered]);
});

it('six chips can be tapped, each by its place', () => {
  const fixture = TestBed.createComponent(NewFdGameCheckChipComponent);
  // Seven chips are given but six buttons expected. 500 stands at places 2 and 3, so the tap on
  // the second of them shows that the place is reported, and not the first chip of that amount.
  const chips = [50, 100, 500, 500, 5000, 10000, 20000].map((code) => ({ code, check: false }));
  fixture.componentRef.setInput('chips', chips);
  const added: unknown[] = [];
  fixture.componentInstance.addBetAmount.subscribe((chip) => added.push(chip));
  fixture.detectChanges();
  const buttons = (fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>('.chips button');
  buttons[3].click();
  expect([buttons.length, added]).toEqual([6, [{ betAmount: 500, index: 3 }]]);
});

// No bets, or a field being typed into, is enough to disable both buttons; three bets and no field
// leave them enabled.
it.each([
  [0, '', true],
  [3, '', false],
  [3, 'betAmount', true],
])('with %s bets, and "%s" being typed, nothing can be sent or taken back: %s', (betCount, focus, disabled) => {
  TestBed.configureTestingModule({ providers: [provideStore({ domainHealth: domainHealthReducer })] });
  const fixture = TestBed.createComponent(NewFdGameFooterComponent);
  fixture.componentRef.setInput('balanceAmount', 5);
  fixture.componentRef.setInput('betCount', betCount);
  fixture.componentRef.setInput('focus', focus);
  fixture.detectChanges();
  const buttons = [...(fixture.nativeElement as HTMLElement).querySelectorAll('button')];
  // hasIssue keeps its default of true here, so both buttons depend on the same condition.
  expect(buttons.map((button) => button.disabled)).toEqual([disabled, disabled]);
});
