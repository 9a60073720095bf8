/*
 * Shows one room as a strip with two buttons: the row itself, as wide as the strip, and the delete
 * button that scrolling brings in from the side. Id and type of the room go to ImService, which
 * answers with signals for the name, the last message and the time, and the template reads their
 * values. Opening and deleting are left to the parent through outputs.
 */
import { Component, ElementRef, afterNextRender, computed, inject, input, output, viewChild } from '@angular/core';
import { ImService } from '../../../im/im.service';
import { dragToScroll } from '../../../shared/components/drag-to-scroll';
import { PersonComponent } from '../../../shared/components/person';
import { chatTimeLabel } from '../../../store/im-message/chat-time-label';
import type { ListedRoom } from '../../../store/im-room/selectors';

/** One chat of the list. Pushed aside, it can be deleted. */
@Component({
  selector: 'room-item',
  imports: [PersonComponent],
  template: `
    <div #strip class="strip">
      <button class="room" type="button" (click)="chosen.emit()">
        <span class="picture">
          <cc-person [picture]="name().avatar" />
          @if (room().unread > 0) {
            <span class="badge">{{ room().unread > 99 ? '···' : room().unread }}</span>
          }
        </span>
        <span class="grow">
          <span class="row">
            <b class="grow cut">{{ name().name }}</b>
            <time class="s faint">{{ time() }}</time>
          </span>
          <span class="cut muted">{{ message()?.content }}</span>
        </span>
      </button>
      <!-- By keyboard, each row would stay pushed aside. -->
      <button class="delete" type="button" (click)="deleted.emit()" (blur)="strip.scrollTo({ left: 0 })">删除</button>
    </div>
  `,
  styles: `
    .strip {
      scroll-snap-type: x mandatory;
    }
    .room,
    .delete {
      flex: none;
      min-height: 68px;
    }
    .room {
      display: flex;
      align-items: center;
      gap: 12px;
      width: 100%;
      padding: 0 16px;
      text-align: left;
      scroll-snap-align: start;
    }
    .picture {
      position: relative;
    }
    .badge {
      position: absolute;
      top: -6px;
      right: -6px;
      font-family: Arial, sans-serif;
    }
    b {
      font-size: 16px;
      font-weight: 600;
    }
    .muted {
      display: block;
    }
    .delete {
      width: 80px;
      color: #fff;
      background: var(--brand);
      scroll-snap-align: end;
    }
  `,
})
export class RoomItemComponent {
  readonly room = input.required<ListedRoom>();
  readonly chosen = output();
  /**
   * Emitted on the tap itself, without a question in between; a parent that wants one has to ask
   * it.
   */
  readonly deleted = output();

  private readonly imService = inject(ImService);
  private readonly strip = viewChild.required<ElementRef<HTMLElement>>('strip');
  /**
   * Id and type are computed apart from the room, so that a new room object with the same two
   * values stops here. When `unread` goes from 3 to 4, the service is not asked for its signals
   * again.
   */
  private readonly id = computed(() => this.room().id);
  private readonly type = computed(() => this.room().type);
  /**
   * Holds the signal that the service returns, not the name. `name` therefore needs two calls: the
   * first picks the signal for this room, the second reads it and follows its changes. `message`
   * and `time` work the same way.
   */
  private readonly roomName$ = computed(() => this.imService.getImRoomName({ id: this.id(), type: this.type() }));
  private readonly message$ = computed(() => this.imService.getMessageByRoomID(this.id()));
  private readonly showTime$ = computed(() => this.imService.getImRoomTime(this.id()));

  protected readonly name = computed(() => this.roomName$()());
  protected readonly message = computed(() => this.message$()());
  /**
   * A missing time, or 0, gives an empty label. `chatTimeLabel` runs inside the computed, so a
   * signal it reads also counts as a dependency and can renew the label while the room's time
   * stays the same.
   */
  protected readonly time = computed(() => {
    const time = this.showTime$()();
    return time ? chatTimeLabel(time) : '';
  });

  /**
   * A required view query throws when it is read before the view exists, so the strip is fetched
   * after the first render.
   */
  constructor() {
    afterNextRender(() => dragToScroll(this.strip().nativeElement));
  }
}
