/*
 * Stacks the searchable report and the details of one session, starting with the report. The
 * navigator draws no header, since both screens bring their own.
 */
import {cardStyle} from '@/core/navigation/cardStyle';
import {routes} from '@/core/navigation/routes';
import {createStackNavigator} from '@/platform/navigators';
import {betweenSides} from '@/ui/components/layout/BetweenSides';
import {TenantSessionInfoContainer} from './info/TenantSessionInfoContainer';
import {TenantSessionsSearchContainer} from './TenantSessionsSearchContainer';

/**
 * Made once at module level: a navigator created during render would be a new component type each
 * time and lose the state of its screens.
 */
const Stack = createStackNavigator();

/** All sessions of the tenant, for those who look after them. */
const TenantSessionsNavigation = () => (
  <Stack.Navigator
    initialRouteName={routes.TenantSessionsSearch}
    screenLayout={betweenSides}
    screenOptions={{headerShown: false, cardStyle}}
  >
    <Stack.Screen name={routes.TenantSessionsSearch} component={TenantSessionsSearchContainer} />
    <Stack.Screen name={routes.TenantSessionInfo} component={TenantSessionInfoContainer} />
  </Stack.Navigator>
);

export default TenantSessionsNavigation;
