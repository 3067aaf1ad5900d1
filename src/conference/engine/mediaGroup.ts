import {put, select} from 'typed-redux-saga';
import * as session from '@/core/actions/sessionActions';
import {askHub} from '@/core/hub/sessionGroups';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {contentCallUUIDSelector, contentSelector} from '@/core/selectors/sessionSelectors';
import {signalR} from '@/core/services';
import {appInfo} from '@/platform/appInfo';
import {calls} from '@/platform/calls';
import {localTrackSelector} from '../devices/localTracks';

/**
 * The phone shows the session's call as one of its own. Android gives no other calls their sound. Unlike
 * ringing this needs no permission.
 */
function* showCall(contentId: number) {
  let callId = yield* select(contentCallUUIDSelector);
  if (!callId || calls.isOver(callId)) {
    callId = crypto.randomUUID();
    const content = yield* select(contentSelector);
    yield* put(session.setContentCallUUID(callId));
    const shownName = content?.name ?? '';
    calls.start({callId, handle: String(contentId), shownName, hasVideo: true});
  }
  calls.activate(callId);
  const microphone = yield* select(localTrackSelector('audio'));
  if (microphone && appInfo.system === 'ios') {
    // Its call screen, and the button of a headset, reckon with an open one.
    calls.setMuted(callId, microphone.muted);
  }
}

export function* joinMedia(contentId: number, userId: number) {
  yield* showCall(contentId);
  yield* askHub(() => signalR.joinMedia(contentId, userId));
  yield* put(session.joinedMedia());
}

export function* endShownCall() {
  const callId = yield* select(contentCallUUIDSelector);
  if (callId) {
    calls.end(callId);
  }
}

export function* leaveMedia(contentId: number, userId: number) {
  yield* endShownCall();
  if (!(yield* select(isOfflineModeSelector))) {
    yield* askHub(() => signalR.leaveMedia(contentId, userId));
  }
  yield* put(session.leftMedia());
}
