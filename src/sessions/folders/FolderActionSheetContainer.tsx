import {type Ref, useImperativeHandle} from 'react';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import type {SessionsFolder} from '../sessionListRecords';
import {FolderActionSheet} from './FolderActionSheet';
import {useFolderActions} from './useFolderActions';

export type FolderActionSheetHandle = {openActionSheet: (folder: SessionsFolder) => void};

/** Until the sheet is first opened it has no folder. */
const noFolder = {id: 0, name: ''};

/** One menu for all folders of a list; the list opens it for one of them. */
export const FolderActionSheetContainer = ({ref}: {ref: Ref<FolderActionSheetHandle>}) => {
  const {skipInOffline} = useOffline();
  const [isActionSheetVisible, openActionSheet, closeFolderActionSheet, folder] =
    useToggle<SessionsFolder>();
  const [isRenameAlertVisible, openRenameAlert, closeRenameAlert] = useToggle();
  useImperativeHandle(ref, () => ({openActionSheet}), [openActionSheet]);
  const actions = useFolderActions(folder ?? noFolder);
  return (
    <FolderActionSheet
      {...actions}
      folder={folder}
      isActionSheetVisible={isActionSheetVisible}
      closeFolderActionSheet={closeFolderActionSheet}
      isRenameAlertVisible={isRenameAlertVisible}
      openRenameAlert={() => skipInOffline(openRenameAlert)}
      closeRenameAlert={closeRenameAlert}
    />
  );
};
