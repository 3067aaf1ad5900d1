import {call, put, select, takeEvery, takeLatest} from 'typed-redux-saga';
import * as actions from '@/core/actions/conferenceActions';
import {addNotification} from '@/core/actions/noticeActions';
import {closeSessionRequest} from '@/core/actions/sessionActions';
import {setMobileUser} from '@/core/actions/userActions';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {DEVICE_TYPE} from '@/core/hub/participantDevice';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {
  jitsiConferenceSelector,
  jitsiLargeVideoSelector,
} from '@/core/selectors/conferenceSelectors';
import {guarded} from '@/core/store/workflows';
import type {JitsiConference} from '@/platform/conferencing/types';
import {endWithPresenter} from './endWithPresenter';
import {WatchRTCControl} from './WatchRTCControl';

const CONFERENCE_USER_KICKED = 'User with same credentials has joined the video call';

/** Heights of the pictures that the bridge sends. */
const [largeHeight, smallHeight] = [720, 180];

function* onUserKicked() {
  yield* put(addNotification({text: CONFERENCE_USER_KICKED}));
  yield* put(closeSessionRequest({isInCallElsewhere: true}));
}

function* onParticipantLeft({payload}: ReturnType<typeof actions.jitsiParticipantLeft>) {
  const {vorlanUserId: userId} = payload.participant;
  if (userId === null) {
    return;
  }
  for (const end of endWithPresenter(yield* select(), userId)) {
    yield* put(end);
  }
  yield* put(setMobileUser({userId, deviceType: DEVICE_TYPE.UNKNOWN, value: false}));
}

/** The person who is shown large comes sharp, the others small. While nobody is, all come sharp. */
const selectParticipant = (conference: JitsiConference, largeId: string | null) => {
  const getHeight = (id: string) => (!largeId || id === largeId ? largeHeight : smallHeight);
  const ids = conference.getParticipants().map(participant => participant.getId());
  conference.setReceiverConstraints({
    defaultConstraints: {maxHeight: getHeight('')},
    // In the library's peer-to-peer mode only sources that are named here get a height.
    constraints: Object.fromEntries(ids.map(id => [`${id}-v0`, {maxHeight: getHeight(id)}])),
  });
};

/** A bridge that hasn't been told sends all pictures small. */
function* askForPictures() {
  const {conference} = yield* select(jitsiConferenceSelector);
  const {participantId} = yield* select(jitsiLargeVideoSelector);
  if (conference) {
    selectParticipant(conference, participantId);
  }
}

function* onSelectParticipantInLargeVideo({
  payload: participantId,
}: ReturnType<typeof actions.jitsiSelectParticipantInLargeVideo>) {
  // Already large: the press came from the list of users, and only leads to the call's screen.
  if (participantId !== (yield* select(jitsiLargeVideoSelector)).participantId) {
    yield* put(actions.jitsiLargeVideoParticipantChanged(participantId));
  }
  const {conference} = yield* select(jitsiConferenceSelector);
  if (conference) {
    try {
      selectParticipant(conference, participantId);
      yield* call(navigateToRoute, routes.SessionCall);
    } catch (failure) {
      console.warn('selectParticipant', failure);
    }
  }
}

function* selectCurrentUserInLargeVideo({
  payload: participantId,
}: ReturnType<typeof actions.jitsiUpdateLocalParticipantId>) {
  yield* call(WatchRTCControl.updateConfig, {rtcPeerId: participantId});
  if (getGlobalConfig()?.autoSelectCurrentUserInVideoCall) {
    yield* put(actions.jitsiSelectParticipantInLargeVideo(participantId));
  }
}

export function* jitsiParticipantsSaga() {
  yield* takeLatest(actions.jitsiUserKicked, guarded(onUserKicked));
  yield* takeEvery(actions.jitsiParticipantLeft, guarded(onParticipantLeft));
  yield* takeLatest(
    actions.jitsiSelectParticipantInLargeVideo,
    guarded(onSelectParticipantInLargeVideo),
  );
  yield* takeEvery(
    [actions.jitsiConferenceJoined, actions.jitsiResetLargeVideo, actions.jitsiParticipantLeft],
    guarded(askForPictures),
  );
  yield* takeLatest(actions.jitsiUpdateLocalParticipantId, guarded(selectCurrentUserInLargeVideo));
}
