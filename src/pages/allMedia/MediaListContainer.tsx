import {useCallback, useMemo, useRef, useState} from 'react';
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import {APP_DEFAULT_ERROR_MESSAGE, UNAVAILABLE_ACTION_MESSAGE} from '@/core/messages';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import CheckboxModalFilterContainer from '@/ui/components/filter';
import type {RowListRef} from '@/ui/components/layout/RowList';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useSearchedList} from '@/ui/hooks/useSearchedList';
import {useToggle} from '@/ui/hooks/useToggle';
import {pageRequests} from '../pageRequests';
import {MediaList, type MediaRow} from './MediaList';
import {allMediaFilters, getGroupedContentTypes, type MediaFilter} from './mediaFilters';
import {type MediaPage, mediaPageMapper, type ServerMediaPage, withDays} from './mediaPage';

export const PAGE_SIZE = 25;
/** Scrolled further than this, the way back to the top is worth a button. */
const BUTTON_OFFSET = 200;

const newestFirst = {Column: 'CreatedOn', Order: 'desc'};

const getKey = (row: MediaRow) => (typeof row === 'string' ? row : String(row.pageId));

const openMediaPage = ({pageId, contentId}: MediaPage) =>
  navigateToRoute(routes.OpenMedia, {pageId, contentId});

/** The media of all the user's sessions. */
const MediaListContainer = () => {
  const apiFetch = useApiFetch();
  const [filters, setFilters] = useState(allMediaFilters);
  const [columns, setColumns] = useState(1);
  const [isFilterModalVisible, openFilterModal, closeFilterModal] = useToggle();
  const [isScrollToTopVisible, setIsScrollToTopVisible] = useState(false);
  const list = useRef<RowListRef<MediaRow>>(null);

  const {listProps, startAnew} = useSearchedList<MediaPage>({
    pageSize: PAGE_SIZE,
    getKey: ({pageId}) => String(pageId),
    getItems: async (text, skip, take) => {
      const request = pageRequests.getContentMediaPagesRequest({
        sortingModel: newestFirst,
        contentTypes: getGroupedContentTypes(filters),
        searchQuery: text.trim(),
        skip,
        take,
      });
      return ((await apiFetch(request)).data as ServerMediaPage[]).map(mediaPageMapper);
    },
    errorMessage: APP_DEFAULT_ERROR_MESSAGE,
    offlineErrorMessage: UNAVAILABLE_ACTION_MESSAGE,
  });
  const rows = useMemo(() => withDays(listProps.data), [listProps.data]);

  const changeFilters = (chosen: MediaFilter[]) => {
    const isSame = chosen.length === filters.length && chosen.every(one => filters.includes(one));
    if (!isSame) {
      setFilters(chosen);
      startAnew();
    }
  };

  const scrollToTop = (animated: boolean) => list.current?.scrollToOffset({offset: 0, animated});
  const changeColumns = (count: number) => {
    setColumns(count);
    scrollToTop(false);
  };
  const onScroll = useCallback(({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    setIsScrollToTopVisible(nativeEvent.contentOffset.y > BUTTON_OFFSET);
  }, []);

  return (
    <MediaList
      {...listProps}
      ref={list}
      data={rows}
      keyExtractor={getKey}
      onScroll={onScroll}
      columns={columns}
      onChangeColumns={changeColumns}
      allFiltersSelected={filters.length === allMediaFilters.length}
      onOpenFilterModal={() => openFilterModal()}
      filterModal={
        <CheckboxModalFilterContainer
          isVisible={isFilterModalVisible}
          items={allMediaFilters}
          currentFilters={filters}
          onChange={changeFilters}
          onCloseModal={closeFilterModal}
        />
      }
      isScrollToTopVisible={isScrollToTopVisible}
      onScrollToTop={() => scrollToTop(true)}
      onOpenPage={openMediaPage}
    />
  );
};

export default MediaListContainer;
