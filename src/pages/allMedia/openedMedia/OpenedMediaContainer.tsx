import {useEffect} from 'react';
import {goBack} from '@/core/navigation/navigationService';
import {hubConnectionSelector, tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {signalR} from '@/core/services';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useToggle} from '@/ui/hooks/useToggle';
import {usePage} from '../../viewer/usePage';
import {navigateToMediaPage} from './navigateToMediaPage';
import {OpenedMedia} from './OpenedMedia';

/** The hub tells changes of a page only to its session's group, and each new connection has to join that. */
const useSessionGroup = (contentId: number) => {
  const userId = useAppSelector(currentUserIdSelector);
  const connection = useAppSelector(hubConnectionSelector);
  useEffect(() => {
    if (!connection || userId === undefined) {
      return undefined;
    }
    void signalR.joinContent(contentId, userId);
    return () => void signalR.leaveContent(contentId, userId);
  }, [contentId, userId, connection]);
};

type OpenedMediaContainerProps = {route: {params: {pageId: number; contentId: number}}};

/** A page outside its session, to look at. */
const OpenedMediaContainer = ({route}: OpenedMediaContainerProps) => {
  const {pageId, contentId} = route.params;
  const dispatch = useAppDispatch();
  const {sessionsNavbarTitle = 'Sessions'} = useAppSelector(tenantSettingsSelector);
  const [isMenuOpen, openMenu, closeMenu] = useToggle();
  const [page, isProcessing, error] = usePage(pageId);
  useSessionGroup(contentId);
  return (
    <OpenedMedia
      page={page}
      isProcessing={isProcessing}
      error={error}
      isMenuOpen={isMenuOpen}
      sessionEntityName={sessionsNavbarTitle}
      onClosePage={goBack}
      openMenu={openMenu}
      closeMenu={closeMenu}
      openSession={() =>
        page && dispatch(navigateToMediaPage({pageId, contentId, folderId: page.folderId}))
      }
    />
  );
};

export default OpenedMediaContainer;
