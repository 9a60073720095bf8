/*
 * Makes selectors that give the whole state of a feature. A name is accepted only if `reducers`
 * exports it, and the state's type follows from what that reducer returns, so a changed state
 * needs no change here. The reducers are imported as types alone, which leaves nothing at run time
 * and so cannot close an import cycle.
 */
import { createFeatureSelector } from '@ngrx/store';
import type * as reducers from './reducers';

/** Slices as a whole. Whatever is derived from one has a `selectors.ts` in its feature's folder. */
const slice = <S extends keyof typeof reducers>(name: S) => createFeatureSelector<ReturnType<(typeof reducers)[S]>>(name);

/**
 * Like those below, gives the very object that the reducer holds. It is another one after a change
 * to any field, so a reader of one field is better served by a derived selector.
 */
export const getAddOrderHistState = slice('addOrderHist');
export const getAgentState = slice('agent');
export const getBannerListState = slice('bannerList');
export const getCashHistState = slice('cashHist');
export const getCasinoCashHistState = slice('casinoCashHist');
export const getCasinoOrderDetailState = slice('casinoOrderDetail');
/**
 * Spelled as the export in `reducers` is; changing the text here alone would not compile.
 */
export const getCasionListState = slice('casionList');
export const getDailyDividendState = slice('dailyDividend');
export const getDiscoverState = slice('discover');
export const getDividendState = slice('dividend');
export const getDownloadState = slice('download');
export const getEncryptKeyState = slice('encryptKey');
export const getEventBetState = slice('eventBet');
export const getEventSignDetailState = slice('eventSignDetail');
export const getEventStaticState = slice('eventStatic');
export const getLinkRegState = slice('linkReg');
export const getMailDetailState = slice('mailDetail');
export const getMailNewState = slice('mailNew');
export const getMemberDetailState = slice('memberDetail');
export const getNewGameLobbyState = slice('newGameLobby');
export const getNoticeDetailState = slice('noticeDetail');
export const getOrderHistState = slice('orderHist');
export const getOrderLotteryReportState = slice('orderLotteryReport');
export const getOrderReportState = slice('orderReport');
export const getPwdSecurityState = slice('pwdSecurity');
export const getRebateHistState = slice('rebateHist');
export const getSalaryState = slice('salary');
/**
 * The feature's own `selectors.ts` has a selector of this name too, which reads the same slice but
 * has its state type written by hand.
 */
export const getTeamAddOrderHistState = slice('teamAddOrderHist');
export const getTeamCashHistState = slice('teamCashHist');
export const getTeamCasinoCashHistState = slice('teamCasinoCashHist');
export const getTeamOrderHistState = slice('teamOrderHist');
export const getUnlockState = slice('unlock');
export const getWinAmountState = slice('winAmount');
