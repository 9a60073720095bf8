import { compressToBase64 } from 'lz-string';
import { lzmaHex } from './lzma';

/** Bet numbers travel in hexadecimal, bodies in Base64. */
export const packers = { hex: lzmaHex, base64: compressToBase64 };
export type Packer = keyof typeof packers;
