import { Injectable } from '@angular/core';
import { type Action, ActionsSubject } from '@ngrx/store';
import { beforeChange } from '../../core/before-change';

/** Every action of the app: what was tapped before it goes first. */
@Injectable()
export class PatientActions extends ActionsSubject {
  override next(action: Action): void {
    beforeChange.next(null);
    super.next(action);
  }
}
