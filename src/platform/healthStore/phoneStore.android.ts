import {
  getGrantedPermissions,
  getSdkStatus,
  initialize,
  openHealthConnectSettings,
  type Permission,
  type RecordResult,
  type RecordType,
  readRecords,
  requestPermission,
  SdkAvailabilityStatus,
} from 'react-native-health-connect';
import {links} from '../links';
import {PORTION} from './inPortions';
import type {HealthMeasure, HealthSample, HealthStore, ReadNextSamples} from './types';

type Kind = {
  recordType: RecordType;
  /** The samples of one record, and when the record begins. */
  read(record: never): {start: string; samples: {time: string; value: number}[]};
};

const kindOf = <Type extends RecordType>(
  recordType: Type,
  getValue: (record: RecordResult<Type>) => number,
): Kind => ({
  recordType,
  read: (record: RecordResult<Type> & {time: string}) => ({
    start: record.time,
    samples: [{time: record.time, value: getValue(record)}],
  }),
});

const kinds: Record<HealthMeasure, Kind> = {
  glucose: kindOf('BloodGlucose', ({level}) => level.inMillimolesPerLiter),
  systolicPressure: kindOf('BloodPressure', ({systolic}) => systolic.inMillimetersOfMercury),
  diastolicPressure: kindOf('BloodPressure', ({diastolic}) => diastolic.inMillimetersOfMercury),
  restingPulse: kindOf('RestingHeartRate', ({beatsPerMinute}) => beatsPerMinute),
  temperature: kindOf('BodyTemperature', ({temperature}) => temperature.inCelsius),
  oxygen: kindOf('OxygenSaturation', ({percentage}) => percentage),
  height: kindOf('Height', ({height}) => height.inMeters * 100),
  weight: kindOf('Weight', ({weight}) => weight.inKilograms),
  // One record holds all that a watch has measured in a while.
  pulse: {
    recordType: 'HeartRate',
    read: ({startTime, samples}: RecordResult<'HeartRate'>) => ({
      start: startTime,
      samples: samples.map(({time, beatsPerMinute}) => ({time, value: beatsPerMinute})),
    }),
  },
};

const wanted: Permission[] = [
  ...new Set(Object.values(kinds).map(({recordType}) => recordType)),
].map(recordType => ({accessType: 'read', recordType}));

/** Without it only the last 30 days before the user's answer can be read. */
const history = {accessType: 'read', recordType: 'ReadHealthDataHistory'} as const;

const APP_PAGE =
  'market://details?id=com.google.android.apps.healthdata&url=healthconnect%3A%2F%2Fonboarding';

const DAY = 24 * 60 * 60 * 1000;

const isReadable = (granted: {accessType: string; recordType: string}[]) =>
  granted.some(({recordType}) => wanted.some(permission => permission.recordType === recordType));

/** Sooner than this no user has answered. */
const QUICKEST_ANSWER = 500;

const askUser = async () => {
  const askedAt = Date.now();
  const isAllowed = isReadable(await requestPermission([...wanted, history]));
  if (!isAllowed && Date.now() - askedAt < QUICKEST_ANSWER) {
    // After two refusals Android refuses by itself, and only its settings can undo that.
    openHealthConnectSettings();
  }
  return isAllowed;
};

/** What the user keeps to himself looks as if there were none, as on an iPhone. */
const withoutPermission = (failure: {code?: string}) => {
  if (failure.code !== 'PERMISSION_ERROR') {
    throw failure;
  }
  return {records: [], pageToken: undefined};
};

/** Android's store, which takes and gives the permission for each kind of record by itself. */
export const healthStore: HealthStore = {
  name: 'Health Connect',

  checkAccess: async () =>
    (await getSdkStatus()) === SdkAvailabilityStatus.SDK_AVAILABLE &&
    (await initialize()) &&
    isReadable(await getGrantedPermissions()),

  requestAccess: async () => {
    const status = await getSdkStatus();
    if (status === SdkAvailabilityStatus.SDK_UNAVAILABLE_PROVIDER_UPDATE_REQUIRED) {
      // Before version 14 it is an app of its own, which the user may have to install.
      await links.open(APP_PAGE);
    }
    return (
      status === SdkAvailabilityStatus.SDK_AVAILABLE && (await initialize()) && (await askUser())
    );
  },

  openSamples: (measure, from): ReadNextSamples => {
    const {recordType, read} = kinds[measure];
    // A record that began earlier may hold later samples, too.
    const startTime = new Date(from - DAY).toISOString();
    let pageToken: string | undefined;
    let isDone = false;
    /** In the order of their times. What later pages hold can still come between the waiting ones. */
    let waiting: HealthSample[] = [];
    let ready: HealthSample[] = [];

    const readPage = async () => {
      const page = await readRecords(recordType, {
        timeRangeFilter: {operator: 'after', startTime},
        pageSize: PORTION,
        ...(pageToken && {pageToken}),
      }).catch(withoutPermission);
      if (pageToken && page.records.length === 0) {
        // The store gives nothing more once the user leaves the app. What waits here has gaps.
        throw new Error('Health Connect broke off in the middle');
      }
      pageToken = page.pageToken || undefined;
      isDone = !pageToken;
      const records = page.records.map(record => read(record as never));
      const samples = records
        .flatMap(record => record.samples)
        .map(({time, value}) => ({time: Date.parse(time), value}))
        .filter(({time}) => time >= from);
      waiting = [...waiting, ...samples].sort((a, b) => a.time - b.time);
      const nextStart = isDone ? Number.POSITIVE_INFINITY : Date.parse(records.at(-1)?.start ?? '');
      ready = waiting.filter(({time}) => time < nextStart);
      waiting = waiting.slice(ready.length);
    };

    return async () => {
      while (ready.length === 0 && !isDone) {
        await readPage();
      }
      let length = Math.min(PORTION, ready.length);
      while (length < ready.length && ready[length].time === ready[length - 1].time) {
        length += 1;
      }
      return ready.splice(0, length);
    };
  },
};
