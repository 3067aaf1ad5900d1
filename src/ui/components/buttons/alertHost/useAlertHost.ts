/*
 * Returns a callback that asks for confirmation, sends the request and reports the outcome as a
 * notification. The offline check comes first, so without a network the question isn't even put.
 * The request starts only from the "Yes" button.
 */
import {useCallback} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {alertHostRequest} from '@/core/api/alertHostRequest';
import {ApiError} from '@/core/api/apiErrors';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {useAppDispatch} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';

export const ALERT_HOST_SUCCESS_MESSAGE = 'The host has been alerted';

type ServiceFailure = {Error?: {Message?: string; Details?: string}} | null | undefined;

const getFailureText = (failure: unknown): string => {
  // Failures of other kinds, such as a lost connection, carry no service answer and end up with
  // the default text.
  const data = failure instanceof ApiError ? (failure.response.data as ServiceFailure) : undefined;
  const {Message, Details} = data?.Error ?? {};
  // Message "A" with details "B" gives two lines, "A" and "B". Details alone give an empty string,
  // which falls through to the default.
  return [Message, Message && Details].filter(Boolean).join('\n') || APP_DEFAULT_ERROR_MESSAGE;
};

/** Asks the user, then asks the session's host for help, and says how it went. */
export const useAlertHost = (contentId?: number) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {skipInOffline} = useOffline();

  return useCallback(() => {
    // Catches its own failures, so a refused request ends in a notification and not in a rejected
    // promise.
    const alertHost = async () => {
      try {
        await apiFetch(alertHostRequest({contentId}));
        dispatch(addNotification({text: ALERT_HOST_SUCCESS_MESSAGE}));
      } catch (failure) {
        dispatch(addNotification({text: getFailureText(failure)}));
      }
    };
    skipInOffline(() =>
      showAlert(
        'Alert Host',
        'Do you want to request assistance?',
        [
          {text: 'No', style: 'cancel'},
          {text: 'Yes', style: 'default', onPress: alertHost},
        ],
        {isDismissable: true},
      ),
    );
  }, [apiFetch, contentId, dispatch, skipInOffline]);
};
