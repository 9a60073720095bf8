import { inject } from '@angular/core';
import { Observable, catchError, concatMap, from, map, throwError } from 'rxjs';
import type { SqlResult, SqlValue } from './protocol';
import { SqlProvider } from './sql.provider';

export enum ImTable {
  MESSAGE = 'message',
  ROOM = 'room',
  MEMBER = 'members',
  GROUP = 'group_info',
  GROUP_USER = 'group_user',
}

interface TableDescription {
  name: ImTable;
  /** The columns in their order, with the types that they are declared with. */
  columns: Record<string, string>;
  key: readonly string[];
  /** What becomes of a row whose key is known. */
  known: 'IGNORE' | 'REPLACE';
}

const BATCH = 200;

export const batches = <T>(rows: readonly T[]): T[][] =>
  Array.from({ length: Math.ceil(rows.length / BATCH) }, (_, index) => rows.slice(index * BATCH, (index + 1) * BATCH));

/** What every table can do; the providers add their own statements. */
export abstract class Table<Row extends object> {
  private readonly sql = inject(SqlProvider);
  private readonly columns: string[];

  protected constructor(private readonly description: TableDescription) {
    this.columns = Object.keys(description.columns);
  }

  createTable(): Observable<SqlResult> {
    const { name, columns, key } = this.description;
    const declared = Object.entries(columns).map((column) => column.join(' '));
    return this.write(`CREATE TABLE IF NOT EXISTS ${name} (${declared.join(', ')}, PRIMARY KEY (${key.join(', ')}))`);
  }

  insert(row: Row): Observable<SqlResult> {
    return this.insertBatch([row]);
  }

  /** One statement: all rows or none. It gives back the keys of those that were new. */
  insertBatch(rows: readonly Row[]): Observable<SqlResult> {
    const { name, key, known } = this.description;
    const marks = `(${this.columns.map(() => '?').join(', ')})`;
    const statement = `INSERT OR ${known} INTO ${name} VALUES ${rows.map(() => marks).join(', ')} RETURNING ${key.join(', ')}`;
    return this.write(
      statement,
      rows.flatMap((row) => this.valuesOf(row)),
    );
  }

  /** Any number of rows, one batch after the other: whatever else is asked for waits for one batch at most. */
  insertAll(rows: readonly Row[]): Observable<SqlResult> {
    return from(batches(rows)).pipe(concatMap((batch) => this.insertBatch(batch)));
  }

  protected select<T = Row>(statement: string, parameters?: readonly SqlValue[]): Observable<T[]> {
    return this.sql.read(statement, parameters).pipe(map(({ rows }) => rows as T[]));
  }

  protected write(statement: string, parameters: readonly SqlValue[] = []): Observable<SqlResult> {
    return this.sql.execSql(statement, parameters).pipe(
      catchError((error: unknown) => {
        console.error(`Could not write to "${this.description.name}":`, error, parameters);
        return throwError(() => error);
      }),
    );
  }

  private valuesOf(row: Row): SqlValue[] {
    const values = row as Record<string, SqlValue | undefined>;
    return this.columns.map((column) => values[column] ?? (this.description.columns[column].startsWith('NUMBER') ? 0 : ''));
  }
}
