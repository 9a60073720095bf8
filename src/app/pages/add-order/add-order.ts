/*
 * Runs the chase page, which puts a header, plan tabs, count fields, issue rows and a footer
 * around one slice of the store. Selectors bring the state in as signals, and changes go out as
 * actions through send. From ngOnInit on the cart is watched, and each new state of it asks for
 * the issues of the lottery again. When the page is removed, this watching has to end before the
 * cart may be emptied.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { Action, Store } from '@ngrx/store';
import { Subscription } from 'rxjs';
import { hexToStr } from '../../core/helpers/text';
import { onPageRemoved } from '../../core/nav/page-life';
import type { AddInfo } from '../../services/order.provider';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { TabStatusComponent } from '../../shared/components/tab-status';
import { AddOrderPlanType, AddOrdersActions } from '../../store/add-orders/actions';
import { OrderRequestActions } from '../../store/order-requests/actions';
import * as selectors from '../../store/selectors';
import { AddOrderFooterComponent } from './add-order-footer';
import { AddOrderHeaderComponent } from './add-order-header';
import { AddOrderListItemComponent } from './add-order-list-item';
import { CountFieldComponent } from './count-field';
import { planForms } from './plan-forms';

/** The cart's orders, repeated over the next issues. */
@Component({
  selector: 'page-add-order',
  imports: [
    AddOrderFooterComponent,
    AddOrderHeaderComponent,
    AddOrderListItemComponent,
    CountFieldComponent,
    LoadStateComponent,
    PageComponent,
    TabStatusComponent,
  ],
  template: `
    <cc-page #frame title="追号" back="close">
      <add-order-header below [issueNO]="issueNO()" />
      <cc-tab-status
        below
        [segments]="segments()"
        [type]="chase().type"
        (change)="send(AddOrdersActions.ChangeType($event)); frame.content().scrollToTop()"
      />
      <div class="stack">
        <div class="card plan">
          @for (field of form(); track field) {
            <count-field
              [label]="field.label"
              [unit]="field.unit"
              [value]="field.value(chase())"
              (changeValue)="send(field.change($event))"
            />
          }
        </div>
        @if (plainID() && !chase().restIssueInfos.length) {
          <cc-load-state of="addOrders" />
        }
        @if (chase().issueInfos.length) {
          <div class="card rows">
            @for (row of chase().issueInfos; track row.issueNO) {
              <add-order-list-item
                [item]="row"
                (changeMultiCount)="send(AddOrdersActions.ChangeIssueMultiCount({ index: position(row), multiCount: $event }))"
                (toggleSelectIssue)="send(AddOrdersActions.ToggleSelectIssue(position(row)))"
              />
            }
          </div>
        }
      </div>
      <add-order-footer
        foot
        [isAllChecked]="isAllChecked()"
        [overType]="chase().overType"
        [totalBetAmount]="totalAmount()"
        [balanceAmount]="user().balanceAmount"
        [waits]="waits()"
        (toggleSelectAll)="send(AddOrdersActions.ToggleSelectAll())"
        (toggleOverType)="send(AddOrdersActions.ToggleOverType())"
        (createAddOrders)="send(AddOrdersActions.CheckCreate(plainID()))"
      />
    </cc-page>
  `,
  styles: `
    /* Two in a row, if all their digits have room there. */
    .plan {
      --gap: min(16px, 2.5vw);
      display: flex;
      flex-wrap: wrap;
      gap: 8px var(--gap);
      padding: 8px 12px;
    }
    count-field {
      flex: 1 1 calc(50% - var(--gap) / 2);
    }
  `,
})
export class AddOrderPage implements OnInit {
  /**
   * Hex text, as it comes in; whatever needs the ID itself reads the decoded plainID.
   */
  readonly lotteryID = input('');
  readonly lotteryGroupID = input('');
  /** The cart was made for this chase alone, and goes with it. */
  readonly reset = input(false);

  private readonly store = inject(Store);
  /**
   * A template reaches only members of its class, so the imported actions are repeated here for
   * it.
   */
  protected readonly AddOrdersActions = AddOrdersActions;
  protected readonly chase = this.store.selectSignal(selectors.getAddOrdersState);
  protected readonly segments = this.store.selectSignal(selectors.getAddOrdersSegments);
  protected readonly totalAmount = this.store.selectSignal(selectors.getAddOrdersTotalAmount);
  protected readonly isAllChecked = this.store.selectSignal(selectors.getAllIssuesChecked);
  protected readonly issueNO = this.store.selectSignal(selectors.getOrderIssueNO);
  /**
   * Its value is a function that is called with a lottery ID; a falsy result counts as no issue on
   * sale.
   */
  private readonly issueOnSale = this.store.selectSignal(selectors.getIssueOnSale);
  /** Until the issue is there that the chase begins with. */
  protected readonly waits = computed(() => !!this.plainID() && !this.issueOnSale()(this.plainID()));
  protected readonly user = this.store.selectSignal(selectors.getUserInfoState);
  /**
   * Follows the type in the store. Each plan has field objects of its own, and the template tracks
   * by them, so a change of plan builds new count fields and no half-typed text is carried over.
   */
  protected readonly form = computed(() => planForms[this.chase().type]);
  /**
   * The computed for waits stands above this field and may still use it, because its body runs
   * only when it is first read, after all fields are set.
   */
  protected readonly plainID = computed(() => hexToStr(this.lotteryID()));
  /**
   * Undefined until ngOnInit has run, which is why the removal callback uses the optional call.
   */
  private cart?: Subscription;

  constructor() {
    onPageRemoved(() => {
      // First of all: an emptied cart would ask for issues once more.
      this.cart?.unsubscribe();
      // An empty list takes the place of the orders in the cart. Without reset nothing is sent,
      // and a cart of one order still has one after the page has closed.
      if (this.reset()) this.send(OrderRequestActions.LoadSuccess([]));
    });
  }

  /**
   * This can't move to the constructor: the inputs are not set there yet, so plainID would be read
   * too early.
   */
  ngOnInit(): void {
    // The type in the store need not be among the segments on offer. Then no tab would match it,
    // so the plan falls back to SINGLE, and it does so before the first Load goes out.
    const isOffered = this.segments().some(({ code }) => code === this.chase().type);
    if (!isOffered) this.send(AddOrdersActions.ChangeType(AddOrderPlanType.SINGLE));
    // select emits the present state on subscribing and then each change, so the first Load is
    // sent right here. Without a lottery ID none is sent.
    this.cart = this.store
      .select(selectors.getOrderRequestsState)
      .subscribe(() => this.plainID() && this.send(AddOrdersActions.Load(this.plainID())));
  }

  /** Where it stands by now: a busy page draws late that an issue has closed. */
  protected position({ issueNO }: AddInfo): number {
    // If the page still shows 1, 2 and 3 while the store holds 2, 3 and 4, a press on issue 2
    // gives 0, not the 1 at which it was drawn. Issue 1 gives -1, so actions that take a position
    // must leave the rows alone for that value.
    return this.chase().issueInfos.findIndex((row) => row.issueNO === issueNO);
  }

  protected send(action: Action): void {
    this.store.dispatch(action);
  }
}
