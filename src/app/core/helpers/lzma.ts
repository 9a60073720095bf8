import { LZMA } from 'lzma/src/lzma-c-min.js';
import { bytesToHex } from './text';

/** LZMA at level 3 as the classic `.lzma` stream, written in lowercase hexadecimal. For long texts there is `packed`. */
export function lzmaHex(text: string): string {
  return bytesToHex(LZMA.compress(text, 3));
}
