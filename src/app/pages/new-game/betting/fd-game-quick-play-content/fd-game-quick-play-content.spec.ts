/*
 * Runs the quick pick page on the real reducers and judges it by the actions it sends, not by the
 * state they leave. Each row names a play, how many picks it offers, the labels tapped in turn and
 * the numbers expected of the last one.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, provideStore } from '@ngrx/store';
import { AppActions } from '../../../../core/app-actions';
import { strToHex } from '../../../../core/helpers/text';
import { FdGameActions } from '../../../../store/fd-game/actions';
import { fdGameReducer } from '../../../../store/fd-game/reducer';
import { masterReducer } from '../../../../store/master/reducer';
import { FdGameQuickPlayContentPage } from './fd-game-quick-play-content';

const tails = ['0尾', '1尾', '2尾', '3尾', '4尾'];
const reds = ['红大', '红小', '红单', '红双', '红合单', '红合双'];

// In the `weishu` row 大 is tapped before 小, yet only tails 0 to 4 may be sent. A null stands for
// no tap: finishing then only closes.
it.each([
  ['weishu', 4, ['大', '小'], tails],
  ['banbo', 9, ['红波'], reds],
  ['liuxiao', 15, ['五行属金-猴鸡'], ['猴', '鸡']],
  ['zhengma6', 16, [], null],
  ['lm2qz', 0, [], null],
])('the quick picks of %s are %s; the last of %j tapped replaces the selection', (play, count, tapped, nums) => {
  TestBed.configureTestingModule({ providers: [provideStore({ fdGame: fdGameReducer, master: masterReducer }), provideEffects()] });
  const seen: Action[] = [];
  TestBed.inject(Actions).subscribe((action) => seen.push(action));
  const fixture = TestBed.createComponent(FdGameQuickPlayContentPage);
  fixture.componentRef.setInput('gameID', strToHex(play));
  fixture.detectChanges();
  const buttons = [...(fixture.nativeElement as HTMLElement).querySelectorAll('button')];
  const press = (text: string) => buttons.find((button) => button.textContent?.trim() === text)!.click();
  tapped.forEach(press);
  press('完成');
  // Two buttons are no picks, 完成 being one, so `lm2qz` with 0 picks still has two.
  expect(buttons.length - 2).toBe(count);
  // Outside a window it closes like a page.
  expect(seen).toEqual([...(nums ? [FdGameActions.SelectKeyboardByNums({ index: 0, nums })] : []), AppActions.NavPop()]);
});
