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
