/*
 * Carries a lottery from its opening to a checked selection. Load brings the remembered plays and
 * asks the server through LoadApi; LoadSuccess then leads to the rules of the shown play, and
 * LoadContextSuccess sets off an empty keyboard and the first check. Taps on keys and the tools of
 * a row meet in UpdateKeyboard, which forms the bet number, while typed numbers, positions, unit,
 * mode and multiple have handlers of their own. Their changes go through one check and come out as
 * a Success with its result or a Fail whose message is shown. State is read through signals when
 * an action is handled.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Action, ActionCreator, Store } from '@ngrx/store';
import { Observable, filter, from, mergeMap, switchMap, takeUntil } from 'rxjs';
import { showPrompt } from '../../core/app-actions';
import { AppEvents, GAME_INDEX_EVENT } from '../../core/app-events';
import { sameCode } from '../../core/helpers/numbers';
import { Loads } from '../../core/loads';
import { READING, ToRead } from '../../core/to-read';
import { UtilProvider } from '../../core/util.provider';
import type { CheckInput, CheckResult } from '../../rules/check-result';
import { familyOf } from '../../rules/families';
import { GameContext, KeyboardType } from '../../rules/play-config';
import { LotteryConfig, LotteryProvider, lotteryConfigShape } from '../../services/lottery.provider';
import { OpenedLottery, addPlay, isShown, keepPlayShown, openingPlays, savePlays } from '../betting/chosen-plays';
import { PlaysMemory, officialKeys } from '../betting/plays-memory';
import { follow, perform } from '../follow';
import { lotteryClosed } from '../lottery/actions';
import { quietly, read } from '../request';
import { getSettingMode, getSettingMultiCount, getSettingUnit } from '../setting/selectors';
import { OrderRequestActions } from '../order-requests/actions';
import { getGameState } from '../slices';
import { GAME_CONTEXT_EVENT, GameActions, KeyboardGroup, playActions } from './actions';
import { getGameContext } from './context';
import { getActiveGameConfig } from './selectors';
import { typedNumbers } from './typed-numbers';

type Checked<Change> = Change & { checkResult: CheckResult };
/**
 * An action whose payload is the index of a row.
 */
type RowTool = ActionCreator<string, (row: number) => { payload: number } & Action>;
type Key = KeyboardGroup['keyboards'][number];

/** Official play: from a lottery's plays to a selection that the rules have counted. */
@Injectable()
export class GameEffects {
  /**
   * Fields are set from top to bottom, and some effects below read this.game while they are being
   * built, so these fields have to stay above the effects.
   */
  private readonly actions = inject(Actions);
  private readonly events = inject(AppEvents);
  private readonly loads = inject(Loads);
  private readonly lotteryProvider = inject(LotteryProvider);
  private readonly memory = inject(PlaysMemory);
  private readonly store = inject(Store);
  private readonly toRead = inject(ToRead);
  private readonly util = inject(UtilProvider);
  private readonly game = this.store.selectSignal(getGameState);
  private readonly activeGameConfig = this.store.selectSignal(getActiveGameConfig);
  private readonly settingMode = this.store.selectSignal(getSettingMode);
  private readonly settingUnit = this.store.selectSignal(getSettingUnit);
  private readonly settingMultiCount = this.store.selectSignal(getSettingMultiCount);
  private readonly context = this.store.selectSignal(getGameContext);

  /** What the device remembers is shown at once; the server's answer replaces it. */
  readonly load$ = createEffect(() =>
    this.actions.pipe(
      ofType(GameActions.Load),
      filter((action) => this.util.doCheckNetwork() || this.giveUp(action)),
      switchMap(({ payload }) =>
        from(this.memory.read<LotteryConfig['games'][string]>(officialKeys, payload.lotteryID)).pipe(
          mergeMap(({ config, chosen }) => [
            GameActions.LoadApi({ ...payload, myGameIDs: chosen }),
            ...(config ? [this.handleConfig(config, payload, chosen)] : []),
          ]),
          takeUntil(this.actions.pipe(ofType(GameActions.RestPage))),
        ),
      ),
    ),
  );

  /**
   * The answer has three outcomes: nothing if it equals what is shown, a fresh opening, or new
   * odds under the selection that is there.
   */
  readonly loadApi$ = createEffect(
    read({
      on: GameActions.LoadApi,
      call: ({ payload }) => this.lotteryProvider.getLotteryConfig(payload.lotteryID),
      expects: lotteryConfigShape,
      done: (config, { payload: { myGameIDs, ...lottery } }) => {
        // Kept before the comparison, so the device also remembers an answer that changes nothing
        // on the page.
        this.memory.keep(officialKeys, lottery.lotteryID, config);
        const { lottery: open, lotteryConfig, myGameIDs: chosen } = this.game();
        if (isShown(config, lottery, { lottery: open, config: lotteryConfig })) return [];
        // The remembered plays may have opened this lottery already while the server was being
        // asked.
        const isOpen = sameCode(lottery.lotteryID, open?.lotteryID);
        // The page can stay only if each chosen play is still offered. With a and b chosen and
        // only a in the answer, the lottery is opened anew; with nothing chosen, the condition
        // holds.
        const stays = isOpen && chosen.every((gameID) => gameID in config.games);
        // For an open lottery the choice now in the store goes first: the one in the action dates
        // from the moment of asking, and the member may have added or removed plays since.
        if (!stays) return this.handleConfig(config, lottery, isOpen ? chosen : myGameIDs);
        this.toRead.changed('odds', READING);
        // Leaves the choice of plays alone and leads to a new check of the same selection, since
        // the count and limits shown came from the old configuration.
        return GameActions.RenewSuccess({ lotteryConfig: config, memoryMode: this.settingMode() });
      },
      refused: lotteryClosed,
      network: 'skip',
      overlay: false,
      timeout: false,
      fills: 'game',
      ends: [GameActions.Load, GameActions.RestPage],
    }),
  );

  /** The member's prize mode, or the odds, may have changed since. */
  readonly refused$ = createEffect(follow(OrderRequestActions.CreateOrdersFail, () => this.oddsAnew()));

  /**
   * Asks for the same as after a refused order, but quietly.
   */
  readonly renew$ = createEffect(follow(GameActions.Renew, () => this.oddsAnew().map(quietly)));

  /**
   * Runs for a newly opened lottery and for a change of play alike. The member's stored mode, unit
   * and multiple travel with the rules, so the reducer gets them in one step.
   */
  readonly loadContext$ = createEffect(
    follow([GameActions.LoadSuccess, GameActions.UpdateGameIDSuccess], () => {
      const { gameContext } = this;
      // The rules don't know this play; without this, the handlers after LoadContextSuccess would
      // read from null.
      if (!gameContext) return GameActions.LoadContextError();
      const [memoryMode, memoryUnit, memoryMultiCount] = [this.settingMode(), this.settingUnit(), this.settingMultiCount()];
      return GameActions.LoadContextSuccess({ gameContext, memoryMode, memoryUnit, memoryMultiCount });
    }),
  );

  /**
   * For listeners outside the store.
   */
  readonly loadContextSuccess$ = createEffect(
    perform(GameActions.LoadContextSuccess, ({ payload }) => this.events.publish(GAME_CONTEXT_EVENT, payload.gameContext)),
  );

  /** After a bet has been taken over. */
  readonly resetKeyboard$ = createEffect(
    follow([OrderRequestActions.AddOrderSuccess, OrderRequestActions.FastOrderPlaced, OrderRequestActions.AddOrderSuccessAndAdds], () =>
      this.gameContext ? GameActions.ResetKeyboardSuccess(this.gameContext) : [],
    ),
  );

  /**
   * A step of its own after the context has been stored, which then leads to the first check of
   * the new play.
   */
  readonly resetItem$ = createEffect(
    follow(GameActions.LoadContextSuccess, ({ payload }) => GameActions.ResetItemSuccess(payload.gameContext)),
  );

  /**
   * An empty change: the selection is checked as it stands in the store, because here the rules,
   * the configuration or the reset changed around it.
   */
  readonly loadCheckResult$ = createEffect(
    follow([GameActions.ResetItemSuccess, GameActions.ResetKeyboardSuccess, GameActions.RenewSuccess], () =>
      this.checked({}, ({ checkResult }) => GameActions.LoadCheckResultSuccess(checkResult), GameActions.LoadCheckResultFail),
    ),
  );

  readonly loadCheckResultFail$ = createEffect(
    follow(
      [
        GameActions.LoadCheckResultFail,
        GameActions.UpdateKeyboardFail,
        GameActions.UpdateUnitFail,
        GameActions.UpdateModeFail,
        GameActions.UpdateMultiCountFail,
        GameActions.UpdateBetNumFail,
        GameActions.UpdateSubIDsFail,
      ],
      ({ payload }) => showPrompt(payload),
    ),
  );

  /**
   * Builds the rows from the rules with no code chosen, for a new play and again after a bet.
   */
  readonly loadGameKeyboard$ = createEffect(
    follow([GameActions.LoadContextSuccess, GameActions.ResetKeyboardSuccess], ({ payload }) => {
      // The two actions differ in shape: one wraps the context beside the member's settings, the
      // other has the context itself as its payload.
      const { keyboardType, digits } = 'gameContext' in payload ? payload.gameContext : payload;
      // A play whose numbers are typed has no keys, so its rows are left out. A row without codes
      // remains, with its title and no keys.
      const rows = keyboardType === KeyboardType.INPUT ? [] : digits;
      return GameActions.LoadKeyboardSuccess(
        rows.map(({ title, codes = [] }) => ({ title, keyboards: codes.map((code) => ({ code, status: false })) })),
      );
    }),
  );

  readonly toggleSingleKeyboardNormal$ = createEffect(
    follow(GameActions.ToggleSingleKeyboard, ({ payload: { gIndex, index } }) => {
      // With mutex the tapped row is emptied before the key is flipped, so one key is left: true,
      // false, false with a tap on the second gives false, true, false. A tap on the key already
      // chosen leaves it chosen, as it was cleared first.
      const groups = this.gameContext?.mutex ? this.clearStatus(this.game().keyboardGroups, gIndex) : this.game().keyboardGroups;
      return GameActions.UpdateKeyboard(selected(groups, gIndex, ({ status }, place) => (place === index ? !status : status)));
    }),
  );

  /**
   * The tools replace the status of the whole row, whatever was chosen before, and leave the other
   * rows as they are.
   */
  readonly selectAllKeyboardNormal$ = this.tool(GameActions.SelectAllKeyboard, () => true);
  // Big and small go by the place, not by the number.
  readonly selectBigKeyboardNormal$ = this.tool(GameActions.SelectBigKeyboard, (_, place, places) => place >= places / 2);
  /**
   * Of 10 keys, places 0 to 4 are small and 5 to 9 big. Of 5 keys the half is 2.5, so 0 to 2 are
   * small and 3 and 4 big: the middle one goes to the small.
   */
  readonly selectSmallKeyboardNormal$ = this.tool(GameActions.SelectSmallKeyboard, (_, place, places) => place < places / 2);
  /** Takes every code that is no number, too. */
  readonly selectOddKeyboardNormal$ = this.tool(GameActions.SelectOddKeyboard, ({ code }) => Number(code) % 2 !== 0);
  /**
   * A code such as a word becomes NaN, which is never equal to 0, so it isn't taken here.
   */
  readonly selectEvenKeyboardNormal$ = this.tool(GameActions.SelectEvenKeyboard, ({ code }) => Number(code) % 2 === 0);
  readonly selectClearKeyboard$ = this.tool(GameActions.SelectClearKeyboard, () => false);

  /**
   * The end of every way of choosing keys: the rows are turned into the text that the rules count
   * and the order carries.
   */
  readonly updateKeyboard$ = createEffect(
    follow(GameActions.UpdateKeyboard, ({ payload: keyboardGroups }) => {
      const rows = keyboardGroups.map(({ keyboards }) => keyboards.filter(({ status }) => status).map(({ code }) => code));
      // Commas within a row, bars between rows. With 1 and 3 in the first row, none in the second
      // and 5 in the third it is "1,3||5"; the empty row keeps its bar, so the 5 stays in the
      // third position.
      const betNum = rows.map((codes) => codes.join(',')).join('|');
      return this.checked({ keyboardGroups, betNum }, GameActions.UpdateKeyboardSuccess, GameActions.UpdateKeyboardFail);
    }),
  );

  /**
   * Replaces the code of position i in a copy of the list and passes the whole list on; an index
   * outside it changes nothing.
   */
  readonly chnageSubs$ = createEffect(
    follow(GameActions.ChangeSubIDs, ({ payload: { i, result } }) =>
      GameActions.UpdateSubIDs(this.game().subIDs.map((position, index) => (index === i ? { ...position, code: result } : position))),
    ),
  );

  readonly updateSubIDs$ = createEffect(
    follow(GameActions.UpdateSubIDs, ({ payload: subIDs }) => {
      // One code for each position, chosen or not: the first and third of three give "1,0,1".
      const subID = subIDs.map(({ code }) => code).join(',');
      return this.checked({ subIDs, subID }, GameActions.UpdateSubIDsSuccess, GameActions.UpdateSubIDsFail);
    }),
  );

  readonly changeBetNum$ = createEffect(
    follow(GameActions.ChangeBetNum, ({ payload }) => {
      // The typed text is first put through typedNumbers for this lottery group; its result, not
      // the raw text, is checked and stored.
      const betNum = typedNumbers(this.game().lottery?.lotteryGroupID ?? '', payload);
      return this.checked({ betNum }, GameActions.UpdateBetNumSuccess, GameActions.UpdateBetNumFail);
    }),
  );

  readonly updateUnit$ = createEffect(
    follow(GameActions.UpdateUnit, ({ payload: unit }) =>
      this.checked({ unit }, GameActions.UpdateUnitSuccess, GameActions.UpdateUnitFail),
    ),
  );

  readonly updateMode$ = createEffect(
    follow(GameActions.UpdateMode, ({ payload: mode }) =>
      this.checked({ mode }, GameActions.UpdateModeSuccess, GameActions.UpdateModeFail),
    ),
  );

  /**
   * The null of an empty field is passed to the rules like any number, so the member can clear the
   * field before typing another.
   */
  readonly updateMultiCount$ = createEffect(
    follow(GameActions.UpdateMultiCount, ({ payload: multiCount }) =>
      this.checked({ multiCount }, GameActions.UpdateMultiCountSuccess, GameActions.UpdateMultiCountFail),
    ),
  );

  /**
   * The menu of plays works through helpers shared with other kinds of betting: playActions tells
   * them which actions to listen for and send, and officialKeys where this kind is remembered.
   */
  readonly addGames$ = createEffect(addPlay(playActions, this.game));
  readonly updateMyGames$ = createEffect(keepPlayShown(playActions, this.game, GAME_INDEX_EVENT));
  readonly saveMyGameIDs$ = createEffect(savePlays(playActions, this.game, officialKeys));

  /**
   * Follows the lottery and play in the store, so after a change of play it already gives the new
   * rules.
   */
  get gameContext(): GameContext | null {
    return this.context();
  }

  /** Chooses the play to open. */
  handleConfig(lotteryConfig: LotteryConfig, lottery: OpenedLottery, stored: readonly string[] | null): Action {
    const { lotteryID, lotteryGroupID } = lottery;
    const offered = Object.keys(lotteryConfig.games);
    // Without this, a lottery that offers no plays would be opened with an undefined first play.
    if (offered.length === 0) return lotteryClosed();
    const { firstPlay = /.dwd/ } = familyOf(lotteryGroupID, lotteryID);
    // The first offered play that matches the family's pattern, or simply the first one offered if
    // none does. openingPlays gets it beside the stored choice and the play last shown.
    const first = offered.find((id) => firstPlay.test(id)) ?? offered[0];
    // Only the two IDs are copied, so nothing else that came with the lottery gets into the store.
    return GameActions.LoadSuccess({
      lottery: { lotteryID, lotteryGroupID },
      lotteryConfig,
      ...openingPlays(offered, stored, this.memory.last(officialKeys, lotteryID), first),
    });
  }

  /** The same rows with one of them empty. */
  clearStatus(groups: KeyboardGroup[], row: number): KeyboardGroup[] {
    return selected(groups, row, () => false);
  }

  /**
   * A list of one LoadApi, or an empty one while no lottery is open. It skips Load, which would
   * bring the remembered configuration back first.
   */
  private oddsAnew() {
    const { lottery, myGameIDs } = this.game();
    return lottery ? [GameActions.LoadApi({ ...lottery, myGameIDs })] : [];
  }

  /** The page offers to try again. */
  private giveUp(action: Action): false {
    // Begun and ended at once, as no request will be made. The returned false then makes the
    // filter in load$ drop the action.
    const load = this.loads.of('game');
    load.begin(action, false);
    load.end(action);
    return false;
  }

  /**
   * Makes the effect for one tool. The rows are read when the action arrives, not when the effect
   * is built, so the tool works on the present selection.
   */
  private tool(on: RowTool, selects: (key: Key, place: number, places: number) => boolean): Observable<Action> {
    return createEffect(follow(on, ({ payload: row }) => GameActions.UpdateKeyboard(selected(this.game().keyboardGroups, row, selects))));
  }

  /** What the rules say of the selection with these changes; null while the play is unknown. */
  check(change: Partial<CheckInput>): CheckResult | null {
    // The check takes the configuration of the active play, where the odds and limits of the last
    // answer are.
    const gameConfig = this.activeGameConfig();
    const { success, betNum, subID, multiCount, mode, unit } = this.game();
    // Without rules, configuration or a loaded game there is nothing to check against, and callers
    // get null instead of a failure.
    if (!this.gameContext || !gameConfig || !success) return null;
    // The change is spread last, so it wins over the stored value: the rules see the selection as
    // it would become. A mode not yet set counts as 0 and a unit as 1.
    return this.gameContext.onSelectCheck({ gameConfig, betNum, subID, multiCount, mode: mode ?? 0, unit: unit ?? 1, ...change });
  }

  /** Every change is checked before it is stored. */
  private checked<Change extends Partial<CheckInput>>(
    change: Change,
    passed: (payload: Checked<Change>) => Action,
    failed: (message: string) => Action,
  ): Action | [] {
    // Null leads to no action at all. A failed check sends only the message, so the change itself
    // doesn't reach the store and the earlier selection stands.
    const checkResult = this.check(change);
    if (!checkResult) return [];
    return checkResult.success ? passed({ ...change, checkResult }) : failed(checkResult.errorMessage);
  }
}

/**
 * Sets the status of each key in one row by its code, its place and the length of the row. The
 * given groups come from the store and are never changed: the chosen row is copied with its keys,
 * and the others are passed on as the same objects.
 */
function selected(groups: KeyboardGroup[], row: number, selects: (key: Key, place: number, places: number) => boolean): KeyboardGroup[] {
  return groups.map((group, index) => {
    if (index !== row) return group;
    const { keyboards } = group;
    return { ...group, keyboards: keyboards.map((key, place) => ({ ...key, status: selects(key, place, keyboards.length) })) };
  });
}
