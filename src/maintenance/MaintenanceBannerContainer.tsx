import {useEffect} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {MaintenanceBanner} from './MaintenanceBanner';
import {maintenanceMessageSelector, saveMaintenanceMessage} from './maintenanceBannerReducer';
import {maintenanceRequests} from './maintenanceRequests';
import {writeLocalTimes} from './writeLocalTimes';

/** What the operators have announced. Without a network, and until a new answer comes, the last news stay. */
const MaintenanceBannerContainer = ({style}: {style?: StyleProp<ViewStyle>}) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {isOfflineMode} = useOffline();
  const alertText = useAppSelector(maintenanceMessageSelector);
  const [isModalVisible, openModal, closeModal] = useToggle();

  useEffect(() => {
    if (isOfflineMode) {
      return undefined;
    }
    const left = new AbortController();
    const load = async () => {
      try {
        const request = maintenanceRequests.getMaintenanceMessageRequest();
        const {data} = await apiFetch(request, left.signal);
        const message = typeof data === 'string' ? writeLocalTimes(data) : '';
        dispatch(saveMaintenanceMessage({message}));
      } catch (error) {
        if (!left.signal.aborted) {
          console.warn('No maintenance message', error);
        }
      }
    };
    void load();
    return () => left.abort();
  }, [isOfflineMode, apiFetch, dispatch]);

  return (
    <MaintenanceBanner
      alertText={alertText}
      style={style}
      isModalVisible={isModalVisible}
      openModal={openModal}
      closeModal={closeModal}
    />
  );
};

export default MaintenanceBannerContainer;
