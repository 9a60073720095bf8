import { ChangeDetectionStrategy, Component, inject, linkedSignal } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageComponent } from '../../../shared/components/page';
import { TextFieldComponent } from '../../../shared/components/text-field';
import { getUserInfoNickname } from '../../../store/selectors';
import { UserInfoActions } from '../../../store/user-info/actions';

@Component({
  selector: 'page-nickname',
  imports: [PageComponent, TextFieldComponent],
  template: `
    <cc-page title="修改昵称">
      <form class="stack" (submit)="$event.preventDefault(); updateNickname()">
        <div class="card rows"><cc-text-field label="修改昵称：" autocomplete="nickname" [(value)]="nickname" /></div>
        <button class="btn wide">确定</button>
      </form>
    </cc-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NicknamePage {
  private readonly store = inject(Store);
  /** What is typed, until the stored one changes. */
  protected readonly nickname = linkedSignal(this.store.selectSignal(getUserInfoNickname));

  /** Whether it will do is for the server to say. */
  protected updateNickname(): void {
    this.store.dispatch(UserInfoActions.UpdateNickname(this.nickname()));
  }
}
