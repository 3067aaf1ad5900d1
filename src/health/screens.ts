import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

const HealthDataChart = lazyScreen(() => import('./chart/HealthDataChartContainer'));

export const healthScreens: ScreenTable = {
  [routes.Health]: lazyScreen(() => import('./list/HealthNavigation')),
  [routes.HealthDataList]: lazyScreen(() => import('./list/HealthDataListContainer')),
  [routes.HealthDataChart]: HealthDataChart,
  [routes.UserHealthData]: lazyScreen(() => import('./participant/UserHealthDataScreenContainer')),
  [routes.UserHealthDataChart]: HealthDataChart,
  [routes.NearestHospitals]: lazyScreen(() => import('./hospitals/NearestHospitalsContainer')),
};
