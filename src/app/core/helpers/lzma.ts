import { LZMA } from 'lzma/src/lzma-c-min.js';
import { bytesToHex } from './text';

/** LZMA at level 3 as the classic `.lzma` stream, written in lowercase hexadecimal. Long texts belong in a worker. */
export function lzmaHex(text: string): string {
  return bytesToHex(LZMA.compress(text, 3));
}
