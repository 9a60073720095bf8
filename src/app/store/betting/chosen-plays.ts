import { inject } from '@angular/core';
import type { ActionCreator } from '@ngrx/store';
import { AppEvents, Topic } from '../../core/app-events';
import { showPrompt } from '../../core/app-actions';
import { sameCode } from '../../core/helpers/numbers';
import { follow, perform } from '../follow';
import { type Change, when } from '../paged-rows';
import { PlaysKeys, PlaysMemory } from './plays-memory';

/** A lottery whose plays are loaded. */
export interface OpenedLottery {
  lotteryID: string;
  lotteryGroupID: string;
}

/** The plays in a lottery's menu, and the one that is shown. */
export interface ChosenPlays {
  myGameIDs: string[];
  activeGameID: string | null;
}

const MOST_PLAYS = 10;

/** Those stored on the device as far as they are still offered, else a first one alone. The one last shown opens. */
export function openingPlays(
  offered: readonly string[],
  stored: readonly string[] | null,
  last: string | null,
  first: string,
): { myGameIDs: string[]; activeGameID: string } {
  const kept = (stored ?? []).filter((id) => offered.includes(id));
  const myGameIDs = kept.length ? kept : [first];
  return { myGameIDs, activeGameID: myGameIDs.find((id) => id === last) ?? myGameIDs[0] };
}

/** The server says what stands on the screen already: then all that has been chosen there stays. */
export const isShown = (config: object, lottery: OpenedLottery, shown: { config: object | null; lottery: OpenedLottery | null }): boolean =>
  sameCode(lottery.lotteryID, shown.lottery?.lotteryID) && JSON.stringify(config) === JSON.stringify(shown.config);

type PlayAction = ActionCreator<string, (gameID: string) => { type: string; payload: string }>;

export interface PlayActions {
  add: PlayAction;
  added: PlayAction;
  removed: PlayAction;
  shown: PlayAction;
  /** Names the lottery whose chosen plays are to be remembered. */
  save: PlayAction;
}

/** What these actions do to the slice, for `createReducer(initial, ...chosenPlays<State>({...}))`. */
export function chosenPlays<S extends ChosenPlays>({ added, removed, shown }: PlayActions): Change<S>[] {
  return [
    when(added, (state, gameID) => ({ ...state, myGameIDs: [...state.myGameIDs, gameID] })),
    when(removed, (state, gameID) => {
      const left = state.myGameIDs.filter((id) => id !== gameID);
      return left.length ? { ...state, myGameIDs: left } : state;
    }),
    when(shown, (state, activeGameID) => ({ ...state, activeGameID })),
  ];
}

/** For `createEffect(addPlay(...))`: one more play, as long as there is room for it. */
export function addPlay({ add, added }: PlayActions, chosen: () => ChosenPlays) {
  return follow(add, ({ payload }) => (chosen().myGameIDs.length < MOST_PLAYS ? added(payload) : showPrompt('最多只能添加10个玩法！')));
}

/** For `createEffect(keepPlayShown(...))`: the play that is shown stays among the chosen ones, and its place is published. */
export function keepPlayShown({ added, removed, shown }: PlayActions, chosen: () => ChosenPlays, place: Topic<number>) {
  const events = inject(AppEvents);
  return follow([added, removed], () => {
    const { myGameIDs, activeGameID } = chosen();
    const index = myGameIDs.findIndex((id) => id === activeGameID);
    events.publish(place, Math.max(index, 0));
    return index < 0 ? shown(myGameIDs[0]) : [];
  });
}

/** For `createEffect(savePlays(...))`: the device remembers the chosen ones. Their picker may close after its lottery. */
export function savePlays({ save }: PlayActions, chosen: () => ChosenPlays & { lottery: OpenedLottery | null }, keys: PlaysKeys) {
  const memory = inject(PlaysMemory);
  return perform(save, ({ payload: lotteryID }) => {
    const { lottery, myGameIDs } = chosen();
    if (sameCode(lottery?.lotteryID, lotteryID)) memory.keepChosen(keys, lotteryID, myGameIDs);
  });
}
