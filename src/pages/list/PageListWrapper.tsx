/*
 * Works out which folder the list starts in and shares the folder state with everything below
 * through a provider. The list then follows the current folder from that same state, so the
 * folders in its header and the pages shown agree.
 */
import type {ReactNode} from 'react';
import {pageListSelector} from '@/core/selectors/pageSelectors';
import {sortedContentFoldersSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';
import {useFolders} from '@/folders';
import {MediaFoldersPropsProvider} from './mediaFoldersProps';
import {PageListContainer} from './PageListContainer';

type PageListWrapperProps = {
  /** The switch between pages and trash. */
  additionalHeader: ReactNode;
  /** The page to bring into view. */
  initialPageId?: number;
  initialFolderId?: number | null;
};

export const PageListWrapper = ({
  additionalHeader,
  initialPageId,
  initialFolderId,
}: PageListWrapperProps) => {
  // Read without subscribing, so changes to the pages don't render this wrapper again.
  const store = useAppStore();
  // A link or push names only the page.
  const folderId =
    initialFolderId ??
    pageListSelector(store.getState()).find(({pageId}) => pageId === initialPageId)?.folderId;
  const allFolders = useAppSelector(sortedContentFoldersSelector);
  // An initialFolderId of null also falls through to the page: with page 12 in folder 3 the result
  // is 3. A null that remains is passed as undefined.
  const folders = useFolders(allFolders, folderId ?? undefined);
  return (
    <MediaFoldersPropsProvider value={folders}>
      <PageListContainer
        additionalHeader={additionalHeader}
        initialPageId={initialPageId}
        currentFolderId={folders.currentFolder.id}
      />
    </MediaFoldersPropsProvider>
  );
};
