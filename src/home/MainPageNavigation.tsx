import {cardStyle} from '@/core/navigation/cardStyle';
import type {Screen} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';
import {createStackNavigator} from '@/platform/stackNavigator';
import {sessionsScreens} from '@/sessions/screens';

const Stack = createStackNavigator();

/** The Home tab's screens. The sessions come first while there is no page before them. */
const MainPageNavigation = () => (
  <Stack.Navigator screenOptions={{headerShown: false, freezeOnBlur: true, cardStyle}}>
    <Stack.Screen name={routes.Sessions} component={sessionsScreens[routes.Sessions] as Screen} />
  </Stack.Navigator>
);

export default MainPageNavigation;
