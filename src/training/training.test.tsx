import {NavigationContainer} from '@react-navigation/native';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import type {ComponentProps} from 'react';
import {Provider} from 'react-redux';
import {joinSessionConference} from '@/core/actions/sessionActions';
import {setContentUsers} from '@/core/actions/userActions';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest} from '@/core/api/apiTypes';
import {navigateToRoute, navigationRef} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {nameScreens} from '@/core/navigation/screens';
import {showAlert} from '@/platform/alert';
import {navigateToTrainingMaterial} from '@/session/destinations/navigateToTrainingMaterial';
import {SessionTabNavigator} from '@/session/tabs/SessionTabNavigator';
import {startStore} from '@/testing/startStore';
import AttachSessionTrainingMaterialsContainer from './session/AttachSessionTrainingMaterialsContainer';
import SessionTariningMaterialsContainer from './session/SessionTariningMaterialsContainer';
import SessionTrainingMaterialsNavigation from './session/SessionTrainingMaterialsNavigation';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/platform/alert', () => ({showAlert: jest.fn()}));
jest.mock('@/chat/useUnreadMessageCount', () => ({useUnreadMessageCount: () => 0}));
jest.mock('@/session/tabs/tabBar/SessionTabBarContainer', () => ({
  SessionTabBarContainer: () => null,
}));
// The real one measures its rows, and here nothing has a size.
jest.mock('@/ui/components/layout/RowList', () => ({
  RowList: jest.requireActual('react-native').FlatList,
}));
// In tests React would draw what waits for its text over and over.
jest.mock('./article/Article', () => ({Article: () => null}));
jest.mock('@/users/GoToCallButtonContainer', () => ({GoToCallButtonContainer: () => null}));

const attached = (id: number, Name: string) => ({
  Id: id,
  Read: false,
  TrainingMaterial: {Id: id + 100, Name},
});

const ManagedList = (props: ComponentProps<typeof SessionTariningMaterialsContainer>) => (
  <SessionTariningMaterialsContainer {...props} canManageTrainingMaterials />
);

/** The articles of an open session, and a service whose answers to changes the test gives. */
const openTab = (List: typeof ManagedList = SessionTariningMaterialsContainer) => {
  const changes: (ApiRequest & {answer: () => void})[] = [];
  jest.mocked(apiFetch).mockImplementation(async ({data: request}) => {
    const {method, url} = request;
    if (method !== 'get') {
      const {promise, resolve} = Promise.withResolvers<void>();
      changes.push({...request, answer: resolve});
      await promise;
    }
    const Items = url.endsWith('/content-training-materials')
      ? [attached(1, 'Ladders'), attached(2, 'Roofs')]
      : [{Id: 103, Name: 'Scaffolds'}];
    return {status: 200, data: {Id: Number(url.replace(/.*\//, '')), Read: false, Items}};
  });
  nameScreens({
    [routes.SessionTariningMaterials]: SessionTrainingMaterialsNavigation,
    [routes.SessionTariningMaterialsList]: List,
    [routes.AttachSessionTariningMaterials]: AttachSessionTrainingMaterialsContainer,
  });
  const store = startStore({
    state: {
      appSettings: {tenantSettings: {isTrainingMaterialsEnabled: true}},
      session: {isOpened: true, content: {contentId: 8, name: 'Survey'} as never},
    },
  });
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <SessionTabNavigator />
      </NavigationContainer>
    </Provider>,
  );
  act(() => void store.dispatch(setContentUsers([{Id: 7}, {Id: 9, IsDeleted: true}] as never)));
  goTo(routes.SessionTariningMaterials);
  return {changes, store};
};

/** What lies on top comes last. */
const press = async (name: string | RegExp) => {
  const buttons = await screen.findAllByRole('button', {name});
  fireEvent.press(buttons[buttons.length - 1]);
};
const goTo = (...[route, params]: Parameters<typeof navigateToRoute>) =>
  act(() => navigateToRoute(route, params));

it('a notification opens its article once, also beside a call', async () => {
  const {store} = openTab();
  act(() => void store.dispatch(joinSessionConference()));
  const {route, routeParams} = navigateToTrainingMaterial({
    id: 8,
    payload: {TrainingMaterialId: 101, TrainingMaterialTitle: 'Ladders first'},
  }).payload;
  goTo(route, routeParams);
  await screen.findByText('Ladders first');
  await press('Back');
  goTo(routes.Users);
  // As the tab's button does.
  goTo(route, routeParams);
  await screen.findByText('Ladders');
  expect(screen.queryByText('Ladders first')).toBeNull();
});

it('a late answer to "Mark as read" marks its own row and closes no other article', async () => {
  const {changes} = openTab();
  await press(/Ladders/);
  await press('Mark as read');
  await press('Back');
  await press(/Roofs/);
  changes[0].answer();
  await waitFor(() => {
    const icons = screen.getAllByLabelText(/^(Read|Unread)$/);
    expect(icons.map(icon => icon.props['aria-label'])).toEqual(['Read', 'Unread']);
  });
  await screen.findByRole('button', {name: 'Mark as read'});
});

it('who may manage articles attaches and detaches them', async () => {
  jest.mocked(showAlert).mockImplementation((_title, _text, buttons = []) => {
    buttons[0].onPress?.();
  });
  const {changes} = openTab(ManagedList);
  await press('Menu of Ladders');
  await press('Detach');
  await waitFor(() => changes[0].answer());
  await press('Attach');
  await press(/Scaffolds/);
  await waitFor(() => changes[1].answer());
  await screen.findByText('Ladders');
  expect(changes.map(({method, url, data}) => [method, url.replace(/.*-/, ''), data])).toEqual([
    ['delete', 'materials/1', undefined],
    ['post', 'materials', {TrainingMaterialId: 103, ContentId: 8, UserIds: [7]}],
  ]);
});
