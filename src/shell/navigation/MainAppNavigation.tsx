/*
 * Puts the screens of a signed-in user into one stack and wraps that stack in MainAppWrapper,
 * whose companions therefore stay mounted while the user moves between screens. The stack starts
 * at AppOutsideSession, which holds the drawer and its tabs. The session, opened media and the
 * other routes are siblings of it, so they cover the drawer and the tabs alike.
 */
import {cardStyle} from '@/core/navigation/cardStyle';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';
import {MainAppWrapper} from './MainAppWrapper';
import {MainDrawerNavigation} from './MainDrawerNavigation';

const Stack = createStackNavigator();

/** Everything that a signed-in user sees. A screen that isn't in front rests. */
const MainAppNavigation = () => (
  <MainAppWrapper>
    <Stack.Navigator
      initialRouteName={routes.AppOutsideSession}
      screenOptions={{headerShown: false, freezeOnBlur: true, cardStyle}}
    >
      <Stack.Screen name={routes.AppOutsideSession} component={MainDrawerNavigation} />
      <Stack.Screen
        name={routes.OpenMedia}
        component={getScreen(routes.OpenMedia)}
        options={{cardStyle: {...cardStyle, backgroundColor: '#000000'}}}
      />
      <Stack.Screen
        name={routes.Session}
        component={getScreen(routes.Session)}
        // A swipe would take the screen along before the session has closed.
        options={{gestureEnabled: false}}
      />
      <Stack.Screen
        name={routes.AppPrerequisites}
        component={getScreen(routes.AppPrerequisites)}
        options={{gestureEnabled: false, animation: 'none'}}
      />
      <Stack.Screen name={routes.SwitchTenant} component={getScreen(routes.SwitchTenant)} />
      <Stack.Screen name={routes.AppSettings} component={getScreen(routes.AppSettings)} />
    </Stack.Navigator>
  </MainAppWrapper>
);

/**
 * RootNavigation reaches this module through a dynamic import and nothing else is exported, so the
 * component has to stay the default export.
 */
export default MainAppNavigation;
