/** Servers name the addresses: none of them may run as a script. Payment apps have schemes of their own. */
export function leadsOutside(address: string | null | undefined): boolean {
  // Browsers skip blanks and control characters in a scheme.
  const bare = (address ?? '').replace(/[\0-\x20]+/g, '');
  return bare !== '' && !/^(javascript|data|vbscript):/i.test(bare);
}
