import {memo} from 'react';
import {
  isOfflineAvailableForTenantSelector,
  isOfflineModeSelector,
  tenantSettingsSelector,
} from '@/core/selectors/appSettingsSelectors';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {mainFolder} from '@/folders';
import {useLidarScanner} from '../lidar/useLidarScanner';
import {useMediaFoldersProps} from '../list/mediaFoldersProps';
import {AddMediaActionSheet} from './AddMediaActionSheet';
import {useMedia} from './useMedia';

type AddMediaActionSheetContainerProps = {
  isAddMediaSheetVisible: boolean;
  closeAddMediaSheet: () => void;
};

export const AddMediaActionSheetContainer = memo((props: AddMediaActionSheetContainerProps) => {
  const {id, name} = useMediaFoldersProps()?.currentFolder ?? mainFolder;
  const ways = useMedia(id, name);
  const isSessionStarted = useAppSelector(isStartedContentSelector);
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const isOfflineAvailable = useAppSelector(isOfflineAvailableForTenantSelector);
  const [isLidarSupportedByDevice] = useLidarScanner();
  const {isLidarScanningEnabled} = useAppSelector(tenantSettingsSelector);
  return (
    <AddMediaActionSheet
      {...props}
      {...ways}
      isSessionStarted={isSessionStarted}
      isAddPageNotAvailable={isOfflineMode && !isOfflineAvailable}
      isLidarAvailable={Boolean(isLidarScanningEnabled) && isLidarSupportedByDevice}
    />
  );
});
