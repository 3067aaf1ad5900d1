import {type Action, isAnyOf} from '@reduxjs/toolkit';
import {buffers} from 'redux-saga';
import {actionChannel, call, delay, put, race, select, take, takeLatest} from 'typed-redux-saga';
import {
  initAppData,
  resetAppData,
  setOnlineModeSuccess,
  signalRReconnected,
} from '@/core/actions/appActions';
import {addNotification} from '@/core/actions/noticeActions';
import {updateSessionDetails} from '@/core/actions/sessionActions';
import {apiFetch} from '@/core/api/apiFetch';
import {canSucceedLater, fetchRetry} from '@/core/api/fetchRetry';
import {createPauses} from '@/core/api/pauses';
import {timeLimits} from '@/core/api/timeLimits';
import {isOfflineModeSelector, tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {askService} from '@/core/store/askService';
import {saveStateSurely} from '@/core/store/saveState';
import {callWhileWanted, guarded} from '@/core/store/workflows';
import {type MapMarker, mapMarkersListMapper, type ServerMapMarker} from './mapMarker';
import * as tracking from './trackingActions';
import {trackingRequestBuilders} from './trackingRequestBuilders';
import {notSyncedMarkersSelector} from './trackingSelectors';
import {failedSyncMarkerText} from './trackingTexts';

/** A service may keep whole seconds only. */
const SAME_MOMENT = 1000;

/** Looks for what became of an earlier post. */
const findPosted = (marker: MapMarker, signal: AbortSignal) => {
  const findResult = async () => {
    const request = trackingRequestBuilders.getContentMarkersRequest(marker);
    const {data} = await apiFetch<ServerMapMarker[]>({data: request, signal});
    return mapMarkersListMapper(data).find(
      ({userId, eventType, timestamp}) =>
        userId === marker.userId &&
        eventType === marker.eventType &&
        Math.abs(timestamp - marker.timestamp) < SAME_MOMENT,
    );
  };
  const {sentAt = 0} = marker;
  const request = trackingRequestBuilders.addMarkerRequest({marker});
  return fetchRetry(request, {tries: 0, findResult, sentAt, comesBack: true, signal});
};

/** A call without an answer, or a service in trouble, says nothing against the marker. */
const isRefusal = (status = 0) => status >= 400 && status < 500 && !canSucceedLater({status});

type Attempt = {
  /** The user has just pressed: no earlier attempt can have arrived. */
  isNew: boolean;
  /** Nothing has happened but time: the user hears nothing of a further failure. */
  isSilent: boolean;
};

function* sendMarker(marker: MapMarker, {isNew, isSilent}: Attempt) {
  if (!isNew) {
    const earlier = yield* callWhileWanted(signal => findPosted(marker, signal));
    if (!earlier.isError) {
      yield* put(tracking.removeMarker(marker.id));
      yield* put(tracking.addMarker(earlier.data));
      return;
    }
    if (earlier.sentAt !== undefined || earlier.status) {
      return; // whether it arrived isn't known yet
    }
  }
  yield* put(tracking.addMarker({...marker, sentAt: Date.now()}));
  yield* call(saveStateSurely);
  const answer = yield* askService(
    tracking.addMarkerRequest({marker, whileSync: !isNew}),
    tracking.addMarkerSuccess,
  );
  if (answer.isSuccess) {
    return;
  }
  // All others go up by themselves: their user has nothing to do.
  if (!isRefusal(answer.failure.response?.status)) {
    return;
  }
  if (!isSilent) {
    yield* put(addNotification({text: failedSyncMarkerText}));
  }
  // The user sees that it wasn't taken. One from earlier stays: nobody may remember it.
  if (isNew) {
    yield* put(tracking.removeMarker(marker.id));
  }
}

/** Without an occasion it is only time to try again. */
function* sendWaitingMarkers(occasion?: Action) {
  const newMarker = occasion && tracking.addMarker.match(occasion) ? occasion.payload : undefined;
  const isSilent = !occasion;
  for (const marker of yield* select(notSyncedMarkersSelector)) {
    if (yield* select(isOfflineModeSelector)) {
      return;
    }
    const {isSignedOut} = yield* race({
      isDone: call(guarded(sendMarker), marker, {isNew: marker === newMarker, isSilent}),
      isSignedOut: take(resetAppData),
    });
    // The next user must not post what is left: its owner does when he is back.
    if (isSignedOut) {
      return;
    }
  }
}

const isNewMarker = (action: Action) =>
  tracking.addMarker.match(action) && action.payload.notSynced === true && !action.payload.sentAt;

const isBackOnline = isAnyOf(setOnlineModeSuccess, initAppData, signalRReconnected);

const isOccasion = (action: Action) => isNewMarker(action) || isBackOnline(action);

/** One run after the other: two at a time would post a marker twice. */
function* sendWhenPossible() {
  const occasions = yield* actionChannel(isOccasion, buffers.sliding(1));
  const pauses = createPauses(timeLimits.work, 3_600_000);
  while (true) {
    const isWaiting = (yield* select(notSyncedMarkersSelector)).length > 0;
    const {occasion} = yield* race({
      occasion: take(occasions),
      ...(isWaiting && {isTime: delay(pauses.next())}),
    });
    if (occasion) {
      pauses.reset();
    }
    yield* guarded(sendWaitingMarkers)(occasion);
  }
}

function* loadMarkers() {
  const content = yield* select(contentSelector);
  const {isUserMapEnabled} = yield* select(tenantSettingsSelector);
  if (content && isUserMapEnabled) {
    yield* put(tracking.getContentMarkersRequest({contentId: content.contentId}));
  }
}

/** What the service doesn't give any more isn't shown. Without an answer the last list holds. */
function* onLoadFailed({payload}: ReturnType<typeof tracking.getContentMarkersFailed>) {
  const content = yield* select(contentSelector);
  if (payload.response?.status && payload.request.contentId === content?.contentId) {
    yield* put(tracking.resetContentMarkers());
  }
}

export function* trackingMapSaga() {
  yield* takeLatest(tracking.getContentMarkersFailed, guarded(onLoadFailed));
  yield* takeLatest(updateSessionDetails, guarded(loadMarkers));
  yield* sendWhenPossible();
}
