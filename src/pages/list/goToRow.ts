import type {RefObject} from 'react';
import type {RowListRef} from '@/ui/components/layout/RowList';

/**
 * For rows that have just come or moved. Android scrolls before it draws them, and so no further than to the
 * old end of the list: the second time they are there.
 */
export const goToRow = async <Item>(list: RefObject<RowListRef<Item> | null>, index: number) => {
  await list.current?.scrollToIndex({index, animated: false});
  await list.current?.scrollToIndex({index, animated: false});
};
