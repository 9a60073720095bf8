/*
 * Shows the teamDwHist table in the same shared list, with a second group of filters, relation
 * type and user name, after the dates and status that dwScreen brings along.
 */
import { Component } from '@angular/core';
import { getMasterRelationTypes } from '../../store/selectors';
import { teamDwHist } from '../../store/team-dw-hist/reducer';
import { DwHistListComponent, dwScreen } from './dw-hist-list';

@Component({
  selector: 'page-team-dw-hist',
  imports: [DwHistListComponent],
  template: '<dw-hist-list [screen]="screen" />',
})
export class TeamDwHistPage {
  protected readonly screen = dwScreen(teamDwHist, [
    { kind: 'choice', field: 'relationType', options: getMasterRelationTypes },
    { kind: 'name', field: 'userName' },
  ]);
}
