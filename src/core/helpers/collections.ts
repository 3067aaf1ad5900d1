type Key = string | number;

/** Of items with equal keys the last one counts, at the place of the first. */
export const arrayToMapById = <Item, Id>(items: readonly Item[], getKey: (item: Item) => Id) =>
  new Map(items.map(item => [getKey(item), item]));

export const arrayToObjectById = <Item>(
  items: readonly Item[],
  getKey: (item: Item) => Key,
): Record<string, Item> => Object.fromEntries(items.map(item => [getKey(item), item]));

export const arrayToSet = <Item>(items: readonly Item[]): Set<Item> => new Set(items);

export const mapToObject = <Value>(map: ReadonlyMap<Key, Value>): Record<string, Value> =>
  Object.fromEntries(map);

const decimalNumber = /^\s*[+-]?(\d+\.?\d*|\.\d+)\s*$/;

/** The way back from `mapToObject`: keys that read as numbers are ids and become numbers again. */
export const objectToMap = <Value>(record: Record<string, Value>): Map<Key, Value> =>
  new Map(
    Object.entries(record).map(([key, value]) => [
      decimalNumber.test(key) ? Number(key) : key,
      value,
    ]),
  );

/** For `sort`: by a text of each item, whatever its letter case. */
export const compare =
  <Item>(getKey: (item: Item) => string) =>
  (a: Item, b: Item): number => {
    const first = getKey(a).toLowerCase();
    const second = getKey(b).toLowerCase();
    return first < second ? -1 : Number(first > second);
  };
