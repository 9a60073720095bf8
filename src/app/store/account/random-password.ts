/** A small letter and six digits, as servers want a first password. */
export function randomPassword(): string {
  // 26 and 10 divide what is taken, so that no character is likelier than another.
  const draw = (choices: string) => {
    const limit = 256 - (256 % choices.length);
    const drawn = new Uint8Array(1);
    do crypto.getRandomValues(drawn);
    while (drawn[0] >= limit);
    return choices[drawn[0] % choices.length];
  };
  return draw('abcdefghijklmnopqrstuvwxyz') + Array.from({ length: 6 }, () => draw('0123456789')).join('');
}
