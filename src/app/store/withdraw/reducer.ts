import { createReducer, on } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import type { BankCard } from '../../services/account.provider';
import type { WithdrawConfig } from '../../services/dw.provider';
import { CardListActions } from '../card-list/actions';
import { LoginActions } from '../login/actions';
import { WithdrawActions } from './actions';

export interface WithdrawState {
  config: WithdrawConfig | null;
  cardOptions: BankCard[];
  cashPwd: string | null;
  memberCardID: string | number;
  /** Yuan for a bank card, USDT for a wallet. */
  requestAmount: string | null;
}

const initial: WithdrawState = { config: null, cardOptions: [], cashPwd: null, memberCardID: '', requestAmount: null };

export const withdrawReducer = createReducer(
  initial,
  on(WithdrawActions.LoadSuccess, (state, { payload: { withdrawConfig, cardOptions } }) => ({
    ...state,
    config: withdrawConfig,
    cardOptions,
    memberCardID: cardOptions[0]?.memberCardID ?? '',
  })),
  // The count of before would promise one too many, and the next free of charge.
  on(WithdrawActions.LoadConfigSuccess, (state, { payload: config }) => ({
    ...state,
    config: config ?? (state.config && { ...state.config, remainWithdrawDailyCount: undefined }),
  })),
  // One that has gone gives way to no other: that would be paid unasked.
  on(CardListActions.LoadSuccess, (state, { payload: cardOptions }) => ({
    ...state,
    cardOptions,
    memberCardID: cardOptions.some(({ memberCardID }) => sameCode(memberCardID, state.memberCardID)) ? state.memberCardID : '',
  })),
  on(WithdrawActions.SelectCardID, (state, { payload: memberCardID }) => ({ ...state, memberCardID })),
  on(WithdrawActions.ChangeAmount, (state, { payload: requestAmount }) => ({ ...state, requestAmount })),
  on(WithdrawActions.ChangeCashPwd, (state, { payload: cashPwd }) => ({ ...state, cashPwd })),
  on(WithdrawActions.Reset, (state) => ({ ...state, cashPwd: null, requestAmount: null })),
  on(LoginActions.LoginSuccess, () => initial),
);
