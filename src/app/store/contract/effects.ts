/*
 * Answers contract actions with server calls and hands the replies back as actions, which the
 * contract reducer stores. `LoadContractGameType` has to come first: its payload becomes the
 * contract type in the state, which `type()` reads for the other calls. Once game types have
 * arrived, the agent's own contract and the list on show are asked for. Effects run after the
 * reducer, so they read the new segment, filter or game type from the slice. A rule that passes
 * `CheckRule` goes on as `ADDRule`, which saves it.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { AppActions, showError, showPrompt, showSuccess } from '../../core/app-actions';
import { sameCode } from '../../core/helpers/numbers';
import { Loads } from '../../core/loads';
import { type ContractHist, ContractProvider } from '../../services/contract.provider';
import { follow } from '../follow';
import { listRequests } from '../list-requests';
import { isOver, sentHour } from '../list-table';
import { change, read, unnoticed } from '../request';
import { getContractState } from '../slices';
import { ContractActions as A } from './actions';
import { type ContractHistQuery, contractHists, juniorContracts } from './reducer';
import { faultOf, termsOf } from './terms';
import { withSummary } from './with-summary';

@Injectable()
export class ContractEffects {
  private readonly contract = inject(ContractProvider);
  private readonly state = inject(Store).selectSignal(getContractState);
  /**
   * The key must stay the same as `fills` in `loadContractGameType$`, or `ready` watches another
   * load.
   */
  private readonly gameTypes = inject(Loads).of('contract.gameTypes');

  /** While the game types are on the way, a list waits for its own. */
  private readonly ready = ({ gameType }: { gameType: string }) => gameType !== '' || this.gameTypes.state() !== 'waiting';

  readonly changeSegment$ = createEffect(follow(A.ChangeSegment, () => this.shownList()));

  readonly loadSalarySummary$ = createEffect(
    read({
      ...unnoticed,
      on: [A.LoadContractSummary, A.PaySuccess],
      call: () => this.contract.getContractSummary(this.type(), this.state().contract.gameType),
      expects: 'record',
      done: (summary) => A.LoadContractSummarySuccess(summary),
      ends: [A.RevertPage],
    }),
  );

  readonly loadSalaryContractList$ = createEffect(
    listRequests({ ...juniorContracts, ready: this.ready }, (query) => {
      const list = this.contract.getContractList({ ...query, contractType: this.type() });
      // Page 1 brings the sums along, later pages only rows. The sums take the game type of the
      // query, not of the state, so they fit the list that was asked for.
      return query.page === 1 ? withSummary(list, this.contract.getContractSummary(this.type(), query.gameType)) : list;
    }),
  );

  readonly loadSalaryMyList$ = createEffect(
    read({
      on: [A.LoadContractMyList, A.SelectContractMyGameType],
      call: () => this.contract.getContractMyList(this.type(), this.state().myContract.gameType),
      expects: () => ({ rules: [{}] }),
      // An answer of null, or one without rules, becomes an empty list.
      done: (own) => A.LoadContractMyListSuccess({ myContract: own?.rules ?? [] }),
      fills: 'contract.myContract',
      query: () => this.state().myContract.gameType,
      ends: [A.RevertPage],
    }),
  );

  readonly loadContractGameType$ = createEffect(
    read({
      on: A.LoadContractGameType,
      call: ({ payload: type }) => this.contract.getContractGameType(type),
      expects: [{ value: '', name: '' }, 'value'],
      done: (gameTypes) => A.LoadContractGameTypeSuccess(gameTypes),
      overlay: false,
      fills: 'contract.gameTypes',
      ends: [A.RevertPage],
    }),
  );

  /**
   * If game types came, the reducer has cleared `isLoad` of both lists by now. Two types with
   * segment 1 on show give `LoadContractMyList` and `LoadContractList`. With none, the own
   * contract isn't asked for, and a list only where `shownList` still wants one.
   */
  readonly loadContractGameTypeSuccess$ = createEffect(
    follow(A.LoadContractGameTypeSuccess, ({ payload: { length } }) => [...(length ? [A.LoadContractMyList()] : []), ...this.shownList()]),
  );

  readonly LoadSalaryContractListSuccess$ = createEffect(
    follow(A.LoadContractListSuccess, ({ payload: { contractSummary } }) =>
      sameCode(contractSummary?.status, 0) ? showPrompt('必须跟上级签署契约后，才能向下级签署契约!') : [],
    ),
  );

  readonly loadSalaryHist$ = createEffect(
    listRequests({ ...contractHists, ready: this.ready }, (query) => {
      const list = this.contract.getContractHistList(this.histQuery(query));
      return query.page === 1 ? withSummary(list, this.contract.getContractSummary(this.type(), query.gameType)) : list;
    }),
  );

  readonly pay$ = createEffect(
    change({
      on: A.Pay,
      sends: ({ payload: place }) => this.state().hist.result[place] ?? null,
      call: (row) => this.contract.doContractPay(row),
      // Its place may have changed by now, so it is found again by what it says.
      done: (_, paid) => {
        const { result } = this.state().hist;
        // `indexOf` finds the same object as long as the list hasn't been loaded anew. If it has,
        // with one new row on top, a row paid at place 3 gives -1 here and is found at 4 by its
        // name. Found nowhere, it stays -1 and the reducer marks no row.
        const place = result.indexOf(paid);
        // The message isn't told by `PaySuccess`: that goes out again when the history for which it asks got lost.
        return [
          A.PaySuccess(place < 0 ? result.findIndex((row) => this.nameOf(row) === this.nameOf(paid)) : place),
          showSuccess('支付成功!'),
        ];
      },
      shows: () => A.RenewContractHist(),
      doubt: { name: () => this.kindOf('[contract] Pay', this.state().hist), about: (row) => this.nameOf(row), records: '账变记录' },
      money: true,
      ends: [A.RevertPage],
    }),
  );

  readonly checkRule$ = createEffect(
    follow(A.CheckRule, ({ payload: rule }) => {
      const fault = faultOf(this.type(), rule, this.state().contractSummary);
      return fault === null ? A.ADDRule(rule) : showError(fault);
    }),
  );

  readonly addRule$ = createEffect(
    change({
      on: A.ADDRule,
      sends: ({ payload: rule }) => {
        const { userName, contractID, maxAmount, maxBcAmount, maxPlAmount, betMemberCount, bonusAmount, bonusType } = rule;
        return {
          ...{ userName, contractID, maxAmount, maxBcAmount, maxPlAmount, betMemberCount, bonusAmount, bonusType },
          ...{ contractType: this.type(), gameType: this.state().contract.gameType },
        };
      },
      call: (rule) => this.contract.doSaveContractRule(rule),
      done: (answer, { userName }) => {
        // An answer without `userName` counts as no row. `ADDRuleSuccess` goes out all the same,
        // for it closes the modal; given null, the reducer leaves the rows as they are.
        const saved = answer?.userName ? answer : null;
        // The answer may lack the new row: then the list is loaded again.
        return [A.ADDRuleSuccess({ userName, contractStatus: saved }), ...(saved ? [] : [A.LoadContractList()])];
      },
      shows: () => A.RenewContractList(),
      doubt: {
        name: () => this.kindOf('[contract] ADD Rule', this.state().contract),
        about: ({ userName }) => userName,
        records: '契约条件',
      },
      ends: [A.RevertPage],
    }),
  );

  readonly addRuleSuccess$ = createEffect(follow(A.ADDRuleSuccess, () => [showPrompt('添加条件成功!'), AppActions.ModalDismiss()]));

  /** What the segment shows, until it has been loaded, and once its days are over. */
  private shownList(): Action[] {
    const { segment, contract, hist } = this.state();
    if (segment === 1 && !contract.isLoad) return [A.LoadContractList()];
    return segment === 2 && (!hist.isLoad || isOver(contractHists, hist)) ? [A.LoadContractHist()] : [];
  }

  /**
   * Describes a row for `doubt` and is its key in `pay$`, so with a field less, two rows could
   * look alike. Types that are `whole` go by `statsDate`, others by `createTime`.
   */
  private nameOf({ userName, statsDate, createTime, contractAmount }: Partial<ContractHist> = {}): string {
    return `${userName}，${termsOf(this.type()).whole ? statsDate : createTime}，${contractAmount}元`;
  }

  /** A junior has a contract of each type, for each game type. */
  private kindOf(name: string, { gameType }: { gameType: string }): string {
    return `${name} ${this.type()} ${gameType}`;
  }

  /**
   * Needs an earlier `LoadContractGameType`; the `!` checks nothing. `RevertPage` and a login set
   * the type back to undefined.
   */
  private type(): number | string {
    return this.state().contractType!;
  }

  /** The server wants the whole filter, with what the list is like at this moment. */
  private histQuery({ gameType, dateType, startTime, endTime, userName, contractStatus, page, pageSize }: ContractHistQuery): object {
    // These aren't part of the query. The reducer keeps the page count while a new first page is
    // on its way, so it can still be sent.
    const { isLoad, totalPage, enabled } = this.state().hist;
    return {
      ...{ isLoad, gameType, dateType, startTime: sentHour(startTime), endTime: sentHour(endTime) },
      statsDate: termsOf(this.type()).whole ? `${startTime} ~ ${endTime}` : null,
      ...{ userName, contractStatus, page, pageSize, totalPage, enabled, result: null },
      contractType: page === 1 ? Number(this.type()) : this.type(),
    };
  }
}
