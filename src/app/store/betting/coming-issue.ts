import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { issueIsComing } from '../../core/to-read';
import { UtilProvider } from '../../core/util.provider';
import { getIssueOnSale } from '../issue-info/selectors';

/** On a slow line the plays, or a cart that the device has kept, stand there before the issue that is bet on. */
@Injectable({ providedIn: 'root' })
export class ComingIssue {
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);
  private readonly onSale = this.store.selectSignal(getIssueOnSale);

  /** The number of the issue to bet on. Without one, or without a line, nothing can go out, and the member is told. */
  toBetOn(lotteryID: string): string | null {
    if (!this.util.doCheckNetwork()) return null;
    const issue = this.onSale()(lotteryID);
    if (issue) return issue.issueNO;
    this.store.dispatch(issueIsComing());
    return null;
  }
}
