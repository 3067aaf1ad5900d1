/*
 * Feeds the list from the store with the current user's id and the state of the sync, and opens a
 * chart by sending its parameters whole as those of the route. No session id is passed, as the
 * values are the user's own.
 */
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {isLoadinghealthDataSelector, lastSyncDateSelector} from '../sync/healthSelectors';
import {HealthDataList} from './HealthDataList';

const HealthDataListContainer = () => {
  const userId = useAppSelector(currentUserIdSelector);
  const isLoading = useAppSelector(isLoadinghealthDataSelector);
  const lastSyncDate = useAppSelector(lastSyncDateSelector);
  return (
    <HealthDataList
      userId={userId}
      isLoading={isLoading}
      lastSyncDate={lastSyncDate}
      onOpen={chart => navigateToRoute(routes.HealthDataChart, chart)}
    />
  );
};

export default HealthDataListContainer;
