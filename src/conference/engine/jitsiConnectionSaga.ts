import {delay, fork, put, race, select, take, takeEvery, takeLatest} from 'typed-redux-saga';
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
/** So long the others keep the place of who has lost the network. */
const LONGEST_ABSENCE = 90_000;
const PAUSE = 2_000;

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

/** Ends with an error alone: while the user is in the call, nothing else ends it. */
function* holdCall(held: HeldCall, params: ConnectParams) {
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

function* waitForWayIn() {
  const {isJoined} = yield* race({
    isJoined: take(actions.jitsiConferenceJoined),
    isTooLate: delay(LONGEST_WAY_IN),
  });
  if (!isJoined) {
    throw new Error('The conference is silent');
  }
  // Settles never: it is about the way in alone.
  yield* take(callEnds);
}

/** Nobody waits for it, and what comes of it is nobody's any more. */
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

/** The library soon gives up a connection without a network. The call is joined anew when it is back. */
function* keepCall(params: ConnectParams) {
  let lostAt = 0;
  while (true) {
    const held: HeldCall = {};
    try {
      yield* race([holdCall(held, params), waitForWayIn()]);
    } catch (failure) {
      warn(`The call has failed: ${failure}`);
    } finally {
      void letGo(held);
    }
    const {conference, room} = yield* select(jitsiConferenceSelector);
    if (conference) {
      lostAt = Date.now();
    }
    if (Date.now() - lostAt > LONGEST_ABSENCE) {
      yield* failCall(CONNECTION_FAILED_MESSAGE);
      return;
    }
    yield* put(actions.jitsiConferenceLeft());
    yield* put(actions.jitsiSetRoom(room ?? ''));
    yield* delay(PAUSE);
  }
}

function* onConnect({payload}: ReturnType<typeof actions.jitsiConnect>) {
  yield* race([take([...callEnds, actions.jitsiUserKicked]), keepCall(payload)]);
}

/** At once: what the next call puts into the state must stay there. */
function* forgetCall() {
  yield* put(actions.jitsiConferenceLeft());
  yield* put(actions.jitsiConnectionDisconnected());
  yield* put(actions.jitsiLocalParticipantLeft());
}

export function* jitsiConnectionSaga() {
  yield* takeLatest(actions.jitsiConnect, onConnect);
  yield* takeEvery(callEnds, forgetCall);
}
