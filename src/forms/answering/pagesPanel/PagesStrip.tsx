import {useEffect, useRef} from 'react';
import {FlatList, StyleSheet, useWindowDimensions} from 'react-native';
import type {PageAnswerMark} from '@/core/records/answer';
import type {SessionPage} from '@/core/records/page';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {palette} from '@/ui/theme/palette';
import {PagesItem, TILE_SIZE} from './PagesItem';

export type PagesStripProps = {
  pages: SessionPage[];
  marks: ReadonlyMap<number | string, PageAnswerMark>;
  selectedPageId?: number;
  choosePage: (pageId: number) => void;
  /** Absent for whoever may not add any. */
  addMedia?: () => void;
};

/** From one page to the next, with the frame and the gap between them. */
const TILE_STEP = TILE_SIZE + 10;

/** The pages of one folder, in a line. */
export const PagesStrip = ({
  pages,
  marks,
  selectedPageId,
  choosePage,
  addMedia,
}: PagesStripProps) => {
  const list = useRef<FlatList<SessionPage>>(null);
  const scrolledBy = useRef(0);
  const {width} = useWindowDimensions();
  const getOffset = (index: number) => (addMedia ? TILE_STEP : 0) + index * TILE_STEP;

  // A new photo, or that of an earlier answer, may lie far behind. What moves for another reason leaves
  // "Add media", and the page under the user's thumb, where they are.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each chosen page
  useEffect(() => {
    const index = pages.findIndex(({pageId}) => pageId === selectedPageId);
    const middle = getOffset(index) + TILE_STEP / 2 - scrolledBy.current;
    if (index >= 0 && (middle < 0 || middle > width)) {
      list.current?.scrollToOffset({offset: index * TILE_STEP});
    }
  }, [selectedPageId]);

  return (
    <FlatList
      ref={list}
      horizontal
      data={pages}
      keyExtractor={({pageId}) => String(pageId)}
      initialNumToRender={5}
      getItemLayout={(_, index) => ({length: TILE_STEP, offset: getOffset(index), index})}
      onScroll={({nativeEvent}) => {
        scrolledBy.current = nativeEvent.contentOffset.x;
      }}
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
          choosePage={choosePage}
        />
      )}
    />
  );
};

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
