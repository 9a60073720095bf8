import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

export const MailListActions = {
  LoadNoneReadSuccess: createAction('[mail-list] Load Noneread Success', payload<number>()),
};
