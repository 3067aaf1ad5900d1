type ServerMetadataTab = {Id: number; Name: string; CreatedOn: string};

export type MetadataTab = {id: number; name: string; createdOn: string};

export const metadataTabsMapper = (tabs: ServerMetadataTab[]): MetadataTab[] =>
  tabs.map(({Id, Name, CreatedOn}) => ({id: Id, name: Name, createdOn: CreatedOn}));

/** The table travels as a text: this is what it holds. */
type ServerMetadata = {columns?: string[]; data?: unknown[][]};

export type MetadataRow = {rowId: number; values: string[]};

const toText = (value: unknown) =>
  typeof value === 'object' && value ? JSON.stringify(value) : String(value ?? '');

/** `start`: how many rows the table has already. */
export const metadataMapper = ({columns = [], data = []}: ServerMetadata, start = 0) => ({
  columns,
  data: data.map(
    (values, index): MetadataRow => ({
      rowId: start + index,
      values: values.map(toText),
    }),
  ),
});
