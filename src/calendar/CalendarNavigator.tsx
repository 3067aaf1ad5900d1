import {useRef} from 'react';
import {cardStyle} from '@/core/navigation/cardStyle';
import {getChildRoutes} from '@/core/navigation/parentRoutes';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {createStackNavigator} from '@/platform/navigators';
import {OwnChangesContext} from './ownChanges';

const Stack = createStackNavigator();

type CalendarNavigatorProps = {route: {params?: {withGoBack?: boolean}}};

/** The month, and what is reached from it. It keeps hearing of changes while another screen covers it. */
const CalendarNavigator = ({route}: CalendarNavigatorProps) => (
  <OwnChangesContext value={useRef(undefined)}>
    <Stack.Navigator
      initialRouteName={routes.MainCalendar}
      screenOptions={{headerShown: false, freezeOnBlur: true, cardStyle}}
    >
      {getChildRoutes(routes.Calendar).map(name => (
        <Stack.Screen
          key={name}
          name={name}
          component={getScreen(name)}
          initialParams={
            name === routes.MainCalendar ? {withGoBack: route.params?.withGoBack} : undefined
          }
        />
      ))}
    </Stack.Navigator>
  </OwnChangesContext>
);

export default CalendarNavigator;
