import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, render} from '@testing-library/react-native';
import {goBack, navigateToRoute, navigationRef} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import SelectedPageContainer from './SelectedPageContainer';

let mockOpened: [null, boolean, Error?] = [null, true];
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('./usePage', () => ({usePage: () => mockOpened}));
jest.mock('./PageViewer', () => ({PageViewer: () => null}));
jest.mock('@/core/store/hooks', () => ({useAppSelector: () => false}));

const {Navigator, Screen} = createStackNavigator();
const Empty = () => null;
const Viewer = () => <SelectedPageContainer route={{params: {pageId: 7}}} />;
const history = () => navigationRef.getRootState()?.routes.map(({name}) => name);

it('stays below the screen that the user went on to, and closes when they come back', () => {
  const draw = () => (
    <NavigationContainer ref={navigationRef}>
      <Navigator screenOptions={{animation: 'none'}}>
        <Screen name={routes.MainSessionPage} component={Empty} />
        <Screen name={routes.SelectedPageModal}>{() => <Viewer />}</Screen>
        <Screen name={routes.SessionPreCall} component={Empty} />
      </Navigator>
    </NavigationContainer>
  );
  const {rerender} = render(draw());
  act(() => navigateToRoute(routes.SelectedPageModal));
  act(() => navigateToRoute(routes.SessionPreCall));
  mockOpened = [null, true, new Error('Somebody has deleted it')];
  rerender(draw());
  expect(history()).toEqual([
    routes.MainSessionPage,
    routes.SelectedPageModal,
    routes.SessionPreCall,
  ]);
  act(goBack);
  expect(history()).toEqual([routes.MainSessionPage]);
});
