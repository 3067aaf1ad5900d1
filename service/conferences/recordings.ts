import type {Service} from '../service';
import type {Member} from './rooms';

type State = 'READY' | 'PENDING' | 'PROCESSING' | 'PAUSE' | 'ERROR';

export type Recording = {
  contentId: number;
  id: number;
  userId: number;
  state: State;
  /** In seconds since 1970 */
  startDate: number;
};

/** So long the recorder needs to come into the call. */
const arrivalTime = 300;
const server = 'recorder-1';
/** The recorder names sessions by numbers of its own. */
const toRecorderSession = (contentId: number) => contentId + 900_000;

/** What the recording server says of one recording. */
export const statusOf = ({contentId, id, userId, state, startDate}: Recording) => ({
  State: state,
  ErrorCode: 0,
  Id: id,
  Server: server,
  Session: toRecorderSession(contentId),
  SelectedUser: userId,
  StartDate: startDate,
});

/** The recorder comes into the call like anybody else. One recording runs in a session at a time. */
export const createRecordings = (service: () => Service) => {
  const recordings = new Map<number, Recording>();

  const recorderOf = (contentId: number): Member => ({
    id: `recorder_${recordings.get(contentId)?.id}`,
    userId: null,
    name: 'Recorder',
    role: 'participant',
    tracks: {},
    say: () => undefined,
  });

  return {
    find: (contentId: number) => recordings.get(contentId),
    bySession: (session: unknown) =>
      [...recordings.values()].find(({contentId}) => toRecorderSession(contentId) === session),
    /** The session that a status is about, also after its recording has ended. */
    sessionOf: (status: {Session?: unknown} | null) =>
      typeof status?.Session === 'number' ? status.Session - toRecorderSession(0) : undefined,

    tell: (contentId: number, userId: number, status: unknown) =>
      service().hub.send('onRecordingStatusUpdate', [userId, status], {contentId}),

    prepare: (contentId: number, userId: number) => {
      const {world, rooms} = service();
      const recording: Recording = {
        contentId,
        id: world.nextId(),
        userId,
        state: 'PENDING',
        startDate: 0,
      };
      recordings.set(contentId, recording);
      const arrive = () => {
        if (recordings.get(contentId) === recording) {
          const recorder = recorderOf(contentId);
          rooms.enter(contentId, recorder);
          const command = {name: 'conference.onRecorderVideoAttached', value: '', attributes: {}};
          rooms.tell(contentId, {from: recorder.id, command});
        }
      };
      setTimeout(arrive, arrivalTime).unref();
      return recording;
    },

    stop: (recording: Recording) => {
      const {contentId} = recording;
      service().rooms.leave(contentId, recorderOf(contentId).id);
      recordings.delete(contentId);
      recording.state = 'READY';
    },

    forget: () => recordings.clear(),
  };
};

export type Recordings = ReturnType<typeof createRecordings>;
