import {useFocusEffect} from '@react-navigation/native';
import {type ReactNode, useCallback, useState} from 'react';
import type {LayoutChangeEvent} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {onBackPress} from '@/platform/backButton';
import {useToggle} from '@/ui/hooks/useToggle';
import {useFoldersProps} from '../folders/foldersProps';
import type {SessionListEntry} from '../state/sessionListRecords';
import {SessionModalOptionsContainer} from './SessionModalOptionsContainer';
import {SessionsTrashList} from './SessionsTrashList';
import {useDeletedFolders} from './useDeletedFolders';
import {useDeletedSessions} from './useDeletedSessions';
import {useSessionModalOptions} from './useSessionModalOptions';

/** From this width on there is room for two entries side by side. */
const TWO_COLUMNS_WIDTH = 600;

type SessionsTrashListContainerProps = {additionalHeader: ReactNode; withGoBack?: boolean};

const goBackFromTrash = () => {
  goBack();
  return true;
};

export const SessionsTrashListContainer = (props: SessionsTrashListContainerProps) => {
  const {currentFolder} = useFoldersProps();
  const {sessionsNavbarTitle = 'Sessions'} = useAppSelector(tenantSettingsSelector);
  const {folders, removeFolder, reloadFolders} = useDeletedFolders();
  const {removeItemsAfterPageWithRemovedItem, ...paging} = useDeletedSessions();
  const [isSheetVisible, openSheet, closeSheet, selectedSession] = useToggle<SessionListEntry>();
  const [numColumns, setNumColumns] = useState(1);
  const {restoreSession} = useSessionModalOptions(undefined, removeItemsAfterPageWithRemovedItem);

  useFocusEffect(useCallback(() => onBackPress(goBackFromTrash), []));

  const onLayout = ({nativeEvent}: LayoutChangeEvent) =>
    setNumColumns(nativeEvent.layout.width > TWO_COLUMNS_WIDTH ? 2 : 1);

  return (
    <SessionsTrashList
      {...props}
      sessionsNavbarTitle={sessionsNavbarTitle}
      currentFolder={currentFolder}
      folders={folders}
      removeFolder={removeFolder}
      reloadFolders={reloadFolders}
      sessions={paging.sessions}
      isEmpty={paging.isEmpty}
      isFailed={paging.isFailed}
      numColumns={numColumns}
      onLayout={onLayout}
      isProcessing={paging.isProcessing}
      isRefreshing={paging.isRefreshing}
      searchText={paging.searchText}
      onSearch={paging.onSearch}
      onRefresh={paging.onRefresh}
      onEndReached={paging.loadNextItems}
      restoreSession={restoreSession}
      onOpenSessionActionSheet={openSheet}
      modalSessionOptions={
        <SessionModalOptionsContainer
          selectedSession={selectedSession}
          isSessionActionSheetVisible={isSheetVisible}
          onCloseSessionActionSheet={closeSheet}
          removeItemsAfterPageWithRemovedItem={removeItemsAfterPageWithRemovedItem}
        />
      }
    />
  );
};
