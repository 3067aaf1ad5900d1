import {act, renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {getContentRequest, setContentInfo} from '@/core/actions/sessionActions';
import {apiFetch} from '@/core/api/apiFetch';
import {startStore} from '@/testing/startStore';
import {useChatMuteSwitch} from './useChatMuteSwitch';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));

it.each([
  {opened: 101, asked: [101]},
  {opened: 102, asked: []},
])('asks who is in session $asked when $opened is open by the time it is saved', async one => {
  const store = startStore();
  store.dispatch(setContentInfo({contentId: 101}));
  const {result} = renderHook(useChatMuteSwitch, {
    wrapper: ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  jest.mocked(apiFetch).mockImplementation(async () => {
    store.dispatch(setContentInfo({contentId: one.opened}));
    return {status: 200, data: null as never};
  });
  await act(() => result.current.onMutedChange(true));
  const asked = store.seen.filter(getContentRequest.match).map(({payload}) => payload.sessionId);
  expect(asked).toEqual(one.asked);
});
