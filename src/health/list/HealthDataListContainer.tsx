import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {isLoadinghealthDataSelector, lastSyncDateSelector} from '../sync/healthSelectors';
import {HealthDataList} from './HealthDataList';

const HealthDataListContainer = () => (
  <HealthDataList
    userId={useAppSelector(currentUserIdSelector)}
    isLoading={useAppSelector(isLoadinghealthDataSelector)}
    lastSyncDate={useAppSelector(lastSyncDateSelector)}
    onOpen={chart => navigateToRoute(routes.HealthDataChart, chart)}
  />
);

export default HealthDataListContainer;
