/*
 * Takes a bank transfer from the form to a finished order. A passed check opens a pop-up, and the
 * request's order is kept in the state. Reporting it as paid and cancelling it are two requests
 * with the same handling of failures, which remembers an order whose answer got lost. Another
 * request looks into the deposit records to see whether an order has been handled already.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { wasAnswered } from '../../core/api-response';
import { AppActions, showError, showSuccess } from '../../core/app-actions';
import { ViewProvider } from '../../core/view.provider';
import { DwProvider, dwRecordsShape } from '../../services/dw.provider';
import { PayProvider } from '../../services/pay.provider';
import { depositRequest } from '../deposit/deposit-request';
import { depositsAround, isHandled } from '../deposit/order-records';
import { follow } from '../follow';
import { formCheck } from '../form';
import { PayQrTransferActions } from '../pay-qr-transfer/actions';
import { change, read, unnoticed } from '../request';
import { getPayTransferState } from '../slices';
import { PayTransferActions, PayTransferResult } from './actions';
import type { PayTransferState } from './reducer';

/** Both pages with an order serve themselves of the same two requests. */
const pagesLeft = [PayTransferActions.RevertPage, PayQrTransferActions.RevertPage];

@Injectable()
export class PayTransferEffects {
  private readonly payProvider = inject(PayProvider);
  private readonly dw = inject(DwProvider);
  private readonly store = inject(Store);
  private readonly form = this.store.selectSignal(getPayTransferState);
  private readonly view = inject(ViewProvider);

  /** An order whose answer got lost may have been handled: refused the second time, it offers the way out. */
  private unanswered: string | number | null = null;
  /**
   * Shared by submitOrder$ and cancelOrder$. Say order 12 gets no answer: `failed` notes 12. If 12
   * is then refused, it was perhaps handled the first time, so `refused` also asks whether to
   * leave. A refusal of any other order only shows its message.
   */
  private readonly handling = {
    ends: pagesLeft,
    failed: (error: unknown, order: string | number) => {
      // An error that came as an answer proves that the server was reached, so only the others
      // leave the order in doubt.
      if (!wasAnswered(error)) this.unanswered = order;
      return AppActions.HandleError(error);
    },
    refused: (message: string, order: string | number) => {
      // Dispatched by hand, because the member may confirm long after this handler has returned
      // its actions.
      const leave = () => this.store.dispatch(AppActions.NavPop());
      // The comparison is strict, so 12 and '12' are different orders; the initial null matches
      // none. The dialog isn't waited for, and the actions below go out at once.
      if (order === this.unanswered) void this.view.createConfirm('确认', '上次提交没有收到结果，可能已经成功。要离开此页吗?', leave);
      return [showError(message), PayTransferActions.OrderRefused()];
    },
  } as const;

  /**
   * Only payType '13' needs a bank: with the initial '5' a bankCode of null passes the first rule.
   * An amount that is null, an empty text or the number 0 counts as missing.
   */
  readonly checkSubmitPay$ = createEffect(
    formCheck<PayTransferState>({
      on: PayTransferActions.CheckSubmitPay,
      form: () => this.form(),
      rules: [
        [({ payType, bankCode }) => payType === '13' && !bankCode, '请选择银行！'],
        [({ remark }) => !remark, '请输入姓名！'],
        [({ requestAmount }) => !requestAmount, '请输入充值金额！'],
      ],
      // Once there is an order, a passed check does nothing, so the pop-up can't lead to a second
      // one.
      pass: () =>
        this.form().result
          ? AppActions.NoneAction(null)
          : AppActions.NavModal({
              page: 'PayTransferPopPage',
              param: { ranAmount: this.form().ranAmount, payTypeName: this.form().payTypeName },
              opts: { cssClass: 'notice-modal-home' },
            }),
    }),
  );

  readonly submitPay$ = createEffect(
    depositRequest(PayTransferActions, getPayTransferState, {
      // The bank goes along even where the check didn't ask for it, and may then be null.
      sends: ({ pfID, ranAmount: requestAmount, payType, remark, bankCode }) => ({ pfID, requestAmount, payType, remark, bankCode }),
      expects: 'record',
      done: (result: PayTransferResult) => PayTransferActions.SubmitPaySuccess(result),
      // A refusal becomes an action of its own; submitPayFail$ shows its message.
      refused: (message) => PayTransferActions.SubmitPayFail(message),
    }),
  );

  readonly submitPayFail$ = createEffect(follow(PayTransferActions.SubmitPayFail, ({ payload }) => showError(payload)));

  /**
   * The payload is the order's number alone, which both the call and the shared handling get.
   */
  readonly submitOrder$ = createEffect(
    change({
      on: PayTransferActions.SubmitOrder,
      call: (order) => this.payProvider.sumbitOrder(order),
      done: () => PayTransferActions.SubmitOrderSuccess(),
      ...this.handling,
    }),
  );

  /**
   * The message goes out before the page is left.
   */
  readonly submitOrderSuccess$ = createEffect(
    follow(PayTransferActions.SubmitOrderSuccess, () => [showSuccess('已支付订单提交成功！'), AppActions.NavPop()]),
  );

  /**
   * A refused cancelling may also mean that an earlier try succeeded, hence the same handling as
   * for reporting a payment.
   */
  readonly cancelOrder$ = createEffect(
    change({
      on: PayTransferActions.CancelOrder,
      call: (order) => this.payProvider.cancelOrder(order),
      done: () => PayTransferActions.CancelOrderSuccess(),
      ...this.handling,
    }),
  );

  readonly cancelOrderSuccess$ = createEffect(
    follow(PayTransferActions.CancelOrderSuccess, () => [showSuccess('该订单取消成功！'), AppActions.NavPop()]),
  );

  /**
   * The defaults of `unnoticed` are spread first, so the keys below win over them.
   */
  readonly checkOrder$ = createEffect(
    read({
      ...unnoticed,
      on: PayTransferActions.CheckOrder,
      ownPage: true,
      call: ({ payload }) => this.dw.getDWHist(depositsAround(payload)),
      expects: dwRecordsShape,
      // An order not found as handled changes nothing; the page can ask again with another
      // CheckOrder.
      done: (records, { payload }) => (isHandled(payload, records) ? PayTransferActions.OrderHandled() : AppActions.NoneAction(null)),
    }),
  );

  /**
   * Only tells of the copy; whoever dispatches the action does the copying.
   */
  readonly copy$ = createEffect(follow(PayTransferActions.Copy, () => showSuccess('已复制到剪贴板!')));
}
