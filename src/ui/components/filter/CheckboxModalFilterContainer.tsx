import {memo} from 'react';
import {CheckboxModalFilter} from './CheckboxModalFilter';
import {useCheckBoxModalFilter} from './useCheckBoxModalFilter';

type CheckboxModalFilterContainerProps<Item> = {
  isVisible: boolean;
  /** All values that can be chosen. */
  items: readonly Item[];
  /** The values by which the screen filters now. */
  currentFilters: readonly Item[];
  onChange: (filters: Item[]) => void;
  /** Comes after every closing, with or without "Apply". */
  onCloseModal: () => void;
};

const Container = <Item,>({
  isVisible,
  items,
  currentFilters,
  onChange,
  onCloseModal,
}: CheckboxModalFilterContainerProps<Item>) => (
  <CheckboxModalFilter
    {...useCheckBoxModalFilter(items, currentFilters, onChange, onCloseModal)}
    items={items}
    isFilterModalVisible={isVisible}
  />
);

/** A filter sheet for a screen that keeps the filters and the sheet's visibility itself. */
const CheckboxModalFilterContainer = memo(Container) as typeof Container;

export default CheckboxModalFilterContainer;
