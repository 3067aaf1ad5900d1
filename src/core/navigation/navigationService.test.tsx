import {createDrawerNavigator} from '@react-navigation/drawer';
import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, render} from '@testing-library/react-native';
import type {ComponentType} from 'react';
import {
  goBack,
  navigateToRoute,
  navigationRef,
  replaceStack,
  resetStack,
} from './navigationService';
import {routes} from './routes';

const mockLog = jest.fn();
jest.mock('@/core/logging/log', () => ({log: (text: string) => mockLog(text)}));

const Empty = () => null;

const navigatorOf = (create: typeof createStackNavigator, screens: [string, ComponentType][]) => {
  const {Navigator, Screen} = create();
  return () => (
    <Navigator screenOptions={{headerShown: false}}>
      {screens.map(([name, component]) => (
        <Screen key={name} name={name} component={component} />
      ))}
    </Navigator>
  );
};

const createDrawer = createDrawerNavigator as unknown as typeof createStackNavigator;
const Forms = navigatorOf(createStackNavigator, [
  [routes.FormList, Empty],
  [routes.SelectedForm, Empty],
]);
const Tabs = navigatorOf(createDrawer, [
  [routes.Users, Empty],
  [routes.Forms, Forms],
]);
const Main = navigatorOf(createDrawer, [
  [routes.SessionTabs, Tabs],
  [routes.SessionCall, Empty],
]);
const Session = navigatorOf(createStackNavigator, [
  [routes.MainSessionPage, Main],
  [routes.SessionPreCall, Empty],
]);
/** "Profile" stands beside the tabs and in them. */
const MainTabs = navigatorOf(createDrawer, [
  [routes.Sessions, Empty],
  [routes.UserSettings, Empty],
]);
const Drawer = navigatorOf(createDrawer, [
  [routes.AppTabs, MainTabs],
  [routes.Notifications, Empty],
  [routes.UserSettings, Empty],
]);
const App = navigatorOf(createStackNavigator, [
  [routes.AppOutsideSession, Drawer],
  [routes.Session, Session],
  [routes.AppSettings, Empty],
]);
const Auth = navigatorOf(createStackNavigator, [
  [routes.Home, Empty],
  [routes.TenantList, Empty],
]);
const worlds: Record<string, ComponentType> = {App, Auth, Loading: Empty};

const {Navigator, Screen} = createStackNavigator();
const Root = ({world}: {world: string}) => (
  <NavigationContainer ref={navigationRef} navigationInChildEnabled>
    <Navigator screenOptions={{headerShown: false}}>
      <Screen key={world} name={world} component={worlds[world]} />
    </Navigator>
  </NavigationContainer>
);

const shownRoute = () => navigationRef.getCurrentRoute()?.name;
/** The screens of the navigator in front, those to go back to first. */
const innermostHistory = (state = navigationRef.getRootState()): string[] => {
  const inner = state?.routes[state.index].state as typeof state;
  return inner ? innermostHistory(inner) : (state?.routes.map(({name}) => name) ?? []);
};

const open = (world: string) => {
  const {rerender} = render(<Root world={world} />);
  return (next: string) => rerender(<Root world={next} />);
};

it('goes to a screen deep inside navigators that are not there yet, and back step by step', () => {
  navigateToRoute(routes.Session);
  navigateToRoute(routes.SelectedForm, {contentFormId: 7});
  const show = open('Loading');
  expect(shownRoute()).toBe(routes.Loading);

  show('App');
  expect(shownRoute()).toBe(routes.SelectedForm);
  expect(navigationRef.getCurrentRoute()?.params).toEqual({contentFormId: 7});

  act(goBack);
  expect(shownRoute()).toBe(routes.FormList);
});

it('of several moves that wait, the last one that can be made decides', () => {
  const show = open('Loading');
  navigateToRoute(routes.Session);
  navigateToRoute(routes.SessionPreCall);
  navigateToRoute(routes.TenantList);
  show('App');
  expect(shownRoute()).toBe(routes.SessionPreCall);
});

it('a reset that waits leaves the screen alone in its history, too', () => {
  const show = open('Loading');
  navigateToRoute(routes.Session);
  resetStack(routes.SessionPreCall);
  show('App');
  expect(shownRoute()).toBe(routes.SessionPreCall);
  expect(innermostHistory()).toEqual([routes.SessionPreCall]);
});

it('forgets what was asked for in the app once the sign-in screens show', () => {
  const show = open('Loading');
  navigateToRoute(routes.SelectedForm);
  show('Auth');
  show('App');
  expect(shownRoute()).toBe(routes.Sessions);
});

it('of a screen that stands in two places, opens the copy that is nearer to the user', () => {
  open('App');
  act(() => navigateToRoute(routes.UserSettings));
  expect(innermostHistory()).toEqual([routes.Sessions, routes.UserSettings]);
  act(() => navigateToRoute(routes.Notifications));
  act(() => navigateToRoute(routes.UserSettings));
  expect(innermostHistory()).toEqual([routes.AppTabs, routes.Notifications, routes.UserSettings]);
});

it('ends a move to a screen that is not there, and throws nobody there later', () => {
  jest.useFakeTimers();
  open('App');
  act(() => navigateToRoute(routes.Chat));
  act(() => jest.advanceTimersByTime(1000));
  act(() => navigateToRoute(routes.Session));
  expect(shownRoute()).toBe(routes.Users);
  jest.useRealTimers();
});

describe('in the running app', () => {
  beforeEach(() => {
    open('App');
    act(() => navigateToRoute(routes.Session));
    act(() => navigateToRoute(routes.SessionCall));
  });

  it('leaves no second copy of a screen that is in the history', () => {
    act(() => navigateToRoute(routes.App, {screen: routes.AppOutsideSession}));
    expect(navigationRef.getRootState()?.routes[0].state?.routes).toHaveLength(1);
    expect(shownRoute()).toBe(routes.Sessions);
  });

  it('resets the navigator that holds the screen, and shows it', () => {
    act(() =>
      resetStack(routes.Forms, {screen: routes.SelectedForm, initial: false, params: {formId: 1}}),
    );
    expect(innermostHistory()).toEqual([routes.FormList, routes.SelectedForm]);
  });

  it('replaces the screen in front', () => {
    act(() => navigateToRoute(routes.AppSettings));
    act(() => replaceStack(routes.Session));
    expect(navigationRef.getRootState()?.routes[0].state?.routes.map(({name}) => name)).toEqual([
      routes.AppOutsideSession,
      routes.Session,
      routes.Session,
    ]);
  });
});

it('logs route names and ids, and nothing that a user wrote', () => {
  navigateToRoute(routes.Sessions);
  navigateToRoute(routes.LoginWithInvite, {token: 'abc', subdomain: 'acme'});
  replaceStack(routes.DiscussAnswer, {answer: {id: 3, text: 'Damp', Value: 12, note: 'Call me'}});
  expect(mockLog.mock.calls.slice(-3)).toEqual([
    ['Navigate: App/Sessions '],
    ['Navigate: Auth/LoginWithInvite {"token":"*****","subdomain":"acme"}'],
    ['Replace: Session/Forms/DiscussAnswer {"answer":{"id":3}}'],
  ]);
});
