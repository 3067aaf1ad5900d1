import type {Measured} from '../device';
import type {Host, NativeLibrary} from '../host';

const byTime = (a: Measured, b: Measured) => a.time - b.time;

/** An iPhone's units, by what they measure; anything else is refused. */
const quantities: Record<string, {measure: string; unit: string; factor?: number}> = {
  BloodGlucose: {measure: 'glucose', unit: 'mmol<180.15588000005408>/l'},
  OxygenSaturation: {measure: 'oxygen', unit: '%', factor: 0.01},
  BloodPressureDiastolic: {measure: 'diastolicPressure', unit: 'mmHg'},
  BloodPressureSystolic: {measure: 'systolicPressure', unit: 'mmHg'},
  BodyTemperature: {measure: 'temperature', unit: 'degC'},
  HeartRate: {measure: 'pulse', unit: 'count/min'},
  RestingHeartRate: {measure: 'restingPulse', unit: 'count/min'},
  Height: {measure: 'height', unit: 'cm'},
  BodyMass: {measure: 'weight', unit: 'kg'},
};

type Query = {
  unit: string;
  limit: number;
  ascending?: boolean;
  filter: {date: {startDate: Date; strictStartDate?: boolean}};
};

/**
 * An iPhone tells whether the user has answered, never what. What he keeps to himself looks as if there
 * were none.
 */
const appleHealth = ({device, engine}: Host) => {
  const {permissions} = device;
  const modules: Record<string, object> = {
    CoreModule: {
      isHealthDataAvailable: () => true,
      getRequestStatusForAuthorization: async () => (permissions.health ? 2 : 1),
      requestAuthorization: async () => {
        permissions.health ??= device.answersPermissions;
        return true;
      },
    },
    QuantityTypeModule: {
      queryQuantitySamples: async (identifier: string, options: Query) => {
        const {measure, unit, factor = 1} = quantities[identifier.replace(/^HK.*Identifier/, '')];
        if (options.unit !== unit) {
          throw new Error(`Unit ${options.unit} is incompatible with quantityType ${identifier}`);
        }
        if (!permissions.health) {
          throw new Error('Authorization not determined');
        }
        const start = options.filter.date.startDate.getTime();
        const samples = device.measured
          .filter(one => one.measure === measure && one.time >= start)
          .sort(options.ascending ? byTime : (a, b) => byTime(b, a));
        return permissions.health === 'granted'
          ? samples.slice(0, options.limit).map(({time, value}) => ({
              startDate: new Date(time),
              endDate: new Date(time),
              quantity: value * factor,
              unit,
            }))
          : [];
      },
    },
  };
  /** The library takes hold of every function that its native half has, when it is first used. */
  const createHybridObject = (name: string) =>
    new Proxy(engine.expose(modules[name] ?? {}), {
      get: (known, member) =>
        (known as Record<string | symbol, unknown>)[member] ??
        function missing() {
          throw new Error(`${name}.${String(member)} has no stand-in`);
        },
    });
  return {
    NitroModules: {
      install: () => {
        engine.global.NitroModulesProxy = engine.expose({createHybridObject});
      },
    },
  };
};

type Wanted = {accessType: string; recordType: string};
type Reading = {timeRangeFilter: {startTime: string}; pageSize: number; pageToken?: string};

const iso = (time: number) => new Date(time).toISOString();

/** Android's records, each with what the app reads of it. */
const records: Record<string, {measure: string; write(value: number, time: string): object}> = {
  BloodGlucose: {measure: 'glucose', write: value => ({level: {inMillimolesPerLiter: value}})},
  BloodPressure: {
    measure: 'systolicPressure',
    write: value => ({
      systolic: {inMillimetersOfMercury: value},
      diastolic: {inMillimetersOfMercury: value - 40},
    }),
  },
  BodyTemperature: {measure: 'temperature', write: value => ({temperature: {inCelsius: value}})},
  HeartRate: {
    measure: 'pulse',
    write: (value, time) => ({startTime: time, samples: [{time, beatsPerMinute: value}]}),
  },
  RestingHeartRate: {measure: 'restingPulse', write: value => ({beatsPerMinute: value})},
  OxygenSaturation: {measure: 'oxygen', write: value => ({percentage: value})},
  Height: {measure: 'height', write: value => ({height: {inMeters: value / 100}})},
  Weight: {measure: 'weight', write: value => ({weight: {inKilograms: value}})},
};

const refusal = (code: string) => Object.assign(new Error(code), {code});

/** Android tells what the user allows, but not whether older measurements belong to it. */
const healthConnect = ({device}: Host) => {
  const {permissions} = device;
  let isReady = false;
  let wanted: Wanted[] = [];
  const granted = () => {
    if (!isReady) {
      throw refusal('CLIENT_NOT_INITIALIZED');
    }
    return permissions.health === 'granted'
      ? wanted.filter(({recordType}) => recordType in records)
      : [];
  };
  return {
    HealthConnect: {
      getSdkStatus: async () => 3,
      initialize: async () => {
        isReady = true;
        wanted = Object.keys(records).map(recordType => ({accessType: 'read', recordType}));
        return true;
      },
      getGrantedPermissions: async () => granted(),
      requestPermission: async (permissionsToAsk: Wanted[]) => {
        wanted = permissionsToAsk;
        permissions.health = device.answersPermissions;
        return granted();
      },
      openHealthConnectSettings: () => {
        device.opened.push('health-connect-settings');
      },
      readRecords: async (recordType: string, options: Reading) => {
        if (!granted().some(permission => permission.recordType === recordType)) {
          throw refusal('PERMISSION_ERROR');
        }
        const {measure, write} = records[recordType];
        const start = Number(options.pageToken ?? 0);
        const found = device.measured
          .filter(
            one => one.measure === measure && iso(one.time) >= options.timeRangeFilter.startTime,
          )
          .sort(byTime);
        const end = start + options.pageSize;
        return {
          records: found
            .slice(start, end)
            .map(({time, value}) => ({time: iso(time), ...write(value, iso(time))})),
          pageToken: end < found.length ? String(end) : null,
        };
      },
    },
  };
};

export const health: NativeLibrary = host =>
  host.device.system === 'ios' ? appleHealth(host) : healthConnect(host);
