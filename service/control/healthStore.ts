import type {FastifyInstance} from 'fastify';
import type {Service} from '../service';

type Sample = {time: number; value: number};

/** The phone's health store, for browsers that play a phone: its owner lets the app read, or doesn't. */
export type HealthStore = {isAllowed: boolean; samples: Record<string, Sample[]>};

/** One person at rest, in the units in which phones tell. */
const usual = {
  temperature: 36.7,
  glucose: 5.4,
  systolicPressure: 121,
  diastolicPressure: 79,
  oxygen: 97,
  pulse: 66,
  restingPulse: 58,
  height: 182.8,
  weight: 80.2,
};

const hour = 3_600_000;

export const createHealthStore = (): HealthStore => ({isAllowed: true, samples: {}});

/** One an hour at most, all newer than those that are there. */
const addPulses = ({samples}: HealthStore, count: number) => {
  const now = Date.now();
  const known = samples.pulse ?? [];
  const start = Math.max(now - count * hour, known.at(-1)?.time ?? 0);
  const added = Array.from({length: count}, (_, index) => ({
    time: Math.round(start + ((index + 1) * (now - start)) / count),
    value: 60 + (index % 30),
  }));
  samples.pulse = [...known, ...added];
};

const measureAll = ({samples}: HealthStore) => {
  const time = Date.now();
  for (const [measure, value] of Object.entries(usual)) {
    samples[measure] = [...(samples[measure] ?? []), {time, value}];
  }
};

export const registerHealthStore = (app: FastifyInstance, service: () => Service) => {
  const store = () => service().switches.healthStore;

  app.get('/control/health-store', () => ({isAllowed: store().isAllowed}));
  app.get('/control/health-store/samples', ({query}) => {
    const {measure, from, limit} = query as Record<string, string>;
    const samples = store().isAllowed ? (store().samples[measure] ?? []) : [];
    return samples.filter(({time}) => time >= Number(from)).slice(0, Number(limit));
  });
  app.post('/control/health-store', ({body}) => {
    const {isAllowed, pulses, isMeasuring, isEmpty} = body as Record<string, unknown>;
    if (isAllowed !== undefined) {
      store().isAllowed = Boolean(isAllowed);
    }
    if (isEmpty) {
      store().samples = {};
    }
    if (pulses) {
      addPulses(store(), Number(pulses));
    }
    if (isMeasuring) {
      measureAll(store());
    }
    return {};
  });
  /** What the service keeps. */
  app.get('/control/measurements', () => service().world.measurements);
};
