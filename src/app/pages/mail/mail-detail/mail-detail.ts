import { ChangeDetectionStrategy, Component, OnInit, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { sameCode } from '../../../core/helpers/numbers';
import { keepLastLook } from '../../../core/nav/page-life';
import { ViewProvider } from '../../../core/view.provider';
import { MailRecipientType } from '../../../services/box.provider';
import { IconComponent } from '../../../shared/components/icon';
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
  imports: [IconComponent, PageComponent, TextareaDirective],
  templateUrl: './mail-detail.html',
  styleUrl: './mail-detail.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MailDetailPage implements OnInit {
  /** Both are texts when the page is opened by its address. */
  readonly boxID = input<string | number>('');
  readonly segment = input<string | number>(1);

  private readonly store = inject(Store);
  private readonly view = inject(ViewProvider);
  protected readonly detail = this.store.selectSignal(getMailDetailState);
  protected readonly title = computed(() => titles[this.detail().segment ?? 0] ?? '');
  protected readonly kind = computed(() => kinds[this.detail().box?.boxType ?? -1]);
  /** Until the page's own mail has arrived, the one before is shown: that one is not deleted from here. */
  protected readonly isOwn = computed(() => {
    const { segment, box } = this.detail();
    return segment === Number(this.segment()) && sameCode(box?.boxID, this.boxID());
  });

  constructor() {
    keepLastLook();
  }

  ngOnInit(): void {
    this.store.dispatch(MailDetailActions.Load({ boxID: this.boxID(), segment: Number(this.segment()) }));
  }

  protected handelDeleteBox(): void {
    void this.view.createConfirm('确认', '确认要删除吗?', () => {
      if (this.isOwn()) this.store.dispatch(MailDetailActions.DeleteBox());
    });
  }
}
