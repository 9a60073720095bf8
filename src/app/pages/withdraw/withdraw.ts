/*
 * Connects the withdrawal form with the store, which holds its state: the template reads signals,
 * and input goes back as actions. The page keeps no copy of what is typed. It asks for the data on
 * creation and resets the form when it is removed.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../core/dispatches';
import { times } from '../../core/helpers/numbers';
import { onPageRemoved, renewCounts } from '../../core/nav/page-life';
import { BalanceComponent } from '../../shared/components/balance';
import { ConfirmFormComponent } from '../../shared/components/confirm-form';
import { CueBarComponent } from '../../shared/components/cue-bar';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { SelectFieldComponent } from '../../shared/components/select-field';
import { TextFieldComponent } from '../../shared/components/text-field';
import { MoneyPipe } from '../../shared/pipes/money';
import { getUserInfoState, getWithdrawCardOptions, getWithdrawIsCoin, getWithdrawState } from '../../store/selectors';
import { WithdrawActions } from '../../store/withdraw/actions';

@Component({
  selector: 'page-withdraw',
  imports: [
    BalanceComponent,
    ConfirmFormComponent,
    CueBarComponent,
    LoadStateComponent,
    MoneyPipe,
    PageComponent,
    SelectFieldComponent,
    TextFieldComponent,
  ],
  templateUrl: './withdraw.html',
})
export class WithdrawPage {
  private readonly store = inject(Store);
  protected readonly form = this.store.selectSignal(getWithdrawState);
  protected readonly isCoin = this.store.selectSignal(getWithdrawIsCoin);
  protected readonly user = this.store.selectSignal(getUserInfoState);
  private readonly cards = this.store.selectSignal(getWithdrawCardOptions);
  /**
   * Joins name and card into one label, with nothing between them: "A" and "123" give "A123". The
   * value stays as it was.
   */
  protected readonly options = computed(() => this.cards().map(({ name, card, value }) => ({ name: name + card, value })));
  /** The member has bet enough to take everything out. */
  protected readonly free = computed(() => !(Number(this.user().actualWithdrawAmount ?? 0) < Number(this.user().balanceAmount)));
  /**
   * An imported function is out of a template's reach until a member holds it.
   */
  protected readonly times = times;

  /**
   * This and the next three turn an action creator into a handler that the template can call.
   */
  protected readonly handleSave = dispatches(WithdrawActions.CheckSave);
  protected readonly handleSelectCard = dispatches(WithdrawActions.SelectCardID);
  protected readonly handleChangeAmount = dispatches(WithdrawActions.ChangeAmount);
  protected readonly handleChangeCashPwd = dispatches(WithdrawActions.ChangeCashPwd);

  constructor() {
    this.store.dispatch(WithdrawActions.Load());
    // Otherwise the card, amount and password entered would still be in the store at the next
    // visit.
    onPageRemoved(() => this.store.dispatch(WithdrawActions.Reset()));
    // Renews through LoadConfig rather than Load, which is dispatched once, on creation.
    renewCounts(dispatches(WithdrawActions.LoadConfig));
  }
}
