import {
  pingConnectionFailed,
  pingConnectionRequest,
  pingConnectionSuccess,
} from '@/core/actions/appActions';
import {putAndWait} from '@/core/store/workflows';

/** Whether the service answers within seconds: a line can be there and bring nothing. */
export function* pingService() {
  const answer = yield* putAndWait(
    pingConnectionRequest(),
    pingConnectionSuccess,
    pingConnectionFailed,
  );
  return pingConnectionSuccess.match(answer);
}
