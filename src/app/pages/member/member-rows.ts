/*
 * Draws one level of members and the scroller that asks for more of them, for the agent's own
 * level as well as for a member's juniors. It selects nothing from the store: the page passes the
 * list in, and taps on a row become actions about that row's member.
 */
import { Component, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import type { Member } from '../../services/member.provider';
import { InfiniteScrollComponent } from '../../shared/components/infinite-scroll';
import { MemberListActions } from '../../store/member-list/actions';
import type { MemberListEntry } from '../../store/member-list/reducer';
import { MemberListItemComponent } from './member-list-item';

/** The members of one level, with what can be done for each. */
@Component({
  selector: 'member-rows',
  imports: [InfiniteScrollComponent, MemberListItemComponent],
  template: `
    <div class="stack">
      @for (member of list()?.juniorMembers; track member.userID) {
        <member-list-item
          [item]="member"
          (toJuniorName)="handleJuniorName(member)"
          (toMemberDetailPage)="handleMemberDetailPage(member)"
          (toTransferPage)="handleTransferPage(member)"
        />
      }
    </div>
    <cc-infinite-scroll
      of="memberList"
      [name]="name()"
      [rows]="list()?.juniorMembers"
      [enabled]="list()?.enabled ?? false"
      (appendPage)="handleAppend()"
    />
  `,
})
export class MemberRowsComponent {
  /**
   * While undefined, no rows are drawn and the scroller's enabled falls back to false.
   */
  readonly list = input<MemberListEntry>();
  /** Whose juniors they are; null for the agent's own. */
  readonly name = input<string | null>(null);
  private readonly store = inject(Store);

  protected handleJuniorName({ userName }: Member): void {
    // No page is pushed here, because the juniors' first page has to be loaded before their page
    // opens.
    this.store.dispatch(MemberListActions.UpdateJuniorName(userName));
  }

  protected handleTransferPage({ userName }: Member): void {
    this.store.dispatch(MemberListActions.ToTransferPage(userName));
  }

  protected handleMemberDetailPage({ userID, userName }: Member): void {
    // Both go along, since the detail page takes them as inputs and hands them to its own Load.
    this.store.dispatch(AppActions.NavPush({ page: 'MemberDetailPage', param: { userID, userName } }));
  }

  protected handleAppend(): void {
    // The name decides which list grows: null for the agent's own level, a user name for that
    // member's juniors. It has to belong to the same level as the list input, or the rows would be
    // added to a list that isn't on screen.
    this.store.dispatch(MemberListActions.AppendList(this.name()));
  }
}
