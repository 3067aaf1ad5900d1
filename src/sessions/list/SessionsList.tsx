import {type ReactNode, type Ref, useCallback, useEffect, useRef, useState} from 'react';
import {Keyboard, StyleSheet, View} from 'react-native';
import MaintenanceBannerContainer from '@/maintenance/MaintenanceBannerContainer';
import {PullToRefresh} from '@/platform/pullToRefresh';
import {AnimatedButton, useCornerButton} from '@/ui/components/buttons';
import {AppHeader, HasTenantSettings} from '@/ui/components/headers';
import {SearchBox} from '@/ui/components/inputs';
import {RowList, type RowListRef} from '@/ui/components/layout/RowList';
import {palette} from '@/ui/theme/palette';
import type {CurrentFolder} from '../item/mayMoveFrom';
import {
  SessionActionSheetContainer,
  type SessionActionSheetHandle,
} from '../item/SessionActionSheetContainer';
import {SessionItemContainer} from '../item/SessionItemContainer';
import type {SessionListEntry} from '../state/sessionListRecords';
import {EmptySessionsList, type EmptySessionsListProps} from './EmptySessionsList';
import {SessionListHeader} from './SessionListHeader';

type SessionsListProps = EmptySessionsListProps & {
  additionalHeader: ReactNode;
  withGoBack?: boolean;
  currentFolder: CurrentFolder;
  sessionsList: SessionListEntry[];
  numColumns: number;
  searchText: string;
  onSearch: (text: string) => void;
  isRefreshing: boolean;
  openSession: (session: SessionListEntry) => void;
  /** Missing where the user may not create any. */
  createSession?: () => void;
  isCreating: boolean;
  onOpenSessionActionSheet: (session: SessionListEntry) => void;
  sessionActionSheetRef: Ref<SessionActionSheetHandle>;
};

const getKey = ({id}: SessionListEntry) => String(id);

/** More than any screen shows. */
const FIRST_ROWS = 30;

/** What a screen shows is drawn in one go; by itself the list begins with two rows at a time. */
const drawsScreenAtOnce = {initialDrawBatchSize: 12};

export const SessionsList = ({
  sessionsNavbarTitle,
  listStatus,
  additionalHeader,
  withGoBack,
  currentFolder,
  sessionsList,
  numColumns,
  searchText,
  onSearch,
  isRefreshing,
  onRefresh,
  openSession,
  createSession,
  isCreating,
  onOpenSessionActionSheet,
  sessionActionSheetRef,
}: SessionsListProps) => {
  const renderItem = useCallback(
    ({item}: {item: SessionListEntry}) => (
      <SessionItemContainer
        session={item}
        currentFolder={currentFolder}
        openSession={openSession}
        onOpenSessionActionSheet={onOpenSessionActionSheet}
      />
    ),
    [currentFolder, openSession, onOpenSessionActionSheet],
  );
  // The list takes rows that it hasn't drawn for as high as those it has: it must have drawn some.
  const [hasDrawnRows, setHasDrawnRows] = useState(false);
  const list = useRef<RowListRef<SessionListEntry>>(null);
  const isSearching = searchText !== '';
  // biome-ignore lint/correctness/useExhaustiveDependencies: each letter and folder starts over
  useEffect(() => {
    // What was found stands right under the field, not below the folders or the keyboard.
    list.current?.scrollToOffset({offset: 0, skipFirstItemOffset: !isSearching});
  }, [searchText, currentFolder.id]);

  const {cornerButton, onHeaderLayout, onScroll} = useCornerButton();

  return (
    <View style={styles.screen}>
      <AppHeader title={sessionsNavbarTitle} withGoBack={withGoBack} />
      {/* Tenants with a home page have it there. */}
      <HasTenantSettings condition={settings => !settings.isNewMainPageViewEnabled}>
        <MaintenanceBannerContainer style={styles.banner} />
      </HasTenantSettings>
      <SearchBox value={searchText} onChangeText={onSearch} style={styles.search} />
      <PullToRefresh isRefreshing={isRefreshing} onRefresh={onRefresh}>
        {refreshControl => (
          <RowList
            ref={list}
            data={hasDrawnRows ? sessionsList : sessionsList.slice(0, FIRST_ROWS)}
            onLoad={() => setHasDrawnRows(true)}
            renderItem={renderItem}
            keyExtractor={getKey}
            numColumns={numColumns}
            overrideProps={drawsScreenAtOnce}
            refreshControl={refreshControl}
            onScroll={onScroll}
            scrollEventThrottle={50}
            ListHeaderComponent={
              <View onLayout={onHeaderLayout}>
                <SessionListHeader
                  sessionsNavbarTitle={sessionsNavbarTitle}
                  additionalHeader={additionalHeader}
                  createSession={createSession}
                />
              </View>
            }
            ListEmptyComponent={
              <EmptySessionsList
                sessionsNavbarTitle={sessionsNavbarTitle}
                listStatus={listStatus}
                onRefresh={onRefresh}
              />
            }
            ListFooterComponent={
              <View style={createSession ? styles.footerUnderButton : styles.footer} />
            }
            automaticallyAdjustKeyboardInsets
            keyboardShouldPersistTaps="handled"
            // In browsers `keyboardDismissMode` takes the focus at each letter that scrolls the list.
            onScrollBeginDrag={Keyboard.dismiss}
          />
        )}
      </PullToRefresh>
      {createSession && (
        <AnimatedButton
          ref={cornerButton}
          onPress={createSession}
          loading={isCreating}
          accessibilityLabel="Add session"
        />
      )}
      <SessionActionSheetContainer ref={sessionActionSheetRef} currentFolder={currentFolder} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  banner: {marginHorizontal: 16, marginTop: 8},
  search: {paddingHorizontal: 16, paddingVertical: 8},
  footer: {height: 10},
  // The last entry can be scrolled clear of the button in the corner.
  footerUnderButton: {height: 80},
});
