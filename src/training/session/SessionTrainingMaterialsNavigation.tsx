import {cardStyle} from '@/core/navigation/cardStyle';
import {getChildRoutes} from '@/core/navigation/parentRoutes';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';

const Stack = createStackNavigator();

/** The articles of the open session, and those that can be added to it. */
const SessionTrainingMaterialsNavigation = () => (
  <Stack.Navigator
    initialRouteName={routes.SessionTariningMaterialsList}
    screenOptions={{headerShown: false, freezeOnBlur: true, cardStyle}}
  >
    {getChildRoutes(routes.SessionTariningMaterials).map(name => (
      <Stack.Screen key={name} name={name} component={getScreen(name)} />
    ))}
  </Stack.Navigator>
);

export default SessionTrainingMaterialsNavigation;
