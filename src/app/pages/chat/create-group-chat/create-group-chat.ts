/*
 * Shows the members, name and notice of one group and opens the pages that change them. `roomID`
 * picks the signals asked from ImService, and the template reads what they hold, so another room
 * or new data redraws the page. Being the owner decides twice: it draws the add and remove
 * buttons, and it lets a tap on the name or notice row through. Changes of members open as a modal
 * and changes of text as a pushed page; both take the `roomID` along.
 */
import { SlicePipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import type { PageName } from '../../../core/nav/page-table';
import { ImService } from '../../../im/im.service';
import { IconComponent } from '../../../shared/components/icon';
import { MoreComponent } from '../../../shared/components/more';
import { PageComponent } from '../../../shared/components/page';
import { PersonComponent } from '../../../shared/components/person';

/** What a group is, and for its owner the way to change it. */
@Component({
  selector: 'page-create-group-chat',
  imports: [IconComponent, MoreComponent, PageComponent, PersonComponent, SlicePipe],
  template: `
    <cc-page title="群聊信息">
      <div class="stack">
        @if (users().length || isMaster()) {
          <div class="card people">
            @for (user of users() | slice: 0 : more.drawn(); track user.userID) {
              <div>
                <cc-person [picture]="user.avatar" />
                <span class="s">{{ user.nickname || user.userNickname }}</span>
              </div>
            }
            <cc-more #more [of]="users()" />
            @if (isMaster()) {
              <button type="button" (click)="toPushPage('AddGroupMemberPage')">
                <img src="assets/imgs/chat/add.png" alt="添加" width="48" height="48" />
              </button>
              <button type="button" (click)="toPushPage('DelGroupMemberPage')">
                <img src="assets/imgs/chat/delete.png" alt="删除" width="48" height="48" />
              </button>
            }
          </div>
        }
        <div class="card rows">
          <button class="link-row" type="button" (click)="toAmendGroupNamePage()">
            <span>聊天名称</span><span class="grow muted value">{{ group()?.name }}</span
            ><cc-icon class="faint" name="forward" />
          </button>
          <button class="link-row" type="button" (click)="toAmendGroupNoticePage()">
            <span class="grow">群聊公告</span><cc-icon class="faint" name="forward" />
          </button>
          <p class="notice muted">{{ group()?.notice }}</p>
        </div>
      </div>
    </cc-page>
  `,
  styles: `
    .people {
      --size: 48px;
      display: grid;
      grid-template-columns: repeat(5, 1fr);
      gap: 16px 8px;

      > div,
      > button {
        display: grid;
        justify-items: center;
        align-content: start;
        gap: 4px;
        min-width: 0;
      }
      span {
        max-width: 100%;
        text-align: center;
        overflow-wrap: anywhere;
      }
    }
    .value {
      text-align: right;
      overflow-wrap: anywhere;
    }
    .notice {
      min-height: 52px;
      margin: 0;
      padding: 14px 0;
      white-space: pre-wrap;
      overflow-wrap: anywhere;
    }
  `,
})
export class CreateGroupChatPage {
  /**
   * Not bound yet while the fields are set up. What depends on it is therefore computed and waits
   * until the template reads it.
   */
  readonly roomID = input('');
  private readonly store = inject(Store);
  private readonly imService = inject(ImService);
  /**
   * The service answers with a signal, so this computed holds a signal and not the group itself.
   * The outer one follows `roomID`, the inner one the data.
   */
  private readonly groupInfo$ = computed(() => this.imService.getImGroupInfo(this.roomID()));
  private readonly groupUser$ = computed(() => this.imService.getImGroupUsers(this.roomID()));
  private readonly isMaster$ = computed(() => this.imService.isGroupMaster(this.roomID()));

  /**
   * The first call gets the signal for the present room, the second its value. Reading through
   * both makes this change with either. The group may be missing, hence the `?.` here and in the
   * template.
   */
  protected readonly group = computed(() => this.groupInfo$()());
  protected readonly users = computed(() => this.groupUser$()());
  protected readonly isMaster = computed(() => this.isMaster$()());

  protected toPushPage(page: PageName): void {
    this.store.dispatch(AppActions.NavModal({ page, param: { roomID: this.roomID() } }));
  }

  protected toAmendGroupNamePage(): void {
    // A group that is missing or has no name gives '', so the page that opens gets a string in
    // either case.
    this.amend('AmendGroupNamePage', { roomName: this.group()?.name ?? '' });
  }

  protected toAmendGroupNoticePage(): void {
    this.amend('AmendGroupNoticePage', { notice: this.group()?.notice ?? '' });
  }

  /** For anybody but the owner the rows do nothing. */
  private amend(page: PageName, value: object): void {
    // `roomID` comes after the spread, so nothing in `value` can replace it. The notice 'Hi' of
    // room 'g1' arrives as { notice: 'Hi', roomID: 'g1' }.
    if (this.isMaster()) this.store.dispatch(AppActions.NavPush({ page, param: { ...value, roomID: this.roomID() } }));
  }
}
