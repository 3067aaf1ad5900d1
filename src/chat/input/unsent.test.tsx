import {configureStore} from '@reduxjs/toolkit';
import {act, renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {ApiConnectionError, ApiServerError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest} from '@/core/api/apiTypes';
import {restoreState} from '@/core/store/persistence/restoredReducer';
import {rootReducer} from '@/core/store/rootReducer';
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
  const {result} = renderHook(useHook, {
    wrapper: ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  return {result, store, unsent: () => unsentMessagesSelector(store.getState())};
};

const answerWith = (last: {Id: number; UserId: number}, failure?: Error) =>
  jest.mocked(apiFetch).mockImplementation((async ({data}: {data: ApiRequest}) => {
    if (data.method === 'post') {
      throw failure;
    }
    return {status: 200, data: [{Message: 'Yes', CreatedOn: '', ...last}]};
  }) as typeof apiFetch);

const lost = new ApiConnectionError();
it.each([
  {name: 'it arrived', failure: lost, last: {Id: 41, UserId: me}, after: 40, isKept: false},
  {name: 'it is not there', failure: lost, last: {Id: 40, UserId: me}, after: 40, isKept: true},
  {
    name: 'another one wrote it',
    failure: lost,
    last: {Id: 41, UserId: ben},
    after: 40,
    isKept: true,
  },
  {name: 'nobody knows what was there', failure: lost, last: {Id: 41, UserId: me}, isKept: true},
  {
    name: 'the service refused it',
    failure: new ApiServerError(500, ''),
    last: {Id: 41, UserId: me},
    after: 40,
    isKept: true,
  },
])('keeps a message without a good answer: $isKept when $name', async one => {
  answerWith(one.last, one.failure);
  const {result, unsent} = start(useUnsent);
  const message = {id: 1, place: '7', text: 'Yes', sentAfterId: one.after};
  await act(() => result.current.send(message));
  expect(unsent()).toEqual(one.isKept ? [message] : []);
});

it.each([
  {last: 41, isBack: false},
  {last: 40, isBack: true},
])('gives back what was on its way when the app ended, if it is not there: %p', async one => {
  answerWith({Id: one.last, UserId: me});
  const {result, store, unsent} = start(useUnsent);
  const message: UnsentMessage = {id: 1, place: '7', text: 'Yes', sentAfterId: 40};
  store.dispatch(keepUnsentMessage({...message, delivery: 'underWay'}));
  await act(async () => store.dispatch(restoreState({})));
  expect(unsent()).toEqual([{...message, delivery: 'unknown'}]);
  await act(() => result.current.settle(unsent()[0]));
  expect(unsent()).toEqual(one.isBack ? [message] : []);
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
  const {result} = start(() => useUnsentText(waiting));
  expect(result.current.text).toBe('Yes');
  waiting = [];
  await act(async () => result.current.setText(typed ?? 'Yes'));
  expect(result.current.text).toBe(left);
});
