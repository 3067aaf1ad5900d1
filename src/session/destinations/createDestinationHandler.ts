import type {Action} from '@reduxjs/toolkit';
import {call, delay, put, race, select, take} from 'typed-redux-saga';
import {
  setOnlineModeFailed,
  setOnlineModeRequest,
  setOnlineModeSuccess,
} from '@/core/actions/appActions';
import {addNotification} from '@/core/actions/noticeActions';
import {hideSynchronization} from '@/core/actions/queueActions';
import {openSession} from '@/core/actions/sessionActions';
import {toWholeNumber} from '@/core/api/outsideValues';
import {pingService} from '@/core/api/pingService';
import {OFFLINE_LINKING_HEADER, OFFLINE_LINKING_MESSAGE} from '@/core/messages';
import {mayLeaveSession} from '@/core/navigation/leaveGuards';
import {
  isConnectedSelector,
  isLogedInSelector,
  isOfflineModeLockedSelector,
  isOfflineModeSelector,
  tenantSubdomainSelector,
} from '@/core/selectors/appSettingsSelectors';
import {openSessionIdSelector} from '@/core/selectors/sessionSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {putAndWait} from '@/core/store/workflows';
import {showAlert} from '@/platform/alert';
import {isSyncInSightSelector} from '@/sync/syncSelectors';
import {CONTENT_ERROR_MESSAGE_OFFLINE} from '../sessionMessages';
import {askLeaveSession} from './askLeaveSession';
import type {Destination, Payload, TriggerHandler} from './destinationTypes';
import {notSupportedExternalTrigger} from './notSupportedExternalTrigger';
import {closeSession, openSessionAndWait} from './sessionSteps';

const mayGoOnline = (state: RootState) =>
  isConnectedSelector(state) && !isOfflineModeLockedSelector(state);

/** Waiting work can keep the app offline although the network is there. Gives whether that has ended. */
function* leaveOfflineMode() {
  const canPing = yield* select(mayGoOnline);
  // The user may choose offline mode while the ping is on its way.
  if (!canPing || !(yield* pingService()) || !(yield* select(mayGoOnline))) {
    return false;
  }
  const answer = yield* putAndWait(
    setOnlineModeRequest(),
    setOnlineModeSuccess,
    setOnlineModeFailed,
  );
  // The upload that begins with this return is open by then.
  yield* delay(0);
  return setOnlineModeSuccess.match(answer);
}

function* isPossibleOffline({offline, isUrgent}: Destination, isOpenAlready: boolean) {
  // Who isn't signed in has no offline mode to switch off, and is led to the sign-in.
  const isOffline =
    offline && (yield* select(isOfflineModeSelector)) && (yield* select(isLogedInSelector));
  if (!isOffline || (isUrgent && (yield* leaveOfflineMode()))) {
    return true;
  }
  if (offline === 'refuseOthers' && isOpenAlready) {
    return true;
  }
  if (offline === 'refuseInNotice') {
    yield* put(addNotification({text: CONTENT_ERROR_MESSAGE_OFFLINE}));
  } else {
    yield* call(showAlert, OFFLINE_LINKING_HEADER, OFFLINE_LINKING_MESSAGE);
  }
  return false;
}

const isTakenCall = (action: Action) =>
  openSession.match(action) && Boolean(action.payload.callUUID);

function* askToLeave() {
  return (yield* call(askLeaveSession)) && (yield* call(mayLeaveSession));
}

/** Gives whether the way is free: the user may want to stay. */
function* leaveOpenSession({leave}: Destination, isOpenAlready: boolean) {
  if (!leave || (leave === 'askForOther' && isOpenAlready)) {
    return true;
  }
  const isInTheWay = (yield* select(openSessionIdSelector)) !== undefined;
  if (isInTheWay && leave !== 'dontAsk') {
    const {isLeaving} = yield* race({
      isLeaving: askToLeave(),
      // The question stays on the screen, but its answer must not end the call.
      isOvertaken: take(isTakenCall),
    });
    if (!isLeaving) {
      return false;
    }
  }
  yield* closeSession();
  return true;
}

/** Takes the user where a push or link of one kind leads, or says why not. */
export const createDestinationHandler = (destination: Destination): TriggerHandler =>
  function* (trigger) {
    const payload = trigger.payload as Payload;
    const id = toWholeNumber(payload[destination.id]);
    if (id === null) {
      return yield* notSupportedExternalTrigger();
    }
    const isOpenAlready = (yield* select(openSessionIdSelector)) === id;
    if (!(yield* isPossibleOffline(destination, isOpenAlready))) {
      destination.refused?.({id, payload});
      return undefined;
    }
    if (destination.isUrgent && (yield* select(isSyncInSightSelector))) {
      // The upload's window would lie over the call, and its "Postpone" refuse it.
      yield* put(hideSynchronization());
    }
    if (!(yield* select(isLogedInSelector))) {
      // Whoever is just signing in to a tenant needs no second sign-in beside it.
      const isSigningIn = yield* select(({login}: RootState) => login.isProcessing);
      return isSigningIn || !destination.signedOut
        ? {disableCleaning: true}
        : destination.signedOut({id, payload});
    }
    const refusal = destination.otherTenant?.(payload, yield* select(tenantSubdomainSelector));
    if (refusal) {
      yield* call(showAlert, '', refusal);
      return undefined;
    }
    if (destination.isOver?.(payload) || !(yield* leaveOpenSession(destination, isOpenAlready))) {
      return undefined;
    }
    if ('open' in destination) {
      yield* put(destination.open({id, payload}));
      return undefined;
    }
    const isOpened = isOpenAlready || (yield* openSessionAndWait(id));
    if (isOpened) {
      yield* destination.inside({id, payload});
    } else if (isOpened === false && destination.failed) {
      yield* destination.failed();
    }
    return undefined;
  };
