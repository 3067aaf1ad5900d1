import {configureStore} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {jitsiParticipantLeft} from '@/core/actions/conferenceActions';
import {
  updateContentDetailsRequest,
  updateContentDetailsSuccess,
} from '@/core/actions/sessionActions';
import * as actions from '@/core/actions/userActions';
import {DEVICE_TYPE} from '@/core/hub/participantDevice';
import type {ContentUser} from '@/core/records/contentUser';
import {signalR} from '@/core/services';
import {rootReducer} from '@/core/store/rootReducer';
import {startStore} from '@/testing/startStore';
import {contentUsersSaga} from './contentUsersSaga';
import {currentContentUsersReducer as reduce} from './currentContentUsersReducer';

jest.mock('@/core/services', () => ({signalR: {removeUserFromContent: jest.fn()}}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));

const ann: ContentUser = {Id: 1, Name: 'Ann', Role: 1, IsOwner: true};
const ben: ContentUser = {Id: 2, Name: 'Ben', Role: 0, IsOwner: false};
const phone = {batteryLevel: 40, zoom: 120, maxZoom: 800, flash: true, isMobile: true};

it('a new list keeps what is known of the phones of those who stay', () => {
  const state = [ann, {...ben, ...phone}];
  expect(reduce(state, actions.setContentUsers([{...ben, Role: 4}]))).toEqual([
    {...ben, Role: 4, ...phone},
  ]);
});

it('who comes back is there once', () => {
  const left = reduce([ann, ben], actions.removeContentUserSignalr({userId: 2}));
  expect(left[1]).toEqual({...ben, IsDeleted: true});
  expect(reduce(left, actions.addContentUser(ben))).toEqual([ann, ben]);
});

it('the phone is known while its user is in the call', () => {
  const inCall = [ann, {...ben, ...phone}];
  const participant = {id: '2-a', vorlanUserId: 2};
  expect(reduce(inCall, jitsiParticipantLeft({participant}))[1]).toEqual({
    ...ben,
    batteryLevel: 40,
    zoom: null,
    maxZoom: null,
    flash: null,
    isMobile: null,
  });
  const browser = {userId: 2, deviceType: DEVICE_TYPE.WEB, value: false};
  expect(reduce(inCall, actions.setMobileUser(browser))).toBe(inCall);
});

it.each([
  {openId: 7, expected: [ann, {...ben, Role: 4, IsDeleted: true}]},
  {openId: 8, expected: [ann, ben]},
])('takes answers about session 7 while session $openId is open: %#', ({openId, expected}) => {
  const fresh = rootReducer(undefined, {type: 'START'});
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    preloadedState: {
      ...fresh,
      currentContentUsers: [ann, ben],
      session: {...fresh.session, content: {contentId: openId}},
    },
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  saga.run(contentUsersSaga);
  const request = {contentId: 7, userId: ben.Id};
  const response = {status: 200, data: undefined};
  store.dispatch(actions.changeContentUserRoleSuccess({request: {...request, role: 4}, response}));
  store.dispatch(actions.removeContentUserSuccess({request, response}));
  expect(store.getState().currentContentUsers).toEqual(expected);
});

it('a list that comes late undoes nothing that was told meanwhile', () => {
  const {dispatch, getState, notices} = startStore({workflows: [contentUsersSaga]});
  const present = {...ben, IsDeleted: false};
  const eva = {...present, Id: 3, Name: 'Eva'};
  const refresh = (meanwhile: Parameters<typeof dispatch>[0][] = []) => {
    const request = {contentId: 5};
    dispatch(updateContentDetailsRequest(request));
    meanwhile.forEach(dispatch);
    const data = {Id: 5, Description: null, CreatedOn: '', Users: [ann, present]};
    dispatch(updateContentDetailsSuccess({request, response: {status: 200, data}}));
    return getState().currentContentUsers;
  };
  refresh();
  const changes = [actions.removeContentUserSignalr({userId: ben.Id}), actions.addContentUser(eva)];
  expect(refresh(changes)).toEqual([ann, {...ben, IsDeleted: true}, eva]);
  expect(notices()).toEqual(['User has left']);
  expect(refresh()).toEqual([ann, present]);
});

it('knows the phone of a participant whose record comes after it', () => {
  const store = startStore({workflows: [contentUsersSaga]});
  const told = {userId: ben.Id, deviceType: DEVICE_TYPE.IOS, value: true};
  store.dispatch(actions.setMobileUser(told));
  store.dispatch(actions.addContentUser(ann));
  store.dispatch(actions.addContentUser(ben));
  expect(store.getState().currentContentUsers).toEqual([ann, {...ben, isMobile: true}]);
});

it.each([
  {answer: 'was lost', left: [ann], told: 1},
  {answer: 'was a refusal', left: [ann, ben], told: 0},
])('after a removal whose answer $answer the others hear of it $told times', ({left, told}) => {
  const {removeUserFromContent} = jest.mocked(signalR);
  removeUserFromContent.mockClear();
  const {dispatch, getState, seen} = startStore({
    workflows: [contentUsersSaga],
    state: {session: {content: {contentId: 5} as never}},
  });
  dispatch(
    actions.removeContentUserFailed({request: {contentId: 5, userId: ben.Id}, error: new Error()}),
  );
  const request = seen.find(updateContentDetailsRequest.match)?.payload ?? {contentId: 0};
  const data = {Id: 5, Description: null, CreatedOn: '', Users: left};
  dispatch(updateContentDetailsSuccess({request, response: {status: 200, data}}));
  expect(getState().currentContentUsers).toEqual(left);
  expect(removeUserFromContent.mock.calls).toEqual(Array(told).fill([5, ben.Id]));
});
