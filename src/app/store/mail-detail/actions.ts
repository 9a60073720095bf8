/*
 * Defines the actions for opening and deleting one mail. Loading and the deletion's success name
 * the mail by box and number, while DeleteBox takes it from the state.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { MailRecord } from '../../services/box.provider';
import type { MailKey } from '../mail-list/actions';

export const MailDetailActions = {
  Load: createAction('[mail-detail] Load', payload<MailKey>()),
  LoadSuccess: createAction('[mail-detail] Load Success', payload<{ segment: number; box: MailRecord }>()),
  /** The mail on show, of either box. */
  DeleteBox: createAction('[mail-detail] Delete Box', payload()),
  DeleteBoxSuccess: createAction('[mail-detail] Delete Box Success', payload<MailKey>()),
};
