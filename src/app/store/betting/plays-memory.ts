import { Injectable, inject } from '@angular/core';
import {
  CART_KEY,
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
import { MEMBER_KEY } from '../unanswered';

/** Where a way to play is remembered; a lottery's id stands behind each key. */
export interface PlaysKeys {
  config: string;
  chosen: string;
  last: string;
}

export const officialKeys: PlaysKeys = { config: LOTTERY_CONFIG_KEY, chosen: MY_GAMES_KEY, last: LAST_GAME_KEY };
export const chipKeys: PlaysKeys = { config: CREDIT_CONFIG_KEY, chosen: MY_FD_GAMES_KEY, last: LAST_FD_GAME_KEY };

/** A lottery's plays as this device knows them, so that they stand on the screen before the server has answered. */
@Injectable({ providedIn: 'root' })
export class PlaysMemory {
  private readonly storage = inject(AppStorage);
  private readonly token = inject(TokenProvider);

  /** What can't be read counts as not stored, and so does a configuration without plays: a closed lottery may be open again. */
  async read<Play>(keys: PlaysKeys, lotteryID: string): Promise<{ config: PlaysConfig<Play> | null; chosen: string[] | null }> {
    const [config, chosen] = await Promise.all([
      this.value<PlaysConfig<Play>>(keys.config + lotteryID),
      this.value<string[]>(keys.chosen + lotteryID),
    ]);
    return { config: config && this.isOurs() && Object.keys(config.games).length ? config : null, chosen };
  }

  readonly keep = <Play>(keys: PlaysKeys, lotteryID: string, config: PlaysConfig<Play>) =>
    this.isOurs() && this.storage.set(keys.config + lotteryID, config, 'large');
  readonly keepChosen = (keys: PlaysKeys, lotteryID: string, gameIDs: readonly string[]) =>
    this.storage.set(keys.chosen + lotteryID, gameIDs);

  /** The play last picked in a lottery's menu. */
  readonly last = (keys: PlaysKeys, lotteryID: string) => memory.get<string>(keys.last + lotteryID);
  readonly keepLast = (keys: PlaysKeys, lotteryID: string, gameID: string) => memory.set(keys.last + lotteryID, gameID);

  /** Another member may have logged in in another window since. */
  readonly isOurs = () => [null, this.token.getUsername()].includes(memory.get(MEMBER_KEY));

  /** Odds, limits and the cart are a member's own. */
  belongTo(member: string | null): void {
    const isOthers = member === null || member !== memory.get(MEMBER_KEY);
    // What this window holds may be another's all the same: the member has logged in elsewhere first.
    void this.storage.removeAll(isOthers ? [officialKeys.config, chipKeys.config] : []).catch(() => undefined);
    if (!isOthers) return;
    void memory.set(MEMBER_KEY, member);
    for (const cart of memory.names(CART_KEY)) void memory.set(cart, null);
  }

  readonly value = <T>(key: string): Promise<T | null> => this.storage.get<T>(key).catch(() => null);
}
