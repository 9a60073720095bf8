/** Servers name the addresses, if they are any: none of them may run as a script. Payment apps have schemes of their own. */
export function leadsOutside(address: unknown): address is string {
  // Browsers skip blanks and control characters in a scheme.
  const bare = (typeof address === 'string' ? address : '').replace(/[\0-\x20]+/g, '');
  return bare !== '' && !/^(javascript|data|vbscript):/i.test(bare);
}
