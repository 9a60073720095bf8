/** What becomes of a bet: it is placed at once, joins the cart, or starts a chase. */
export enum OrderAddType {
  FAST,
  ADD,
  ADDS,
}
