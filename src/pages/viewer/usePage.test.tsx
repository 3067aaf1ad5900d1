import {act, renderHook, waitFor} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {signalRConnectSuccess, signalRReconnected} from '@/core/actions/appActions';
import {apiFetch} from '@/core/api/apiFetch';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {AssetType, ContentType} from '@/core/records/mediaTypes';
import {signalR} from '@/core/services';
import {startStore} from '@/core/store/startStore';
import {usePage} from './usePage';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({signalR: {on: jest.fn(), off: jest.fn()}}));

const open = () => {
  const store = startStore();
  store.dispatch(signalRConnectSuccess());
  const {result} = renderHook(() => usePage(7), {
    wrapper: ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  return {...store, result};
};

it('shows a film that was restored while the hub was away', async () => {
  const film = {
    Id: 7,
    Name: 'Ridge',
    ContentType: ContentType.RecordedVideo,
    Assets: [{Type: AssetType.UnencodedVideo, Url: 'https://files.example/ridge.mp4'}],
  };
  const answer = (isAway: boolean) =>
    jest
      .mocked(apiFetch)
      .mockResolvedValue({status: 200, data: {...film, PageVideoRestoreRequested: isAway}});
  answer(true);
  const {dispatch, notices, result} = open();
  await waitFor(() => expect(notices()).toEqual(['Restoring encoded video']));
  answer(false);
  act(() => void dispatch(signalRReconnected()));
  await waitFor(() => expect(result.current[0]?.dataUrl).toBe(film.Assets[0].Url));
});

it('misses no stroke that others draw while the photo is on its way', async () => {
  const mark = {Id: 1, PageId: 7, Type: 0};
  const data = {Id: 7, ContentType: ContentType.DrawingBoard, Assets: [], Annotations: [mark]};
  jest.mocked(apiFetch).mockImplementation(async () => {
    await undefined;
    for (const [event, handler] of jest.mocked(signalR.on).mock.calls) {
      if (event === signalrEvents.onAnnotation) {
        handler({...mark, Id: 2});
        handler({...mark, Id: 3, PageId: 8});
      }
    }
    return {status: 200, data};
  });
  const {getState, result} = open();
  await waitFor(() => expect(result.current[1]).toBe(false));
  const {drawingAnnotations} = getState().currentContentPages.selectedPage;
  expect(drawingAnnotations.map(({Id}) => Id)).toEqual([1, 2]);
});
