const typedInto = 'input:not([type=range]), textarea';

/** The focus returns to where the member was. Not to a field that is typed into: a phone would bring up its keyboard. */
export function giveBackFocus(to: Element | null | undefined): void {
  if (to instanceof HTMLElement && to.isConnected && !to.matches(typedInto)) to.focus({ preventScroll: true });
}

/** The field that is typed into. */
export const fieldInUse = () => document.querySelector<HTMLElement>(`:is(${typedInto}):focus`);

/** A dialog or window is coming: what is typed on would still reach the form, and change what it asks about. */
export function endTyping(): void {
  fieldInUse()?.blur();
}

/** The key only takes over what a Chinese keyboard has composed. Safari ends the composition before it reports the key. */
export const isComposed = ({ isComposing, keyCode }: KeyboardEvent): boolean => isComposing || keyCode === 229;
