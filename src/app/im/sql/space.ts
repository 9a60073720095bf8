declare class FileSystemSyncAccessHandle {
  write(data: Uint8Array, options?: object): number;
  close(): void;
}

/** Whether a write has found none. The engine takes a device without room for a broken one. */
export const space = { missing: false };

export const isFull = (error: unknown) => (error as Error | null)?.name === 'QuotaExceededError';

const SPARE = 'chats-spare';
const SPARE_SIZE = 131072;

/** Opening files for the first time takes some room, too: on a full device there is what was kept for that. */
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
