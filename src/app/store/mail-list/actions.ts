/*
 * Defines the actions of the mail list, which shows an inbox and an outbox. The first pages of
 * both arrive in a single LoadSuccess, while later pages are asked for and delivered separately
 * for each box. Mails are ticked by their place on show, but a single one is deleted or updated by
 * its key, which holds whatever is listed.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { MailRecord } from '../../services/box.provider';
import type { PageOf } from '../list-table';

/** One mail, by its box and its number there. */
export interface MailKey {
  /**
   * 1 for the inbox; the effects treat any other number as the outbox.
   */
  segment: number;
  boxID: MailRecord['boxID'];
}

/**
 * The start of one box, with the number of pages it has.
 */
interface FirstPage {
  mails: MailRecord[];
  totalPage: number;
}

type NextPage = PageOf<'box', MailRecord>;

/**
 * The two Append…Page actions are only turned into the matching Append…List, which does the
 * asking; its Success brings the rows.
 */
export const MailListActions = {
  LoadNoneRead: createAction('[mail-list] Load Noneread', payload()),
  LoadNoneReadSuccess: createAction('[mail-list] Load Noneread Success', payload<number>()),
  Load: createAction('[mail-list] Load', payload()),
  LoadSuccess: createAction('[mail-list] Load Success', payload<{ inBox: FirstPage; outBox: FirstPage }>()),
  ChangeSegment: createAction('[mail-list] Change Segment', payload<number>()),
  AppendInBoxPage: createAction('[mail-list] Append In Box Page', payload()),
  AppendOutBoxPage: createAction('[mail-list] Append Out Box Page', payload()),
  AppendInBoxList: createAction('[mail-list] Append In Box List', payload()),
  AppendOutBoxList: createAction('[mail-list] Append Out Box List', payload()),
  AppendInBoxListSuccess: createAction('[mail-list] Append In Box List Success', payload<NextPage>()),
  AppendOutBoxListSuccess: createAction('[mail-list] Append Out Box List Success', payload<NextPage>()),
  EditMail: createAction('[mail-list] Edit Mail', payload()),
  CancelEdit: createAction('[mail-list] Cancel Edit', payload()),
  /** By its place in the box on show. */
  SingleSelectMail: createAction('[mail-list] Single Select Mail', payload<number>()),
  AllSelectMail: createAction('[mail-list] All Select Mail', payload()),
  DeleteMail: createAction('[mail-list] Delete Mail', payload()),
  DeleteMailSuccess: createAction('[mail-list] Delete Mail Success', payload()),
  DeleteMailByBoxID: createAction('[mail-list] Delete Mail By BoxID', payload<MailKey>()),
  UpdateReceiveStatus: createAction('[mail-list] Update Receive Status', payload<MailKey>()),
  RevertPage: createAction('[mail-list] Revert Page', payload()),
};
