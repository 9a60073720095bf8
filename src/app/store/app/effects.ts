import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ToastController } from '@ionic/angular/toast-controller';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { TimeoutError, from, map, mergeMap, of, tap, throttleTime } from 'rxjs';
import { AppEvents, NAV_MODAL_EVENT, NAV_POP_EVENT, NAV_PUSH_EVENT, NAV_SET_PAGES_EVENT } from '../../core/app-events';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { AppActions, PromptActions, PromptMessage, showError, showPrompt } from './actions';

/** Failures become messages, and navigation requests become signals to the navigation service. */
@Injectable()
export class AppEffects {
  private readonly actions = inject(Actions);
  private readonly events = inject(AppEvents);
  private readonly util = inject(UtilProvider);
  private readonly view = inject(ViewProvider);

  readonly handelError$ = createEffect(() =>
    this.actions.pipe(
      ofType(AppActions.HandleError),
      map(({ payload }) => failureOf(payload)),
    ),
  );

  readonly goLogin$ = createEffect(() =>
    this.actions.pipe(
      ofType(AppActions.GoLogin),
      // When a session ends, all that a page has asked for fails: one return and one message are enough.
      throttleTime(2000),
      tap(() => {
        this.util.endLoading();
        this.util.goLogin();
      }),
      map(() => showPrompt('您的网络异常，已从服务器断开连接，请重新登录！')),
    ),
  );

  readonly showNoNetworkError$ = createEffect(() =>
    this.actions.pipe(
      ofType(AppActions.ShowNoNetworkError),
      map(() => showError('已断开网络连接，请检查您的网络！')),
    ),
  );

  readonly showTimeoutError$ = createEffect(() =>
    this.actions.pipe(
      ofType(AppActions.ShowTimeoutError),
      tap(() => this.util.endLoading()),
      map(() => showError('您的网络不太稳定，请切换路线试试！')),
    ),
  );

  readonly showSystemError$ = createEffect(() =>
    this.actions.pipe(
      ofType(AppActions.ShowSystemError),
      tap(() => this.util.endLoading()),
      map(({ payload }) => showError(`您的网络不稳定，请重试！(${payload})`)),
    ),
  );

  readonly showUnknownError$ = createEffect(() =>
    this.actions.pipe(
      ofType(AppActions.ShowUnknownError),
      tap(() => this.util.endLoading()),
      map(() => showError('未知错误,请联系客服！')),
    ),
  );

  readonly loadFailAndPop$ = createEffect(() =>
    this.actions.pipe(
      ofType(AppActions.LoadFailAndPop),
      mergeMap(({ payload, page }) => {
        const message = showError(payload || null);
        // Below the main pages lies only the login page: a list that is refused must not throw a member out.
        return page?.page === 'TabsPage' ? of(message) : from([message, AppActions.NavPop(page)]);
      }),
    ),
  );

  readonly navPush$ = createEffect(
    () =>
      this.actions.pipe(
        ofType(AppActions.NavPush),
        tap(({ payload }) => this.events.publish(NAV_PUSH_EVENT, payload)),
      ),
    { dispatch: false },
  );

  readonly navPop$ = createEffect(
    () =>
      this.actions.pipe(
        ofType(AppActions.NavPop),
        tap(({ payload }) => this.events.publish(NAV_POP_EVENT, payload || undefined)),
      ),
    { dispatch: false },
  );

  readonly modelCtrl$ = createEffect(
    () =>
      this.actions.pipe(
        ofType(AppActions.NavModal),
        tap(({ payload }) => this.events.publish(NAV_MODAL_EVENT, payload)),
      ),
    { dispatch: false },
  );

  readonly modelDismiss$ = createEffect(
    () =>
      this.actions.pipe(
        ofType(AppActions.ModalDismiss),
        tap(() => void this.util.dismissModal()),
      ),
    { dispatch: false },
  );

  readonly setPage$ = createEffect(
    () =>
      this.actions.pipe(
        ofType(AppActions.NavSetPages),
        tap(({ payload }) => this.events.publish(NAV_SET_PAGES_EVENT, payload)),
      ),
    { dispatch: false },
  );

  readonly createAlert$ = createEffect(
    () =>
      this.actions.pipe(
        ofType(AppActions.CreateAlert),
        tap(({ payload }) => void this.view.createAlert('提示', payload)),
      ),
    { dispatch: false },
  );

  readonly createCustomAlert$ = createEffect(
    () =>
      this.actions.pipe(
        ofType(AppActions.CreateCustomAlert),
        tap(({ payload }) => void this.view.createConfirmSetting('提示', payload.message, payload.okFun)),
      ),
    { dispatch: false },
  );
}

function failureOf(error: unknown) {
  if (error instanceof TimeoutError) {
    console.error('Timeout Error:', error.message);
    return AppActions.ShowTimeoutError();
  }
  if (error instanceof HttpErrorResponse) {
    if (error.status === 0) console.error('An error occurred:', error.message);
    else console.error(`Backend returned code ${error.status}, body was:`, error.error);
    return error.status === 401 ? AppActions.GoLogin() : AppActions.ShowSystemError(error.status);
  }
  console.error('An error occurred:', error);
  return AppActions.ShowUnknownError();
}

@Injectable()
export class ShowMessageEffects {
  private readonly actions = inject(Actions);
  private readonly toasts = inject(ToastController);
  /** Of two messages at once, both can be read; the same one twice takes one place. */
  private readonly shown = new Set<{ content: string; row: number }>();

  readonly shwoMessage$ = createEffect(
    () =>
      this.actions.pipe(
        ofType(PromptActions.ShowMessage),
        tap(({ payload }) => void this.showMessage(payload)),
      ),
    { dispatch: false },
  );

  async showMessage({ content, position }: PromptMessage): Promise<void> {
    const shown = [...this.shown];
    const same = shown.find((other) => other.content === content);
    const row = same?.row ?? [0, 1, 2, 3].find((free) => shown.every((other) => other.row !== free)) ?? 0;
    const place = { content, row };
    this.shown.add(place);
    const toast = await this.toasts.create({ message: content, cssClass: 'toast-custom', duration: 2000, position: position ?? 'middle' });
    toast.style.translate = `0 ${row * 64}px`;
    void toast.onDidDismiss().then(() => this.shown.delete(place));
    await toast.present();
  }
}
