/*
 * Collects public room messages in order of arrival, and empties the list on reset and on login.
 */
import { createReducer, on } from '@ngrx/store';
import { LoginActions } from '../login/actions';
import { ImLotteryActions, ImLotteryMessage } from './actions';

/**
 * Shared by all lotteries: message 501 pushes out the oldest, whichever room it came from.
 */
const MOST = 500;
const initial: ImLotteryMessage[] = [];

export const imLotteryReducer = createReducer(
  initial,
  on(ImLotteryActions.AddMessage, (messages, { payload }) => [...messages, payload.message].slice(-MOST)),
  on(ImLotteryActions.Reset, LoginActions.LoginSuccess, () => initial),
);
