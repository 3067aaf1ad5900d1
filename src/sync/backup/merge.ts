/** How the records of one kind are told apart. */
export type RecordIdentity<Item> = {
  getId?: (item: Item) => string | number;
  /** Absent where nothing marks a deletion. */
  getIsDeleted?: (item: Item) => boolean | undefined;
};

const readId = (item: unknown) => (item as {Id: number}).Id;

/** Later records complete earlier ones field by field; one that is marked deleted takes them away. */
export const merge = <Item extends object>(
  stored: readonly Item[],
  incoming: readonly Item[],
  {getId = readId, getIsDeleted}: RecordIdentity<Item>,
): Item[] => {
  const merged = new Map<string | number, Item>();
  for (const item of [...stored, ...incoming]) {
    const id = getId(item);
    if (getIsDeleted?.(item)) {
      merged.delete(id);
    } else {
      // A record that stands in one list alone stays the same object: what reads it needn't work anew.
      const earlier = merged.get(id);
      merged.set(id, earlier ? {...earlier, ...item} : item);
    }
  }
  return [...merged.values()];
};
