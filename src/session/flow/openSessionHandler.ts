import {type Action, isAnyOf} from '@reduxjs/toolkit';
import {AppState} from 'react-native';
import {call, delay, put, race, select, take} from 'typed-redux-saga';
import {
  appError,
  pingConnectionFailed,
  pingConnectionRequest,
  pingConnectionSuccess,
  setOfflineModeRequest,
  setOfflineModeSuccess,
} from '@/core/actions/appActions';
import {addNotification} from '@/core/actions/noticeActions';
import {
  closeSessionRequest,
  initSessionFailed,
  initSessionNavigation,
  initSessionSuccess,
  openSession,
  resetCurrentContent,
  sessionNavigationInited,
  sessionStartedByPresenter,
  setContentCallUUID,
} from '@/core/actions/sessionActions';
import {pingService} from '@/core/api/pingService';
import {timeLimits} from '@/core/api/timeLimits';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {putAndWait, toError} from '@/core/store/workflows';
import {calls} from '@/platform/calls';
import {keepSession} from '../keptSession';
import {CONTENT_ERROR_MESSAGE} from '../sessionMessages';
import {isOnPhone, loadFromPhone, loadFromService} from './loadSession';
import {getOpenParams, type OpenAction, type OpenParams} from './openParams';
import {checkPresentationStatus} from './presentationStatus';
import {SessionException} from './SessionException';

/**
 * After such a silence an opening has failed. Each call ends by itself before this: then the phone's copy
 * can still take the place of its answer.
 */
const LONGEST_SILENCE = timeLimits.call + 10_000;

/** `findDeadLine` asks for it: it is no answer to the opening. */
const isPing = isAnyOf(pingConnectionSuccess, pingConnectionFailed);
const isAnswer = (action: Action<string>) =>
  /_(SUCCESS|FAILED)$/.test(action.type) && !isPing(action);

/** Over a slow network an opening may take its time, for as long as answers arrive. */
function* waitForSilence() {
  let isAnswered = true;
  while (isAnswered) {
    const {answer} = yield* race({answer: take(isAnswer), isSilent: delay(LONGEST_SILENCE)});
    isAnswered = Boolean(answer);
  }
  return true;
}

const isSuccess = ({type}: Action<string>) => /_SUCCESS$/.test(type);

/** A line can be there and bring nothing. Any success, also that of the ping, shows that it is only slow. */
function* findDeadLine() {
  let isDead: unknown;
  while (!isDead) {
    const {isSilent} = yield* race({answer: take(isSuccess), isSilent: delay(timeLimits.press)});
    if (isSilent) {
      ({isDead} = yield* race({
        answer: take(isSuccess),
        isDead: putAndWait(pingConnectionRequest(), pingConnectionFailed),
      }));
    }
  }
  return true;
}

/** Behind a failure the service can be away. A slow line is no reason to doubt what it has told. */
function* isServiceAway(failure: unknown) {
  const isTold = failure instanceof SessionException && failure.reason !== undefined;
  return !isTold && !(yield* pingService());
}

/** A line can also fail at once, as behind a hotspot without a way out. Gives whether the service is away. */
function* loadKeptFromService(params: OpenParams) {
  try {
    yield* loadFromService(params);
    return false;
  } catch (failure) {
    if (yield* isServiceAway(failure)) {
      return true;
    }
    throw failure;
  }
}

/** Gives whether the session was taken from the phone. A network that goes meanwhile leads there too. */
function* loadSession(params: OpenParams) {
  if (!(yield* select(isOfflineModeSelector))) {
    // Offline, all other sessions would be refused: they go on waiting for the line.
    const isKept = yield* isOnPhone(params);
    const {isCutOff, isAway, isDead} = yield* race({
      isAway: isKept ? loadKeptFromService(params) : loadFromService(params),
      isCutOff: take(setOfflineModeSuccess),
      ...(isKept && {isDead: findDeadLine()}),
    });
    if (isAway || isDead) {
      yield* put(setOfflineModeRequest());
    } else if (!isCutOff) {
      return false;
    }
  }
  yield* loadFromPhone(params);
  return true;
}

/** What lies on the phone of another session must not pass for the data of the one that opens. */
function* makeWay({payload}: OpenAction) {
  const kept = yield* select(contentSelector);
  const isSame = 'contentId' in payload && payload.contentId === kept?.contentId;
  if (kept && !isSame) {
    yield* put(keepSession());
    yield* put(resetCurrentContent());
  }
}

/** The session is open when its tabs stand: from then on every route inside it can be reached. */
export function* openSessionHandler(action: OpenAction) {
  yield* makeWay(action);
  const isOffline = yield* loadSession(yield* getOpenParams(action));
  // The tabs of a session that has closed this very moment must go before new ones can report.
  yield* delay(0);
  yield* putAndWait(initSessionNavigation(), sessionNavigationInited);
  yield* put(initSessionSuccess({isOffline}));
}

const getCallId = (action: OpenAction) =>
  openSession.match(action) ? action.payload.callUUID : undefined;

/** The phone would go on showing a call that has nowhere to go. */
export const endAnsweredCall = (action: OpenAction) => {
  const callId = getCallId(action);
  if (callId) {
    calls.end(callId);
  }
};

/** Without an answer of the service nobody knows whether the session is there. */
function* getMessage(failure: Error) {
  const isInDoubt = failure.message === CONTENT_ERROR_MESSAGE && (yield* isServiceAway(failure));
  return isInDoubt ? APP_DEFAULT_ERROR_MESSAGE : failure.message;
}

/** Opens one session, or tells the user why it can't be opened; then it gives the failure. */
export function* initSessionHandler(action: OpenAction) {
  yield* call(navigateToRoute, routes.Session);
  try {
    const {isTooLate} = yield* race({
      session: openSessionHandler(action),
      isTooLate: waitForSilence(),
    });
    if (isTooLate) {
      throw new SessionException(CONTENT_ERROR_MESSAGE);
    }
    return undefined;
  } catch (thrown) {
    const failure = toError(thrown);
    const isExpected = failure instanceof SessionException;
    const isRequiredPrivacyPolicy = isExpected && failure.reason === 'newPolicy';
    endAnsweredCall(action);
    const message = yield* getMessage(failure);
    if (!isExpected) {
      yield* put(appError({name: failure.name, message}));
    }
    if (!isRequiredPrivacyPolicy) {
      yield* put(addNotification({text: message, duration: 5000}));
    }
    yield* put(initSessionFailed({message, isRequiredPrivacyPolicy}));
    return {isRequiredPrivacyPolicy};
  }
}

/** Leads a user who took the call on the phone's call screen into it. Any other is asked. */
export function* offerRunningCall(action: OpenAction) {
  const callId = getCallId(action);
  // On the lock screen nobody could answer a question for permissions.
  const mayAsk = !callId || AppState.currentState !== 'background';
  const isRunning = yield* checkPresentationStatus(mayAsk, Boolean(callId));
  if (callId && calls.isOver(callId)) {
    // The user has hung up before the session was there.
    yield* put(closeSessionRequest());
  } else if (!isRunning) {
    endAnsweredCall(action);
  } else if (callId) {
    yield* put(setContentCallUUID(callId));
    yield* call(navigateToRoute, routes.SessionPreCall);
  } else {
    yield* put(sessionStartedByPresenter());
  }
}
