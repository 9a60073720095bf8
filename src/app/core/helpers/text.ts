/** The UTF-8 bytes of a text in lowercase hexadecimal: how free text travels in a page's address. */
export function strToHex(text: string): string {
  return bytesToHex(new TextEncoder().encode(text));
}

export function hexToStr(hex: string): string {
  const bytes = new Uint8Array(Math.floor(hex.length / 2));
  for (let index = 0; index < bytes.length; index++) bytes[index] = parseInt(hex.slice(index * 2, index * 2 + 2), 16);
  return new TextDecoder().decode(bytes);
}

export function bytesToHex(bytes: ArrayLike<number>): string {
  return Array.from(bytes, (byte) => (byte & 255).toString(16).padStart(2, '0')).join('');
}

/** The amount's whole part with random decimals behind it; "0.00" without an amount. */
export function randomDecimalAmount(amount: string | number | null | undefined, decimals: number): string {
  if (!amount || !(Number(amount) > 0)) return '0.00';
  const fraction = Math.random().toFixed(decimals).split('.')[1] ?? '';
  return `${BigInt(Math.trunc(Number(amount)))}.${fraction}`;
}

/** A whole number above 0 written without anything else, or null. */
export function toPositiveInt(value: string | number): number | null {
  const text = String(value);
  return /^[1-9]\d*$/.test(text) ? Number(text) : null;
}
