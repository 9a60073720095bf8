/*
 * Edits the nickname, starting from the stored one, and sends it to the store on submit. Until the
 * user is known a loading state takes the place of the form, so nobody edits an empty name by
 * mistake. The submit event's default is prevented, as the browser would otherwise reload the
 * page.
 */
import { Component, inject, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { TextFieldComponent } from '../../../shared/components/text-field';
import { getUserInfoNickname } from '../../../store/selectors';
import { UserInfoActions } from '../../../store/user-info/actions';
import { knownUser } from '../../../store/user-info/known-user';

@Component({
  selector: 'page-nickname',
  imports: [LoadStateComponent, PageComponent, TextFieldComponent],
  template: `
    <cc-page title="修改昵称">
      @if (known()) {
        <form class="stack" (submit)="$event.preventDefault(); updateNickname()">
          <div class="card rows"><cc-text-field label="修改昵称：" autocomplete="nickname" [(value)]="nickname" /></div>
          <button class="btn wide">确定</button>
        </form>
      } @else {
        <cc-load-state of="userInfo" />
      }
    </cc-page>
  `,
})
export class NicknamePage {
  private readonly store = inject(Store);
  /**
   * Undefined until the first emission, which the template treats like false.
   */
  protected readonly known = toSignal(knownUser());
  /** What is typed, until the stored one changes. */
  protected readonly nickname = linkedSignal(this.store.selectSignal(getUserInfoNickname));

  /** Whether it will do is for the server to say. */
  protected updateNickname(): void {
    // Typing leaves the store untouched. If A is stored and B typed, B is sent; should the stored
    // name then become C, the field shows C.
    this.store.dispatch(UserInfoActions.UpdateNickname(this.nickname()));
  }
}
