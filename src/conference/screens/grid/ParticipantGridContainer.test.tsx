import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import * as conference from '@/core/actions/conferenceActions';
import {joinSessionConference} from '@/core/actions/sessionActions';
import {setContentUsers, updateBatteryLevel} from '@/core/actions/userActions';
import type {JitsiTrackRecord} from '@/core/records/call';
import type {LiveVideoProps} from '@/platform/liveVideo/types';
import {startStore} from '@/testing/startStore';
import {ParticipantGridContainer} from './ParticipantGridContainer';

const mockDrawn = jest.fn();
jest.mock('@/platform/liveVideo', () => ({
  LiveVideo: ({stream, objectFit}: LiveVideoProps) => {
    // The blurred copy behind it comes and goes with the picture.
    if (objectFit === 'contain') {
      mockDrawn(stream);
    }
    return null;
  },
}));

const call = (count: number) => {
  const store = startStore();
  store.dispatch(joinSessionConference());
  const ids = Array.from({length: count}, (_, index) => index + 1);
  store.dispatch(
    setContentUsers(ids.map(Id => ({Id, Name: `User ${Id}`, Role: 0, IsOwner: Id === 1}))),
  );
  for (const id of ids) {
    const participantId = `${id}-phone`;
    store.dispatch(
      conference.jitsiParticipantJoined({participant: {id: participantId, vorlanUserId: id}}),
    );
    const track = {
      trackId: `camera ${id}`,
      jitsiTrack: {getOriginalStream: () => id},
      mediaType: 'video',
      muted: false,
      participantId,
    } as unknown as JitsiTrackRecord;
    store.dispatch(conference.jitsiTrackAdded({track}));
  }
  const openList = jest.fn();
  render(
    <Provider store={store}>
      <ParticipantGridContainer onRestParticipantsPress={openList} />
    </Provider>,
  );
  fireEvent(screen.root, 'layout', {nativeEvent: {layout: {width: 390, height: 600}}});
  return {store, openList};
};

it('draws the picture of nobody but who has changed', () => {
  const {store} = call(9);
  expect(mockDrawn).toHaveBeenCalledTimes(9);
  mockDrawn.mockClear();

  const participantId = '3-phone';
  const data = {connectionQuality: 40, date: ''};
  act(() => {
    store.dispatch(conference.jitsiConnectionQualityChanged({participantId, data}));
  });
  expect(mockDrawn).not.toHaveBeenCalled();

  const mute = (muted: boolean) =>
    act(() => {
      const track = {trackId: 'camera 3', mediaType: 'video' as const, participantId};
      store.dispatch(conference.jitsiTracksMuteChanged({...track, muted}));
    });
  mute(true);
  mute(false);
  act(() => void store.dispatch(updateBatteryLevel({userId: 4, batteryLevel: 40})));
  expect(mockDrawn.mock.calls).toEqual([[3]]);
});

it('leads from the last of nine cells to everybody else', () => {
  const {openList} = call(12);
  expect(screen.getAllByRole('button')).toHaveLength(9);
  fireEvent.press(screen.getByText('4+'));
  expect(openList).toHaveBeenCalled();
});
