import { inject } from '@angular/core';
import type { Action } from '@ngrx/store';
import { Observable, defer } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { showError } from '../../core/app-actions';
import type { PlacedBet } from '../../services/order.provider';
import { GameActions } from '../game/actions';
import { RequestOptions, Trigger, Triggered, request } from '../request';
import { NextIssue } from './next-issue';

/** The issue has closed. */
const TOO_LATE = 22003;
/** Each button had a name of its own. */
const FORMERLY = [
  '[order-requests] Add Order Success And Create ',
  '[order-requests] Check Create Orders Success ',
  '[add-orders] Send ',
  '[too-add-order] Send Order ',
  '[fd-game] Send Order ',
];

export interface BetOptions<C extends Trigger> extends Pick<RequestOptions<C, unknown>, 'on' | 'refused'> {
  /** The lottery that is bet on. */
  lotteryID: (action: Triggered<C>) => string;
  call: (action: Triggered<C>) => Observable<ApiResponse<PlacedBet | unknown>>;
  done: (redPacketAmount: number, action: Triggered<C>) => Action | Action[];
  /** What else follows on one that came too late for its issue. */
  tooLate?: (action: Triggered<C>) => Action[];
}

/**
 * Placing a bet, for use in `createEffect(bet({...}))`: once, however often the button is tapped. After an answer that
 * got lost the member is asked first. One that came too late for its issue shows no message: the buttons come back with
 * the next issue.
 */
export function bet<const C extends Trigger>(options: BetOptions<C>): () => Observable<Action> {
  const { on, lotteryID, call, done, tooLate = () => [], refused = (message: string) => showError(message) } = options;
  const nextIssue = inject(NextIssue);
  let waitForNext: () => void;
  return request<C, unknown>({
    on,
    doubt: '投注记录和追号记录',
    kind: () => 'bet',
    formerly: () => FORMERLY,
    money: true,
    call: (action) =>
      defer(() => {
        waitForNext = nextIssue.watch(lotteryID(action));
        return call(action);
      }),
    // Whatever else a success may lack: the bet is placed.
    done: (items, action) => done(Number((items as Partial<PlacedBet> | null)?.redPacketAmount) || 0, action),
    refused: (message, action, answer) => {
      if (Number(answer.errorCode) !== TOO_LATE) return refused(message, action, answer);
      waitForNext();
      return [GameActions.UpdateShowLoading(true), ...tooLate(action)];
    },
  });
}
