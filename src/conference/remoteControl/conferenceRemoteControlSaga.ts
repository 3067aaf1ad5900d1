import {call, select, takeEvery} from 'typed-redux-saga';
import * as actions from '@/core/actions/conferenceActions';
import {
  jitsiConferenceSelector,
  participantIdByUserIdSelector,
} from '@/core/selectors/conferenceSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {signalR} from '@/core/services';
import {guarded, type Workflow} from '@/core/store/workflows';
import type {JitsiConference} from '@/platform/conferencing/types';
import * as commands from './commands';

/** Outside a conference there is nobody to ask. */
const inConference = <Payload>(workflow: Workflow<[JitsiConference, Payload]>) =>
  guarded(function* ({payload}: {payload: Payload}) {
    const {conference} = yield* select(jitsiConferenceSelector);
    if (conference) {
      yield* call(workflow, conference, payload);
    }
  });

/** The conference knows participants by their own ids, the hub by those of the service. */
function* kick(conference: JitsiConference, userId: number) {
  const content = yield* select(contentSelector);
  const participantId = yield* select(participantIdByUserIdSelector(userId));
  if (participantId) {
    conference.kickParticipant(participantId);
  }
  if (content) {
    void signalR.notifyMobileUserKicked(userId, content.contentId);
  }
}

function* askForSnapshot(conference: JitsiConference, targetUserId: number) {
  const userId = yield* select(currentUserIdSelector);
  commands.sendRemoteSnapshotCommand(conference, targetUserId, userId ?? 0);
}

function* askForVideoState(
  conference: JitsiConference,
  {userId, videoState}: ReturnType<typeof actions.setRemoteUserVideoState>['payload'],
) {
  yield* call(commands.sendRemoteUserVideoStateCommand, conference, userId, videoState);
}

function* askForAudioState(
  conference: JitsiConference,
  {userId, audioState}: ReturnType<typeof actions.setRemoteUserAudioState>['payload'],
) {
  yield* call(commands.sendRemoteUserAudioStateCommand, conference, userId, audioState);
}

function* onJitsiConferenceUserJoined() {
  const content = yield* select(contentSelector);
  const userId = yield* select(currentUserIdSelector);
  if (content && userId !== undefined) {
    yield* call(signalR.conferenceJoined, content.contentId, userId);
  }
}

/** What the presenter does with the phones of others. */
export function* conferenceRemoteControlSaga() {
  yield* takeEvery(actions.kickUser, inConference(kick));
  yield* takeEvery(actions.takeRemoteSnapshot, inConference(askForSnapshot));
  yield* takeEvery(actions.setRemoteUserVideoState, inConference(askForVideoState));
  yield* takeEvery(actions.setRemoteUserAudioState, inConference(askForAudioState));
  yield* takeEvery(actions.jitsiConferenceJoined, guarded(onJitsiConferenceUserJoined));
}
