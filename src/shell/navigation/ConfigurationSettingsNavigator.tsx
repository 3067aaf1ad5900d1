import {cardStyle} from '@/core/navigation/cardStyle';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';

const Stack = createStackNavigator();

const developerRoutes = [
  routes.GeneralSettings,
  routes.ApiSettings,
  routes.VideobridgeSettings,
  routes.IdentityServerSettings,
  routes.Storybook,
  routes.ForceUpdatePreview,
];

/** The hidden screens for developers. */
const ConfigurationSettingsNavigator = () => (
  <Stack.Navigator
    initialRouteName={routes.GeneralSettings}
    screenOptions={{headerShown: false, cardStyle}}
  >
    {developerRoutes.map(route => (
      <Stack.Screen key={route} name={route} component={getScreen(route)} />
    ))}
  </Stack.Navigator>
);

export default ConfigurationSettingsNavigator;
