import { LZMA } from 'lzma/src/lzma-c-min.js';
import { environment } from '../../../settings/settings';
import { bytesToHex } from './text';

/** LZMA at level 3 as the classic `.lzma` stream, written in lowercase hexadecimal. For long texts there is `packed`. */
export function lzmaHex(text: string): string {
  return bytesToHex(LZMA.compress(text, 3));
}

/** How path parameters that name a lottery, an issue or a game type travel. */
export const lzmaCompress = (text: string): string => (environment.encrypt ? lzmaHex(text) : text);
