/*
 * Draws the bottom tabs of the area outside a session. mainTabs lists the candidates, and the
 * tenant's settings decide at each render which of them become screens. renderTabBar passes the
 * navigator's state to MainPageTabBar and turns its presses back into navigator events. Tabs
 * marked isDestroyedWhenLeft also get a layout that removes their content while another tab is
 * chosen or a session's content is open.
 */
import type {BottomTabBarProps} from '@react-navigation/bottom-tabs';
import {useNavigationState, useRoute} from '@react-navigation/native';
import type {ReactElement} from 'react';
import {type RouteName, routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import type {TenantSettings} from '@/core/records/tenantSettings';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {isContentOpenedSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {MainPageTabBar} from '@/home/tabBar/MainPageTabBar';
import {createBottomTabNavigator} from '@/platform/navigators';
import {MainPageNavigation} from './MainPageNavigation';

const Tab = createBottomTabNavigator();

type MainTab = {
  route: RouteName;
  title: string;
  iconName: string;
  /**
   * Only the truthiness of the result counts, as it goes straight into a filter.
   */
  isPresent: (settings: Partial<TenantSettings>) => unknown;
  /** Made afresh at each visit: charts and maps are too heavy to rest in the background. */
  isDestroyedWhenLeft?: boolean;
};

const mainTabs: MainTab[] = [
  {
    route: routes.Tiles,
    title: 'Home',
    iconName: 'view-dashboard',
    isPresent: settings => settings.isNewMainPageViewEnabled,
  },
  {
    route: routes.Sessions,
    title: 'Main',
    iconName: 'view-dashboard',
    // The exact opposite of the test for Tiles, so one of the two is present and never both. An
    // unset setting counts as off and gives Sessions. initialRouteName makes the same choice and
    // must stay in step, or it would name a tab that isn't there.
    isPresent: settings => !settings.isNewMainPageViewEnabled,
  },
  {
    route: routes.Health,
    title: 'Health',
    iconName: 'heart-circle',
    isPresent: settings => settings.showHealthData,
    isDestroyedWhenLeft: true,
  },
  {
    route: routes.NearestHospitals,
    title: 'Hospitals',
    iconName: 'map-marker',
    isPresent: settings => settings.isHospitalsLocationsEnabled,
    isDestroyedWhenLeft: true,
  },
  {route: routes.UserSettings, title: 'Profile', iconName: 'account', isPresent: () => true},
];

/** The settings that open over a chart lead back to it. A session can lie over it for hours. */
const OnlyWhileInFront = ({children}: {children: ReactElement}) => {
  const {key} = useRoute();
  // The index is that of the tab navigator alone. A screen opened in the drawer or stack around it
  // leaves the index as it is, so the chart stays mounted below. That is why an open session has
  // to be checked separately.
  const isChosen = useNavigationState(({routes: tabs, index}) => tabs[index].key === key);
  const isSessionOpen = useAppSelector(isContentOpenedSelector);
  return <>{isChosen && !isSessionOpen && children}</>;
};

/** The navigator calls this as a plain function, so the hook has to stand in a component. */
const renderOnlyWhileInFront = ({children}: {children: ReactElement}) => (
  <OnlyWhileInFront>{children}</OnlyWhileInFront>
);

const renderTabBar = ({state, descriptors, navigation}: BottomTabBarProps) => (
  <MainPageTabBar
    tabRoutes={state.routes}
    selectedTabIndex={state.index}
    descriptors={descriptors}
    onPress={({key, name}) => {
      // A tab bar of one's own has to emit tabPress itself. Screens can listen to it and call
      // preventDefault, and then the tab must not change.
      const {defaultPrevented} = navigation.emit({
        type: 'tabPress',
        target: key,
        canPreventDefault: true,
      });
      if (!defaultPrevented) {
        navigation.navigate(name);
      }
    }}
    onLongPress={({key}) => navigation.emit({type: 'tabLongPress', target: key})}
  />
);

export const TabBarNavigation = () => {
  const tenantSettings = useAppSelector(tenantSettingsSelector);
  return (
    <Tab.Navigator
      initialRouteName={tenantSettings.isNewMainPageViewEnabled ? routes.Tiles : routes.Sessions}
      backBehavior="history"
      tabBar={renderTabBar}
      screenOptions={{headerShown: false, lazy: true, freezeOnBlur: true}}
    >
      {mainTabs
        .filter(({isPresent}) => isPresent(tenantSettings))
        .map(({route, title, iconName, isDestroyedWhenLeft}) => (
          <Tab.Screen
            key={route}
            name={route}
            component={route === routes.Tiles ? MainPageNavigation : getScreen(route)}
            initialParams={{title, iconName}}
            layout={isDestroyedWhenLeft ? renderOnlyWhileInFront : undefined}
          />
        ))}
    </Tab.Navigator>
  );
};
