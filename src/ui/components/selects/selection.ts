export type ToText<Item> = (item: Item) => string;

/** Takes every entry of the item's key out, or else puts the item at the end. */
export const toggleItem = <Item>(values: Item[], item: Item, keyExtractor: ToText<Item>) => {
  const key = keyExtractor(item);
  const others = values.filter(value => keyExtractor(value) !== key);
  return others.length < values.length ? others : [...values, item];
};

/** What the closed field says; sorted, so that it doesn't depend on the order of the taps. */
export const getNamesText = <Item>(values: Item[], nameExtractor: ToText<Item>) =>
  values.map(nameExtractor).sort().join(', ');
