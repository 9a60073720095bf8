/*
 * Shows the juniors of one named member, read from the store under that name, and leaves rows and
 * paging to the shared component. On init it checks that there is something to show and otherwise
 * pops itself.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { dispatches } from '../../core/dispatches';
import { IconComponent } from '../../shared/components/icon';
import { PageComponent } from '../../shared/components/page';
import { getMemberListByKey } from '../../store/selectors';
import { MemberRowsComponent } from './member-rows';

/** Everybody directly below a member. Their first page has been loaded before this one opened; without it, it closes itself. */
@Component({
  selector: 'page-member-list-junior',
  imports: [IconComponent, MemberRowsComponent, PageComponent],
  template: `
    <cc-page [title]="juniorName()">
      <button end type="button" class="tap" aria-label="关闭" (click)="handleClose()"><cc-icon name="close" /></button>
      <member-rows [name]="juniorName()" [list]="list()" />
    </cc-page>
  `,
})
export class MemberListJuniorPage implements OnInit {
  readonly juniorName = input('');
  private readonly store = inject(Store);
  /**
   * The selector depends on the input, so it is built inside computed. The call at the end reads
   * the inner signal, so a change of the entry counts as much as a change of the name.
   */
  protected readonly list = computed(() => this.store.selectSignal(getMemberListByKey(this.juniorName()))());

  /**
   * Names the page to go back to, whereas the pop in ngOnInit names none.
   */
  protected readonly handleClose = dispatches(() => AppActions.NavPop('MemberListPage'));

  ngOnInit(): void {
    // A missing entry and an empty one are treated alike.
    if (!this.juniorName() || !this.list()?.juniorMembers.length) this.store.dispatch(AppActions.NavPop());
  }
}
