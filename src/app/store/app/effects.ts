/*
 * Turns what goes wrong or is asked for in the store into something the member sees. HandleError
 * is sorted by failureOf into a more exact action, and a further effect gives that one its text or
 * leads to the login. Navigation and alert actions are handed on to AppEvents, UtilProvider and
 * ViewProvider. ShowMessageEffects stands apart and shows messages as toasts, keeping count of the
 * places that are taken on the screen.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ToastController } from '@ionic/angular/toast-controller';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { TimeoutError, filter, map, tap, throttleTime } from 'rxjs';
import { isLoggedOut } from '../../core/api-response';
import { AppActions, PromptActions, PromptMessage, showError, showPrompt } from '../../core/app-actions';
import { AppEvents, NAV_MODAL_EVENT, NAV_POP_EVENT, NAV_PUSH_EVENT, NAV_SET_PAGES_EVENT } from '../../core/app-events';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { follow, perform } from '../follow';

/** Failures become messages, and navigation requests become signals to the navigation service. */
@Injectable()
export class AppEffects {
  private readonly actions = inject(Actions);
  private readonly events = inject(AppEvents);
  private readonly util = inject(UtilProvider);
  private readonly view = inject(ViewProvider);

  /**
   * The first of two steps: the action returned here is picked up by one of the effects below,
   * which chooses the text.
   */
  readonly handelError$ = createEffect(follow(AppActions.HandleError, ({ payload }) => failureOf(payload)));

  /**
   * The filter stands before the throttle, so a request ignored on LinkRegPage doesn't start the
   * two seconds, and one that comes just after leaving that page still gets through. Of five
   * requests within two seconds the first passes and the other four are dropped.
   */
  readonly goLogin$ = createEffect(() =>
    this.actions.pipe(
      ofType(AppActions.GoLogin),
      // An old login that has expired keeps nobody from opening a new account.
      filter(() => this.util.page?.page !== 'LinkRegPage'),
      // When a session ends, all that a page has asked for fails: one return and one message are enough.
      throttleTime(2000),
      tap(() => {
        this.util.endLoading();
        this.util.goLogin();
      }),
      map(() => showPrompt('您的网络异常，已从服务器断开连接，请重新登录！')),
    ),
  );

  readonly showNoNetworkError$ = createEffect(follow(AppActions.ShowNoNetworkError, () => showError('已断开网络连接，请检查您的网络！')));

  readonly showTimeoutError$ = createEffect(follow(AppActions.ShowTimeoutError, () => showError('您的网络不太稳定，请切换路线试试！')));

  /**
   * The payload is the HTTP status, so a 503 ends in "(503)" and the member can quote it.
   */
  readonly showSystemError$ = createEffect(
    follow(AppActions.ShowSystemError, ({ payload }) => showError(`您的网络不稳定，请重试！(${payload})`)),
  );

  readonly showUnknownError$ = createEffect(follow(AppActions.ShowUnknownError, () => showError('未知错误,请联系客服！')));

  /**
   * The message comes first and the pop second. Without a page the condition fails as well, so the
   * pop is sent then too.
   */
  readonly loadFailAndPop$ = createEffect(
    follow(AppActions.LoadFailAndPop, ({ payload, page }) => {
      // An empty text is passed on as null.
      const message = showError(payload || null);
      // Below the main pages lies only the login page: a list that is refused must not throw a member out.
      return page?.page === 'TabsPage' ? message : [message, AppActions.NavPop(page)];
    }),
  );

  readonly navPush$ = createEffect(perform(AppActions.NavPush, ({ payload }) => this.events.publish(NAV_PUSH_EVENT, payload)));

  readonly navPop$ = createEffect(perform(AppActions.NavPop, ({ payload }) => this.events.publish(NAV_POP_EVENT, payload || undefined)));

  readonly modelCtrl$ = createEffect(perform(AppActions.NavModal, ({ payload }) => this.events.publish(NAV_MODAL_EVENT, payload)));

  readonly modelDismiss$ = createEffect(perform(AppActions.ModalDismiss, () => void this.util.dismissModal()));

  readonly setPage$ = createEffect(perform(AppActions.NavSetPages, ({ payload }) => this.events.publish(NAV_SET_PAGES_EVENT, payload)));

  readonly createAlert$ = createEffect(perform(AppActions.CreateAlert, ({ payload }) => void this.view.createAlert('提示', payload)));

  readonly createCustomAlert$ = createEffect(
    perform(AppActions.CreateCustomAlert, ({ payload }) => void this.view.createConfirmSetting('提示', payload.message, payload.okFun)),
  );
}

/**
 * Logs the error and names the action for it. An HTTP failure that isLoggedOut recognises leads to
 * the login, any other one to a message with its status. Whatever is neither a timeout nor an HTTP
 * response, such as a TypeError from a mapping function, counts as unknown.
 */
function failureOf(error: unknown) {
  console.error('An error occurred:', error);
  if (error instanceof TimeoutError) {
    console.error('Timeout Error:', error.message);
    return AppActions.ShowTimeoutError();
  }
  if (error instanceof HttpErrorResponse) {
    // Status 0 means that no response could be read, so there is no body from the server to log.
    if (error.status === 0) console.error('An error occurred:', error.message);
    else console.error(`Backend returned code ${error.status}, body was:`, error.error);
    return isLoggedOut(error) ? AppActions.GoLogin() : AppActions.ShowSystemError(error.status);
  }
  return AppActions.ShowUnknownError();
}

@Injectable()
export class ShowMessageEffects {
  private readonly toasts = inject(ToastController);
  /** Of two messages at once, both can be read; the same one twice takes one place. */
  private readonly shown = new Set<{ content: string; position: string; row: number }>();

  readonly shwoMessage$ = createEffect(perform(PromptActions.ShowMessage, ({ payload }) => void this.showMessage(payload)));

  /**
   * Finds a row for the message, takes it, and then creates the toast. The promise resolves once
   * the toast has been presented, not when it has gone.
   */
  async showMessage({ content, type, position: wanted }: PromptMessage): Promise<void> {
    const position = wanted ?? 'middle';
    // Rows are counted for each position by itself: a message at the top leaves the middle free.
    const shown = [...this.shown].filter((other) => other.position === position);
    const same = shown.find((other) => other.content === content);
    // The row of an equal message if there is one, else the lowest free one: with rows 0 and 2
    // taken it is 1. When all four are taken, a further message goes to row 0, over the one that
    // is there.
    const row = same?.row ?? [0, 1, 2, 3].find((free) => shown.every((other) => other.row !== free)) ?? 0;
    const place = { content, position, row };
    // Has to happen before the await below. Calls made at the same moment would otherwise all find
    // the same row free.
    this.shown.add(place);
    const toast = await this.toasts.create({
      message: content,
      cssClass: ['toast-custom', type.toLowerCase(), position],
      duration: 2000,
      position,
    });
    // Rows are 64 pixels apart, so row 2 is moved down by 128px.
    toast.style.translate = `0 ${row * 64}px`;
    // Each call removes its own entry. When the same text is shown twice, its row therefore stays
    // taken until both toasts have gone.
    void toast.onDidDismiss().then(() => this.shown.delete(place));
    await toast.present();
  }
}
