/*
 * Collects one condition for a junior's contract and sends it off as `CheckRule`. The contract
 * type picks an entry of `ruleKinds`, which decides whether threshold fields, a share slider or
 * two pay fields appear. Typed texts are kept as text by field name and the slider's choice in
 * units of the kind's scale; both become numbers, and the share a fraction, only on saving. The
 * limits come from the store, so they can change while the page is open.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { formatNumber, times } from '../../../core/helpers/numbers';
import { ConfirmFormComponent } from '../../../shared/components/confirm-form';
import { PageComponent, leaving } from '../../../shared/components/page';
import { SliderComponent } from '../../../shared/components/slider';
import { TextFieldComponent } from '../../../shared/components/text-field';
import { ContractActions } from '../../../store/contract/actions';
import { getContractContractSummary, getContractMaxRatioByScale, getContractRatioRange, getContractState } from '../../../store/selectors';
import { ruleKinds } from './rule-kinds';

/** One more condition of the contract with a junior. */
@Component({
  selector: 'contract-rule-page',
  imports: [ConfirmFormComponent, PageComponent, SliderComponent, TextFieldComponent],
  template: `
    <cc-page [title]="title()" back="close">
      @if (kind(); as kind) {
        <div class="stack">
          <div class="muted">下级：{{ userName() }}</div>
          <cc-confirm-form submit="保&nbsp;&nbsp;存" (confirm)="handleAddRule()">
            @for (field of kind.fields; track field[2]) {
              <cc-text-field
                inline
                keyboard="signed"
                [label]="field[0]"
                [hint]="field[1]"
                [value]="typed()[field[2]]"
                (valueChange)="type(field[2], $event)"
              />
            }
            @if (kind.share; as share) {
              <div class="field">
                <span class="label">{{ share.label }}</span>
                <cc-slider
                  class="grow"
                  [name]="share.label"
                  [text]="shown()"
                  [max]="most()"
                  [step]="share.step"
                  [value]="position()"
                  (changeValue)="chosen.set($event)"
                />
              </div>
            }
            @if (kind.pay) {
              @for (field of payFields; track field.name) {
                <cc-text-field
                  inline
                  keyboard="decimal"
                  [accepts]="twoDecimals"
                  [label]="field.label"
                  [hint]="field.hint"
                  [value]="pay()[field.name]"
                  (valueChange)="type(field.name, $event)"
                />
              }
              <p class="muted">注意：输入工资待遇不可高于您的工资待遇{{ summary()?.ratio }}元</p>
            }
          </cc-confirm-form>
        </div>
      }
    </cc-page>
  `,
  styles: `
    p {
      margin: 0;
      padding: 14px 0;
    }
  `,
})
export class ContractRulePage {
  private readonly store = inject(Store);
  protected readonly close = leaving();

  readonly userName = input('');
  readonly contractID = input<string | number | null>(null);
  /** The open contract page's, where the address doesn't tell. */
  readonly contractType = input<string | number | null>(null);

  private readonly contract = this.store.selectSignal(getContractState);
  private readonly range = this.store.selectSignal(getContractRatioRange);
  protected readonly summary = this.store.selectSignal(getContractContractSummary);
  /**
   * `??` lets the store answer only where the input is null or undefined. `Number` makes '7' from
   * an address and 7 find the same entry; a code without one leaves the kind undefined, and
   * `ngOnInit` closes the page.
   */
  protected readonly kind = computed(() => ruleKinds[Number(this.contractType() ?? this.contract().contractType)]);
  /** The contract may have been signed elsewhere since: then a refusal has brought the row anew. */
  private readonly signed = computed(() => {
    // A row that is found wins even if its `contractID` is empty, since it is newer than the
    // input. The input counts only while the junior isn't in the list.
    const row = this.contract().contract.result.find(({ userName }) => userName === this.userName());
    return row ? row.contractID : this.contractID();
  });
  /**
   * With a contract ID a condition is added to it (添加), without one the first is set (设定).
   */
  protected readonly title = computed(() => (this.kind() ? (this.signed() ? '添加' : '设定') + this.kind().title : ''));

  protected readonly typed = signal<Record<string, string>>({});
  /**
   * Typed texts lie over the kind's defaults. Once a field has been touched its own text counts,
   * so emptying it doesn't bring the default back.
   */
  protected readonly pay = computed((): Record<string, string> => ({ ...this.kind()?.pay, ...this.typed() }));
  /**
   * The names must match the keys of the kind's `pay`, as they look up the defaults and file what
   * is typed.
   */
  protected readonly payFields = [
    { name: 'maxAmount', label: '工资基数:', hint: '请输入工资基数' },
    { name: 'bonusAmount', label: '工资待遇(元):', hint: '请输入工资待遇' },
  ];
  /**
   * Also matches what stands there halfway through typing: '12.' passes, and `Number` reads it as
   * 12. '-1' and '0.125' don't match.
   */
  protected readonly twoDecimals = /^(\d+(\.\d{0,2})?)?$/;

  /** In the units of the kind's scale. */
  protected readonly chosen = signal(0);
  protected readonly most = computed(() => {
    // Holds only for kinds with a share; being lazy, it isn't worked out for the pay kinds. For
    // 'own', a ratio of 0.015 at scale 10000 allows 150 units. For 'whole', 0.357 at scale 100
    // allows 35, the rest being cut off.
    const { scale, most } = this.kind().share!;
    if (most === 'whole') return this.store.selectSignal(getContractMaxRatioByScale(scale))();
    return times(most === 'own' ? this.summary()?.ratio : this.range().maxRatio, scale);
  });
  /**
   * The last step can overshoot: with 12 units and a step of 5 the slider reaches 15, and 12 is
   * taken. It also holds an earlier choice down when the limit falls.
   */
  protected readonly position = computed(() => Math.min(this.chosen(), this.most()));
  protected readonly shown = computed(() => {
    const { scale, decimals } = this.kind().share!;
    // The last step is the agent's whole share, which may have a decimal more.
    return `${formatNumber(times(this.position(), 100 / scale), decimals, 3)}%`;
  });

  ngOnInit(): void {
    // An address names no junior whose contract it could be.
    if (!this.userName() || !this.kind()) this.close();
  }

  protected type(field: string, text: string): void {
    this.typed.update((typed) => ({ ...typed, [field]: text }));
  }

  protected handleAddRule(): void {
    // Builds one of two rules. A share goes out as a fraction without a `bonusType`, 75 units at
    // scale 10000 being 0.0075; pay goes out as an amount with `bonusType` 1. Position and
    // contract ID are read at this moment, so a second save after a refusal uses the new ones.
    const { fields, share } = this.kind();
    const junior = { userName: this.userName(), contractID: this.signed() };
    const thresholds = Object.fromEntries((fields ?? []).map(([, , field]) => [field, this.number(field)]));
    const rule = share
      ? { ...thresholds, bonusAmount: times(this.position(), 1 / share.scale) }
      : { maxAmount: Number(this.pay()['maxAmount']), bonusType: 1, bonusAmount: Number(this.pay()['bonusAmount']) };
    this.store.dispatch(ContractActions.CheckRule({ ...junior, ...rule }));
  }

  /** An emptied field has no value. */
  private number(field: string): number | undefined {
    // The test is on the text, so a typed '0' is kept as the number 0 and only an emptied or
    // untouched field gives undefined.
    const text = this.typed()[field];
    return text ? Number(text) : undefined;
  }
}
