/** Nobody waits for real: the client's own pauses pass this many times faster. */
const HASTE = 20;
/** In real milliseconds. */
const STEP = 5;

export type Alarm = {due: number; ring: () => void};

export const ringDue = (alarms: Set<Alarm>, now: number) => {
  const due = [...alarms].filter(alarm => alarm.due <= now);
  for (const alarm of due.sort((one, other) => one.due - other.due)) {
    // The one before may have stopped it.
    if (alarms.delete(alarm)) {
      alarm.ring();
    }
  }
};

/** What the phone's time is made of, for every thread that follows it. */
export const readClock = (memory: SharedArrayBuffer) => {
  const calls = new Int32Array(memory, 8, 1);
  return {
    /** In milliseconds since 1970. */
    time: new Float64Array(memory, 0, 1),
    /** How far its clock is off: what the phone takes for the time, while its pauses go on as they are. */
    error: new Float64Array(memory, 16, 1),
    /** How many calls the service is working on. */
    calls,
    duringCall: async <Answer>(call: () => Promise<Answer>) => {
      Atomics.add(calls, 0, 1);
      try {
        return await call();
      } finally {
        Atomics.sub(calls, 0, 1);
      }
    },
  };
};

/**
 * The time of one phone. It goes on while the client doesn't run, and stands still while the service
 * works: a busy machine must not play a slow service.
 */
export const createClock = () => {
  const memory = new SharedArrayBuffer(24);
  const {time, error, calls} = readClock(memory);
  const alarms = new Set<Alarm>();
  /** Counted apart: these go on when the client is killed. */
  let lateCalls = 0;
  time[0] = Date.now();
  // Step by step: while this thread, which is also the service's, was busy, no time has passed.
  const timer = setInterval(() => {
    if (lateCalls + Atomics.load(calls, 0) === 0) {
      time[0] += HASTE * STEP;
      ringDue(alarms, time[0]);
    }
  }, STEP);
  return {
    memory,
    setError: (milliseconds: number) => {
      error[0] = milliseconds;
    },
    /** Does something of the service's after so many milliseconds of the phone's time. */
    after: (pause: number, work: () => Promise<unknown>) => {
      const ring = async () => {
        lateCalls += 1;
        await work().catch(error => console.warn(error));
        lateCalls -= 1;
      };
      alarms.add({due: time[0] + pause, ring});
    },
    /** Those of a client that was killed never end. */
    forgetCalls: () => Atomics.store(calls, 0, 0),
    stop: () => clearInterval(timer),
  };
};
