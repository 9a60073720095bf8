/*
 * Collects the data of a new card, whose kind may be a bank card, Alipay or a wallet. The form
 * lives in the store and not in the component: each field dispatches its change and the page reads
 * the result back through signals. The kind decides the wording, and the chosen province decides
 * the cities on offer. Entering and leaving the page are both announced to the store.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../../core/dispatches';
import { onPageRemoved } from '../../../core/nav/page-life';
import { ConfirmFormComponent } from '../../../shared/components/confirm-form';
import { CueBarComponent } from '../../../shared/components/cue-bar';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { SelectComponent } from '../../../shared/components/select';
import { SelectFieldComponent } from '../../../shared/components/select-field';
import { TextFieldComponent } from '../../../shared/components/text-field';
import { AddCardActions } from '../../../store/add-card/actions';
import {
  CardKind,
  getAddCardKind,
  getAddCardState,
  getMasterBankOptions,
  getUserInfoBankAccountName,
  isUserKnown,
} from '../../../store/selectors';
import { provinceTable } from './province-table';

/**
 * Name and value are the same, so the store holds the province by its name and the city lookup can
 * compare names directly.
 */
const toOption = ({ name }: { name: string }) => ({ name, value: name });

/** What each kind calls its number. */
const numberTexts = {
  [CardKind.BANK]: { label: '银行卡号', hint: '请输入银行卡号', again: '确认卡号', againHint: '请再次输入银行卡号' },
  [CardKind.ALIPAY]: { label: '支付宝账号', hint: '请输入6~20位', again: '确认账号', againHint: '请再次输入支付宝账号' },
  [CardKind.WALLET]: { label: '钱包地址', hint: '请输入钱包地址', again: '确认地址', againHint: '请再次输入钱包地址' },
};

@Component({
  selector: 'page-add-card',
  imports: [
    ConfirmFormComponent,
    CueBarComponent,
    LoadStateComponent,
    PageComponent,
    SelectComponent,
    SelectFieldComponent,
    TextFieldComponent,
  ],
  templateUrl: './add-card.html',
  styles: ':host { --label: 84px; }',
})
export class AddCardPage {
  private readonly store = inject(Store);
  protected readonly form = this.store.selectSignal(getAddCardState);
  /** The card gets the holder's name: a form that was opened by its address has to wait for it. */
  protected readonly known = this.store.selectSignal(isUserKnown);
  protected readonly accountName = this.store.selectSignal(getUserInfoBankAccountName);
  protected readonly banks = this.store.selectSignal(getMasterBankOptions);
  /**
   * The kind comes from the store, so the wording follows it if it changes while the page is open.
   */
  private readonly kind = this.store.selectSignal(getAddCardKind);

  protected readonly ofBank = computed(() => this.kind() === CardKind.BANK);
  /**
   * Each kind needs its entry in the table, or its labels would be missing. For ALIPAY the number
   * is labelled 支付宝账号, for WALLET 钱包地址.
   */
  protected readonly texts = computed(() => numberTexts[this.kind()]);
  protected readonly provinces = provinceTable.map(toOption);
  /**
   * Follows the province held in the form. As long as that matches no entry of the table, as
   * before a choice, the list is empty rather than an error.
   */
  protected readonly cities = computed(() => {
    const province = provinceTable.find(({ name }) => name === this.form().bankProvince);
    return (province?.cities ?? []).map(toOption);
  });

  protected readonly handelSelectBank = dispatches(AddCardActions.SelectBank);
  protected readonly handelSelectProvince = dispatches(AddCardActions.SelectProvince);
  protected readonly handelSelectCity = dispatches(AddCardActions.SelectCity);
  protected readonly handelChangeBankBranch = dispatches(AddCardActions.ChangeBankBranch);
  protected readonly handelChangeCardNO = dispatches(AddCardActions.ChangeCardNO);
  protected readonly handelChangeConformCardNO = dispatches(AddCardActions.ChangeConfirmCardNO);
  protected readonly handelChangeCashPwdAction = dispatches(AddCardActions.ChangeCashPwd);
  /**
   * Passes no fields along: what was typed has already reached the store through the change
   * handlers above.
   */
  protected readonly handelCreateCard = dispatches(AddCardActions.CheckAddCard);

  constructor() {
    this.store.dispatch(AddCardActions.EnterAddCardPage());
    // Counterpart of the enter action, tied to the removal of the page so that the store hears of
    // it however the page is left.
    onPageRemoved(() => this.store.dispatch(AddCardActions.LeaveAddCardPage()));
  }
}
