/*
 * Draws the form of a message to several people, with their names as tags above the field. The
 * page's own header is switched off, so the card brings its own close button. Closing and adding
 * somebody become navigation actions for the store; the page injects nothing itself.
 */
import { Component } from '@angular/core';
import { AppActions } from '../../../core/app-actions';
import { dispatches } from '../../../core/dispatches';
import { IconComponent } from '../../../shared/components/icon';
import { PageComponent } from '../../../shared/components/page';

/** The layout of a message to many, with sample names: nothing is sent yet. */
@Component({
  selector: 'page-group-send-detail',
  imports: [IconComponent, PageComponent],
  template: `
    <cc-page [header]="false">
      <div class="stack">
        <div class="card">
          <button class="tap close" type="button" aria-label="关闭" (click)="close()">
            <img src="assets/imgs/chat/close.svg" alt="" />
          </button>
          <div class="row">
            <span class="grow">您将发送消息给5位下级</span>
            <button class="tap" type="button" aria-label="添加" (click)="handleAddUser()"><cc-icon name="personAdd" /></button>
          </div>
          <div class="chosen">
            @for (name of names; track name) {
              <span class="tag">{{ name }} x</span>
            }
          </div>
          <textarea placeholder="请输入群发内容"></textarea>
          <button class="btn wide" type="button">发送</button>
        </div>
      </div>
    </cc-page>
  `,
  styles: `
    .card {
      position: relative;
      display: flex;
      flex-direction: column;
      gap: 12px;
      min-height: calc(100vh - 24px);
      padding-top: 44px;
    }
    .close {
      position: absolute;
      top: 0;
      right: 0;
    }
    .row .tap {
      color: var(--brand-text);
    }
    .chosen {
      display: flex;
      flex-wrap: wrap;
      align-content: start;
      gap: 8px;
      height: 96px;
      padding: 8px;
      overflow-y: auto;
      border-radius: var(--r-s);
      background: var(--bg);
    }
    textarea {
      flex: 1;
    }
  `,
})
export class GroupSendDetailPage {
  /**
   * The template tracks the tags by their text, so the names have to differ from one another: a
   * name that stood here twice would give two tags the same key.
   */
  protected readonly names = ['xiaolin', 'wanfeng88', 'amei2020', 'laozhou', 'sunny7', 'haitang'];

  /**
   * The action creator is passed uncalled, as it needs no arguments. What comes back is the
   * function the close button calls.
   */
  protected readonly close = dispatches(AppActions.NavPop);
  /**
   * NavPush has to be told its page, so a function builds the action instead of the bare creator
   * being passed.
   */
  protected readonly handleAddUser = dispatches(() => AppActions.NavPush({ page: 'ChatLowerContactsPage' }));
}
