import { Component, OnInit, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { sameCode } from '../../../core/helpers/numbers';
import { keepLastLook } from '../../../core/nav/page-life';
import { ViewProvider } from '../../../core/view.provider';
import { MailRecipientType } from '../../../services/mail-recipient';
import { IconComponent } from '../../../shared/components/icon';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { TextareaDirective } from '../../../shared/directives/textarea';
import { MailDetailActions } from '../../../store/mail-detail/actions';
import { getMailDetailState } from '../../../store/selectors';

const kinds: Partial<Record<number, string>> = {
  [MailRecipientType.SERVICE]: '客服',
  [MailRecipientType.AGENT]: '上级',
  [MailRecipientType.JUNIOR]: '下级',
};
const titles: Partial<Record<number, string>> = { 1: '收件信息', 2: '发件信息' };

@Component({
  selector: 'page-mail-detail',
  imports: [IconComponent, LoadStateComponent, PageComponent, TextareaDirective],
  templateUrl: './mail-detail.html',
  styleUrl: './mail-detail.scss',
})
export class MailDetailPage implements OnInit {
  /** Both are texts when the page is opened by its address. */
  readonly boxID = input<string | number>('');
  readonly segment = input<string | number>(1);

  private readonly store = inject(Store);
  private readonly view = inject(ViewProvider);
  private readonly detail = this.store.selectSignal(getMailDetailState);
  /** Until the page's own mail has arrived, the slice holds the one before: that one is neither shown nor deleted here. */
  protected readonly mail = computed(() => {
    const { segment, box } = this.detail();
    return segment === Number(this.segment()) && sameCode(box?.boxID, this.boxID()) ? box : null;
  });
  protected readonly title = computed(() => (this.mail() && titles[this.detail().segment ?? 0]) ?? '');
  protected readonly party = computed(() => (this.detail().segment === 1 ? '发送者:' : '发送至:'));
  protected readonly kind = computed(() => kinds[this.mail()?.boxType ?? -1]);

  constructor() {
    keepLastLook();
  }

  ngOnInit(): void {
    this.store.dispatch(MailDetailActions.Load({ boxID: this.boxID(), segment: Number(this.segment()) }));
  }

  protected handelDeleteBox(): void {
    void this.view.createConfirm('确认', '确认要删除吗?', () => {
      if (this.mail()) this.store.dispatch(MailDetailActions.DeleteBox());
    });
  }
}
