import {call, fork, put, race, select, take, takeLatest} from 'typed-redux-saga';
import {setDefaultJitsiConfig} from '@/core/actions/appActions';
import {jitsiParticipantJoined, jitsiSetRoom} from '@/core/actions/conferenceActions';
import * as session from '@/core/actions/sessionActions';
import {updateBatteryLevel} from '@/core/actions/userActions';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {getJitsiId} from '@/core/helpers/ids';
import {DEFAULT_PARTICIPANT_ID} from '@/core/records/call';
import {tenantStorageSelector} from '@/core/selectors/appSettingsSelectors';
import {defaultJitsiConfigSelector} from '@/core/selectors/conferenceSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {signalR} from '@/core/services';
import {guarded} from '@/core/store/workflows';
import {joinMedia} from './mediaGroup';
import {takeBridgeConfig} from './openLibrary';
import {WatchRTCControl} from './WatchRTCControl';

function* setWatchRTCConfig(contentId: number, userId: number) {
  const tenantStorage = yield* select(tenantStorageSelector);
  const bridge = yield* select(defaultJitsiConfigSelector);
  yield* call(WatchRTCControl.setConfig, {
    rtcRoomId: getJitsiId(contentId),
    rtcPeerId: getJitsiId(userId),
    keys: {
      QuilloraEnv: WatchRTCControl.getEnvFromApiHost(getGlobalConfig()?.apiHost ?? ''),
      QuilloraClientID: getJitsiId(userId),
      QuilloraTenantID: String(tenantStorage?.tenantId ?? ''),
      QuilloraBridge: bridge?.hosts.domain ?? '',
    },
  });
}

function* initConference(contentId: number, userId: number) {
  yield* put(jitsiSetRoom(getJitsiId(contentId)));
  const participant = {id: DEFAULT_PARTICIPANT_ID, vorlanUserId: userId, local: true};
  yield* put(jitsiParticipantJoined({participant}));
}

function* joinConference() {
  const content = yield* select(contentSelector);
  const userId = yield* select(currentUserIdSelector);
  if (!content || userId === undefined) {
    return;
  }
  const {contentId} = content;
  yield* setWatchRTCConfig(contentId, userId);
  yield* initConference(contentId, userId);
  // The way to the bridge doesn't wait for the hub, which a poor network can hold up for seconds.
  yield* fork(joinMedia, contentId, userId);
  yield* put(session.joinConferenceSuccess());
  // The screen of the call connects to the bridge when this shows.
  yield* put(session.setConferenceVisible({visible: true}));
}

/** A close cancels the join; `closeSessionHandler` leaves what was joined by then. */
function* onJoinConferenceRequest() {
  yield* race([joinConference(), take(session.closeSessionRequest)]);
}

function* onBatteryLevelSet({payload: batteryLevel}: ReturnType<typeof session.batteryLevelSet>) {
  const content = yield* select(contentSelector);
  const userId = yield* select(currentUserIdSelector);
  if (content && userId !== undefined) {
    yield* put(updateBatteryLevel({userId, batteryLevel}));
    void signalR.updateChargeLevel(content.contentId, userId, batteryLevel);
  }
}

function* onSetDefaultJitsiConfig({payload: {config}}: ReturnType<typeof setDefaultJitsiConfig>) {
  yield* takeBridgeConfig(config);
}

export function* joinConferenceSaga() {
  yield* takeLatest(session.joinConferenceRequest, guarded(onJoinConferenceRequest));
  yield* takeLatest(session.batteryLevelSet, guarded(onBatteryLevelSet));
  yield* takeLatest(setDefaultJitsiConfig, guarded(onSetDefaultJitsiConfig));
}
