/*
 * Turns the agent and the juniors into at most two titled sections and draws each as a card of
 * rows, with its own `cc-more` to limit how many are drawn. Tapping a person dispatches a
 * navigation to the private chat with them. When neither section has anybody, a picture takes the
 * place of the list.
 */
import { SlicePipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { MoreComponent } from '../../../shared/components/more';
import { PersonComponent } from '../../../shared/components/person';
import type { ImMember } from '../../../store/im-member/actions';

/** Whom the member can write to: the agent above and the juniors below. */
@Component({
  selector: 'address-list',
  imports: [MoreComponent, PersonComponent, SlicePipe],
  template: `
    @for (section of sections(); track section.title) {
      <h2 class="s muted">{{ section.title }}</h2>
      <div class="card rows">
        @for (person of section.people | slice: 0 : more.drawn(); track person.userID) {
          <button class="link-row" type="button" (click)="toPage(person.userID)">
            <cc-person [picture]="person.avatar" />
            <span class="grow cut">{{ person.nickname }}</span>
            @if (person.userDesc && !section.above) {
              <span class="tag">{{ person.userDesc }}</span>
            }
          </button>
        }
        <cc-more #more [of]="section.people" />
      </div>
    } @empty {
      <img class="nobody late" src="assets/imgs/chat/no_chat_list.svg" alt="" />
    }
  `,
  styles: `
    :host {
      display: block;
      padding: 0 12px 12px;
    }
    h2 {
      margin: 0;
      padding: 12px 4px 8px;
      font-weight: 400;
    }
    .link-row {
      min-height: 60px;
    }
  `,
})
export class AddressListComponent {
  readonly contracts = input.required<{ agent?: ImMember; juniors: ImMember[] }>();
  private readonly store = inject(Store);

  /**
   * A section without people is dropped, so no title stands above an empty card: without an agent
   * but with three juniors, only '下级' remains. A missing agent becomes an empty list first, which
   * lets one filter serve both. `above` keeps the `userDesc` tag off the agent's row.
   */
  protected readonly sections = computed(() => {
    const { agent, juniors } = this.contracts();
    return [
      { title: '上级', above: true, people: agent ? [agent] : [] },
      { title: '下级', above: false, people: juniors },
    ].filter(({ people }) => people.length > 0);
  });

  /**
   * The person's `userID` doubles as the room id: PrivateChatPage looks up its contact by the
   * `roomID` it is given.
   */
  protected toPage(roomID: string): void {
    this.store.dispatch(AppActions.NavPush({ page: 'PrivateChatPage', param: { roomID } }));
  }
}
