/*
 * Shows the pages of one folder in a virtual list, with a header, pull to refresh and a floating
 * add button. One list ref is shared by everything that may scroll: the page asked for at the
 * start, the kept place, a newly added page and the jump to the top on a change of folder. Scroll
 * events feed both the corner button and the kept place.
 */
import {type ReactNode, useCallback, useEffect, useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import type {SessionPage} from '@/core/records/page';
import {PullToRefresh} from '@/platform/pullToRefresh';
import {AnimatedButton, useCornerButton} from '@/ui/components/buttons';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {RowList, type RowListRef} from '@/ui/components/layout/RowList';
import {palette} from '@/ui/theme/palette';
import {PageItem} from './PageItem';
import {PageListHeader} from './PageListHeader';
import {useAddedPage} from './useAddedPage';
import {useKeptPlace} from './useKeptPlace';

type PageListComponentProps = {
  additionalHeader: ReactNode;
  /**
   * The pages of the current folder alone; positions for scrolling are counted in this array.
   */
  pages: SessionPage[];
  currentFolderId: number | null;
  /** Shown at the top of the list, once. */
  initialPageId?: number;
  numColumns: number;
  isPagesRefreshing: boolean;
  onRefreshPages: () => void;
  openPage: (page: SessionPage) => void;
  openPageActionSheet: (page: SessionPage) => void;
  /** Missing for those who may not add anything. */
  openAddMediaSheet?: () => void;
};

const getKey = ({pageId}: SessionPage) => String(pageId);

/** What a screen shows is drawn in one go; by itself the list begins with two rows at a time. */
const drawsScreenAtOnce = {initialDrawBatchSize: 6};

/** Brings the page that was asked for into view, once it is in the list. */
const useInitialPage = (pages: SessionPage[], initialPageId?: number) => {
  const list = useRef<RowListRef<SessionPage>>(null);
  // With no page asked for, the job counts as done from the start and the list isn't moved.
  const isShown = useRef(initialPageId === undefined);
  // Searched again at each render until the page has been shown, since it may arrive later than
  // the list. With ids 4, 9, 7 and 7 asked for, index is 2; -1 means absent or already shown.
  const index = isShown.current ? -1 : pages.findIndex(({pageId}) => pageId === initialPageId);
  const showInitialPage = useCallback(() => {
    if (index >= 0 && !isShown.current) {
      // Set before scrolling, so a later call can't pull the user back to this page.
      isShown.current = true;
      void list.current?.scrollToIndex({index, animated: false});
    }
  }, [index]);
  return {list, showInitialPage};
};

export const PageListComponent = ({
  pages,
  currentFolderId,
  initialPageId,
  numColumns,
  openPage,
  openPageActionSheet,
  openAddMediaSheet,
  ...props
}: PageListComponentProps) => {
  const {list, showInitialPage} = useInitialPage(pages, initialPageId);
  const {cornerButton, onHeaderLayout, onScroll} = useCornerButton();
  const keepPlace = useKeptPlace(list, numColumns);
  useAddedPage(list, pages);

  // Changes only with the two handlers, so a new render of the list doesn't by itself hand the
  // rows a new function.
  const renderItem = useCallback(
    ({item}: {item: SessionPage}) => (
      <PageItem page={item} openPage={openPage} openPageActionSheet={openPageActionSheet} />
    ),
    [openPage, openPageActionSheet],
  );

  // Each folder is read from its top.
  const shownFolderId = useRef(currentFolderId);
  // The ref starts with the first folder, so nothing happens on mount; a scroll to the top there
  // would compete with the jump to the initial page. Later only a real change of folder resets the
  // offset.
  useEffect(() => {
    if (shownFolderId.current !== currentFolderId) {
      shownFolderId.current = currentFolderId;
      list.current?.scrollToOffset({offset: 0, animated: false});
    }
  }, [currentFolderId, list]);

  return (
    <View style={styles.screen}>
      <PullToRefresh isRefreshing={props.isPagesRefreshing} onRefresh={props.onRefreshPages}>
        {refreshControl => (
          <RowList
            ref={list}
            data={pages}
            renderItem={renderItem}
            keyExtractor={getKey}
            numColumns={numColumns}
            onLoad={showInitialPage}
            overrideProps={drawsScreenAtOnce}
            refreshControl={refreshControl}
            onScroll={event => {
              // The list takes one scroll handler, so both readers are called from here; leaving
              // one out would stop the button or the kept place from following.
              onScroll(event);
              keepPlace(event);
            }}
            scrollEventThrottle={50}
            ListHeaderComponent={
              <View onLayout={onHeaderLayout}>
                <PageListHeader
                  additionalHeader={props.additionalHeader}
                  openAddMediaSheet={openAddMediaSheet}
                />
              </View>
            }
            ListEmptyComponent={<EmptyListText text="There is no media" />}
            ListFooterComponent={<View style={styles.footer} />}
          />
        )}
      </PullToRefresh>
      {openAddMediaSheet && (
        <AnimatedButton
          ref={cornerButton}
          onPress={openAddMediaSheet}
          accessibilityLabel="New media"
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  // The last page can be scrolled clear of the button in the corner.
  footer: {height: 80},
});
