import { SlicePipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { toAddress } from '../../../core/current-lottery';
import { DrawnCodesComponent } from '../../../shared/components/drawn-codes';
import { IconComponent } from '../../../shared/components/icon';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { MoreComponent } from '../../../shared/components/more';
import { PageComponent } from '../../../shared/components/page';
import { OpenCodeListActions } from '../../../store/open-code-list/actions';
import type { DrawRow } from '../../../store/open-code-list/draw-row';
import { getOpenCodeListRows } from '../../../store/selectors';

/** The latest draw of every lottery. */
@Component({
  selector: 'page-open-code-list',
  imports: [DrawnCodesComponent, IconComponent, LoadStateComponent, MoreComponent, PageComponent, SlicePipe],
  templateUrl: './open-code-list.html',
  styleUrl: './open-code-list.scss',
})
export class OpenCodeListPage {
  private readonly store = inject(Store);
  protected readonly draws = this.store.selectSignal(getOpenCodeListRows);

  constructor() {
    this.store.dispatch(OpenCodeListActions.Load());
  }

  protected handelToDetailPage(draw: DrawRow): void {
    this.store.dispatch(AppActions.NavPush({ page: 'OpenCodeDetailPage', param: { ...toAddress(draw), mode: 0 } }));
  }
}
