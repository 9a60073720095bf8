import { createSelector } from '@ngrx/store';
import type { PageName } from '../../core/nav/page-table';
import { getEventListState } from '../slices';

/** The page that shows an event of each kind. */
const EventPageTable: { eventType: string; pageName: PageName }[] = [
  { eventType: 'static', pageName: 'EventStaticPage' },
  { eventType: 'czs', pageName: 'RechangePage' },
];

/** Without those that only a newer client can show. */
export const getEventListWithPages = createSelector(getEventListState, (events) =>
  events.flatMap((event) => {
    const row = EventPageTable.find(({ eventType }) => eventType === event.eventType);
    return row ? [{ ...event, pageName: row.pageName }] : [];
  }),
);
