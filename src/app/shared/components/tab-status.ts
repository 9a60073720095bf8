import { Component, ElementRef, afterRenderEffect, input, output, viewChild } from '@angular/core';
import type { Segment } from '../../store/master/option-tables';

/** A bar of segments, with the marks of unread chats. */
@Component({
  selector: 'cc-tab-status',
  template: `
    @if (segments().length) {
      <div #strip class="segments strip menu_box" role="tablist" [class.single]="segments().length === 1">
        @for (segment of segments(); track segment.code) {
          <button type="button" role="tab" [attr.aria-selected]="segment.code === type()" (click)="choose(segment.code)">
            {{ segment.displayName }}
            @if (segment.displayName === '聊天' && (unreadCount() ?? 0) > 0) {
              <i class="dot"></i>
            }
            @if (segment.code === 1 && (unreadTotal() ?? 0) > 0) {
              <span class="badge" [class.grey]="type() !== 1">{{ unreadTotal()! > 99 ? '...' : unreadTotal() }}</span>
            }
          </button>
        }
      </div>
    }
  `,
  styleUrl: './tab-status.scss',
})
export class TabStatusComponent {
  readonly segments = input<readonly Segment[]>([]);
  readonly type = input<number>();
  readonly unreadCount = input<number>();
  readonly unreadTotal = input<number>();
  // The name that its holders use; a native change event never leaves the buttons.
  readonly change = output<number>();

  private readonly strip = viewChild<ElementRef<HTMLElement>>('strip');

  constructor() {
    // On a narrow screen the chosen one may stand half outside, also when a swipe has led there.
    afterRenderEffect(() => {
      this.type();
      const strip = this.strip()?.nativeElement;
      const tab = strip?.querySelector('[aria-selected=true]');
      if (!strip || !tab) return;
      const [room, place] = [strip.getBoundingClientRect(), tab.getBoundingClientRect()];
      strip.scrollLeft += Math.max(place.right - room.right, 0) + Math.min(place.left - room.left, 0);
    });
  }

  protected choose(code: number): void {
    if (code !== this.type()) this.change.emit(code);
  }
}
