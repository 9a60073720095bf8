import { inject } from '@angular/core';
import type { Action } from '@ngrx/store';
import type { Observable } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { showError } from '../../core/app-actions';
import type { PlacedBet } from '../../services/order.provider';
import { GameActions } from '../game/actions';
import { ChangeOptions, Outcome, PayloadOf, Trigger, change } from '../request';
import { BETS } from '../unanswered';
import { IssueBetOn, NextIssue } from './next-issue';

/** The issue has closed. */
const TOO_LATE = 22003;
export interface BetOptions<C extends Trigger, B> extends Pick<ChangeOptions<C, unknown, B>, 'on' | 'refused'> {
  issue: (bet: B) => IssueBetOn;
  call: (bet: B) => Observable<ApiResponse<PlacedBet | unknown>>;
  done: (redPacketAmount: number, bet: B) => Outcome;
  /** What else follows on one that came too late for its issue. */
  tooLate?: (bet: B) => Action[];
}

/** From the cart, at once or in a chase they are the same. */
function betsIn(placed: unknown): unknown {
  const { orders, orderRequest } = placed as { orders?: unknown[]; orderRequest?: unknown };
  return orders ?? (orderRequest ? [orderRequest] : placed);
}

/**
 * Placing a bet, for use in `createEffect(bet({...}))`: once, however often the button is tapped. After an answer that
 * got lost the member is asked first. One that came too late for its issue shows no message: the buttons come back with
 * the next issue.
 */
export function bet<const C extends Trigger, B = PayloadOf<C>>(options: BetOptions<C, B>): () => Observable<Action> {
  const { on, issue, call, done, tooLate = () => [], refused = (message: string) => showError(message) } = options;
  const nextIssue = inject(NextIssue);
  return change<C, unknown, B>({
    on,
    doubt: { name: BETS, what: betsIn, records: '投注记录和追号记录' },
    money: true,
    call,
    // Whatever else a success may lack: the bet is placed.
    done: (items, placed) => done(Number((items as Partial<PlacedBet> | null)?.redPacketAmount) || 0, placed),
    refused: (message, placed, answer) => {
      if (Number(answer.errorCode) !== TOO_LATE) return refused(message, placed, answer);
      nextIssue.after(issue(placed));
      return [GameActions.UpdateShowLoading(true), ...tooLate(placed)];
    },
  });
}
