import sqlite3InitModule, { type Database, type SAHPoolUtil, type Sqlite3Static } from '@sqlite.org/sqlite-wasm';
import { del, get, set } from 'idb-keyval';
import { within } from '../../device/within';
import type { SqlAnswer, SqlRequest, SqlResult, SqlValue } from './protocol';
import { isFull, space, withSpareRoom } from './space';
import { takeRows, takeTables } from './take-rows';

/** For SQLite's own file, which a line may never bring. */
const ENGINE_WITHIN = 30_000;
const engine = loadEngine(3000);
const none: SqlResult = { rows: [], rowsAffected: 0 };

const settings = `
  -- Fewer reads after a start, when nothing is cached. Counts only before the first table.
  PRAGMA page_size = 65536;
  -- A message takes a tenth of the time that it takes with a journal. Needs the file for itself.
  PRAGMA locking_mode = EXCLUSIVE;
  PRAGMA journal_mode = WAL;
  PRAGMA wal_autocheckpoint = 50;
`;

const poolOptions = {
  name: 'chats',
  // While another window has the files, the first try fails. Without this, all later ones would fail with it.
  forceReinitIfPreviouslyFailed: true,
  // By default a failure deletes everything that is stored.
  preserveOnInitFailure: true,
};

let pool: SAHPoolUtil | null = null;
let database: Database | null = null;
/** Where the browser keeps no files for us, the image of the whole database is kept under this key. */
let image: string | null = null;
/** Parts of the open file are unreadable. The next opening copies what can be read into a new one. */
let damaged = false;
/** The id of the last request to open or close. */
let newest = 0;

/** Set when the browser has given files: from then on the chats are there, however often it refuses them. */
const IN_FILES = 'chats-in-files';
const OPEN_AGAIN_AFTER = 3000;
/** For the browser's database, which may say nothing until the next start. It also holds images of many megabytes. */
const ANSWER_WITHIN = 1000;
const IMAGE_WITHIN = 30_000;
/** Another window has the files and gives them up soon: milliseconds until the next try. */
const HELD_FOR = 30;

/**
 * Loads SQLite. Without a network it can't be had yet, so this tries again. The pauses grow, for it may also be a browser
 * that can't run it.
 */
async function loadEngine(pause: number): Promise<Sqlite3Static> {
  const loaded = sqlite3InitModule();
  try {
    return await within(ENGINE_WITHIN, loaded);
  } catch {
    await sleep(pause);
    // A slow line still brings the first.
    return Promise.any([loaded, loadEngine(pause * 2)]);
  }
}

const sleep = (pause: number) => new Promise((resolve) => setTimeout(resolve, pause));

/** Tries until it succeeds or something else is wanted. What is asked meanwhile waits. */
async function open(file: string, id: number): Promise<void> {
  close();
  try {
    await openStore(file);
  } catch (error) {
    close();
    const held = isHeld(error);
    if (!held) console.warn('The chats can not be opened yet:', error);
    noteDamage(error);
    await sleep(held ? HELD_FOR : OPEN_AGAIN_AFTER);
    if (id === newest) await open(file, id);
  }
}

async function openStore(file: string): Promise<void> {
  const sqlite3 = await engine;
  // Null when it doesn't tell: then nothing empty takes the place of the chats.
  const inFiles = await within(ANSWER_WITHIN, get<true>(IN_FILES)).catch(() => null);
  try {
    pool = pool ? await pool.unpauseVfs() : await withSpareRoom(() => sqlite3.installOpfsSAHPoolVfs(poolOptions));
    // Every member of this device has a file, and it a journal while it is written.
    await pool.reserveMinimumCapacity(pool.getFileCount() + 3);
    database = new pool.OpfsSAHPoolDb(`/${file}`);
  } catch (error) {
    if (isHeld(error) || inFiles !== undefined) throw error;
    console.warn('The browser gives the chats no files:', error);
    const kept = await within(IMAGE_WITHIN, get<Uint8Array>(file));
    database = kept ? await load(kept) : new sqlite3.oo1.DB(':memory:');
    image = file;
  }
  if (damaged) database = await mend(database, `/${file}`);
  database.exec(settings);
  if (image || inFiles === null) return;
  if (!inFiles) await within(ANSWER_WITHIN, set(IN_FILES, true));
  await within(IMAGE_WITHIN, takeOver(file, database)).catch((error: unknown) => console.warn('Older chats stay where they are:', error));
}

/** What was stored while the browser gave no files. */
async function takeOver(file: string, files: Database): Promise<void> {
  const kept = await get<Uint8Array>(file);
  if (!kept) return;
  const older = await load(kept);
  files.transaction(() => {
    for (const table of takeTables(older, files)) takeRows(older, files, table, 'rowid', 'NULL');
  });
  older.close();
  await del(file);
}

/** Takes over every row that can still be read. */
async function mend(broken: Database, file: string): Promise<Database> {
  const { capi, oo1 } = await engine;
  const copy = new oo1.DB(':memory:');
  attempt(() => broken.exec(settings));
  attempt(() => {
    for (const table of takeTables(broken, copy)) {
      const take = (order: string) => attempt(() => takeRows(broken, copy, table, order, 'rowid'));
      // Reads from both ends, each up to the damaged place.
      if (!take('rowid')) take('rowid DESC');
    }
  });
  attempt(() => broken.close());
  damaged = false;
  if (image || !pool) return copy;
  pool.unlink(`${file}-wal`);
  pool.importDb(file, capi.sqlite3_js_db_export(copy));
  copy.close();
  return new pool.OpfsSAHPoolDb(file);
}

function attempt(step: () => void): boolean {
  try {
    step();
    return true;
  } catch (error) {
    console.warn('The chats are damaged:', error);
    return false;
  }
}

async function load(kept: Uint8Array): Promise<Database> {
  const { capi, oo1, wasm } = await engine;
  const loaded = new oo1.DB(':memory:');
  const { SQLITE_DESERIALIZE_FREEONCLOSE, SQLITE_DESERIALIZE_RESIZEABLE } = capi;
  const bytes = wasm.allocFromTypedArray(kept);
  const flags = SQLITE_DESERIALIZE_FREEONCLOSE | SQLITE_DESERIALIZE_RESIZEABLE;
  const code = capi.sqlite3_deserialize(loaded.pointer!, 'main', bytes, kept.length, kept.length, flags);
  if (code) throw new Error(`The stored chats can't be read (${code}).`);
  return loaded;
}

const isHeld = (error: unknown) => error instanceof DOMException && error.name === 'NoModificationAllowedError';

async function execute(statement: string, parameters: readonly SqlValue[]): Promise<SqlResult> {
  if (!database) throw new Error('No database is open.');
  const writes = image && !/^select/i.test(statement);
  if (writes) database.exec('BEGIN');
  try {
    const before = database.changes(true);
    const rows = database.exec(statement, { bind: [...parameters], rowMode: 'object', returnValue: 'resultRows' });
    const rowsAffected = database.changes(true) - before;
    if (writes) await within(IMAGE_WITHIN, set(image!, (await engine).capi.sqlite3_js_db_export(database)));
    if (writes) database.exec('COMMIT');
    return { rows: rows as SqlResult['rows'], rowsAffected };
  } catch (error) {
    // The image couldn't be written: takes the change back, so that it doesn't pass for stored.
    if (writes) database.exec('ROLLBACK');
    throw error;
  }
}

function close(): void {
  database?.close();
  database = image = null;
  pool?.pauseVfs();
}

async function answer(request: SqlRequest): Promise<SqlResult> {
  if ('statement' in request) return execute(request.statement, request.parameters);
  if ('open' in request) await open(request.open, request.id);
  else close();
  return none;
}

function noteDamage(error: unknown): void {
  damaged ||= /SQLITE_(CORRUPT|NOTADB)/.test(String(error));
}

let last: Promise<void> = Promise.resolve();

addEventListener('message', ({ data }: MessageEvent<SqlRequest>) => {
  const { id } = data;
  if (!('statement' in data)) newest = id;
  last = last.then(async () => {
    space.missing = false;
    const result: SqlAnswer = await answer(data).then(
      (res) => ({ id, res }),
      (error: unknown) => {
        noteDamage(error);
        return { id, err: space.missing || isFull(error) ? `SQLITE_FULL: ${error}` : String(error) };
      },
    );
    postMessage(result);
  });
});
