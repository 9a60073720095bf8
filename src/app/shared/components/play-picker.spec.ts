/*
 * Taps the first chosen play and then each button in the picker's sections, and compares what came
 * of it with the wanted list. Removals, additions and prompts all go into one array as `-id`,
 * `+id` or the prompt's text, so their order is tested too.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, provideStore } from '@ngrx/store';
import { showPrompt } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { GameEditMode } from '../../store/game-group/actions';
import { PlayPickerComponent } from './play-picker';

const { ADD, DELETE } = GameEditMode;

it.each([
  // chosen, mode, catalogue's mode, tapped: a chosen play, then one that isn't
  [2, ADD, ADD, ['+c']],
  [2, DELETE, DELETE, ['-a']],
  [2, DELETE, ADD, ['-a', '+c']],
  [1, DELETE, DELETE, ['至少保留一种玩法!']],
])('with %s chosen plays in mode %s, and %s for the others, taps do %j', (count, mode, catalogMode, wanted) => {
  // The store and effects are real, because a dispatched prompt can only be seen through
  // `Actions`.
  TestBed.configureTestingModule({ providers: [provideStore(), provideEffects(), { provide: UtilProvider, useValue: {} }] });
  const done: string[] = [];
  TestBed.inject(Actions).subscribe((action: Action) => {
    // The creator is called with an empty text merely to read its action type.
    if (action.type === showPrompt('').type) done.push((action as ReturnType<typeof showPrompt>).payload.content);
  });
  const fixture = TestBed.createComponent(PlayPickerComponent);
  // A count of 1 leaves only `a`, the case in which deleting is refused with a prompt.
  const chosen = ['a', 'b'].slice(0, count).map((id) => ({ gameID: id, gameName: id }));
  const plays = ['a', 'c'].map((id) => ({ id, name: id, isChecked: id === 'a' }));
  for (const [name, value] of Object.entries({ chosen, mode, catalogMode, groups: [{ id: 'g', name: 'g', plays }] })) {
    fixture.componentRef.setInput(name, value);
  }
  // Subscribed before the first tap: outputs don't replay what was emitted earlier.
  fixture.componentInstance.removeGame.subscribe((id) => done.push(`-${id}`));
  fixture.componentInstance.addGameID.subscribe((id) => done.push(`+${id}`));
  fixture.detectChanges();
  const element = fixture.nativeElement as HTMLElement;
  element.querySelector<HTMLElement>('.chosen .plays button')!.click();
  for (const play of element.querySelectorAll<HTMLElement>('section button')) play.click();
  expect(done).toEqual(wanted);
});
