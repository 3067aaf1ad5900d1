export type StateChanges = {
  /** Each value as JSON text. */
  puts: [key: string, text: string][];
  removes: string[];
};

export type StoredEntry = {
  key: string;
  /** What the text says. Undefined when it is damaged. */
  value: unknown;
  /** Of the text. */
  length: number;
};

export type StateDatabase = {
  readAll(): Promise<StoredEntry[]>;
  /** One transaction: after a crash all of the changes are there, or none. */
  write(changes: StateChanges): Promise<void>;
  /** The files still hold what was replaced or removed, until something else needs the place. */
  removeTraces(): Promise<void>;
};
