import {act, renderHook, waitFor} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {signalRConnectSuccess, signalRReconnected} from '@/core/actions/appActions';
import {joinedContent} from '@/core/actions/sessionActions';
import {apiFetch} from '@/core/api/apiFetch';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {AssetType, ContentType} from '@/core/records/mediaTypes';
import {signalR} from '@/core/services';
import {startStore} from '@/testing/startStore';
import {createDrawingAnnotationRequest} from '../annotations/annotationActions';
import {drawingAnnotationSaga} from '../annotations/drawingAnnotationSaga';
import {usePage} from './usePage';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({signalR: {on: jest.fn(), off: jest.fn()}}));

const open = ({isOpened = false} = {}) => {
  const store = startStore({workflows: [drawingAnnotationSaga], state: {session: {isOpened}}});
  store.dispatch(signalRConnectSuccess());
  const {result} = renderHook(() => usePage(7), {
    wrapper: ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  return {...store, result};
};

it.each([
  {place: 'the list of all media', isOpened: false, back: signalRReconnected()},
  // Back online, the app is connected for some time before it joins its session.
  {place: 'a session', isOpened: true, back: joinedContent()},
])('shows a film of $place that was restored while the hub was away', async ({isOpened, back}) => {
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
  const {dispatch, notices, result} = open({isOpened});
  await waitFor(() => expect(notices()).toEqual(['Restoring encoded video']));
  answer(false);
  act(() => void dispatch(back));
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

it('keeps the stroke that is still being sent, and nothing that others delete, when it loads anew', async () => {
  const mark = {Id: 1, PageId: 7, Type: 0};
  const data = {
    Id: 7,
    ContentType: ContentType.DrawingBoard,
    Assets: [],
    Annotations: [mark, {...mark, Id: 2}],
  };
  jest.mocked(apiFetch).mockResolvedValue({status: 200, data});
  const {dispatch, getState, result} = open();
  const ids = () =>
    getState().currentContentPages.selectedPage.drawingAnnotations.map(({Id}) => Id);
  await waitFor(() => expect(result.current[1]).toBe(false));
  const Coordinates = [{Start: {X: 1, Y: 1}, End: {X: 2, Y: 1}}];
  const annotation = {PageId: 7, Type: 0, Timestamp: -1, Coordinates};
  act(() => void dispatch(createDrawingAnnotationRequest({annotation, tempId: 99})));
  expect(ids()).toEqual([1, 2, 99]);

  jest.mocked(apiFetch).mockImplementation(async () => {
    await undefined;
    for (const [event, handler] of jest.mocked(signalR.on).mock.calls) {
      if (event === signalrEvents.onAnnotationDeleted) {
        handler(7, 2);
      }
    }
    return {status: 200, data};
  });
  await act(async () => void dispatch(signalRReconnected()));
  expect(ids()).toEqual([1, 99]);
});
