declare class FileSystemSyncAccessHandle {
  write(data: Uint8Array, options?: object): number;
}

/** Whether a write has found none. The engine takes a device without room for a broken one. */
export const space = { missing: false };

export const isFull = (error: unknown) => (error as Error | null)?.name === 'QuotaExceededError';

/** What Chromium gives back for a number of bytes when there is no room. */
const NO_SPACE = -8 >>> 0;

if (typeof FileSystemSyncAccessHandle === 'function') {
  const { prototype } = FileSystemSyncAccessHandle;
  const { write } = prototype;
  prototype.write = function (data, options) {
    try {
      const written = write.call(this, data, options);
      space.missing ||= written < data.byteLength || written === NO_SPACE;
      return written;
    } catch (error) {
      space.missing ||= isFull(error);
      throw error;
    }
  };
}
