import {
  AuthorizationRequestStatus,
  getRequestStatusForAuthorization,
  isHealthDataAvailable,
  type QuantityTypeIdentifier,
  queryQuantitySamples,
  requestAuthorization,
} from '@kingstinct/react-native-healthkit';
import {inPortions} from './inPortions';
import type {HealthMeasure, HealthStore} from './types';

type Kind = {identifier: QuantityTypeIdentifier; unit: string; factor?: number};

const kinds: Record<HealthMeasure, Kind> = {
  glucose: {
    identifier: 'HKQuantityTypeIdentifierBloodGlucose',
    unit: 'mmol<180.15588000005408>/l',
  },
  // 97 % are 0.97 there.
  oxygen: {identifier: 'HKQuantityTypeIdentifierOxygenSaturation', unit: '%', factor: 100},
  diastolicPressure: {
    identifier: 'HKQuantityTypeIdentifierBloodPressureDiastolic',
    unit: 'mmHg',
  },
  systolicPressure: {identifier: 'HKQuantityTypeIdentifierBloodPressureSystolic', unit: 'mmHg'},
  temperature: {identifier: 'HKQuantityTypeIdentifierBodyTemperature', unit: 'degC'},
  pulse: {identifier: 'HKQuantityTypeIdentifierHeartRate', unit: 'count/min'},
  restingPulse: {identifier: 'HKQuantityTypeIdentifierRestingHeartRate', unit: 'count/min'},
  height: {identifier: 'HKQuantityTypeIdentifierHeight', unit: 'cm'},
  weight: {identifier: 'HKQuantityTypeIdentifierBodyMass', unit: 'kg'},
};

const wanted = {toRead: Object.values(kinds).map(({identifier}) => identifier)};

/** An iPhone's store. */
export const healthStore: HealthStore = {
  name: 'Apple Health',

  checkAccess: async () =>
    isHealthDataAvailable() &&
    (await getRequestStatusForAuthorization(wanted)) === AuthorizationRequestStatus.unnecessary,

  requestAccess: async () => isHealthDataAvailable() && requestAuthorization(wanted),

  openSamples: (measure, from) => {
    const {identifier, unit, factor = 1} = kinds[measure];
    return inPortions(async (start, limit) => {
      const samples = await queryQuantitySamples(identifier, {
        unit,
        limit,
        ascending: true,
        // One that began earlier and still went on then was read before.
        filter: {date: {startDate: new Date(start), strictStartDate: true}},
      });
      return samples.map(({startDate, quantity}) => ({
        time: startDate.getTime(),
        value: quantity * factor,
      }));
    }, from);
  },
};
