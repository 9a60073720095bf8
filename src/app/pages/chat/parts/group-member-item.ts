/*
 * Draws a checkbox row for each junior, up to the number that `cc-more` reports as drawn, and
 * emits the `userID` of the row that is tapped. A tap alone alters no tick: the row shows
 * `checked` as it comes in with `juniors`, so the parent has to answer with changed data.
 */
import { SlicePipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { CheckComponent } from '../../../shared/components/check';
import { MoreComponent } from '../../../shared/components/more';
import { PersonComponent } from '../../../shared/components/person';
import type { PickedMember } from '../../../store/im-group-user/selectors';

/** Juniors to choose from. The page keeps what is ticked. */
@Component({
  selector: 'group-member-item',
  imports: [CheckComponent, MoreComponent, PersonComponent, SlicePipe],
  template: `
    @for (junior of juniors() | slice: 0 : more.drawn(); track junior.userID) {
      <button
        class="link-row"
        type="button"
        role="checkbox"
        [attr.aria-checked]="!!junior.checked"
        [disabled]="!!junior.disabled"
        (click)="selectMember.emit(junior.userID)"
      >
        <cc-check [on]="!!junior.checked" />
        <cc-person [picture]="junior.avatar" standIn="" />
        <span class="cut">{{ junior.nickname }}</span>
        @if (junior.userDesc) {
          <span class="tag">{{ junior.userDesc }}</span>
        }
      </button>
    }
    <cc-more #more [of]="juniors()" />
  `,
  styles: `
    :host {
      display: block;
    }
    .link-row {
      min-height: 60px;
    }
    :disabled {
      opacity: 0.45;
    }
  `,
})
export class GroupMemberItemComponent {
  readonly juniors = input<readonly PickedMember[]>([]);
  /**
   * Fires for ticking and unticking alike, so the listener must work out the new state itself. A
   * row with `disabled` set emits nothing, as a disabled button gets no click.
   */
  readonly selectMember = output<string>();
}
