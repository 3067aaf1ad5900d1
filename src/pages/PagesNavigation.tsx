import {cardStyle} from '@/core/navigation/cardStyle';
import {getChildRoutes} from '@/core/navigation/parentRoutes';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';

const Stack = createStackNavigator();

/** The session's pages, and what is known of each. A covered screen waits without drawing. */
const PagesNavigation = () => (
  <Stack.Navigator
    initialRouteName={routes.PageList}
    screenOptions={{headerShown: false, gestureEnabled: true, freezeOnBlur: true, cardStyle}}
  >
    {getChildRoutes(routes.Pages).map(name => (
      <Stack.Screen key={name} name={name} component={getScreen(name)} />
    ))}
  </Stack.Navigator>
);

export default PagesNavigation;
