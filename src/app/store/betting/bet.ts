import { inject } from '@angular/core';
import type { Action } from '@ngrx/store';
import { md5 } from 'js-md5';
import { Observable, identity } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { showError } from '../../core/app-actions';
import { sameCode } from '../../core/helpers/numbers';
import type { PlacedBet } from '../../services/order.provider';
import { GameActions } from '../game/actions';
import { ChangeOptions, Outcome, PayloadOf, Trigger, change } from '../request';
import { ComingIssue } from './coming-issue';
import { IssueBetOn, NextIssue } from './next-issue';

/** The issue has closed. */
const TOO_LATE = 22003;
export interface BetOptions<C extends Trigger, B> extends Pick<ChangeOptions<C, unknown, B>, 'on' | 'shows' | 'refused'> {
  issue: (bet: B) => IssueBetOn;
  call: (bet: B) => Observable<ApiResponse<PlacedBet | unknown>>;
  done: (redPacketAmount: number, bet: B) => Outcome;
  /** What else goes on with the issues while the member is asked. Null: nothing is left to bet on. */
  anew?: (bet: B) => B | null;
  /** What else follows on one that came too late for its issue. */
  tooLate?: (bet: B) => Action[];
}

/** From the cart, at once or in a chase they are the same. */
function betsIn(placed: unknown): unknown[] {
  const { orders, orderRequest } = placed as { orders?: unknown[]; orderRequest?: unknown };
  return orders ?? [orderRequest ?? placed];
}

/** The same goes to the next issue when one has closed, at the odds of that moment. */
const digest = (bet: unknown) => md5(JSON.stringify([bet], (key, value) => (/^(issueNO|bonusAmount|mode)$/.test(key) ? undefined : value)));

/** Each of its orders goes there. */
const onIssue = <B>(bet: B, issueNO: string): B =>
  JSON.parse(JSON.stringify(bet, (key, value: unknown) => (key === 'issueNO' ? issueNO : value))) as B;

/**
 * Placing a bet, for use in `createEffect(bet({...}))`: once, however often the button is tapped. After an answer that
 * got lost the member is asked first, and the bet goes to the issue that is shown by then. One that came too late for its
 * issue shows no message: the buttons come back with the next issue.
 */
export function bet<const C extends Trigger, B = PayloadOf<C>>(options: BetOptions<C, B>): () => Observable<Action> {
  const { on, shows, issue, call, done, anew = identity, tooLate = () => [], refused = (message: string) => showError(message) } = options;
  const comingIssue = inject(ComingIssue);
  const nextIssue = inject(NextIssue);
  return change<C, unknown, B>({
    on,
    doubt: {
      // Each by itself: after a lost answer the cart is still there, and another one may join it.
      name: (placed) => betsIn(placed).map((bet) => `bet ${digest(bet)}`),
      records: '投注记录和追号记录',
      anew: (placed) => {
        const { lotteryID, issueNO } = issue(placed);
        const shown = comingIssue.toBetOn(lotteryID);
        if (!shown) return null;
        return sameCode(shown, issueNO) ? placed : anew(onIssue(placed, shown));
      },
    },
    money: true,
    shows,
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
