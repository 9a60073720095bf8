import { Injectable } from '@angular/core';
import { type Action, ActionsSubject } from '@ngrx/store';
import { beforeChange } from '../../core/before-change';

/** Every action of the app. A bet that has been tapped goes out before its issue changes. */
@Injectable()
export class PatientActions extends ActionsSubject {
  override next(action: Action): void {
    if (action.type.startsWith('[issue-info]')) beforeChange.next(null);
    super.next(action);
  }
}
