import {cardStyle} from '@/core/navigation/cardStyle';
import {getChildRoutes} from '@/core/navigation/parentRoutes';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';

const Stack = createStackNavigator();

/** From one user to a session of both, and into the chat there. */
const SelectChatNavigator = () => (
  <Stack.Navigator screenOptions={{headerShown: false, freezeOnBlur: true, cardStyle}}>
    {getChildRoutes(routes.SelectChat).map(name => (
      <Stack.Screen key={name} name={name} component={getScreen(name)} />
    ))}
  </Stack.Navigator>
);

export default SelectChatNavigator;
