import {useCallback, useState} from 'react';

/**
 * The choice of a filter sheet. It works on a copy of the screen's filters, which only "Apply" hands
 * back: every other way of closing leaves the screen as it was.
 */
export const useCheckBoxModalFilter = <Item>(
  items: readonly Item[],
  currentFilters: readonly Item[],
  onChange: (filters: Item[]) => void,
  onClose?: () => void,
) => {
  const [selection, setSelection] = useState<readonly Item[]>(currentFilters);
  const [isModalVisible, setIsModalVisible] = useState(false);

  const openFilterModal = useCallback(() => setIsModalVisible(true), []);
  const getIsChecked = useCallback((item: Item) => selection.includes(item), [selection]);
  const toggleCheckedItem = useCallback(
    (item: Item) =>
      setSelection(current =>
        current.includes(item) ? current.filter(other => other !== item) : [...current, item],
      ),
    [],
  );
  const selectAllItems = useCallback(() => setSelection(items), [items]);
  const unselectAllItems = useCallback(() => setSelection([]), []);
  const applyFilters = useCallback(() => {
    onChange([...selection]);
    setIsModalVisible(false);
    onClose?.();
  }, [selection, onChange, onClose]);
  const closeFilterModalWithoutApply = useCallback(() => {
    setIsModalVisible(false);
    setSelection(currentFilters);
    onClose?.();
  }, [currentFilters, onClose]);

  return {
    isAllItemsSelected: selection.length === items.length,
    isEmpty: selection.length === 0,
    isModalVisible,
    openFilterModal,
    getIsChecked,
    toggleCheckedItem,
    selectAllItems,
    unselectAllItems,
    applyFilters,
    closeFilterModalWithoutApply,
  };
};
