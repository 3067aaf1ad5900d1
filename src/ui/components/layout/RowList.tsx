import {FlashList, type FlashListProps, type FlashListRef} from '@shopify/flash-list';
import {type RefObject, useRef} from 'react';
import {sortRows} from '@/platform/readingOrder';

/** New entries on top must show at once, not push the view down with what was on top. */
const keepsNoPlace = {disabled: true};

export type RowListRef<Item> = FlashListRef<Item>;

type RowListProps<Item> = Omit<
  FlashListProps<Item>,
  'maintainVisibleContentPosition' | 'onCommitLayoutEffect'
> & {ref?: RefObject<RowListRef<Item> | null>};

/** A list of any length: it draws only what is near the window. */
export const RowList = <Item,>({ref, ...props}: RowListProps<Item>) => {
  const ownRef = useRef<RowListRef<Item>>(null);
  const list = ref ?? ownRef;
  return (
    <FlashList
      ref={list}
      maintainVisibleContentPosition={keepsNoPlace}
      onCommitLayoutEffect={() => sortRows(list.current)}
      {...props}
    />
  );
};
