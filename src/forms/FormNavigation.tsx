import {cardStyle} from '@/core/navigation/cardStyle';
import {getChildRoutes} from '@/core/navigation/parentRoutes';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';
import {withErrorBoundary} from '@/ui/components/errors';

const Stack = createStackNavigator();

/** The session's forms, and all that is reached from them. A covered screen waits without drawing. */
const FormNavigation = () => (
  <Stack.Navigator
    initialRouteName={routes.FormList}
    screenOptions={{headerShown: false, freezeOnBlur: true, cardStyle}}
  >
    {getChildRoutes(routes.Forms).map(name => (
      <Stack.Screen key={name} name={name} component={getScreen(name)} />
    ))}
  </Stack.Navigator>
);

export default withErrorBoundary(FormNavigation);
