declare class FileSystemSyncAccessHandle {
  write(data: Uint8Array, options?: object): number;
  close(): void;
}

/** Whether a write has found no room. SQLite itself reports a full device as a broken one. */
export const space = { missing: false };

export const isFull = (error: unknown) => (error as Error | null)?.name === 'QuotaExceededError';

const SPARE = 'chats-spare';
const SPARE_SIZE = 131072;

/** Opening files for the first time takes some room. A spare file keeps it, and makes way for them, also on a full device. */
export async function withSpareRoom<T>(open: () => Promise<T>): Promise<T> {
  const root = await navigator.storage.getDirectory();
  await root.removeEntry(SPARE).catch(() => undefined);
  const opened = await open();
  const spare = (await root.getFileHandle(SPARE, { create: true })) as unknown as {
    createSyncAccessHandle(): Promise<FileSystemSyncAccessHandle>;
  };
  const file = await spare.createSyncAccessHandle();
  file.write(new Uint8Array(SPARE_SIZE));
  file.close();
  return opened;
}

/** When there is no room, Chromium returns this in the place of a number of bytes. */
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
