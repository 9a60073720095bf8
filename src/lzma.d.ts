declare module 'lzma/src/lzma-c-min.js' {
  export const LZMA: { compress(text: string, level: number): number[] };
}

declare module 'lzma/src/lzma-d-min.js' {
  export const LZMA: { decompress(bytes: number[]): string };
}
