import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { issueIsComing } from '../../core/to-read';
import { getIssueOnSale } from '../issue-info/selectors';

/** On a slow line the plays, or a cart that the device has kept, stand there before the issue that is bet on. */
@Injectable({ providedIn: 'root' })
export class ComingIssue {
  private readonly store = inject(Store);
  private readonly onSale = this.store.selectSignal(getIssueOnSale);

  /** The number of the issue to bet on. Without one the member is told to wait for it. */
  toBetOn(lotteryID: string): string | null {
    const issue = this.onSale()(lotteryID);
    if (issue) return issue.issueNO;
    this.store.dispatch(issueIsComing());
    return null;
  }
}
