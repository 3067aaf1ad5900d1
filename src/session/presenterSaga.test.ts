import {joinSessionConference, sessionStartedByPresenter} from '@/core/actions/sessionActions';
import {navigationRef} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {isJoinConferenceAlertVisibleSelector} from '@/core/selectors/sessionSelectors';
import {startStore} from '@/testing/startStore';
import {presenterSaga} from './presenterSaga';

jest.mock('@/core/permissions/devicePermissions', () => ({}));
jest.mock('@/core/services', () => ({signalR: {}}));
jest.mock('@/core/navigation/navigationService', () => ({
  navigationRef: {getCurrentRoute: jest.fn()},
}));

it.each([
  {where: 'the session', route: routes.SessionTabs, isInCall: false, isAsked: true},
  {
    where: 'the screen before the call',
    route: routes.SessionPreCall,
    isInCall: false,
    isAsked: false,
  },
  {where: 'the call', route: routes.SessionTabs, isInCall: true, isAsked: false},
])('asks on $where whether to join the call: $isAsked', ({route, isInCall, isAsked}) => {
  jest.mocked(navigationRef.getCurrentRoute).mockReturnValue({key: route, name: route});
  const {dispatch, getState} = startStore({workflows: [presenterSaga]});
  if (isInCall) {
    dispatch(joinSessionConference());
  }
  dispatch(sessionStartedByPresenter());
  expect(isJoinConferenceAlertVisibleSelector(getState())).toBe(isAsked);
});
