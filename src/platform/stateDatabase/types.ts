export type StateChanges = {
  puts: [key: string, value: string][];
  removes: string[];
};

export type StateDatabase = {
  readAll(): Promise<[key: string, value: string][]>;
  /** One transaction: after a crash all of the changes are there, or none. */
  write(changes: StateChanges): Promise<void>;
  clear(): Promise<void>;
};
