import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PageComponent } from '../../../shared/components/page';
import { ChatFooterComponent } from '../parts/chat-footer';
import { ReceiptChatItemComponent, SendChatItemComponent } from '../parts/chat-items';
import { TalkingAreaComponent } from '../parts/talking-area';

/** The layout of a talk with customer service: nothing is behind it yet. */
@Component({
  selector: 'page-service-chat',
  imports: [ChatFooterComponent, PageComponent, ReceiptChatItemComponent, SendChatItemComponent, TalkingAreaComponent],
  template: `
    <cc-page [header]="false">
      <talking-area [times]="times" [letsGo]="false">
        <receipt-chat-item />
        <send-chat-item />
        <receipt-chat-item />
      </talking-area>
      <chat-footer foot />
    </cc-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ServiceChatPage {
  protected readonly times = { line: 0, keyboard: 400 };
}
