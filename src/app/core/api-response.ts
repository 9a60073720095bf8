import { HttpErrorResponse } from '@angular/common/http';

/** The decoded body of every API answer. */
export interface ApiResponse<T = unknown> {
  success: boolean;
  items: T;
  errorMessage: string;
  /** A number or the text of one. */
  errorCode?: number | string;
  totalPage?: number;
  /** Which page has come, where it may be another one than was asked for. */
  page?: number;
}

export const isLoggedOut = (error: unknown): boolean => error instanceof HttpErrorResponse && error.status === 401;

/** Whether the server has answered, if only to say no: then a request that failed has changed nothing. */
export const wasAnswered = (error: unknown): boolean => error instanceof HttpErrorResponse && error.status >= 400 && error.status < 500;
