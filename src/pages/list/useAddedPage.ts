import {type RefObject, useEffect, useRef, useState} from 'react';
import type {SessionPage} from '@/core/records/page';
import type {RowListRef} from '@/ui/components/layout/RowList';
import {goToRow} from './goToRow';

/**
 * Brings a page into sight that this user has just added, once. It joins the list at its far end, and who
 * sees nothing of a photo takes it again.
 */
export const useAddedPage = (
  list: RefObject<RowListRef<SessionPage> | null>,
  pages: SessionPage[],
) => {
  const [openedAt] = useState(() => new Date().toISOString());
  const shownUntil = useRef(openedAt);
  useEffect(() => {
    const index = pages.findLastIndex(
      page => page.isFakePage && !page.isLate && page.createdOn > shownUntil.current,
    );
    if (index >= 0) {
      shownUntil.current = pages[index].createdOn;
      void goToRow(list, index);
    }
  }, [list, pages]);
};
