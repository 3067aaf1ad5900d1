import {cardStyle} from '@/core/navigation/cardStyle';
import {lazyScreen} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';
import {createStackNavigator} from '@/platform/navigators';
import {betweenSides} from '@/ui/components/layout/BetweenSides';
import {UserSettingsMenuContainer} from './UserSettingsMenuContainer';

const Stack = createStackNavigator();
const UserProfile = lazyScreen(() => import('../profile/UserProfileContainer'));
const ManageIdentityServerAccount = lazyScreen(
  () => import('../identityAccount/ManageIdentityServerAccountContainer'),
);

/** The signed-in user's own corner. It stands in the side bar's screens and as the last tab. */
const UserSettingsNavigation = () => (
  <Stack.Navigator
    initialRouteName={routes.UserSettingsMenu}
    screenLayout={betweenSides}
    screenOptions={{headerShown: false, cardStyle}}
  >
    <Stack.Screen name={routes.UserSettingsMenu} component={UserSettingsMenuContainer} />
    <Stack.Screen name={routes.UserProfile} component={UserProfile} />
    <Stack.Screen
      name={routes.UserSettingsManageIdentityServerAccount}
      component={ManageIdentityServerAccount}
    />
  </Stack.Navigator>
);

export default UserSettingsNavigation;
