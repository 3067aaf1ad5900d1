import {memo, type ReactElement} from 'react';
import {StyleSheet} from 'react-native';
import {Touchable} from '../buttons/Touchable';

export type RenderItem<Item> = (
  item: Item,
  isSelected: boolean,
  choose: () => void,
) => ReactElement | null;

type SelectItemProps<Item> = {
  item: Item;
  name: string;
  /** What a screen reader calls the row: one of several, or one to tick. */
  role: 'radio' | 'checkbox';
  isSelected: boolean;
  renderItem: RenderItem<Item>;
  onChoose: (item: Item) => void;
};

const SelectItemView = <Item,>({
  item,
  name,
  role,
  isSelected,
  renderItem,
  onChoose,
}: SelectItemProps<Item>) => {
  const choose = () => onChoose(item);
  return (
    <Touchable
      role={role}
      accessibilityLabel={name}
      aria-checked={isSelected}
      onPress={choose}
      style={styles.row}
    >
      {renderItem(item, isSelected, choose)}
    </Touchable>
  );
};

/** One row of a long list: drawn again only when something of its own has changed. */
export const SelectItem = memo(SelectItemView) as typeof SelectItemView;

const styles = StyleSheet.create({
  row: {
    // A long name makes its row higher: the list measures its rows.
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: 'rgba(0,0,0,0.1)',
  },
});
