import {FlatList, StyleSheet, View} from 'react-native';
import {PullToRefresh} from '@/platform/pullToRefresh';
import Icon from '@/ui/components/display/Icon';
import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {AppHeader} from '@/ui/components/headers';
import {SearchBox} from '@/ui/components/inputs';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Spinner} from '@/ui/components/layout/Spinner';
import {palette} from '@/ui/theme/palette';
import {TenantSessionFilters} from './filters/TenantSessionFilters';
import type {TenantSessionFilter} from './filters/tenantSessionFilter';
import {TenantSessionItem} from './TenantSessionItem';
import type {TenantSession} from './tenantSession';

type TenantSessionsSearchProps = {
  /** The tenant's word for sessions. */
  sessionsNavbarTitle: string;
  sessionList: TenantSession[];
  isRefreshing: boolean;
  isLoading: boolean;
  /** An empty list doesn't mean that there is nothing. */
  hasFailed: boolean;
  searchText: string;
  onSearch: (text: string) => void;
  filter: TenantSessionFilter;
  isFilterVisible: boolean;
  openFilter: () => void;
  closeFilter: () => void;
  onFilterChange: (filter: TenantSessionFilter) => void;
  onRefresh: () => void;
  onEndReached: () => void;
};

const getKey = ({contentId}: TenantSession) => String(contentId);

export const TenantSessionsSearch = ({
  sessionsNavbarTitle,
  sessionList,
  isRefreshing,
  isLoading,
  hasFailed,
  searchText,
  onSearch,
  filter,
  isFilterVisible,
  openFilter,
  closeFilter,
  onFilterChange,
  onRefresh,
  onEndReached,
}: TenantSessionsSearchProps) => {
  const refresh = () => onRefresh();
  const emptyList = hasFailed ? (
    <ErrorMessageWithRetry
      message={`Cannot load ${sessionsNavbarTitle}. Please try later.`}
      onRety={refresh}
    />
  ) : (
    <EmptyListText text={`No ${sessionsNavbarTitle} have been found`} />
  );
  return (
    <View style={styles.screen}>
      <AppHeader
        title={`All ${sessionsNavbarTitle}`}
        additionalRight={
          <Icon
            type="material-community"
            name="filter"
            size={28}
            color={palette.inactive}
            onPress={openFilter}
            accessibilityLabel="Filter"
            containerStyle={styles.filter}
          />
        }
      />
      <SearchBox
        placeholder="Enter title, email or user name"
        value={searchText}
        onChangeText={onSearch}
        style={styles.search}
      />
      <PullToRefresh isRefreshing={isRefreshing} onRefresh={refresh}>
        {refreshControl => (
          <FlatList
            data={sessionList}
            keyExtractor={getKey}
            renderItem={({item}) => <TenantSessionItem tenantSession={item} />}
            refreshControl={refreshControl}
            onEndReached={onEndReached}
            automaticallyAdjustKeyboardInsets
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
            ListEmptyComponent={isLoading || isRefreshing ? undefined : emptyList}
            ListFooterComponent={isLoading ? <Spinner style={styles.spinner} /> : undefined}
          />
        )}
      </PullToRefresh>
      <TenantSessionFilters
        filter={filter}
        isVisible={isFilterVisible}
        onClose={closeFilter}
        onChange={onFilterChange}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  filter: {width: 44, height: 44},
  search: {paddingHorizontal: 16, paddingVertical: 8},
  list: {width: '100%', maxWidth: 600, alignSelf: 'center', paddingBottom: 16},
  spinner: {padding: 20},
});
