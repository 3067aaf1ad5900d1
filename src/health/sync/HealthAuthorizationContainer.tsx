import {useEffect} from 'react';
import {currentIdentityUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppStore} from '@/core/store/hooks';
import {useChosenAction} from '@/ui/components/sheets/actionSheetItems';
import {useToggle} from '@/ui/hooks/useToggle';
import {HealthAuthorization} from './HealthAuthorization';
import {healthStoreConnected, startSyncHealthData} from './healthActions';
import {healthManager} from './healthManager';
import {isHealthStoreConnectedSelector} from './healthSelectors';

/** Each visit of the health tab syncs what the phone has measured, or offers to begin with it. */
export const HealthAuthorizationContainer = () => {
  const store = useAppStore();
  const [isVisible, open, close] = useToggle();
  const {choose, runChosen} = useChosenAction(close);

  useEffect(() => {
    let isShown = true;
    const check = async () => {
      const isAuthorized =
        isHealthStoreConnectedSelector(store.getState()) &&
        (await healthManager.checkIsAuthorized());
      if (isAuthorized) {
        store.dispatch(startSyncHealthData());
      } else if (isShown && healthManager.isAvailable()) {
        open();
      }
    };
    check();
    return () => {
      isShown = false;
    };
  }, [store, open]);

  const connect = async () => {
    const getUser = () => currentIdentityUserIdSelector(store.getState());
    const user = getUser();
    // The phone's own question can stay open over a sign-out.
    if ((await healthManager.authorize()) && user === getUser()) {
      store.dispatch(healthStoreConnected());
      store.dispatch(startSyncHealthData());
    }
  };

  return (
    <HealthAuthorization
      isVisible={isVisible}
      onClose={close}
      onAuthorize={() => choose(connect)}
      onHide={runChosen}
    />
  );
};
