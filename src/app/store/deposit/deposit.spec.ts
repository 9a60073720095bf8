import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import { PromptActions } from '../../core/app-actions';
import { strToHex } from '../../core/helpers/text';
import { UtilProvider } from '../../core/util.provider';
import { PayPageType, PayProvider, PayType } from '../../services/pay.provider';
import { PayQrActions } from '../pay-qr/actions';
import { PayQrEffects } from '../pay-qr/effects';
import { payQrReducer } from '../pay-qr/reducer';
import { getPayQrState } from '../slices';
import { readPayPageArg, writePayPageArg } from './pay-page-arg';

it('hands a method over as it came, and reads nothing but a method', () => {
  const method = { pfID: 7, payTypeCode: '2', pageType: PayPageType.QR, randomDecimal: 1, maxDepositFeeAmount: null } as PayType;
  const arg = readPayPageArg(writePayPageArg(method, { payTypeGroupID: 1, payTypeGroupName: '扫码', payTypes: [] }));
  expect(arg).toEqual({ pfID: 7, type: '2', randomDecimal: 1, maxFee: null, payTypeGroupName: '扫码' });
  // `[1]` holds plain values only, so isRecord has to refuse it; an object as a field's value is
  // refused too, though null may stand there, as maxFee shows above.
  for (const broken of [undefined, '', 'zz', strToHex('[1]'), strToHex('{"pfID":{}}'), strToHex('null')]) {
    expect(readPayPageArg(broken)).toBeNull();
  }
});

describe('a deposit', () => {
  const answers: Subject<object>[] = [];
  // push returns the new length, so length - 1 is the Subject just added: a second request gets a
  // second Subject.
  const deposit = vi.fn(() => answers[answers.push(new Subject()) - 1]);
  const toBrowser = vi.fn();
  let native: boolean;
  let store: Store;
  const seen: string[] = [];
  const form = () => store.selectSignal(getPayQrState)();

  beforeEach(() => {
    native = false;
    // Emptied in place, because the mock and the reducer below hold on to these very arrays.
    answers.length = seen.length = 0;
    vi.clearAllMocks();
    // isNative reads the variable when it is called, so a test may still switch `native` after the
    // store is set up.
    const util = { isNative: () => native, doCheckNetwork: () => true, startLoading: () => () => undefined, toBrowser };
    TestBed.configureTestingModule({
      providers: [
        provideStore({
          payQr: payQrReducer,
          // Serves as a listener: its state stays 0, and the texts go to `seen`.
          messages: (state = 0, action: Action & { payload?: { content: string } }) => {
            if (action.type === PromptActions.ShowMessage.type) seen.push(action.payload!.content);
            return state;
          },
        }),
        provideEffects(PayQrEffects),
        { provide: PayProvider, useValue: { deposit } },
        { provide: UtilProvider, useValue: util },
      ],
    });
    store = TestBed.inject(Store);
    // Load has to come first: the cents are drawn while the amount changes, and only if
    // randomDecimal is 1 by then.
    store.dispatch(PayQrActions.Load({ pfID: 'WX', type: '2', randomDecimal: 1 }));
    store.dispatch(PayQrActions.ChangeRequestAmount('100.5'));
  });

  const submit = (answer?: object) => {
    store.dispatch(PayQrActions.CheckSubmitPay());
    // Answers the latest request but leaves it open; a test that needs it finished completes the
    // Subject itself.
    if (answer) answers[answers.length - 1].next({ success: true, errorMessage: '', ...answer });
  };

  it('sends exactly the amount that is shown, and nothing more once it has its answer', () => {
    vi.useFakeTimers();
    const { ranAmount } = form();
    expect(ranAmount).toMatch(/^100\.\d\d$/);
    submit();
    // No order is stored yet and no success has begun the Impatience, so holding this tap back is
    // left to the shared request code.
    submit();
    expect(deposit.mock.calls).toEqual([[{ pfID: 'WX', requestAmount: ranAmount, payType: '2' }]]);
    answers[0].next({ success: true, items: 'weixin://pay' });
    answers[0].complete();
    // Long after the answer, too.
    vi.advanceTimersByTime(1000);
    // The stored qrUrl makes isOrdered true, which stops this tap however late it comes.
    submit();
    expect(deposit).toHaveBeenCalledTimes(1);
    expect(form().qrUrl).toBe('weixin://pay');
    vi.useRealTimers();
  });

  it('is opened once by who taps on while the browser opens, and again by who asks again', () => {
    vi.useFakeTimers();
    // Behind the browser the app isn't drawn.
    vi.spyOn(window, 'requestAnimationFrame').mockReturnValue(0);
    // In the installed app payUrl stays null, so isOrdered can't stop further taps here; that is
    // up to Impatience.
    native = true;
    submit({ items: 'redirect_qr&https://a' });
    answers[0].complete();
    for (let more = 0; more < 3; more++) {
      // Taps at 900, 1800 and 2700 ms after the answer are all held back, though after the last of
      // them a pause of 1100 ms is enough.
      vi.advanceTimersByTime(900);
      submit();
    }
    expect(deposit).toHaveBeenCalledTimes(1);
    vi.advanceTimersByTime(1100);
    submit();
    expect(deposit).toHaveBeenCalledTimes(2);
    vi.useRealTimers();
  });

  it('never shows its answer to the next visit', () => {
    submit();
    store.dispatch(PayQrActions.RevertPage());
    // Comes after RevertPage, which ends the request. If it still got through, its code would sit
    // in the emptied form, and Load, which keeps the rest of the slice, would not clear it.
    answers[0].next({ success: true, items: 'late' });
    expect(form().qrUrl).toBeNull();
  });

  // The columns after the name: installed app or not, the answer, the expected part of the slice,
  // the address given to the browser, and the messages. The first address contains `image_qr&`
  // itself, so the kind must be told by the start of the answer alone.
  it.each([
    ['an address', false, 'redirect_qr&https://a/image_qr&', { payUrl: 'https://a/image_qr&' }, undefined, []],
    ['an address, in the installed app', true, 'redirect_qr&https://a', { payUrl: null }, 'https://a', []],
    ['a picture', false, 'image_qr&https://a/b.png', { imageUrl: 'https://a/b.png' }, undefined, []],
    ['a script', false, 'redirect_qr&javascript:alert(1)', { payUrl: null }, undefined, ['获取数据失败,请稍后再试！']],
    ['nothing', false, '', { qrUrl: null }, undefined, ['获取二维码失败，请重试！']],
  ])('reads %s', (_, inApp, items, state, opened, messages) => {
    native = inApp;
    submit({ items });
    expect(form()).toMatchObject(state);
    // Undefined where the browser was not called, as the table has it.
    expect(toBrowser.mock.calls[0]?.[0]).toBe(opened);
    expect(seen).toEqual(messages);
  });
});
