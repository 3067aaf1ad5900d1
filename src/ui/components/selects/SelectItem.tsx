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

export const ROW_HEIGHT = 52;

/** Rows count as equally high, so that the list can scroll anywhere without measuring them. */
export const getItemLayout = (_data: unknown, index: number) => ({
  length: ROW_HEIGHT,
  offset: ROW_HEIGHT * index,
  index,
});

const styles = StyleSheet.create({
  row: {
    minHeight: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: 'rgba(0,0,0,0.1)',
  },
});
