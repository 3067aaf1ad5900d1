import type {ReactNode} from 'react';
import {ActivityIndicator, Keyboard, type LayoutChangeEvent, StyleSheet, View} from 'react-native';
import {PullToRefresh} from '@/platform/pullToRefresh';
import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {AppHeader} from '@/ui/components/headers';
import {SearchBox} from '@/ui/components/inputs';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {ListTitle} from '@/ui/components/layout/ListTitle';
import {RowList} from '@/ui/components/layout/RowList';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import type {CurrentFolder} from '../item/mayMoveFrom';
import {SessionItemContainer} from '../item/SessionItemContainer';
import type {SessionListEntry, SessionsFolder} from '../state/sessionListRecords';
import {FoldersTrashContainer} from './FoldersTrashContainer';

type SessionsTrashListProps = {
  /** The tenant's word for sessions. */
  sessionsNavbarTitle: string;
  additionalHeader: ReactNode;
  withGoBack?: boolean;
  currentFolder: CurrentFolder;
  folders: SessionsFolder[];
  removeFolder: (folderId: number) => void;
  reloadFolders: () => void;
  sessions: SessionListEntry[];
  /** The service has said that there are none. */
  isEmpty: boolean;
  isFailed: boolean;
  numColumns: number;
  onLayout: (event: LayoutChangeEvent) => void;
  isProcessing: boolean;
  isRefreshing: boolean;
  searchText: string;
  onSearch: (text: string) => void;
  onRefresh: () => void;
  onEndReached: () => void;
  restoreSession: (session: SessionListEntry) => void;
  onOpenSessionActionSheet: (session: SessionListEntry) => void;
  modalSessionOptions: ReactNode;
};

const getKey = ({id}: SessionListEntry) => String(id);

type EmptyTrashProps = Pick<
  SessionsTrashListProps,
  'sessionsNavbarTitle' | 'isEmpty' | 'isFailed' | 'isProcessing'
> & {title: string; onRetry: () => void};

const EmptyTrash = (props: EmptyTrashProps) => {
  if (props.isProcessing) {
    return null;
  }
  if (props.isFailed) {
    const message = `Cannot load ${props.title}. Please try later.`;
    return <ErrorMessageWithRetry message={message} onRety={props.onRetry} />;
  }
  return (
    props.isEmpty && <EmptyListText text={`You have no deleted ${props.sessionsNavbarTitle}`} />
  );
};

export const SessionsTrashList = (props: SessionsTrashListProps) => {
  const {primary} = useTheme().colors;
  const title = `Deleted ${props.sessionsNavbarTitle}`;
  return (
    <View style={styles.screen}>
      <AppHeader title={title} withGoBack={props.withGoBack} />
      <SearchBox value={props.searchText} onChangeText={props.onSearch} style={styles.search} />
      <View style={styles.list} onLayout={props.onLayout}>
        <PullToRefresh isRefreshing={props.isRefreshing} onRefresh={() => props.onRefresh()}>
          {refreshControl => (
            <RowList
              key={props.numColumns}
              data={props.sessions}
              keyExtractor={getKey}
              numColumns={props.numColumns}
              refreshControl={refreshControl}
              onEndReached={props.onEndReached}
              keyboardShouldPersistTaps="handled"
              // In browsers `keyboardDismissMode` takes the focus at each letter that scrolls the list.
              onScrollBeginDrag={Keyboard.dismiss}
              renderItem={({item}) => (
                <SessionItemContainer
                  session={item}
                  currentFolder={props.currentFolder}
                  isDeletedSession
                  openSession={props.restoreSession}
                  onOpenSessionActionSheet={props.onOpenSessionActionSheet}
                />
              )}
              ListHeaderComponent={
                <View style={styles.header}>
                  {props.additionalHeader}
                  <FoldersTrashContainer
                    folders={props.folders}
                    removeFolder={props.removeFolder}
                    reloadFolders={props.reloadFolders}
                  />
                  <ListTitle iconName="devices" title={title} />
                </View>
              }
              ListEmptyComponent={
                <EmptyTrash {...props} title={title} onRetry={() => props.onRefresh()} />
              }
              ListFooterComponent={
                props.isProcessing ? (
                  <ActivityIndicator
                    size="large"
                    color={toInk(primary)}
                    accessibilityLabel="Loading"
                    style={styles.footer}
                  />
                ) : null
              }
            />
          )}
        </PullToRefresh>
      </View>
      {props.modalSessionOptions}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  search: {paddingHorizontal: 16, paddingVertical: 8},
  list: {flex: 1},
  header: {paddingHorizontal: 16},
  footer: {padding: 16},
});
