import { Injectable, inject } from '@angular/core';
import { md5 } from 'js-md5';
import {
  CREDIT_CONFIG_KEY,
  LAST_FD_GAME_KEY,
  LAST_GAME_KEY,
  LOTTERY_CONFIG_KEY,
  MY_FD_GAMES_KEY,
  MY_GAMES_KEY,
} from '../../core/constants';
import { TokenProvider } from '../../core/token.provider';
import { AppStorage } from '../../device/app-storage';
import { memory } from '../../device/memory';
import type { PlaysConfig } from '../../services/lottery.provider';

/** Where a way to play is remembered; a lottery's id stands behind each key. */
export interface PlaysKeys {
  config: string;
  chosen: string;
  last: string;
}

export const officialKeys: PlaysKeys = { config: LOTTERY_CONFIG_KEY, chosen: MY_GAMES_KEY, last: LAST_GAME_KEY };
export const chipKeys: PlaysKeys = { config: CREDIT_CONFIG_KEY, chosen: MY_FD_GAMES_KEY, last: LAST_FD_GAME_KEY };

/** Odds and limits are a member's own; whose, only a digest tells. */
type Kept<Play> = PlaysConfig<Play> & { member: string };

/** A lottery's plays as this device knows them, so that they stand on the screen before the server has answered. */
@Injectable({ providedIn: 'root' })
export class PlaysMemory {
  private readonly storage = inject(AppStorage);
  private readonly token = inject(TokenProvider);

  /** What can't be read counts as not stored, and so does a configuration without plays: a closed lottery may be open again. */
  async read<Play>(keys: PlaysKeys, lotteryID: string): Promise<{ config: PlaysConfig<Play> | null; chosen: string[] | null }> {
    const [kept, chosen] = await Promise.all([
      this.value<Kept<Play>>(keys.config + lotteryID),
      this.value<string[]>(keys.chosen + lotteryID),
    ]);
    if (kept?.member !== this.member() || !Object.keys(kept.games).length) return { config: null, chosen };
    const { member, ...config } = kept;
    return { config, chosen };
  }

  readonly keep = <Play>(keys: PlaysKeys, lotteryID: string, config: PlaysConfig<Play>) =>
    this.storage.set(keys.config + lotteryID, { ...config, member: this.member() }, 'large');
  readonly keepChosen = (keys: PlaysKeys, lotteryID: string, gameIDs: readonly string[]) =>
    this.storage.set(keys.chosen + lotteryID, gameIDs);

  /** The play last picked in a lottery's menu. */
  readonly last = (keys: PlaysKeys, lotteryID: string) => memory.get<string>(keys.last + lotteryID);
  readonly keepLast = (keys: PlaysKeys, lotteryID: string, gameID: string) => memory.set(keys.last + lotteryID, gameID);

  private readonly member = () => md5(this.token.getMember());

  readonly value = <T>(key: string): Promise<T | null> => this.storage.get<T>(key).catch(() => null);
}
