/*
 * Runs the play groups through the real reducer, effects and selectors, with only the server call
 * and the game slice replaced by stubs. Opening a lottery makes the effects ask for groups; the
 * test then answers by hand through a subject, which lets it place other actions between question
 * and answer.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { AppActions } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { GameGroup, LotteryProvider } from '../../services/lottery.provider';
import { GameActions } from '../game/actions';
import { getGameGroupState } from '../slices';
import { GameEditMode, GameGroupActions } from './actions';
import { GameGroupEffects } from './effects';
import { gameGroupReducer } from './reducer';
import { getCheckedGameGroups, getGameGroupsWithIDs } from './selectors';

/**
 * Names repeat the IDs, and the plays carry neither a group ID nor a mark, so whatever the tests
 * find of these was added by the selectors.
 */
const group = (gameGroupID: string, ...plays: string[]): GameGroup => ({
  gameGroupID,
  gameGroupName: gameGroupID,
  games: plays.map((gameID) => ({ gameID, gameName: gameID })),
});

describe('the plays of the opened lottery', () => {
  let store: Store;
  let seen: Action[];
  // One subject for each request, in the order of asking.
  let answers: Subject<ApiResponse<GameGroup[]>>[];
  const opened = () =>
    store.dispatch(
      GameActions.LoadSuccess({
        lottery: { lotteryID: 'cq', lotteryGroupID: 'ssc' },
        lotteryConfig: { lotteryName: '', isDragMode: 0, games: {} },
        myGameIDs: [],
        activeGameID: '',
      }),
    );
  // Answers the latest request only; earlier ones stay open.
  const arrive = (items: GameGroup[]) => answers.at(-1)!.next({ success: true, items, errorMessage: '' } as ApiResponse<GameGroup[]>);

  beforeEach(() => {
    [seen, answers] = [[], []];
    TestBed.configureTestingModule({
      providers: [
        provideStore({ gameGroup: gameGroupReducer, game: () => ({ myGameIDs: ['b'] }) }),
        provideEffects(GameGroupEffects),
        { provide: UtilProvider, useValue: {} },
        { provide: LotteryProvider, useValue: { getGameGroupList: () => answers[answers.push(new Subject()) - 1] } },
      ],
    });
    store = TestBed.inject(Store);
    // Subscribed before the first dispatch, so the last entry is the latest action when a test
    // looks.
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });

  it('come in groups, each knowing its group and whether it is in the play menu', () => {
    opened();
    arrive([group('x', 'a', 'b'), group('y', 'b')]);
    const marks = store
      .selectSignal(getCheckedGameGroups)()
      .map(({ games }) => games.map(({ isChecked }) => isChecked));
    // The game slice holds only play b: group x has a and b, which gives false and true, and group
    // y has b alone, which gives true.
    expect(marks).toEqual([[false, true], [true]]);
    expect(store.selectSignal(getGameGroupsWithIDs)()[1].games[0].gameGroupID).toBe('y');

    store.dispatch(GameGroupActions.UpdateGameGroupID('y'));
    store.dispatch(GameGroupActions.UpdateMode(GameEditMode.DELETE));
    // Opening again must undo both choices made just before: group y isn't in the new answer, and
    // a picker left in DELETE would remove plays at the first tap.
    opened();
    arrive([group('z')]);
    expect(store.selectSignal(getGameGroupState)()).toMatchObject({ activeGameGroupID: 'z', mode: GameEditMode.ADD });
    opened();
    // An empty list has no first group, so the active ID becomes null instead of keeping z.
    arrive([]);
    expect(store.selectSignal(getGameGroupState)().activeGameGroupID).toBeNull();
  });

  it('close the game page when the server refuses them, but never the page that follows it', () => {
    const refuse = () => answers.at(-1)!.next({ success: false, items: null, errorMessage: '' } as unknown as ApiResponse<GameGroup[]>);
    opened();
    refuse();
    expect(seen.at(-1)).toEqual(AppActions.LoadFailAndPop('该彩种维护中，请稍候再试！'));
    opened();
    store.dispatch(GameActions.RestPage());
    refuse();
    // The refusal came after the page was left, so nothing follows RestPage in the record.
    expect(seen.at(-1)).toEqual(GameActions.RestPage());
  });
});
