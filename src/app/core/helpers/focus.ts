/** The focus returns to where the member was. Not to a field that is typed into: a phone would bring up its keyboard. */
export function giveBackFocus(to: Element | null | undefined): void {
  if (to instanceof HTMLElement && to.isConnected && !to.matches('input:not([type=range]), textarea')) to.focus({ preventScroll: true });
}
