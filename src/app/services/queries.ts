/** Which page of a list, from 1. */
export interface PageQuery {
  page: number;
  pageSize: number;
}

/** Days ("YYYY-MM-DD") or hours, both of them whole. */
export interface Span {
  dateFrom: string;
  dateTo: string;
}
