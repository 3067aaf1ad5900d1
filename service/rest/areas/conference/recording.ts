import {type Recording, statusOf} from '../../../conferences/recordings';
import {getPresenter} from '../../../world/sessionAccess';
import type {Area, TenantCall} from '../../calls';
import {notFound, Refusal} from '../../refusal';
import {findSession} from '../sessionRecords';

/** Asks the client to stop what runs already. */
const errorNeedsStop = 2;

const demandPresenter = (call: TenantCall, contentId: unknown) => {
  const session = findSession(call, contentId);
  if (getPresenter(call.world, session) !== call.account.id) {
    throw new Refusal(403, 'Only the presenter records the call.');
  }
  return session;
};

const seconds = () => Math.round(Date.now() / 1000);

/** Steps of a recording that has been prepared; each names it as the service did. */
const steps: Record<string, (recording: Recording, call: TenantCall) => void> = {
  statusrecording: () => undefined,
  startrecording: recording => {
    recording.state = 'PROCESSING';
    recording.startDate = seconds();
  },
  pauserecording: recording => {
    recording.state = 'PAUSE';
  },
  continuerecording: recording => {
    recording.state = 'PROCESSING';
  },
  stoprecording: (recording, {service}) => service.recordings.stop(recording),
};

/** The presenter has one participant of the call recorded. */
export const recordingCalls: Area = ({tenant}) => {
  tenant.post('/api/recording/PrepareRecording', call => {
    const {service, body} = call;
    const {id} = demandPresenter(call, body.contentId);
    const running = service.recordings.find(id);
    if (running) {
      return {...statusOf(running), State: 'ERROR', ErrorCode: errorNeedsStop};
    }
    if (!service.rooms.membersOf(id).some(({userId}) => userId === body.selectedUserId)) {
      throw new Refusal(400, 'The user is not in the call.');
    }
    return statusOf(service.recordings.prepare(id, body.selectedUserId));
  });

  for (const [name, act] of Object.entries(steps)) {
    tenant.post(`/api/recording/${name}`, call => {
      const {service, body, account} = call;
      const recording = service.recordings.bySession(body.contentId);
      if (!recording || recording.id !== body.recordId) {
        throw notFound('The recording');
      }
      demandPresenter(call, recording.contentId);
      const {state} = recording;
      act(recording, call);
      const status = statusOf(recording);
      // Who stops a recording tells the others itself.
      if (recording.state !== state && recording.state !== 'READY') {
        service.recordings.tell(recording.contentId, account.id, status);
      }
      return status;
    });
  }
};
