import { Injectable } from '@angular/core';
import { type Action, ActionsSubject } from '@ngrx/store';
import { beforeChange } from '../../core/before-change';

/** Every action of the app. What has been tapped goes out before anything that arrives changes it. */
@Injectable()
export class PatientActions extends ActionsSubject {
  override next(action: Action): void {
    if (action.type.endsWith(' Success')) beforeChange.next(null);
    super.next(action);
  }
}
