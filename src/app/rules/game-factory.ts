import { familyOf, ownEntry } from './families';
import { KeyboardType, type GameContext, type PlayConfig } from './play-config';

export const gameFactory = {
  /** What the betting page needs of one play, or null when the engine doesn't know it. */
  getContext(lotteryGroupID: string, gameID: string): GameContext | null {
    const plays = familyOf(lotteryGroupID).plays?.();
    const play = plays && ownEntry(plays, gameID);
    if (!play || (!play.type && !play.digits.length)) {
      console.debug(`No play ${gameID} in lottery group ${lotteryGroupID}`);
      return null;
    }
    return toContext(play);
  },
};

const toContext = ({ type, ...play }: PlayConfig): GameContext => ({
  ...play,
  keyboardType: type || (play.digits[0].title === 'input' ? KeyboardType.INPUT : KeyboardType.NORMAL),
  check: play.check ?? false,
  mutex: play.mutex ?? false,
});
