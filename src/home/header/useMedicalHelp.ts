import {useCallback, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {useAppDispatch} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {links} from '@/platform/links';
import {openSessionRequests} from '@/session/openSessionRequests';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';

export const ALERT_HOSTS_SUCCESS_MESSAGE = 'The hosts have been alerted';

/** The emergency number needs no network; only the hosts can't be reached without one. */
export const useMedicalHelp = () => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {skipInOffline} = useOffline();
  const [isAlertLoading, setIsAlertLoading] = useState(false);

  const say = useCallback((text: string) => dispatch(addNotification({text})), [dispatch]);

  const alertHosts = useCallback(async () => {
    setIsAlertLoading(true);
    try {
      await apiFetch(openSessionRequests.alertHostsRequest());
      say(ALERT_HOSTS_SUCCESS_MESSAGE);
    } catch (failure) {
      say(getServiceMessage(failure, APP_DEFAULT_ERROR_MESSAGE));
    } finally {
      setIsAlertLoading(false);
    }
  }, [apiFetch, say]);

  const onAlertHosts = useCallback(() => {
    const callEmergency = () =>
      links.open('tel:911').catch(error => {
        console.warn('No dialler', error);
        say(APP_DEFAULT_ERROR_MESSAGE);
      });
    showAlert(
      'Medical Help',
      'In case of emergency, please call 911\neither way request assistance.',
      [
        {text: 'Call 911', style: 'destructive', onPress: callEmergency},
        {text: 'Request assistance', onPress: () => skipInOffline(alertHosts)},
        {text: 'Cancel', style: 'cancel'},
      ],
      {isDismissable: true},
    );
  }, [alertHosts, say, skipInOffline]);

  return {isAlertLoading, onAlertHosts};
};
