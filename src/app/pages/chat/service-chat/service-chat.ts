import { Component, signal } from '@angular/core';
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
      <talking-area [times]="times" [letsGo]="false" (keyboardHeight)="beneath.set($event)">
        <receipt-chat-item />
        <send-chat-item />
        <receipt-chat-item />
      </talking-area>
      <chat-footer foot [style.padding-bottom.px]="beneath()" />
    </cc-page>
  `,
  host: { '[style.bottom.px]': '-beneath()' },
})
export class ServiceChatPage {
  /** The footer reaches down behind the keyboard, and the page with it: the view above has become shorter by as much. */
  protected readonly beneath = signal(0);
  protected readonly times = { line: 0, keyboard: 400 };
}
