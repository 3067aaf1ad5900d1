import {useEffect} from 'react';
import {openPushNotification} from '@/core/actions/appActions';
import {useAppDispatch} from '@/core/store/hooks';
import {externalTriggerFactory} from '@/core/triggers/externalTriggerFactory';
import {notices} from '@/platform/notices';

/** A press on one of the app's own notices in the phone's list leads where it points to. */
export const useLocalForegroundPushNotification = () => {
  const dispatch = useAppDispatch();
  useEffect(
    () =>
      notices.onNoticePressed(({data}) => {
        dispatch(openPushNotification(externalTriggerFactory.forNotification(data)));
      }),
    [dispatch],
  );
};
