import {cardStyle} from '@/core/navigation/cardStyle';
import {getChildRoutes} from '@/core/navigation/parentRoutes';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';

const Stack = createStackNavigator();

const mainPageRoutes = [
  ...getChildRoutes(routes.Tiles),
  routes.Sessions,
  routes.Calendar,
  routes.TrainingMaterialsTile,
];

/** The main page of tenants with tiles: what other tenants have in tabs and side bar lies in here. */
export const MainPageNavigation = () => (
  <Stack.Navigator
    initialRouteName={routes.TileList}
    screenOptions={{headerShown: false, freezeOnBlur: true, cardStyle}}
  >
    {mainPageRoutes.map(route => (
      <Stack.Screen
        key={route}
        name={route}
        component={getScreen(route)}
        initialParams={{withGoBack: route !== routes.TileList}}
      />
    ))}
  </Stack.Navigator>
);
