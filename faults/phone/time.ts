import {workerData} from 'node:worker_threads';
import {type Alarm, readClock, ringDue} from './clock';

// Puts the client's thread under the phone's time. To be imported before the client.

/** What is shorter only lets something else happen first. */
const SHORTEST_PAUSE = 20;

const {time, error, duringCall} = readClock(workerData.clock);

/** The phone's time stands still for as long as the service works on this. */
export {duringCall};

const RealDate = Date;
class PhoneDate extends RealDate {
  constructor(...given: unknown[]) {
    super(...((given.length === 0 ? [PhoneDate.now()] : given) as [number]));
  }
  static override now() {
    return Math.floor(time[0] + error[0]);
  }
}

const {setTimeout: realTimeout, clearTimeout: realClear} = globalThis;
const alarms = new Set<Alarm>();
setInterval(() => ringDue(alarms, time[0]), 2);

Object.assign(globalThis, {
  Date: PhoneDate,
  setTimeout: (run: (...rest: unknown[]) => void, pause = 0, ...rest: unknown[]) => {
    if (pause <= SHORTEST_PAUSE) {
      return realTimeout(run, pause, ...rest);
    }
    const alarm = {
      due: 0,
      ring: () => run(...rest),
      // As Node's own calls expect of a timer.
      unref: () => alarm,
      refresh: () => {
        alarm.due = time[0] + pause;
        alarms.add(alarm);
        return alarm;
      },
    };
    return alarm.refresh();
  },
  clearTimeout: (timer: never) => alarms.delete(timer) || realClear(timer),
});
