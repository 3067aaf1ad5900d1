import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createBottomTabNavigator} from '@/platform/navigators';
import {SessionTabNavigator} from '../tabs/SessionTabNavigator';
import {SessionContainer} from './SessionContainer';

const Tab = createBottomTabNavigator();

const noTabBar = () => null;

/** The session's tabs and its call. Both are there from the start: each keeps its state beside the other. */
export const MainSessionPage = () => (
  <SessionContainer>
    <Tab.Navigator
      initialRouteName={routes.SessionTabs}
      backBehavior="none"
      tabBar={noTabBar}
      screenOptions={{headerShown: false, lazy: false}}
    >
      <Tab.Screen name={routes.SessionTabs} component={SessionTabNavigator} />
      <Tab.Screen name={routes.SessionCall} component={getScreen(routes.SessionCall)} />
    </Tab.Navigator>
  </SessionContainer>
);
