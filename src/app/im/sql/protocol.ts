/** What the window asks of the database's worker, one thing after the other. */
export type SqlRequest = { id: number } & ({ open: string } | { statement: string; parameters: readonly SqlValue[] } | { close: true });

export type SqlValue = string | number | null;

export interface SqlResult {
  rows: Record<string, SqlValue>[];
  rowsAffected: number;
}

export type SqlAnswer = { id: number } & ({ res: SqlResult } | { err: string });
