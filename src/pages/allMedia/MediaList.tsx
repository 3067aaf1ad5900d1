import {type ReactNode, useCallback} from 'react';
import {StyleSheet, View} from 'react-native';
import {FilterButton, filterButtonStyles} from '@/ui/components/buttons';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {AppHeader} from '@/ui/components/headers';
import {SearchedList, type SearchedListProps} from '@/ui/components/layout/SearchedList';
import {palette} from '@/ui/theme/palette';
import {MEDIA_ITEM_MARGIN, MediaPageListItem} from './MediaPageListItem';
import type {MediaPage} from './mediaPage';
import {ScrollToTop} from './ScrollToTop';

export const portraitNumColumns = 4;

/** A day's name stands in a row of its own, above the pages of that day. */
export type MediaRow = string | MediaPage;

const getType = (row: MediaRow) => (typeof row === 'string' ? 'day' : 'page');

const DateSeparator = ({day}: {day: string}) => (
  <View style={styles.day}>
    <Text style={styles.dayText}>{day}</Text>
  </View>
);

type SwitchListViewProps = {
  value: number;
  gridColunmsCount: number;
  onChange: (columns: number) => void;
};

const SwitchListView = ({value, gridColunmsCount, onChange}: SwitchListViewProps) => {
  const isList = value === 1;
  return (
    <Touchable
      onPress={() => onChange(isList ? gridColunmsCount : 1)}
      drawnSize={40}
      accessibilityLabel={isList ? 'Show as grid' : 'Show as list'}
      style={filterButtonStyles.container}
    >
      <Icon
        type="material-community"
        name={isList ? 'view-module' : 'view-stream'}
        size={30}
        color={palette.inactive}
      />
    </Touchable>
  );
};

type MediaListProps = Omit<
  SearchedListProps<MediaRow>,
  'besideSearch' | 'emptyText' | 'numColumns' | 'renderItem'
> & {
  /** One for the list with names, more for the grid. */
  columns: number;
  onChangeColumns: (columns: number) => void;
  allFiltersSelected: boolean;
  onOpenFilterModal: () => void;
  filterModal: ReactNode;
  isScrollToTopVisible: boolean;
  onScrollToTop: () => void;
  onOpenPage: (page: MediaPage) => void;
};

export const MediaList = ({
  columns,
  onChangeColumns,
  allFiltersSelected,
  onOpenFilterModal,
  filterModal,
  isScrollToTopVisible,
  onScrollToTop,
  onOpenPage,
  ...list
}: MediaListProps) => {
  const renderItem = useCallback(
    ({item}: {item: MediaRow}) =>
      typeof item === 'string' ? (
        <DateSeparator day={item} />
      ) : (
        <MediaPageListItem page={item} withPageInfo={columns === 1} onOpen={onOpenPage} />
      ),
    [columns, onOpenPage],
  );
  return (
    <View style={styles.screen}>
      <AppHeader title="Media" withGoBack />
      <SearchedList
        {...list}
        getItemType={getType}
        renderItem={renderItem}
        numColumns={columns}
        overrideItemLayout={(layout, item) => {
          layout.span = typeof item === 'string' ? columns : 1;
        }}
        contentContainerStyle={styles.rows}
        emptyText="There is no media"
        besideSearch={
          <>
            <FilterButton isHighlighted={!allFiltersSelected} onPress={onOpenFilterModal} />
            <SwitchListView
              value={columns}
              gridColunmsCount={portraitNumColumns}
              onChange={onChangeColumns}
            />
          </>
        }
      />
      {isScrollToTopVisible && <ScrollToTop onPress={onScrollToTop} />}
      {filterModal}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  // In line with the search field above them.
  rows: {paddingHorizontal: 16 - MEDIA_ITEM_MARGIN},
  day: {
    alignSelf: 'flex-start',
    margin: MEDIA_ITEM_MARGIN,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: 10,
    backgroundColor: palette.inactive,
  },
  dayText: {fontSize: 12, color: palette.surface},
});
