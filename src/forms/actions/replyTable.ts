export type ReplyRecord = Record<string, unknown>;

/** All names that any record has: those of the first in its order, then what only later ones have. */
export const getColumns = (records: readonly ReplyRecord[]) => [
  ...new Set(records.flatMap(record => Object.keys(record))),
];

/** Each value under its own name, whatever the order in which its record has them. */
export const getRow = (columns: readonly string[]) => (record: ReplyRecord) =>
  columns.map(name => record[name]);

const color = /^\s*(?:(?:#|0x)(?:[a-f0-9]{3}|[a-f0-9]{6})|(?:rgb|hsl)a?\([^)]*\))\s*$/i;

/** The colour that a value stands for, if it is nothing but a colour: "Valve #102" is a text. */
export const getCellColor = (value: unknown) => {
  const text = String(value ?? '');
  return color.test(text) ? text.trim().replace(/^0x/i, '#') : undefined;
};

export const getCellText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
