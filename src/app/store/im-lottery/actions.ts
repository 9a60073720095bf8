/*
 * Defines a line of a lottery's public chat room and the actions that add one or clear them all.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { ImMessageType } from '../im-message/actions';

/** One line of a lottery's public room. */
export interface ImLotteryMessage {
  messageID: string;
  lotteryID: string;
  content: string;
  messageType: ImMessageType;
  sender: string;
  nickname: string;
  sendTime: number;
  own: boolean;
}

/**
 * The reducer stores `message` alone, so the message's own `lotteryID` is the one that lasts.
 */
export const ImLotteryActions = {
  AddMessage: createAction('[im-lottery] Add Message', payload<{ lotteryID: string; message: ImLotteryMessage }>()),
  Reset: createAction('[im-lottery] Reset', payload()),
};
