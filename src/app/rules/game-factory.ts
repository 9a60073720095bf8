/*
 * Finds one play by lottery family and play id and turns its configuration into what the betting
 * page works with. Each family maps to a function, so its catalogue is fetched only when one of
 * its plays is requested. A failed lookup ends in null and a debug message, and a successful one
 * goes through toContext, which fills in the defaults.
 */
import { ownEntry } from './families';
import { Fc3dPlayConfig } from './dp3d/config';
import { FfcPlayConfig } from './gpoffic/config';
import { KlcPlayConfig } from './gpssc/config';
import { K3PlayConfig } from './k3/config';
import { KlsfPlayConfig } from './klsf/config';
import { PcddPlayConfig } from './pcdd/config';
import { Pk10PlayConfig } from './pk10/config';
import { Pk6PlayConfig } from './pk6/config';
import { SscPlayConfig } from './ssc/config';
import { SyxwPlayConfig } from './syxw/config';
import { KeyboardType, type GameContext, type PlayCatalogue, type PlayConfig } from './play-config';

/** The official plays of a lottery family, by their ids. */
const plays: Readonly<Record<string, () => PlayCatalogue>> = {
  ssc: SscPlayConfig,
  gpssc: KlcPlayConfig,
  gpoffic: FfcPlayConfig,
  dp3d: Fc3dPlayConfig,
  pcdd: PcddPlayConfig,
  k3: K3PlayConfig,
  klsf: KlsfPlayConfig,
  pk10: Pk10PlayConfig,
  pk6: Pk6PlayConfig,
  syxw: SyxwPlayConfig,
};

export const gameFactory = {
  /** What the betting page needs of one play, or null when the engine doesn't know it. */
  getContext(lotteryGroupID: string, gameID: string): GameContext | null {
    // An unknown family falls back to an empty object, so the one check below covers both a
    // missing family and a missing play.
    const play = ownEntry(ownEntry(plays, lotteryGroupID)?.() ?? {}, gameID);
    // toContext reads digits[0] when a play has no type, so a play with neither must stop here or
    // that read would throw.
    if (!play || (!play.type && !play.digits.length)) {
      console.debug(`No play ${gameID} in lottery group ${lotteryGroupID}`);
      return null;
    }
    return toContext(play);
  },
};

/**
 * Taking type out of the spread leaves only the derived keyboardType in the context. A type that
 * is set wins over the title of the first row.
 */
const toContext = ({ type, ...play }: PlayConfig): GameContext => ({
  ...play,
  keyboardType: type || (play.digits[0].title === 'input' ? KeyboardType.INPUT : KeyboardType.NORMAL),
  check: play.check ?? false,
  mutex: play.mutex ?? false,
});
