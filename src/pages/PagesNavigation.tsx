import {cardStyle} from '@/core/navigation/cardStyle';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';

const Stack = createStackNavigator();

const screens = [
  routes.PageList,
  routes.FormAnswersByPage,
  routes.DiscussAnswerByPage,
  routes.DiscussPage,
  routes.InfoPage,
];

/** The session's pages, and what is known of each. A covered screen waits without drawing. */
const PagesNavigation = () => (
  <Stack.Navigator
    initialRouteName={routes.PageList}
    screenOptions={{headerShown: false, gestureEnabled: true, freezeOnBlur: true, cardStyle}}
  >
    {screens.map(name => (
      <Stack.Screen key={name} name={name} component={getScreen(name)} />
    ))}
  </Stack.Navigator>
);

export default PagesNavigation;
