/*
 * Shows the dwHist table in the shared list of payments, with no filters beyond those dwScreen
 * brings along.
 */
import { Component } from '@angular/core';
import { dwHist } from '../../store/dw-hist/reducer';
import { DwHistListComponent, dwScreen } from './dw-hist-list';

@Component({
  selector: 'page-dw-hist',
  imports: [DwHistListComponent],
  template: '<dw-hist-list [screen]="screen" />',
})
export class DwHistPage {
  protected readonly screen = dwScreen(dwHist);
}
