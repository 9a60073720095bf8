import type { Database, PreparedStatement } from '@sqlite.org/sqlite-wasm';

/** Creates the tables that are missing, and names all. */
export function takeTables(from: Database, to: Database): string[] {
  const tables = from.selectObjects("SELECT name, sql FROM sqlite_master WHERE type = 'table'") as { name: string; sql: string }[];
  for (const { sql } of tables) to.exec(sql.replace('TABLE', 'TABLE IF NOT EXISTS'));
  return tables.map(({ name }) => name);
}

/**
 * Copies the rows whose keys aren't there yet. By `place` they keep their places ("rowid"), or stand behind all others
 * ("NULL").
 */
export function takeRows(from: Database, to: Database, table: string, order: string, place: 'rowid' | 'NULL'): void {
  let insert: PreparedStatement | undefined;
  from.exec(`SELECT ${place}, * FROM ${table} ORDER BY ${order}`, {
    rowMode: 'array',
    callback: (row) => {
      insert ??= to.prepare(`INSERT OR IGNORE INTO ${table} (rowid, ${columnsOf(to, table)}) VALUES (${row.map(() => '?').join()})`);
      insert.bind(row).stepReset();
    },
  });
  insert?.finalize();
}

const columnsOf = (db: Database, table: string) => db.selectValues(`SELECT name FROM pragma_table_info('${table}')`).join();
