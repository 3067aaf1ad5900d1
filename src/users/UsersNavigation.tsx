import {cardStyle} from '@/core/navigation/cardStyle';
import {getChildRoutes} from '@/core/navigation/parentRoutes';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';

const Stack = createStackNavigator();

/** The session's people, and what is known of each. A covered screen waits without drawing. */
const UsersNavigation = () => (
  <Stack.Navigator
    initialRouteName={routes.UsersList}
    screenOptions={{headerShown: false, freezeOnBlur: true, cardStyle}}
  >
    {getChildRoutes(routes.Users).map(name => (
      <Stack.Screen key={name} name={name} component={getScreen(name)} />
    ))}
  </Stack.Navigator>
);

export default UsersNavigation;
