import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useState} from 'react';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {useAppSelector} from '@/core/store/hooks';
import {onBackPress} from '@/platform/backButton';
import {useLatest} from '@/ui/hooks/useLatest';
import {isDrawnOn, type OpenedPage} from './openedPage';
import {PageViewer} from './PageViewer';

type PageViewerContainerProps = {
  page?: OpenedPage | null;
  isProcessing: boolean;
  error?: unknown;
  hideDrawingControls?: boolean;
  onClose?: () => void;
};

/** Shows one page on the whole screen. It closes itself when there is nothing to show. */
export const PageViewerContainer = ({
  page,
  isProcessing,
  error,
  hideDrawingControls = false,
  onClose,
}: PageViewerContainerProps) => {
  const [isAnnotationsVisible, setIsAnnotationsVisible] = useState(true);
  const mayDraw = useAppSelector(userSessionPermissionSelector(SessionPermission.AddAnnotations));
  const latestOnClose = useLatest(onClose);
  const close = useCallback(() => latestOnClose.current?.(), [latestOnClose]);

  useFocusEffect(
    useCallback(
      () =>
        onBackPress(() => {
          close();
          return true;
        }),
      [close],
    ),
  );

  const isFailed = Boolean(error);
  // Under another screen it waits until the user is back: closing takes away what lies over it.
  useFocusEffect(
    useCallback(() => {
      if (isFailed) {
        close();
      }
    }, [isFailed, close]),
  );

  return (
    <PageViewer
      page={page}
      isProcessing={isProcessing || !page}
      withDrawingControls={
        isDrawnOn(page) &&
        mayDraw &&
        !isProcessing &&
        !hideDrawingControls &&
        !page.isWaitingForUpload
      }
      isAnnotationsVisible={isAnnotationsVisible}
      showAnnotations={() => setIsAnnotationsVisible(true)}
      changeAnnotationsVisibility={() => setIsAnnotationsVisible(isVisible => !isVisible)}
      onClosePage={close}
    />
  );
};
