import {useEffect} from 'react';
import {openPushNotification} from '@/core/actions/appActions';
import {useAppDispatch} from '@/core/store/hooks';
import {notices} from '@/platform/notices';
import {externalTriggerFactory} from '../triggers/externalTriggerFactory';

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
