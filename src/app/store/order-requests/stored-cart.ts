import { Injectable, inject } from '@angular/core';
import { CART_KEY } from '../../core/constants';
import { received } from '../../core/door';
import { sameCode } from '../../core/helpers/numbers';
import { storeJson, storedJson } from '../../core/stored-json';
import { TokenProvider } from '../../core/token.provider';
import { AppStorage } from '../../device/app-storage';
import { localTexts } from '../../device/local-texts';
import type { OrderRequest } from '../../services/order.provider';
import { BETS, MEMBER_KEY, Unanswered, locked } from '../unanswered';
import { without } from './reducer';

/** What the database holds; in local storage the time has a name of its own. */
type Copy = { orders: readonly OrderRequest[]; at: number };
const KEPT_AT = 'cart-kept-at';

/** Every window holds this lock while it is open. */
const LOCK = 'cart';

/**
 * The cart as the device keeps it for the member who logged in last. A window of another one leaves it alone, and each only
 * changes what it has gathered or taken over: the others may hold bets of their own.
 */
@Injectable({ providedIn: 'root' })
export class StoredCart {
  private readonly storage = inject(AppStorage);
  private readonly token = inject(TokenProvider);
  private readonly unanswered = inject(Unanswered);
  private own: OrderRequest[] = [];

  constructor() {
    void this.begin();
  }

  /** What another window is just placing may be placed, or not: the answer tells. */
  async takeOver(lotteryID: string): Promise<OrderRequest[]> {
    await this.unanswered.elsewhere(BETS);
    await this.refresh();
    this.own = this.read().filter((order) => sameCode(order.lotteryID, lotteryID));
    return this.own;
  }

  read(): OrderRequest[] {
    if (!this.isOurs()) return [];
    return received<OrderRequest[]>(storedJson(CART_KEY), [
      { lotteryID: '', originalBetNum: '', betCount: 0, betAmount: 0, multiCount: 0 },
      'lotteryID',
    ]);
  }

  write(orders: readonly OrderRequest[]): void {
    this.keep([...without(this.read(), this.own), ...orders]);
    this.own = [...orders];
  }

  /** Where another window places them, that one takes them out of the device's cart, once it knows. */
  placed(orders: readonly OrderRequest[], elsewhere: boolean): void {
    this.own = without(this.own, orders);
    if (!elsewhere) this.keep(without(this.read(), orders));
  }

  private keep(orders: readonly OrderRequest[]): void {
    if (!this.isOurs()) return;
    const copy = { orders, at: Date.now() };
    this.keepHere(copy);
    void this.storage.set(this.copyKey(), copy);
  }

  private keepHere({ orders, at }: Copy): void {
    storeJson(CART_KEY, orders);
    storeJson(KEPT_AT, at);
  }

  /** What no window shows any more gives way to what is gathered next: beside that it would be back once that is placed. */
  private async begin(): Promise<void> {
    const isFirst = !(await locked().catch(() => [LOCK])).includes(LOCK);
    navigator.locks?.request(LOCK, { mode: 'shared' }, () => new Promise(() => undefined)).catch(() => undefined);
    await this.refresh();
    if (isFirst && !this.own.length) this.own = this.read();
  }

  /** Local storage is written late, and a database may have been too slow: in the older one, placed bets would be back. */
  private async refresh(): Promise<void> {
    const copy = await this.storage.get<Copy>(this.copyKey()).catch(() => null);
    if (copy && copy.at > (storedJson<number>(KEPT_AT) ?? 0) && this.isOurs()) this.keepHere(copy);
  }

  private readonly copyKey = () => `${CART_KEY} ${this.token.getMember()}`;

  private isOurs(): boolean {
    return [null, this.token.getUsername()].includes(localTexts.get(MEMBER_KEY));
  }
}
