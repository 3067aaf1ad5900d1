import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {lazyScreen} from '@/core/navigation/lazyScreen';
import {navigationRef} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';

const Stack = createStackNavigator();
const Loading = lazyScreen(() => import('./Loading'));

export const RootNavigation = () => (
  <NavigationContainer ref={navigationRef} navigationInChildEnabled>
    <Stack.Navigator screenOptions={{headerShown: false, animation: 'none'}}>
      <Stack.Screen name={routes.Loading} component={Loading} />
    </Stack.Navigator>
  </NavigationContainer>
);
