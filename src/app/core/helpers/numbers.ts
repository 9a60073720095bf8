import Big from 'big.js';

type Numeric = number | string;

/** Money as it is shown: thousands commas, two to three decimals. Nothing for an absent amount. */
export function formatMoney(amount: Numeric | null | undefined): string {
  const value = read(amount);
  if (!value) return '';
  const [whole, decimals] = value.toFixed(3).replace('-0.000', '0.000').split('.');
  // Not by `Intl`: that takes a cheap phone a tenth of a second when it is first asked.
  return `${whole.replace(/\B(?=(\d{3})+$)/g, ',')}.${decimals.replace(/0$/, '')}`;
}

/** Adds what a list of amounts says in decimal digits: 0.1 + 0.2 is 0.3, and "100" + -20 is 80. */
export function sum(amounts: readonly (Numeric | null | undefined)[]): number {
  return amounts.reduce<Big>((total, amount) => total.plus(decimal(amount)), new Big(0)).toNumber();
}

/** Multiplies on the decimal digits: 0.29 × 100 is 29. */
export function times(value: Numeric | null | undefined, factor: Numeric): number {
  return decimal(value).times(decimal(factor)).toNumber();
}

function decimal(value: Numeric | null | undefined): Big {
  return read(value) ?? new Big(0);
}

/** Null for what is no number. */
function read(value: Numeric | null | undefined): Big | null {
  const text = String(value ?? '').trim();
  return /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i.test(text) && Number.isFinite(Number(text)) ? new Big(text.replace('+', '')) : null;
}

/** Whether two codes or ids name the same thing: 1 and "1" do; null, absent and "" name nothing. */
export function sameCode(one: Numeric | null | undefined, other: Numeric | null | undefined): boolean {
  return one !== null && one !== undefined && one !== '' && String(one) === String(other ?? '');
}
