/*
 * Lists members with ticks and turns the ticked ones into a new chat, an addition to a group or a
 * removal from it. `kind` chooses the texts, the source of the list and the request. The ticks are
 * kept apart from the list, as a set of userIDs, and joined to it in `juniors`, from which
 * `chosen` and `isAllChecked` follow. A tap replaces just the set. Submitting reads `chosen`, so
 * somebody who was ticked and has since left the list is not sent.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { ImMemberService } from '../../../im/im-member.service';
import { ImService } from '../../../im/im.service';
import { CheckComponent } from '../../../shared/components/check';
import { PageComponent, leaving } from '../../../shared/components/page';
import type { PickedMember } from '../../../store/im-group-user/selectors';
import { GroupMemberItemComponent } from '../parts/group-member-item';

/**
 * What the header and the button say. With `all`, the box for ticking everybody takes the end of
 * the header and the close button moves to its start.
 */
interface Kind {
  title: string;
  confirm: string;
  /** All can be ticked at once, and it says so when there is nobody. */
  all: boolean;
}

/**
 * `satisfies` checks the entries and still keeps their keys, so `keyof typeof kinds` is 'select' |
 * 'add' | 'remove'. With the type written as an annotation, any string would pass as a kind.
 */
const kinds = {
  select: { title: '发起群聊', confirm: '确定', all: true },
  add: { title: '选择下级', confirm: '添加', all: false },
  remove: { title: '删除群成员', confirm: '删除', all: false },
} satisfies Record<string, Kind>;

/** Juniors to tick: for a new chat, or to bring into a group or take out of it. The core closes the window afterwards. */
@Component({
  selector: 'member-picker',
  imports: [CheckComponent, GroupMemberItemComponent, PageComponent],
  template: `
    <cc-page [title]="texts().title" [back]="false">
      @if (texts().all) {
        <button start class="word" type="button" (click)="close()">关闭</button>
      }
      @if (texts().all) {
        <button
          end
          class="word row"
          type="button"
          role="checkbox"
          [attr.aria-checked]="isAllChecked()"
          [disabled]="!juniors().length"
          (click)="handleSelectAll()"
        >
          全选<cc-check [on]="isAllChecked()" />
        </button>
      } @else {
        <button end class="word" type="button" (click)="close()">关闭</button>
      }
      @if (juniors().length) {
        <div class="stack">
          <group-member-item class="card rows" [juniors]="juniors()" (selectMember)="handleSelectMember($event)" />
        </div>
      } @else if (texts().all) {
        <p class="row nobody-below"><img src="assets/imgs/chat/no_header.svg" alt="" width="40" height="40" />暂无下级</p>
      }
      <div foot class="foot">
        <button class="btn wide" type="button" [disabled]="!chosen().length" (click)="handleSubmit()">{{ texts().confirm }}</button>
      </div>
    </cc-page>
  `,
  styles: `
    :host {
      display: contents;
    }
    .word {
      height: 44px;
      padding: 0 12px;
      color: var(--text-2);
    }
    .foot {
      padding: 8px 16px;
    }
    .nobody-below {
      margin: 0;
      padding: 16px;
      color: var(--text-2);
    }
  `,
})
export class MemberPickerComponent {
  readonly kind = input.required<keyof typeof kinds>();
  /**
   * Used for adding and removing. A new chat has no room yet and leaves it empty.
   */
  readonly roomID = input('');

  private readonly store = inject(Store);
  private readonly imService = inject(ImService);
  private readonly imMemberService = inject(ImMemberService);
  /**
   * Replaced and not changed in place: a signal compares by identity and would not notice an ID
   * added to the same Set.
   */
  private readonly ticked = signal<ReadonlySet<string>>(new Set());
  /**
   * Yields a signal, not a list, so `juniors` calls twice: once for the source that fits `kind`
   * and once for its members.
   */
  private readonly source = computed(() => {
    const { imMemberService } = this;
    if (this.kind() === 'add') return imMemberService.getAddMemberListByID(this.roomID());
    return this.kind() === 'remove' ? imMemberService.getDelMemberListByID(this.roomID()) : imMemberService.getImJuniors();
  });

  protected readonly close = leaving();
  protected readonly texts = computed(() => kinds[this.kind()]);
  /** Ticks stay with their member when the contacts come anew. */
  protected readonly juniors = computed(() =>
    (this.source()() as PickedMember[]).map((junior) =>
      junior.disabled ? junior : { ...junior, checked: this.ticked().has(junior.userID) },
    ),
  );
  /**
   * A disabled member keeps the `checked` it came with, so being checked is not enough to count as
   * chosen.
   */
  protected readonly chosen = computed(() => this.juniors().filter(({ checked, disabled }) => checked && !disabled));
  /**
   * `every` is true for an empty list; the test of the length keeps the box unticked when nobody
   * is there.
   */
  protected readonly isAllChecked = computed(() => this.juniors().length > 0 && this.juniors().every(({ checked }) => checked));

  protected handleSelectMember(userID: string): void {
    const ticked = new Set(this.ticked());
    // `delete` tells whether the ID was there. From {a, b}, a tap on b leaves {a}; a tap on c
    // deletes nothing and gives {a, b, c}.
    if (!ticked.delete(userID)) ticked.add(userID);
    this.ticked.set(ticked);
  }

  protected handleSelectAll(): void {
    // With some ticked, this ticks the rest too; it empties the set just when everybody is ticked.
    // IDs of disabled members get in as well, but `chosen` drops them.
    this.ticked.set(new Set(this.isAllChecked() ? [] : this.juniors().map(({ userID }) => userID)));
  }

  protected handleSubmit(): void {
    // The button is disabled while nobody is chosen, and the last branch counts on that when it
    // takes `userIDs[0]`.
    const chosen = this.chosen();
    const userIDs = chosen.map(({ userID }) => userID);
    // Made from the same array as `userIDs`, so the same index means the same member in both.
    const names = chosen.map(({ nickname }) => nickname);
    if (this.kind() === 'add') this.imService.sendAddUsers(this.roomID(), userIDs, names);
    else if (this.kind() === 'remove') this.imService.sendDelUsers(this.roomID(), userIDs, names);
    else if (userIDs.length > 1) this.imService.sendCreateGroup(chosen);
    else {
      // One person makes a private chat, whose room is the peer's userID: no group is created. The
      // window is dismissed here, before the chat is pushed.
      this.store.dispatch(AppActions.ModalDismiss());
      this.store.dispatch(AppActions.NavPush({ page: 'PrivateChatPage', param: { roomID: userIDs[0] } }));
    }
  }
}
