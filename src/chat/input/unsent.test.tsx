import {configureStore} from '@reduxjs/toolkit';
import {act, renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {resetAppData} from '@/core/actions/appActions';
import {getUserSuccess} from '@/core/actions/loginActions';
import {discardWaitingWork} from '@/core/actions/sessionActions';
import {ApiConnectionError, ApiServerError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest} from '@/core/api/apiTypes';
import type {CurrentUser} from '@/core/records/currentUser';
import {restoreState} from '@/core/store/persistence/restoredReducer';
import {rootReducer} from '@/core/store/rootReducer';
import {uploadFile} from '@/sync/upload/uploadFile';
import {messageMapper} from '../state/chatMessage';
import {keepUnsentMessage, type UnsentMessage, unsentMessagesSelector} from './unsentMessages';
import {hasArrived, useSendMessage} from './useSendMessage';
import {useUnsentText} from './useUnsentText';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/sync/upload/fileUploader', () => ({createFileUploader: jest.fn()}));
jest.mock('@/sync/upload/uploadFile', () => ({uploadFile: jest.fn()}));
jest.mock('@/platform/files', () => ({files: {documentsPath: 'file:///documents'}}));

const [me, ben] = [3, 12];
const place = {contentId: 7, topicId: 7, topicType: 1, receiverId: null};

const useUnsent = () => useSendMessage(place);

const start = <Result,>(useHook: () => Result) => {
  const fresh = rootReducer(undefined, {type: 'START'});
  const store = configureStore({
    reducer: rootReducer,
    preloadedState: {...fresh, currentUser: {Id: me} as typeof fresh.currentUser},
    middleware: getDefault => getDefault({serializableCheck: false}),
  });
  const {result, unmount} = renderHook(useHook, {
    wrapper: ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  return {result, store, unmount, unsent: () => unsentMessagesSelector(store.getState())};
};

type Said = {Id: number; UserId: number};

/** Each page holds one message. Without any the service can't be asked. */
const answerWith = (said?: Said[], failure?: Error) =>
  jest.mocked(apiFetch).mockImplementation((async ({data}: {data: ApiRequest}) => {
    if (data.method === 'post' || !said) {
      throw failure;
    }
    const skip = Number(data.params?.messagesSkip);
    const page = said.slice(skip, skip + 1);
    return {status: 200, data: page.map(one => ({Message: 'Yes', CreatedOn: '', ...one}))};
  }) as typeof apiFetch);

const lost = new ApiConnectionError();
const [mine, bens] = [
  {Id: 41, UserId: me},
  {Id: 42, UserId: ben},
];
const waits = [{delivery: undefined}];
it.each([
  {name: 'it arrived', failure: lost, said: [mine], after: 40, left: []},
  {name: 'it arrived, and others went on', failure: lost, said: [bens, mine], after: 40, left: []},
  {name: 'it is not there', failure: lost, said: [mine], after: 41, left: waits},
  {name: 'another one wrote it', failure: lost, said: [bens], after: 40, left: waits},
  {name: 'nobody can say what was there before', failure: lost, left: waits},
  {name: 'nobody can say', failure: lost, after: 40, left: [{delivery: 'unknown'}]},
  {
    name: 'the service refused it',
    failure: new ApiServerError(500, ''),
    said: [mine],
    after: 40,
    left: waits,
  },
])('leaves $left of a message without a good answer when $name', async one => {
  answerWith(one.said, one.failure);
  const {result, unsent} = start(useUnsent);
  const message = {id: 1, place: '7', text: 'Yes', sentAfterId: one.after};
  await act(() => result.current.send(message));
  expect(unsent()).toEqual(one.left.map(({delivery}) => ({...message, delivery})));
});

it('finds what arrived without an answer, though the list had not come when it was sent', async () => {
  const ids = [41];
  jest.mocked(apiFetch).mockImplementation((async ({data}: {data: ApiRequest}) => {
    if (data.method === 'post') {
      ids.unshift(42);
      throw lost;
    }
    return {status: 200, data: ids.map(Id => ({Id, UserId: me, Message: 'Yes', CreatedOn: ''}))};
  }) as typeof apiFetch);
  const {result, unsent} = start(useUnsent);
  await act(() => result.current.send({id: 1, place: '7', text: 'Yes'}));
  expect([ids, unsent()]).toEqual([[42, 41], []]);
});

it.each([
  {said: [{Id: 41, UserId: me}], left: []},
  {said: [{Id: 40, UserId: me}], left: [{delivery: undefined}]},
  {said: undefined, left: [{delivery: 'unknown'}]},
])('gives back what was on its way when the app ended, if it is not there: %p', async one => {
  answerWith(one.said, lost);
  const {result, store, unsent} = start(useUnsent);
  const message: UnsentMessage = {id: 1, place: '7', text: 'Yes', sentAfterId: 40};
  store.dispatch(keepUnsentMessage({...message, delivery: 'underWay'}));
  await act(async () => store.dispatch(restoreState({})));
  expect(unsent()).toEqual([{...message, delivery: 'unknown'}]);
  await act(() => result.current.settle(unsent()[0]));
  expect(unsent()).toEqual(one.left.map(({delivery}) => ({...message, delivery})));
});

it('keeps what waits for its own user, who alone may discard it', async () => {
  const {store, unsent} = start(useUnsent);
  const signIn = (Id: number) => {
    const response = {data: {Id, TenantId: 10} as CurrentUser, status: 200};
    store.dispatch(getUserSuccess({request: undefined, response}));
  };
  signIn(me);
  const message: UnsentMessage = {id: 1, place: '7', text: 'Yes'};
  store.dispatch(keepUnsentMessage({...message, delivery: 'underWay'}));
  store.dispatch(resetAppData());
  signIn(ben);
  expect(unsent()).toEqual([]);
  store.dispatch(discardWaitingWork());
  store.dispatch(resetAppData());
  signIn(me);
  expect(unsent()).toEqual([{...message, delivery: 'unknown'}]);
  store.dispatch(discardWaitingWork());
  expect(unsent()).toEqual([]);
});

it('posts no recording for a user who signed out while it went up', async () => {
  const {result, store} = start(useUnsent);
  jest.mocked(apiFetch).mockClear();
  jest.mocked(uploadFile).mockImplementation(async () => {
    store.dispatch(resetAppData());
    return 'https://media.example/1.aac';
  });
  const recording = {path: '[DOCUMENTS_PATH]/voiceMessages/1.aac', duration: 900};
  await act(() => result.current.send({id: 1, place: '7', recording, sentAfterId: 40}));
  expect(apiFetch).not.toHaveBeenCalled();
});

it('finds one message for each of two that say the same', () => {
  const first = {id: 1, place: '7', text: 'Yes', sentAfterId: 40};
  const second = {...first, id: 2, sameBefore: 1};
  const said = [42, 41].map(Id => messageMapper({Id, Message: 'Yes', UserId: me} as never));
  const whoArrived = (messages: typeof said) =>
    [first, second].filter(one => hasArrived(messages, one, me)).map(({id}) => id);
  expect([whoArrived(said.slice(1)), whoArrived(said)]).toEqual([[1], [1, 2]]);
});

it.each([
  {typed: undefined, left: ''},
  {typed: 'Yes, at noon', left: 'Yes, at noon'},
])('leaves "$left" in the field when the text has arrived after all', async ({typed, left}) => {
  let waiting = [{id: 1, place: '7', text: 'Yes'}];
  const {result} = start(() => useUnsentText(waiting, jest.fn()));
  expect(result.current.text).toBe('Yes');
  waiting = [];
  await act(async () => result.current.setText(typed ?? 'Yes'));
  expect(result.current.text).toBe(left);
});

it.each([
  {waiting: undefined, typed: 'half a mess', kept: [['half a mess', expect.any(Number)]]},
  {waiting: 'Yes', typed: 'Yes, at', kept: [['Yes, at', 1]]},
  {waiting: 'Yes', typed: undefined, kept: []},
])('keeps $kept when the chat is left after $typed', async ({waiting, typed, kept}) => {
  const keep = jest.fn();
  const messages = waiting ? [{id: 1, place: '7', text: waiting}] : [];
  const {result, unmount} = start(() => useUnsentText(messages, keep));
  if (typed !== undefined) {
    await act(async () => result.current.setText(typed));
  }
  unmount();
  expect(keep.mock.calls).toEqual(kept);
});
