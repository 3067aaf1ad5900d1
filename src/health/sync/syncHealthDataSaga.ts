import {subMonths} from 'date-fns/subMonths';
import {all, call, delay, put, race, select, take} from 'typed-redux-saga';
import {resetAppData} from '@/core/actions/appActions';
import {apiFetch} from '@/core/api/apiFetch';
import {fetchRetry, mayStillAct} from '@/core/api/fetchRetry';
import {timeLimits} from '@/core/api/timeLimits';
import {readTime} from '@/core/helpers/dates';
import {warn} from '@/core/logging/log';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {currentIdentityUserIdSelector} from '@/core/selectors/userSelectors';
import {toError} from '@/core/store/workflows';
import {appInfo} from '@/platform/appInfo';
import {healthStore} from '@/platform/healthStore';
import type {HealthMeasure, HealthSample} from '@/platform/healthStore/types';
import {MeasureType, MeasureUnit, VendorType} from '../healthCodes';
import {healthDataRequests} from '../healthDataRequests';
import {noteHealthDataSent, type SentPortion, syncHealthDataCompleted} from './healthActions';
import {healthManager} from './healthManager';
import {isHealthStoreConnectedSelector, unansweredHealthDataSelector} from './healthSelectors';

/** So far back the first sync reads. */
const FIRST_MONTHS = 6;

/** What the phone's store measures, as the service calls it. */
type StoreMeasure = {measure: HealthMeasure; MeasureId: number; MeasureUnitId: number};

const storeMeasures: StoreMeasure[] = [
  {
    measure: 'diastolicPressure',
    MeasureId: MeasureType.BloodPressureDiastolic,
    MeasureUnitId: MeasureUnit.MillimetersOfMercury,
  },
  {
    measure: 'systolicPressure',
    MeasureId: MeasureType.BloodPressureSystolic,
    MeasureUnitId: MeasureUnit.MillimetersOfMercury,
  },
  {
    measure: 'glucose',
    MeasureId: MeasureType.GlucoseLevel,
    MeasureUnitId: MeasureUnit.MillimolesPerLiter,
  },
  {
    measure: 'oxygen',
    MeasureId: MeasureType.OxygenSaturation,
    MeasureUnitId: MeasureUnit.Percentage,
  },
  {measure: 'pulse', MeasureId: MeasureType.Pulse, MeasureUnitId: MeasureUnit.BeatsPerMinute},
  {
    measure: 'restingPulse',
    MeasureId: MeasureType.RestingPulse,
    MeasureUnitId: MeasureUnit.BeatsPerMinute,
  },
  {
    measure: 'temperature',
    MeasureId: MeasureType.Temperature,
    MeasureUnitId: MeasureUnit.DegreesCelsius,
  },
  {measure: 'height', MeasureId: MeasureType.Height, MeasureUnitId: MeasureUnit.Centimeter},
  {measure: 'weight', MeasureId: MeasureType.Weight, MeasureUnitId: MeasureUnit.Kilogram},
];

type Sync = {userId: string; signal: AbortSignal};

const VENDOR = appInfo.system === 'ios' ? VendorType.HealthKit : VendorType.GoogleFit;

/** When the newest sample that the service has was taken; 0 when it has none. */
const getLastUpdate = async ({MeasureId}: StoreMeasure, {userId, signal}: Sync) => {
  const request = healthDataRequests.getLastHealthDataUpdate({
    vendorType: VENDOR,
    identityUserId: userId,
    measureTypeId: MeasureId,
  });
  const {data} = await apiFetch<string | null>({data: request, signal});
  const time = readTime(data);
  if (data && !time) {
    // Taken for "none", it would send everything once more.
    throw new Error('The service gives no time for its newest measurement');
  }
  return time;
};

const addSamples = (storeMeasure: StoreMeasure, samples: HealthSample[], sync: Sync) => {
  const {MeasureId, MeasureUnitId} = storeMeasure;
  const request = healthDataRequests.addHealthDataRequest(
    samples.map(({time, value}) => ({
      UserId: sync.userId,
      DeviceId: null,
      VendorType: VENDOR,
      MeasureId,
      MeasureUnitId,
      Value: value,
      CreatedOn: new Date(time).toISOString(),
    })),
  );
  const newest = samples[samples.length - 1].time;
  return fetchRetry(request, {
    signal: sync.signal,
    findResult: async () => {
      const lastUpdate = await getLastUpdate(storeMeasure, sync);
      return lastUpdate >= newest ? lastUpdate : undefined;
    },
  });
};

/** Waits until nothing that an earlier pass has sent can still arrive: this one would send it again. */
function* awaitLastUpdate(storeMeasure: StoreMeasure, sync: Sync) {
  const unanswered = yield* select(unansweredHealthDataSelector);
  const {sentAt, newest = 0}: Partial<SentPortion> = unanswered[storeMeasure.MeasureId] ?? {};
  while (true) {
    const isOver = !mayStillAct(healthDataRequests.addHealthDataRequest([]), sentAt);
    const lastUpdate = yield* call(getLastUpdate, storeMeasure, sync);
    if (isOver || lastUpdate >= newest) {
      return lastUpdate;
    }
    yield* delay(1000);
  }
}

/** `fetchRetry` may send a portion again at any moment: until it has ended, the last try counts as just made. */
function* noteSending(measureId: number, newest: number) {
  while (true) {
    yield* put(noteHealthDataSent({measureId, portion: {sentAt: Date.now(), newest}}));
    yield* delay(1000);
  }
}

/** The service remembers how far it got: what is newer than its newest sample goes out, oldest first. */
function* syncHealthDataByType(storeMeasure: StoreMeasure, sync: Sync) {
  let lastUpdate: number;
  try {
    lastUpdate = yield* awaitLastUpdate(storeMeasure, sync);
  } catch (thrown) {
    warn(`error getLastHealthDataUpdate ${toError(thrown).message}`);
    return;
  }
  const start = lastUpdate ? lastUpdate + 1 : subMonths(Date.now(), FIRST_MONTHS).getTime();
  const readNext = healthStore.openSamples(storeMeasure.measure, start);
  while (true) {
    const found = yield* call(readNext);
    // Samples of a clock that was ahead wait: once sent, they would hide all that is measured until then.
    const samples = found.filter(({time}) => time <= Date.now());
    if (samples.length === 0) {
      return;
    }
    const measureId = storeMeasure.MeasureId;
    const {result} = yield* race({
      result: call(addSamples, storeMeasure, samples, sync),
      isNoted: noteSending(measureId, samples[samples.length - 1].time),
    });
    // The next sync asks for what is newer than the newest sent: it would miss these.
    if (!result || result.isError) {
      return;
    }
    yield* put(noteHealthDataSent({measureId}));
  }
}

function* syncAll() {
  const userId = yield* select(currentIdentityUserIdSelector);
  const isConnected = yield* select(isHealthStoreConnectedSelector);
  if (!userId || !isConnected || (yield* select(isOfflineModeSelector))) {
    return;
  }
  if (!(yield* call(healthManager.checkIsAuthorized))) {
    return;
  }
  const leaving = new AbortController();
  try {
    const sync = {userId, signal: leaving.signal};
    yield* all(storeMeasures.map(storeMeasure => call(syncHealthDataByType, storeMeasure, sync)));
  } catch (thrown) {
    warn(`The health store can't be read: ${toError(thrown).message}`);
  } finally {
    leaving.abort();
  }
}

/**
 * One pass. A sign-out ends it: what is left belongs to nobody who is signed in. So does a store that
 * never answers, or no other pass could begin; the next one goes on where this one stopped.
 */
export function* onStartSyncHealthData() {
  const {isSignedOut} = yield* race({
    isDone: call(syncAll),
    isSignedOut: take(resetAppData),
    isStuck: delay(timeLimits.outsideWork),
  });
  if (!isSignedOut) {
    yield* put(syncHealthDataCompleted());
  }
}
