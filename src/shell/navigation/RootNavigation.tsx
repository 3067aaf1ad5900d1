import {DefaultTheme, NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {useEffect} from 'react';
import {cardStyle} from '@/core/navigation/cardStyle';
import {lazyScreen, preloadScreens} from '@/core/navigation/lazyScreen';
import {navigationRef} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {isInitializingAppSelector, isLogedInSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {setDefaultBack} from '@/platform/backButton';
import {AuthNavigation} from './AuthNavigation';
import {Loading} from './Loading';
import {useMaintenanceStatus} from './useMaintenanceStatus';

const Stack = createStackNavigator();
const MaintenancePage = lazyScreen(() => import('./MaintenancePage'));
const loadMainApp = () => import('./MainAppNavigation');
const MainAppNavigation = lazyScreen(loadMainApp, Loading);

const theme = {...DefaultTheme, colors: {...DefaultTheme.colors, background: '#fff'}};

setDefaultBack(() => {
  const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
  if (canGoBack) {
    navigationRef.goBack();
  }
  return canGoBack;
});

/** Fetches code before it is needed, at moments when nobody waits for anything else. */
const useEarlyLoading = (isInitializingApp: boolean, isLoggedIn: boolean) => {
  useEffect(() => {
    if (!isInitializingApp) {
      preloadScreens();
    } else if (isLoggedIn) {
      // A restored sign-in asks the service for the user's data meanwhile.
      loadMainApp().catch(() => undefined);
    }
  }, [isInitializingApp, isLoggedIn]);
};

/** The state alone decides which of four worlds the user is in: nobody navigates between them. */
const useWorld = () => {
  const maintenance = useMaintenanceStatus();
  const isInitializingApp = useAppSelector(isInitializingAppSelector);
  const isLoggedIn = useAppSelector(isLogedInSelector);
  useEarlyLoading(isInitializingApp, isLoggedIn);
  if (maintenance) {
    return (
      <Stack.Screen
        name={routes.Maintenance}
        component={MaintenancePage}
        initialParams={maintenance}
      />
    );
  }
  if (isInitializingApp) {
    return <Stack.Screen name={routes.Loading} component={Loading} />;
  }
  return isLoggedIn ? (
    <Stack.Screen name={routes.App} component={MainAppNavigation} />
  ) : (
    <Stack.Screen name={routes.Auth} component={AuthNavigation} />
  );
};

export const RootNavigation = () => (
  <NavigationContainer
    ref={navigationRef}
    theme={theme}
    navigationInChildEnabled
    documentTitle={{enabled: false}}
  >
    <Stack.Navigator screenOptions={{headerShown: false, animation: 'none', cardStyle}}>
      {useWorld()}
    </Stack.Navigator>
  </NavigationContainer>
);
