/*
 * Runs a contract page over the contract slice of the store. The page's own entry in the stack and
 * the type it was opened with select a kind, which supplies tabs, wording and figures. Data comes
 * back only through signals: the segment in the store decides which list `list` describes, and
 * with it the load name and the actions its controls send. Handlers keep nothing themselves, they
 * dispatch, and the signals follow. `ngOnInit` has to start the type's loading first, as the own
 * conditions and the lists wait for a game type.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { type Action, Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { SCROLL_TOP_EVENT } from '../../core/app-events';
import { DateUtil } from '../../core/helpers/date-util';
import { sameCode } from '../../core/helpers/numbers';
import { Loads } from '../../core/loads';
import { onPageRemoved, renewOnceOver } from '../../core/nav/page-life';
import { PageStack } from '../../core/nav/page-stack';
import { UtilProvider } from '../../core/util.provider';
import { DatePickerComponent } from '../../shared/components/date-picker';
import { FiguresComponent } from '../../shared/components/figures';
import { IconComponent } from '../../shared/components/icon';
import { InfiniteScrollComponent } from '../../shared/components/infinite-scroll';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { SearchInputComponent } from '../../shared/components/search-input';
import { SelectComponent } from '../../shared/components/select';
import { TabStatusComponent } from '../../shared/components/tab-status';
import { MoneyPipe } from '../../shared/pipes/money';
import { ContractActions } from '../../store/contract/actions';
import { contractHists } from '../../store/contract/reducer';
import { isOver } from '../../store/list-table';
import type { JuniorContract } from '../../services/contract.provider';
import { getContractGameTypes, getContractState, getMasterSalaryStatusOptions } from '../../store/selectors';
import { ContractJuniorComponent } from './contract-junior';
import { kindOf, number } from './kinds';
import { ruleKinds } from './rule/rule-kinds';

/**
 * Offered with segment 1 only; the history takes its options from `payStatus`.
 */
const signStatus = [
  { name: '全部', value: -1 },
  { name: '未签约', value: 0 },
  { name: '已签约', value: 1 },
];

/** The contracts of one type: the agent's own, those with the juniors, and what they have brought. */
@Component({
  selector: 'contract-page',
  imports: [
    ContractJuniorComponent,
    DatePickerComponent,
    FiguresComponent,
    IconComponent,
    InfiniteScrollComponent,
    LoadStateComponent,
    MoneyPipe,
    NgTemplateOutlet,
    PageComponent,
    SearchInputComponent,
    SelectComponent,
    TabStatusComponent,
  ],
  templateUrl: './contract-page.html',
  styleUrl: './contract-page.scss',
})
export class ContractPage implements OnInit {
  /** A text where the page was opened by its address. */
  readonly contractType = input<number | string>('');

  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);
  private readonly loads = inject(Loads);
  /**
   * Read once, at creation, so `kind` stays with this page's entry when a rule page opens on top
   * of it.
   */
  private readonly page = inject(PageStack).top;
  protected readonly contract = this.store.selectSignal(getContractState);
  private readonly types = this.store.selectSignal(getContractGameTypes);
  private readonly payStatus = this.store.selectSignal(getMasterSalaryStatusOptions);

  protected readonly kind = computed(() => kindOf(this.page!.page, this.contractType()));
  protected readonly actions = ContractActions;
  protected readonly same = sameCode;
  protected readonly number = number;

  protected readonly segment = computed(() => this.contract().segment);
  protected readonly summary = computed(() => this.contract().contractSummary);
  /**
   * As long as the store holds no game types, one option stands in, so the choice is never empty.
   */
  protected readonly gameTypes = computed(() => (this.types().length ? this.types() : [{ name: '彩票', value: 'LOTTERY' }]));
  /** The agent's own conditions are asked for by game type, which has to be there first. */
  protected readonly ownLoad = computed(() => (this.contract().myContract.gameType ? 'contract.myContract' : 'contract.gameTypes'));
  /** So are the lists, unless the server gave one without it. */
  protected readonly listLoad = computed(() => {
    // Tells which load the list's state is to be read from. With no game type chosen and the game
    // types not there, that is 'contract.gameTypes', since the list itself hasn't been asked for
    // and would have nothing to tell.
    const { name, state } = this.list();
    const list = this.loads.of(name);
    const typed = state.gameType || this.loads.of('contract.gameTypes').state() === 'there';
    return typed || list.running() || state.isLoad ? name : 'contract.gameTypes';
  });
  /**
   * Worked out anew when the segment turns to 2; the other segments get an empty list.
   */
  protected readonly halfMonths = computed(() => (this.segment() === 2 ? DateUtil.getDateRangeOptions() : []));

  /** The list on show with what its controls send. */
  protected readonly list = computed(() => {
    // Segment 1 shows the contracts, any other value the history. Both branches must keep the same
    // keys, as callers don't ask which list they hold. Mind the names: `AppendContractHist` goes
    // with 'contract.contract', and `AppendContractDetailHist` with 'contract.hist'.
    const { contract, hist } = this.contract();
    return this.segment() === 1
      ? {
          name: 'contract.contract',
          state: contract,
          statusOptions: signStatus,
          status: ContractActions.SelectContractListStatus,
          gameType: ContractActions.SelectContractContractGameType,
          userName: ContractActions.ChangeContractListUserName,
          search: ContractActions.SearchContractListUserName,
          next: ContractActions.AppendContractHist,
        }
      : {
          name: 'contract.hist',
          state: hist,
          statusOptions: this.payStatus(),
          status: ContractActions.UpdateStatusOptions,
          gameType: ContractActions.SelectContractHistGameType,
          userName: ContractActions.ChangeContractHistUserName,
          search: ContractActions.SearchContractHistUserName,
          next: ContractActions.AppendContractDetailHist,
        };
  });

  /**
   * The contract state lives in the store and outlasts this component, so the removal has to be
   * told by an action. The renewal is tied to segment 2: a history that is over while another
   * segment shows isn't loaded from here.
   */
  constructor() {
    onPageRemoved(() => this.store.dispatch(ContractActions.RevertPage()));
    renewOnceOver(
      () => this.segment() === 2 && isOver(contractHists, this.contract().hist),
      () => this.store.dispatch(ContractActions.LoadContractHist()),
    );
  }

  /**
   * `Object.hasOwn` takes only the table's own keys: 7 and '7' both pass, while a word like
   * 'constructor', which `in` would find on the prototype, ends in `LoadFailAndPop`.
   */
  ngOnInit(): void {
    const type = this.contractType();
    // An address may bring anything.
    this.store.dispatch(Object.hasOwn(ruleKinds, type) ? ContractActions.LoadContractGameType(type) : AppActions.LoadFailAndPop());
  }

  /** The sums of another filter stay until the new ones come, but don't pass for what couldn't be had. */
  protected outdated(): boolean {
    return this.loads.of(this.list().name).outdated();
  }

  /** Rows of another filter go at once: who has chosen other games would sign or pay by them. */
  protected own<T>(rows: T[], name = this.list().name): T[] {
    // The default name is worked out at each call, so it follows the segment; rows that belong to
    // another load need their name passed.
    return this.loads.of(name).former() ? [] : rows;
  }

  protected send(action: Action): void {
    this.store.dispatch(action);
  }

  /** Another list begins at its top. */
  protected handleChangeSegment(segment: number): void {
    // Scrolls before the dispatch, while `list().name` still goes by the segment being left. After
    // it, the same expression may name the other list.
    this.util.scrollToTop(SCROLL_TOP_EVENT, this.list().name);
    this.store.dispatch(ContractActions.ChangeSegment(segment));
  }

  protected pickMonth(month: string): void {
    this.store.dispatch(ContractActions.UpdateMonthDate(DateUtil.formatMonth(month)));
  }

  protected toRulePage({ userName, contractID }: JuniorContract): void {
    // Only kinds with `tellsType` add the type: from TimeSalaryPage with type 7 the param holds
    // `userName`, `contractID` and `contractType: 7`, from SalaryPage just the first two, as
    // spreading undefined adds no key. The rule page then takes the type from the store.
    const { rulePage: page, tellsType } = this.kind();
    const type = tellsType && { contractType: this.contractType() };
    this.store.dispatch(AppActions.NavModal({ page, param: { userName, contractID, ...type } }));
  }
}
