/*
 * Shows the folder control above a horizontal list of the folder's pages, with an optional first
 * tile for adding media. Pages, marks and the selection come in as props; the component itself
 * holds two refs, one to the list and one to the page last pressed. With the second, the scroll
 * effect can tell a press in this list, which leaves it in place, from a selection made elsewhere.
 */
import {useEffect, useRef} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import type {PageAnswerMark} from '@/core/records/answer';
import type {ContentFolder, MainMediaFolder} from '@/core/records/mediaFolder';
import type {SessionPage} from '@/core/records/page';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {palette} from '@/ui/theme/palette';
import {MediaFoldersControlContainer} from './MediaFoldersControlContainer';
import {PagesItem, TILE_SIZE} from './PagesItem';

type PagesPanelProps = {
  folder: ContentFolder | MainMediaFolder;
  openFolder: (folder: ContentFolder | MainMediaFolder) => void;
  pages: SessionPage[];
  /**
   * Keyed by page id; a page without an entry has a tile without a mark.
   */
  marks: ReadonlyMap<number | string, PageAnswerMark>;
  selectedPageId?: number;
  choosePage: (pageId: number) => void;
  /** Absent for whoever may not add any. */
  addMedia?: () => void;
};

/** From one page to the next, with the frame and the gap between them. */
const TILE_STEP = TILE_SIZE + 10;

export const PagesPanel = ({
  folder,
  openFolder,
  pages,
  marks,
  selectedPageId,
  choosePage,
  addMedia,
}: PagesPanelProps) => {
  const list = useRef<FlatList<SessionPage>>(null);
  // A ref and not state: writing it causes no render, and the effect reads the value that the
  // latest press has left.
  const pressedPageId = useRef<number>(undefined);
  // It is -1 when no page is selected or the selected one isn't in this folder, and the effect
  // then leaves the list alone.
  const selectedIndex = pages.findIndex(({pageId}) => pageId === selectedPageId);

  // What the user presses is in sight. A new photo, or that of an earlier answer, may lie far behind.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another folder has a list of its own
  useEffect(() => {
    // Page index 3 scrolls to 3 * 90 = 270. With the add tile in front that page begins at 90 +
    // 270 = 360, so the tile before it stays in view.
    if (selectedIndex > 0 && selectedPageId !== pressedPageId.current) {
      list.current?.scrollToOffset({offset: selectedIndex * TILE_STEP});
    }
  }, [selectedIndex, selectedPageId, folder.id]);

  // getItemLayout tells the list where each tile lies without measuring it, which covers the pages
  // beyond the five rendered at first.
  return (
    <View>
      <MediaFoldersControlContainer folder={folder} openFolder={openFolder} />
      <FlatList
        ref={list}
        // Each folder begins at its first page.
        key={folder.id}
        horizontal
        data={pages}
        keyExtractor={({pageId}) => String(pageId)}
        initialNumToRender={5}
        getItemLayout={(_, index) => ({
          length: TILE_STEP,
          offset: (addMedia ? TILE_STEP : 0) + index * TILE_STEP,
          index,
        })}
        keyboardShouldPersistTaps="always"
        keyboardDismissMode="on-drag"
        showsHorizontalScrollIndicator={false}
        role="radiogroup"
        aria-label="Pages"
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          addMedia && (
            <Touchable onPress={addMedia} accessibilityLabel="Add media" style={styles.add}>
              <Icon type="material-community" name="plus" color={palette.inactive} />
            </Touchable>
          )
        }
        ListEmptyComponent={<EmptyListText text="No page items" />}
        renderItem={({item}) => (
          <PagesItem
            page={item}
            mark={marks.get(item.pageId)}
            isSelected={item.pageId === selectedPageId}
            choosePage={pageId => {
              // Written before choosePage, so that the effect that follows the new selection
              // already finds it.
              pressedPageId.current = pageId;
              choosePage(pageId);
            }}
          />
        )}
      />
    </View>
  );
};

/**
 * The add tile is as large as a page's picture, which is why getItemLayout can count it as one
 * more step.
 */
const styles = StyleSheet.create({
  list: {gap: 8, paddingHorizontal: 16, alignItems: 'center'},
  add: {
    width: TILE_SIZE,
    height: TILE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: palette.ground,
  },
});
