/*
 * Builds a stack with one screen for each child route of Health, so a route added there appears
 * without a change here.
 */
import {cardStyle} from '@/core/navigation/cardStyle';
import {getChildRoutes} from '@/core/navigation/parentRoutes';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';

/**
 * Made once, outside the component: a new navigator at each render would mount its screens anew.
 */
const Stack = createStackNavigator();

/** The user's own measurements, and a chart of each. */
const HealthNavigation = () => (
  <Stack.Navigator
    initialRouteName={routes.HealthDataList}
    screenOptions={{headerShown: false, cardStyle}}
  >
    {getChildRoutes(routes.Health).map(name => (
      <Stack.Screen key={name} name={name} component={getScreen(name)} />
    ))}
  </Stack.Navigator>
);

export default HealthNavigation;
