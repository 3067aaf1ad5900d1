import * as session from '@/core/actions/sessionActions';
import {ApiConnectionError, ApiServerError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {watchRequest} from '@/core/api/requestWatcher';
import {navigationRef} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {isJoinConferenceAlertVisibleSelector} from '@/core/selectors/sessionSelectors';
import {startStore} from '@/testing/startStore';
import {presenterSaga} from './presenterSaga';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/permissions/devicePermissions', () => ({}));
jest.mock('@/core/services', () => ({authService: {getCaller: () => 'me'}, signalR: {}}));
jest.mock('@/core/navigation/navigationService', () => ({
  navigationRef: {getCurrentRoute: jest.fn()},
  navigateToRoute: jest.fn(),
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
    dispatch(session.joinSessionConference());
  }
  dispatch(session.sessionStartedByPresenter());
  expect(isJoinConferenceAlertVisibleSelector(getState())).toBe(isAsked);
});

it.each([
  {answer: {status: 200, data: null}, isTakenBack: true},
  {answer: new ApiConnectionError(), isTakenBack: true},
  // It runs on another device.
  {answer: new ApiServerError(409), isTakenBack: false},
])('a call that its presenter has left before $answer ends there, too: $isTakenBack', async row => {
  jest.mocked(apiFetch).mockClear();
  const setPresenter = Promise.withResolvers<unknown>();
  jest.mocked(apiFetch).mockReturnValue(setPresenter.promise as never);
  const {dispatch} = startStore({
    workflows: [watchRequest, presenterSaga],
    state: {session: {content: {contentId: 5, ownerId: 7}}},
  });
  const urls = () => jest.mocked(apiFetch).mock.calls.map(([{data}]) => data.url.split('/').pop());
  dispatch(session.startConferenceAsPresentor());
  dispatch(session.closeSessionRequest());
  expect(urls()).toEqual(['setpresenter']);
  if (row.answer instanceof Error) {
    setPresenter.reject(row.answer);
  } else {
    setPresenter.resolve(row.answer);
  }
  await new Promise(process.nextTick);
  expect(urls()).toEqual(['setpresenter', ...(row.isTakenBack ? ['leavecontent'] : [])]);
});
