import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {NavigationContainer} from '@react-navigation/native';
import {configureStore} from '@reduxjs/toolkit';
import {act, render} from '@testing-library/react-native';
import {useEffect} from 'react';
import {Provider} from 'react-redux';
import {joinSessionConference} from '@/core/actions/sessionActions';
import {navigateToRoute, navigationRef} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {nameScreens} from '@/core/navigation/screens';
import {rootReducer} from '@/core/store/rootReducer';
import {SessionTabNavigator} from './SessionTabNavigator';

const mounted = new Set<string>();
const tabOf = (route: string) => () => {
  useEffect(() => {
    mounted.add(route);
    return () => void mounted.delete(route);
  }, []);
  return null;
};
const screens = [routes.Forms, routes.Pages, routes.Users].map(route => [route, tabOf(route)]);
nameScreens(Object.fromEntries(screens));

jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('@/chat/useUnreadMessageCount', () => ({useUnreadMessageCount: () => 0}));
jest.mock('./tabBar/SessionTabBarContainer', () => ({SessionTabBarContainer: () => null}));

const {Navigator, Screen} = createBottomTabNavigator();
const Call = () => null;

it('in the call, a tab that was left for another rests; the chosen one and the forms stay', () => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({serializableCheck: false, immutableCheck: false}),
  });
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Navigator screenOptions={{headerShown: false}}>
          <Screen name={routes.SessionTabs} component={SessionTabNavigator} />
          <Screen name={routes.SessionCall} component={Call} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const goTo = (route: typeof routes.Pages | typeof routes.Users | typeof routes.SessionCall) =>
    act(() => navigateToRoute(route));
  goTo(routes.Pages);
  goTo(routes.Users);
  expect([...mounted]).toEqual([routes.Forms, routes.Pages, routes.Users]);
  act(() => void store.dispatch(joinSessionConference()));
  goTo(routes.SessionCall);
  expect([...mounted]).toEqual([routes.Forms, routes.Users]);
});
