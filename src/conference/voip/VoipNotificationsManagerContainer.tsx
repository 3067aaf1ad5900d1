import {useEffect} from 'react';
import {useAppDispatch} from '@/core/store/hooks';
import {calls} from '@/platform/calls';
import {acceptVoipNotification} from './voipNotificationsSaga';

/** Joins the calls that the user takes while signed in, also the one whose answer has started the app. */
export const VoipNotificationsManagerContainer = () => {
  const dispatch = useAppDispatch();
  useEffect(
    () => calls.onAnswered(notification => dispatch(acceptVoipNotification(notification))),
    [dispatch],
  );
  return null;
};
