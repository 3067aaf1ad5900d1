import {call, delay, fork, put, race, select, take, takeEvery, takeLatest} from 'typed-redux-saga';
import * as actions from '@/core/actions/conferenceActions';
import {timeLimits} from '@/core/api/timeLimits';
import {withinTime} from '@/core/api/withinTime';
import {warn} from '@/core/logging/log';
import {
  connectionSelector,
  jitsiConferenceSelector,
  jitsiLibConfigSelector,
} from '@/core/selectors/conferenceSelectors';
import {askService} from '@/core/store/askService';
import type {
  ConferencingLibrary,
  JitsiConference,
  JitsiConnection,
} from '@/platform/conferencing/types';
import {getJitsiConnectionOptions} from '../state/jitsiConnectionOptions';
import {callEnds} from './callEnds';
import {createConnectionEventChannel} from './connectionEvents';
import {CONNECTION_FAILED_MESSAGE, failCall} from './failCall';
import {joinRoom} from './jitsiConferenceSaga';
import {openLibrary} from './openLibrary';

const LONGEST_WAY_IN = 45_000;
/** The bridge gives up a lost participant after about as long: then the others see them leave. */
const LONGEST_ABSENCE = 90_000;
const PAUSE_BEFORE_RETURN = 2_000;

/** What one call holds at the bridge: it is let go with the call, however far that had come. */
type HeldCall = {connection?: JitsiConnection; conference?: JitsiConference};

type ConnectParams = ReturnType<typeof actions.jitsiConnect>['payload'];

function* getToken(roomName: string) {
  const request = actions.getJitsiTokenRequest({roomName});
  const answer = yield* askService(request, actions.getJitsiTokenSuccess);
  if (!answer.isSuccess) {
    throw answer.failure.error;
  }
  return answer.data.access_token;
}

function* createConnection(library: ConferencingLibrary, params: ConnectParams) {
  const {domain, isVideobridgeTokenDisabled} = params;
  const room = (yield* select(jitsiConferenceSelector)).room ?? '';
  const token = isVideobridgeTokenDisabled ? null : yield* getToken(room);
  const {connectionOptions} = yield* select(connectionSelector);
  const options = domain ? getJitsiConnectionOptions(domain) : connectionOptions;
  const {appId} = (yield* select(jitsiLibConfigSelector)).config;
  const bosh = `${options?.bosh}${room && `?room=${encodeURIComponent(room)}`}`;
  return new library.JitsiConnection(appId as string | undefined, token, {...options, bosh});
}

function* limitWayIn() {
  const {isTooLate} = yield* race({
    isJoined: take(actions.jitsiConferenceJoined),
    isTooLate: delay(LONGEST_WAY_IN),
  });
  if (isTooLate) {
    throw new Error('The conference is silent');
  }
}

/** Never returns: a call is cancelled from outside, or fails. */
function* holdCall(held: HeldCall, params: ConnectParams) {
  yield* fork(limitWayIn);
  const library = yield* openLibrary();
  const connection = yield* createConnection(library, params);
  held.connection = connection;
  const channel = createConnectionEventChannel(connection, library.events);
  try {
    connection.connect();
    while (true) {
      const event = yield* take(channel);
      yield* put(event);
      if (!actions.jitsiConnectionEstablished.match(event)) {
        throw new Error(event.type);
      }
      yield* fork(joinRoom, library, (conference: JitsiConference) => {
        held.conference = conference;
      });
    }
  } finally {
    channel.close();
  }
}

/** Runs beside the next call: a dead connection takes seconds to close. */
const letGo = async ({conference, connection}: HeldCall) => {
  const step = async (name: string, act: () => unknown) => {
    try {
      await withinTime({timeLimit: timeLimits.press}, async () => act());
    } catch (failure) {
      warn(`${name} failed: ${failure}`);
    }
  };
  await step('Jitsi Conference leave', () => conference?.leave());
  await step('Jitsi Connection disconnect', () => connection?.disconnect());
};

/**
 * Without a network the library gives up its connection after some seconds. A call that was joined before is
 * then joined anew; one that never came up has failed.
 */
function* keepCall(params: ConnectParams) {
  const {room} = yield* select(jitsiConferenceSelector);
  let givesUpAt = 0;
  while (true) {
    const held: HeldCall = {};
    try {
      yield* call(holdCall, held, params);
    } catch (failure) {
      warn(`The call has failed: ${failure}`);
    } finally {
      void letGo(held);
    }
    const wasJoined = Boolean((yield* select(jitsiConferenceSelector)).conference);
    if (wasJoined) {
      givesUpAt = Date.now() + LONGEST_ABSENCE;
    }
    if (Date.now() > givesUpAt) {
      yield* failCall(CONNECTION_FAILED_MESSAGE);
      return;
    }
    yield* put(actions.jitsiConferenceLeft());
    yield* put(actions.jitsiSetRoom(room ?? ''));
    yield* delay(PAUSE_BEFORE_RETURN);
  }
}

function* onConnect({payload}: ReturnType<typeof actions.jitsiConnect>) {
  yield* race([take([...callEnds, actions.jitsiUserKicked]), keepCall(payload)]);
}

/** Doesn't wait for `letGo`: what the next call puts into the state must stay there. */
function* forgetCall() {
  yield* put(actions.jitsiConferenceLeft());
  yield* put(actions.jitsiConnectionDisconnected());
  yield* put(actions.jitsiLocalParticipantLeft());
}

export function* jitsiConnectionSaga() {
  yield* takeLatest(actions.jitsiConnect, onConnect);
  yield* takeEvery(callEnds, forgetCall);
}
