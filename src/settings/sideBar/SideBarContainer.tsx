/*
 * Connects the side bar to the store, navigation and the app's version check. User, settings and
 * counts come from selectors, so the bar follows the store; only the answer about a newer version
 * is local state. Logging out goes through the guard for unsaved work, while the other entries act
 * at once.
 */
import {useEffect, useState} from 'react';
import {logout} from '@/core/actions/loginActions';
import {addNotification} from '@/core/actions/noticeActions';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {openNeedHelp} from '@/core/helpers/openNeedHelp';
import {closeDrawer, navigateToRoute} from '@/core/navigation/navigationService';
import {
  tenantSettingsSelector,
  tenantSubdomainSelector,
} from '@/core/selectors/appSettingsSelectors';
import {totalExternalNotificationsCountSelector} from '@/core/selectors/externalNotificationsSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {checkAppVersionUpdate} from '@/prerequisites/checkAppPrerequisites';
import {openStorePage} from '@/prerequisites/openStorePage';
import {useLosingWorkGuard} from '@/ui/hooks/useLosingWorkGuard';
import {SideBar} from './SideBar';

/** Keeps its place in the layout while there is no text. */
const BLANK = ' ';

/** Asked once, and only in the editions that want their users to have the newest version. */
const useIsUpdateAvailable = () => {
  // False until the check has answered, so the offer to update never shows up by mistake and then
  // vanishes.
  const [isAvailable, setIsAvailable] = useState(false);
  useEffect(() => {
    // The configuration is read once, on mount. If it is missing then, no check is made until the
    // side bar is mounted anew.
    if (getGlobalConfig()?.forceAppUpdate) {
      // A failed check counts as no update: the user isn't bothered, and no rejection is left
      // unhandled.
      checkAppVersionUpdate().then(
        ({needUpdate}) => setIsAvailable(needUpdate),
        () => setIsAvailable(false),
      );
    }
  }, []);
  return isAvailable;
};

export const SideBarContainer = () => {
  const dispatch = useAppDispatch();
  const user = useAppSelector(userSelector);
  const askBeforeLosingWork = useLosingWorkGuard();

  // Catches its own errors, because the button that calls it doesn't wait for the promise. The
  // user is told by a notification to open the store by hand.
  const openStore = async () => {
    try {
      await openStorePage();
    } catch (error) {
      console.warn(error);
      const text = 'Something went wrong. Please, open Store and update app.';
      dispatch(addNotification({text}));
    }
  };

  return (
    <SideBar
      userName={user?.Name ?? BLANK}
      userEmail={user?.Email ?? BLANK}
      avatarUrl={user?.AvatarUrl}
      notificationsCount={useAppSelector(totalExternalNotificationsCountSelector)}
      tenantSettings={useAppSelector(tenantSettingsSelector)}
      tenantSubdomain={useAppSelector(tenantSubdomainSelector)}
      isUpdateAvailable={useIsUpdateAvailable()}
      onNavigate={route => {
        // Also from the screen that the user is on already: there nothing else would happen.
        closeDrawer();
        navigateToRoute(route);
      }}
      onNeedHelp={openNeedHelp}
      onLogout={() => askBeforeLosingWork(() => dispatch(logout()))}
      onOpenStore={openStore}
    />
  );
};
