/*
 * Compresses off the page's thread: a text comes in, its hexadecimal goes back.
 */
import { lzmaHex } from './lzma';

addEventListener('message', ({ data }: MessageEvent<string>) => postMessage(lzmaHex(data)));
