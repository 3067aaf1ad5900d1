import {call, delay, put, select, take, takeLatest} from 'typed-redux-saga';
import * as actions from '@/core/actions/conferenceActions';
import {
  connectionSelector,
  jitsiConferenceSelector,
  jitsiLibConfigSelector,
  jitsiParticipantsSelector,
} from '@/core/selectors/conferenceSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {guarded} from '@/core/store/workflows';
import type {ConferencingLibrary, JitsiConference} from '@/platform/conferencing/types';
import {localTracksSelector} from '../devices/localTracks';
import {receivedCommands} from '../remoteControl/receivedCommands';
import {addLocalTracksToConference} from './addLocalTracksToConference';
import {addConferenceListeners, type ConferenceItem} from './conferenceEvents';
import {CONFERENCE_ERROR_MESSAGE, CONFERENCE_FAILED_MESSAGE, failCall} from './failCall';

/** A gap or a restarted bridge can throw everybody out: others may come back this much later. */
const LONGEST_RETURN = 30_000;

/** The bridge repeats everybody's last command to a newcomer: `handOn` drops what comes before. */
const isJoined = (state: RootState, conference: JitsiConference) =>
  jitsiConferenceSelector(state).conference === conference;

function* handOn(item: ConferenceItem, conference: JitsiConference) {
  if (!('from' in item)) {
    yield* put(item);
    return;
  }
  const {command, from, action} = item as Extract<ConferenceItem, {from: string}>;
  const state: RootState = yield* select();
  const handling = receivedCommands[command as keyof typeof receivedCommands];
  if (isJoined(state, conference) && handling?.isAllowed(state, from)) {
    yield* put(action);
  }
}

function* follow(conference: JitsiConference, userId: number, {events}: ConferencingLibrary) {
  const channel = addConferenceListeners(conference, userId, events);
  try {
    conference.join();
    let item: ConferenceItem;
    do {
      item = yield* take(channel);
      yield* handOn(item, conference);
    } while (!actions.jitsiConferenceLeft.match(item));
  } finally {
    channel.close();
  }
}

/** Joins the room over the connection that stands, and follows all that happens there. */
export function* joinRoom(
  library: ConferencingLibrary,
  onCreated: (conference: JitsiConference) => void,
) {
  const {connection} = yield* select(connectionSelector);
  const {config} = yield* select(jitsiLibConfigSelector);
  const {room} = yield* select(jitsiConferenceSelector);
  const userId = yield* select(currentUserIdSelector);
  if (!connection) {
    throw new Error('Cannot create conference without connection');
  }
  if (!room || userId === undefined) {
    throw new Error('Cannot join conference without room name');
  }
  const options = {...structuredClone(config), nick: String(userId)};
  const conference = connection.initJitsiConference(room, options);
  onCreated(conference);
  yield* put(actions.jitsiUpdateLocalParticipantId(conference.myUserId() ?? ''));
  // Two people are connected directly as the second one joins: tracks that come later never get in.
  yield* call(addLocalTracksToConference, conference, yield* select(localTracksSelector));
  yield* follow(conference, userId, library);
}

/** After a return the library tells who is there, not who has left meanwhile. */
function* forgetGone(conference: JitsiConference) {
  const present = conference.getParticipants().map(participant => participant.getId());
  for (const {id, vorlanUserId, local} of (yield* select(jitsiParticipantsSelector)).values()) {
    if (!local && !present.includes(id)) {
      yield* put(actions.jitsiParticipantLeft({participant: {id, vorlanUserId}}));
    }
  }
}

function* onConferenceJoined({
  payload: {conference},
}: ReturnType<typeof actions.jitsiConferenceJoined>) {
  const tracks = yield* select(localTracksSelector);
  yield* call(addLocalTracksToConference, conference, tracks);
  yield* delay(LONGEST_RETURN);
  if (isJoined(yield* select(), conference)) {
    yield* forgetGone(conference);
  }
}

export function* jitsiConferenceSaga() {
  yield* takeLatest(actions.jitsiConferenceJoined, guarded(onConferenceJoined));
  yield* takeLatest(actions.jitsiConferenceFailed, () => failCall(CONFERENCE_FAILED_MESSAGE));
  yield* takeLatest(actions.jitsiConferenceError, () => failCall(CONFERENCE_ERROR_MESSAGE));
}
