import Big from 'big.js';

type Numeric = number | string;

/** Money as it is shown: thousands commas, two to three decimals. Nothing for an absent amount. */
export function formatMoney(amount: Numeric | null | undefined): string {
  if (amount === null || amount === undefined || amount === '' || !Number.isFinite(Number(amount))) return '';
  const [whole, decimals] = new Big(amount).toFixed(3).split('.');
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
  return value === null || value === undefined || value === '' || !Number.isFinite(Number(value)) ? new Big(0) : new Big(value);
}

/** Whether two codes or ids name the same thing: 1 and "1" do; null, absent and "" name nothing. */
export function sameCode(one: Numeric | null | undefined, other: Numeric | null | undefined): boolean {
  return one !== null && one !== undefined && one !== '' && String(one) === String(other ?? '');
}
