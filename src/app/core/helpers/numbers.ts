import Big from 'big.js';

type Numeric = number | string;

/** A number as it is shown: thousands commas, and decimals between the two bounds. Nothing for an absent one. */
export function formatNumber(value: Numeric | null | undefined, least: number, most: number): string {
  const number = read(value);
  if (!number) return '';
  const [whole, decimals = ''] = number
    .toFixed(most)
    .replace(/^-(?=[0.]+$)/, '')
    .split('.');
  const needed = decimals.slice(0, least) + decimals.slice(least).replace(/0+$/, '');
  // Not by `Intl`: that takes a cheap phone a tenth of a second when it is first asked.
  return whole.replace(/\B(?=(\d{3})+$)/g, ',') + (needed && `.${needed}`);
}

/** Money has two to three decimals. */
export const formatMoney = (amount: Numeric | null | undefined) => formatNumber(amount, 2, 3);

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
