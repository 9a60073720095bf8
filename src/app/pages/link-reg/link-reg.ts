import { Component, OnInit, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../core/dispatches';
import { prepareRsa } from '../../core/helpers/rsa';
import { PageCode } from '../../core/nav/page-code';
import { EntranceComponent } from '../../shared/components/entrance';
import { EntranceFieldComponent } from '../../shared/components/entrance-field';
import { DebounceClickDirective } from '../../shared/directives/debounce-click';
import { LinkRegActions } from '../../store/link-reg/actions';
import { getLinkRegState } from '../../store/selectors';

/** Opened by the link of an agent, under whom the new member will stand. */
@Component({
  selector: 'page-link-reg',
  imports: [EntranceComponent, EntranceFieldComponent, DebounceClickDirective],
  templateUrl: './link-reg.html',
})
export class LinkRegPage implements OnInit {
  /** The agent's referral. */
  readonly id = input('');

  private readonly code = inject(PageCode);
  private readonly store = inject(Store);
  protected readonly form = this.store.selectSignal(getLinkRegState);

  protected readonly changeUsername = dispatches(LinkRegActions.ChangeUsername);
  protected readonly changePwd = dispatches(LinkRegActions.ChangePwd);
  protected readonly changeAgainPwd = dispatches(LinkRegActions.ChangeAgainPwd);
  protected readonly checkReg = dispatches(LinkRegActions.CheckReg);

  ngOnInit(): void {
    this.store.dispatch(LinkRegActions.LoadRefid(this.id()));
  }

  ionViewDidEnter(): void {
    // Should the app have to start anew for it, nobody could read that the registration has succeeded.
    prepareRsa();
    this.code.prepare('LoginPage');
  }
}
