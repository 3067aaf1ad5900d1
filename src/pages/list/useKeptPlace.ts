import {type RefObject, useCallback, useEffect, useRef} from 'react';
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import type {RowListRef} from '@/ui/components/layout/RowList';
import {goToRow} from './goToRow';

/** The list scrolls by itself for so long, in milliseconds, until it is back where it was. */
const WAY_BACK = 1000;

/**
 * A phone that is turned, also while a page covers the list, puts the pages into another number of
 * columns. The list then goes back to those that were in sight. Gives what it must hear of scrolling.
 */
export const useKeptPlace = <Item>(list: RefObject<RowListRef<Item> | null>, columns: number) => {
  /** The first entry in sight, from where the user last scrolled; none as long as the header shows. */
  const first = useRef<number | undefined>(undefined);
  const shownColumns = useRef(columns);
  const movesUntil = useRef(0);

  useEffect(() => {
    if (shownColumns.current === columns) {
      return;
    }
    shownColumns.current = columns;
    if (first.current !== undefined) {
      movesUntil.current = Date.now() + WAY_BACK;
      void goToRow(list, first.current);
    }
  }, [columns, list]);

  return useCallback(
    ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
      if (!list.current || Date.now() < movesUntil.current) {
        return;
      }
      const {startIndex, endIndex} = list.current.computeVisibleIndices();
      if (nativeEvent.contentOffset.y < list.current.getFirstItemOffset()) {
        first.current = undefined;
      } else if (!first.current || first.current < startIndex || first.current > endIndex) {
        // Where two stand side by side, the one that was first before may be the second.
        first.current = startIndex;
      }
    },
    [list],
  );
};
