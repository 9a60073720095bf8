import sqlite3InitModule, { type Database, type PreparedStatement, type SAHPoolUtil, type Sqlite3Static } from '@sqlite.org/sqlite-wasm';
import { get, set } from 'idb-keyval';
import type { SqlAnswer, SqlRequest, SqlResult, SqlValue } from './protocol';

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
  // Another window may still have the files.
  forceReinitIfPreviouslyFailed: true,
  // By default a failure deletes everything that is stored.
  preserveOnInitFailure: true,
};

let pool: SAHPoolUtil | null = null;
let database: Database | null = null;
/** Where the browser keeps no files for us, the image of the whole database is kept under this key. */
let image: string | null = null;
/** What is open can't be read everywhere. When it is opened next, it is written anew. */
let damaged = false;

/** Without a line it can't be had at first. The pauses grow, for it may also be a browser that can't use it. */
async function loadEngine(pause: number): Promise<Sqlite3Static> {
  try {
    return await sqlite3InitModule();
  } catch {
    await new Promise((resolve) => setTimeout(resolve, pause));
    return loadEngine(pause * 2);
  }
}

async function open(file: string): Promise<void> {
  close();
  const sqlite3 = await engine;
  try {
    pool = pool ? await pool.unpauseVfs() : await sqlite3.installOpfsSAHPoolVfs(poolOptions);
    // Every member of this device has a file, and it a journal while it is written.
    await pool.reserveMinimumCapacity(pool.getFileCount() + 3);
    database = new pool.OpfsSAHPoolDb(`/${file}`);
  } catch (error) {
    if (isHeld(error)) throw error;
    console.warn('The browser gives the chats no files:', error);
    const kept = await get<Uint8Array>(file);
    database = new sqlite3.oo1.DB(':memory:');
    image = file;
    if (kept) await load(database, kept);
  }
  if (damaged) database = await mend(database, `/${file}`);
  database.exec(settings);
}

/** Takes over every row that can still be read. */
async function mend(broken: Database, file: string): Promise<Database> {
  const { capi, oo1 } = await engine;
  const copy = new oo1.DB(':memory:');
  attempt(() => broken.exec(settings));
  attempt(() => {
    const tables = broken.selectObjects("SELECT name, sql FROM sqlite_master WHERE type = 'table'") as { name: string; sql: string }[];
    for (const { name, sql } of tables) {
      copy.exec(sql);
      const take = (order: string) => attempt(() => takeRows(broken, copy, name, order));
      // Up to the damaged place from both ends.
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

function takeRows(from: Database, to: Database, table: string, order: string): void {
  let insert: PreparedStatement | undefined;
  from.exec(`SELECT rowid, * FROM ${table} ORDER BY ${order}`, {
    rowMode: 'array',
    callback: (row) => {
      insert ??= to.prepare(`INSERT OR IGNORE INTO ${table} (rowid, ${columnsOf(to, table)}) VALUES (${row.map(() => '?').join()})`);
      insert.bind(row).stepReset();
    },
  });
  insert?.finalize();
}

const columnsOf = (db: Database, table: string) => db.selectValues(`SELECT name FROM pragma_table_info('${table}')`).join();

function attempt(step: () => void): boolean {
  try {
    step();
    return true;
  } catch (error) {
    console.warn('The chats are damaged:', error);
    return false;
  }
}

async function load({ pointer }: Database, kept: Uint8Array): Promise<void> {
  const { capi, wasm } = await engine;
  const { SQLITE_DESERIALIZE_FREEONCLOSE, SQLITE_DESERIALIZE_RESIZEABLE } = capi;
  const bytes = wasm.allocFromTypedArray(kept);
  const flags = SQLITE_DESERIALIZE_FREEONCLOSE | SQLITE_DESERIALIZE_RESIZEABLE;
  const code = capi.sqlite3_deserialize(pointer!, 'main', bytes, kept.length, kept.length, flags);
  if (code) throw new Error(`The stored chats can't be read (${code}).`);
}

const isHeld = (error: unknown) => error instanceof DOMException && error.name === 'NoModificationAllowedError';

async function execute(statement: string, parameters: readonly SqlValue[]): Promise<SqlResult> {
  if (!database) throw new Error('No database is open.');
  const before = database.changes(true);
  const rows = database.exec(statement, { bind: [...parameters], rowMode: 'object', returnValue: 'resultRows' });
  const rowsAffected = database.changes(true) - before;
  if (image && !/^select/i.test(statement)) await set(image, (await engine).capi.sqlite3_js_db_export(database));
  return { rows: rows as SqlResult['rows'], rowsAffected };
}

function close(): void {
  database?.close();
  database = image = null;
  pool?.pauseVfs();
}

async function answer(request: SqlRequest): Promise<SqlResult> {
  if ('statement' in request) return execute(request.statement, request.parameters);
  if ('open' in request) await open(request.open);
  else close();
  return none;
}

let last: Promise<void> = Promise.resolve();

addEventListener('message', ({ data }: MessageEvent<SqlRequest>) => {
  const { id } = data;
  last = last.then(async () => {
    const result: SqlAnswer = await answer(data).then(
      (res) => ({ id, res }),
      (error: unknown) => {
        damaged ||= /SQLITE_(CORRUPT|NOTADB)/.test(String(error));
        return isHeld(error) ? { id, held: true } : { id, err: String(error) };
      },
    );
    postMessage(result);
  });
});
