import { afterNextRender, ChangeDetectionStrategy, Component, inject, Injector, input, output } from '@angular/core';
import type { Segment } from '../../store/master/option-tables';

/** A bar of segments, with the marks of unread chats. */
@Component({
  selector: 'cc-tab-status',
  template: `
    @if (segments().length) {
      <div class="segments strip menu_box" role="tablist" [class.single]="segments().length === 1">
        @for (segment of segments(); track segment.code) {
          <button type="button" role="tab" [attr.aria-selected]="segment.code === type()" #tab (click)="choose(segment.code, tab)">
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
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TabStatusComponent {
  readonly segments = input<readonly Segment[]>([]);
  readonly type = input<number>();
  readonly unreadCount = input<number>();
  readonly unreadTotal = input<number>();
  // The name that its holders use; a native change event never leaves the buttons.
  readonly change = output<number>();

  private readonly injector = inject(Injector);

  protected choose(code: number, tab: HTMLElement): void {
    if (code === this.type()) return;
    this.change.emit(code);
    // The chosen one is wider, and may have stood half outside a narrow screen.
    afterNextRender(() => tab.scrollIntoView?.({ block: 'nearest', inline: 'nearest' }), { injector: this.injector });
  }
}
