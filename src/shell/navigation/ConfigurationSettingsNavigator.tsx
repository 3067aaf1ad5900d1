/*
 * Builds a nested stack with one screen for each child route of ConfigurationSettings, opening at
 * GeneralSettings. The list comes from getChildRoutes and the components from getScreen, so a
 * child route added there appears here without an edit.
 */
import {cardStyle} from '@/core/navigation/cardStyle';
import {getChildRoutes} from '@/core/navigation/parentRoutes';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';

const Stack = createStackNavigator();

/** The hidden screens for developers. */
const ConfigurationSettingsNavigator = () => (
  <Stack.Navigator
    initialRouteName={routes.GeneralSettings}
    screenOptions={{headerShown: false, cardStyle}}
  >
    {getChildRoutes(routes.ConfigurationSettings).map(route => (
      <Stack.Screen key={route} name={route} component={getScreen(route)} />
    ))}
  </Stack.Navigator>
);

export default ConfigurationSettingsNavigator;
