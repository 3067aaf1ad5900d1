/*
 * Lays out the report screen: a header with the filter button, the searched list and the filter
 * sheet. It keeps no state. Rows and the applied filter come from useTenantSessions, the sheet's
 * visibility from the container, and changes go back through the callbacks.
 */
import {StyleSheet, View} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import {AppHeader} from '@/ui/components/headers';
import {SearchedList} from '@/ui/components/layout/SearchedList';
import {palette} from '@/ui/theme/palette';
import {TenantSessionFilters} from './filters/TenantSessionFilters';
import {TenantSessionItem} from './TenantSessionItem';
import type {TenantSession} from './tenantSession';
import type {useTenantSessions} from './useTenantSessions';

/**
 * Built on the hook's return type, so a field renamed there fails to compile here.
 */
type TenantSessionsSearchProps = ReturnType<typeof useTenantSessions> & {
  /** The tenant's word for sessions. */
  sessionsNavbarTitle: string;
  isFilterVisible: boolean;
  openFilter: () => void;
  closeFilter: () => void;
};

/**
 * Stays outside the component to keep one identity between renders; a new function each time would
 * give the list a reason to redraw its rows.
 */
const renderItem = ({item}: {item: TenantSession}) => <TenantSessionItem tenantSession={item} />;

/**
 * listProps is spread first, so renderItem, placeholder and emptyText written after it win over
 * fields of the same name.
 */
export const TenantSessionsSearch = ({
  sessionsNavbarTitle,
  listProps,
  filter,
  onFilterChange,
  isFilterVisible,
  openFilter,
  closeFilter,
}: TenantSessionsSearchProps) => (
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
    <SearchedList
      {...listProps}
      renderItem={renderItem}
      placeholder="Enter title, email or user name"
      emptyText={`No ${sessionsNavbarTitle} have been found`}
    />
    <TenantSessionFilters
      filter={filter}
      isVisible={isFilterVisible}
      onClose={closeFilter}
      onChange={onFilterChange}
    />
  </View>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  filter: {width: 44, height: 44},
});
