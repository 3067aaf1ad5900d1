/** The scripts run on a newer Node than the oldest one whose types the project follows. */
declare module 'node:sqlite' {
  export type SQLInputValue = null | number | bigint | string | Uint8Array;
  export class StatementSync {
    setReturnArrays(isWanted: boolean): void;
    all(...values: SQLInputValue[]): unknown[][];
    columns(): {name: string}[];
  }
  export class DatabaseSync {
    readonly isTransaction: boolean;
    constructor(path: string);
    exec(sql: string): void;
    prepare(sql: string): StatementSync;
    close(): void;
  }
}
