import {cardStyle} from '@/core/navigation/cardStyle';
import {getChildRoutes} from '@/core/navigation/parentRoutes';
import {routes} from '@/core/navigation/routes';
import {getScreen, hasScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';

const Stack = createStackNavigator();

/** Until the tiles are there, the sessions are the first thing that a user finds. */
const firstRoute = hasScreen(routes.TileList) ? routes.TileList : routes.Sessions;

const mainPageRoutes = [
  ...getChildRoutes(routes.Tiles),
  routes.Sessions,
  routes.Calendar,
  routes.TrainingMaterialsTile,
];

/** The main page of tenants with tiles: what other tenants have in tabs and side bar lies in here. */
export const MainPageNavigation = () => (
  <Stack.Navigator
    initialRouteName={firstRoute}
    screenOptions={{headerShown: false, freezeOnBlur: true, cardStyle}}
  >
    {mainPageRoutes.map(route => (
      <Stack.Screen
        key={route}
        name={route}
        component={getScreen(route)}
        initialParams={{withGoBack: route !== firstRoute}}
      />
    ))}
  </Stack.Navigator>
);
