import { createAction } from '@ngrx/store';
import type { NavPage, NavRequest } from './nav/nav-request';
import { payload } from './payload';

export const AppActions = {
  NavPush: createAction('[app] Nav Push', payload<NavRequest>()),
  /** A page's name, or the very page: then it is closed only while it is on top. */
  NavPop: createAction('[app] Nav Pop', payload<string | NavPage | void>()),
  NavModal: createAction('[app] Nav Modal', payload<NavRequest>()),
  ModalDismiss: createAction('[app] Modal Dismiss', payload()),
  NavSetPages: createAction('[app] Nav Set Pages', payload<NavPage[]>()),
  GoLogin: createAction('[app] Go Login', payload()),
  /** Whatever has led to the login page: nobody is logged in any more. */
  SessionEnded: createAction('[app] Session Ended', payload()),
  HandleError: createAction('[app] Handle Error', payload<unknown>()),
  ShowNoNetworkError: createAction('[app] Show No Network Error', payload()),
  ShowTimeoutError: createAction('[app] Show Timeout Error', payload()),
  ShowSystemError: createAction('[app] Show System Error', payload<number>()),
  ShowUnknownError: createAction('[app] Show Unknown Error', payload()),
  /** For a page that cannot be shown without its data. Requests add the page that asked. */
  LoadFailAndPop: createAction('[app] Load Fail And Pop', (payload: string | void, page?: NavPage) => ({ payload, page })),
  /** The member's, or it may have after a lost answer: the balance that was known is old. */
  MoneyMoved: createAction('[app] Money Moved', payload()),
  CreateCustomAlert: createAction('[app] Create Custom Alert', payload<{ message: string; okFun: () => void }>()),
  CreateAlert: createAction('[app] Create Alert', payload<string>()),
  /** What a handler emits that has nothing to do. */
  NoneAction: createAction('[app] None', payload<unknown>()),
};

export enum PromptType {
  PROMPT = 'PROMPT',
  ERROR = 'ERROR',
  SUCCESS = 'SUCCESS',
  WIN = 'WIN',
}

export interface PromptMessage {
  content: string;
  type: PromptType;
  position?: 'top';
}

export const PromptActions = {
  ShowMessage: createAction('[prompt] Show Message', payload<PromptMessage>()),
};

const prompt = (type: PromptType) => (content: string | null | undefined) =>
  PromptActions.ShowMessage({ content: content || '获取数据失败,请稍后再试！', type });

export const showPrompt = prompt(PromptType.PROMPT);
export const showError = prompt(PromptType.ERROR);
export const showSuccess = prompt(PromptType.SUCCESS);
export const showWin = prompt(PromptType.WIN);

/** The same message at the screen's top. */
export const atTop = ({ payload }: ReturnType<typeof showError>) => PromptActions.ShowMessage({ ...payload, position: 'top' });

/** The answer of every menu row whose feature isn't offered. */
export const notOpenYet = () => showPrompt('此功能暂未开放!');
