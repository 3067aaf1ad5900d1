import {cardStyle} from '@/core/navigation/cardStyle';
import {lazyScreen} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';

const Stack = createStackNavigator();
const ConfigurationSettingsNavigator = lazyScreen(() => import('./ConfigurationSettingsNavigator'));

/** The screens of a user who isn't signed in. */
export const AuthNavigation = () => (
  <Stack.Navigator initialRouteName={routes.Home} screenOptions={{headerShown: false, cardStyle}}>
    <Stack.Screen
      name={routes.Home}
      component={getScreen(routes.Home)}
      // The user is brought back to the start, and it must look like that.
      options={{animationTypeForReplace: 'pop'}}
    />
    <Stack.Screen name={routes.LoginWithInvite} component={getScreen(routes.LoginWithInvite)} />
    <Stack.Screen name={routes.ConfigurationSettings} component={ConfigurationSettingsNavigator} />
    <Stack.Screen name={routes.TenantList} component={getScreen(routes.TenantList)} />
  </Stack.Navigator>
);
