declare module 'lzma' {
  const lzma: {
    compress(text: string, level: number): number[];
    /** Gives the bytes back when they are no UTF-8 text. */
    decompress(bytes: number[]): string | number[];
  };
  export default lzma;
}
