/*
 * Shows the members directly below the agent, with a search field above them. The constructor
 * dispatches Load and registers RevertPage for the removal. Typing and searching are separate
 * actions, and the rows come from one store entry that is held back while its load is outdated.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../core/dispatches';
import { Loads } from '../../core/loads';
import { onPageRemoved } from '../../core/nav/page-life';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { SearchInputComponent } from '../../shared/components/search-input';
import { MemberListActions } from '../../store/member-list/actions';
import { getMemberListByKey, getMemberListState } from '../../store/selectors';
import { MemberRowsComponent } from './member-rows';

/** Everybody directly below the agent. */
@Component({
  selector: 'page-member-list',
  imports: [LoadStateComponent, MemberRowsComponent, PageComponent, SearchInputComponent],
  template: `
    <cc-page title="会员管理" list="memberList">
      <cc-search-input
        below
        [userName]="state().userName"
        (changeUserNameInput)="handleChangeName($event)"
        (searchInput)="handleSearch()"
      />
      <cc-load-state of="memberList" [rows]="list()?.juniorMembers ?? []" message="暂无下级!" />
      <member-rows [list]="list()" />
    </cc-page>
  `,
})
export class MemberListPage {
  private readonly store = inject(Store);
  protected readonly state = this.store.selectSignal(getMemberListState);
  /**
   * null is the key of the agent's own level; the juniors of a member are kept under that member's
   * user name.
   */
  private readonly all = this.store.selectSignal(getMemberListByKey(null));
  private readonly load = inject(Loads).of('memberList');
  /**
   * While the load is outdated the old rows are withheld: list is undefined, the load state gets
   * an empty array and member-rows draws nothing. Afterwards the stored entry shows again.
   */
  protected readonly list = computed(() => (this.load.outdated() ? undefined : this.all()));

  protected readonly handleChangeName = dispatches(MemberListActions.ChangeJuniorName);
  protected readonly handleSearch = dispatches(MemberListActions.SearchByUserName);

  constructor() {
    this.store.dispatch(MemberListActions.Load());
    onPageRemoved(() => this.store.dispatch(MemberListActions.RevertPage()));
  }
}
