/*
 * Shows one of four worlds, chosen from the maintenance status and two values in the store.
 * getWorld turns these into a route name, screens turns the name into a component, and the stack
 * holds just that one screen, so a change of state replaces everything below it. Loading the
 * module has effects too: screenTable hands over the screens, and a default back action is set.
 */
import './screenTable';
import {DefaultTheme, NavigationContainer} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {cardStyle} from '@/core/navigation/cardStyle';
import {lazyScreen, preloadScreen, preloadScreens, type Screen} from '@/core/navigation/lazyScreen';
import {navigationRef} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {
  isInitializingAppSelector,
  isLogedInSelector,
  tenantSettingsSelector,
} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import type {RootState} from '@/core/store/rootReducer';
import {homeScreens} from '@/home/screens';
import {setDefaultBack} from '@/platform/backButton';
import {createStackNavigator} from '@/platform/navigators';
import {sessionsScreens} from '@/sessions/screens';
import {Loading} from '@/ui/components/layout/Loading';
import {AuthNavigation} from './AuthNavigation';
import {useMaintenanceStatus} from './useMaintenanceStatus';

const Stack = createStackNavigator();
const MaintenancePage = lazyScreen(() => import('./MaintenancePage'));
const MainAppNavigation = lazyScreen(
  () => import('./MainAppNavigation'),
  () => <Loading />,
);

const theme = {...DefaultTheme, colors: {...DefaultTheme.colors, background: '#fff'}};

// Returns true only if it went back. isReady is asked first, because the container isn't mounted
// during the first wait.
setDefaultBack(() => {
  const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
  if (canGoBack) {
    navigationRef.goBack();
  }
  return canGoBack;
});

/** Fetches the code that a signed-in user sees first. */
export const preloadMainApp = (state: RootState) => {
  // This mirrors the first screen that the tabs open: TileList inside Tiles with the setting on,
  // Sessions otherwise. If the initial routes change there, this has to follow, or the wrong code
  // is fetched early.
  const hasHomePage = tenantSettingsSelector(state).isNewMainPageViewEnabled;
  preloadScreen(MainAppNavigation);
  preloadScreen(hasHomePage ? homeScreens[routes.TileList] : sessionsScreens[routes.Sessions]);
};

type World = 'Maintenance' | 'Loading' | 'App' | 'Auth';

/** Functions, so that the code of the other worlds doesn't run at the start. */
const screens: Record<World, () => Screen> = {
  Maintenance: () => MaintenancePage,
  Loading: () => Loading,
  App: () => MainAppNavigation,
  Auth: () => AuthNavigation,
};

/** The state alone decides which of four worlds the user is in: no code navigates between them. */
const getWorld = (isInMaintenance: boolean, isInitializingApp: boolean, isLoggedIn: boolean) => {
  // The order is the priority: maintenance wins even while the app is initializing or somebody is
  // logged in, and the login counts only once initializing is over.
  if (isInMaintenance) {
    return routes.Maintenance;
  }
  if (isInitializingApp) {
    return routes.Loading;
  }
  return isLoggedIn ? routes.App : routes.Auth;
};

export const RootNavigation = () => {
  const maintenance = useMaintenanceStatus();
  const isInitializingApp = useAppSelector(isInitializingAppSelector);
  const isLoggedIn = useAppSelector(isLogedInSelector);
  useEffect(() => {
    if (!isInitializingApp) {
      preloadScreens();
    }
  }, [isInitializingApp]);
  const world = getWorld(maintenance !== null, isInitializingApp, isLoggedIn);
  const [hasStarted, setHasStarted] = useState(false);
  // hasStarted is set once and not reset, so a later Loading world is drawn as a screen inside the
  // container and doesn't unmount it. Setting state while rendering makes React render again at
  // once; this check keeps that from repeating. The hooks all stand above the early return.
  if (!hasStarted) {
    if (world === routes.Loading) {
      // The first wait needs nothing of the navigation, which takes a while to set up.
      return <Loading />;
    }
    setHasStarted(true);
  }
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      navigationInChildEnabled
      documentTitle={{enabled: false}}
    >
      <Stack.Navigator screenOptions={{headerShown: false, animation: 'none', cardStyle}}>
        <Stack.Screen
          key={world}
          name={world}
          component={screens[world]()}
          initialParams={maintenance ?? undefined}
        />
      </Stack.Navigator>
    </NavigationContainer>
  );
};
