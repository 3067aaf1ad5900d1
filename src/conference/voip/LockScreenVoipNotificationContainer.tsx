import {configureStore} from '@reduxjs/toolkit';
import {useEffect} from 'react';
import {Provider} from 'react-redux';
import {appInfo} from '@/platform/appInfo';
import {onBackPress} from '@/platform/backButton';
import {calls} from '@/platform/calls';
import {LockScreenVoipNotification} from './LockScreenVoipNotification';
import {type VoipNotification, VoipNotificationPressAction} from './VoipNotification';
import {voipNotificationsService} from './voipNotificationsService';

const {accept, reject} = VoipNotificationPressAction;

/** The app's own store may not run yet. Pictures read from this one that there is a network. */
const store = configureStore({reducer: () => ({appSettings: {offlineMode: {isOffline: false}}})});

/** Rings over a locked Android phone, without the rest of the app, and in browsers. */
const LockScreenVoipNotificationContainer = (notification: VoipNotification) => {
  const {ContentName, ContentThumbnail} = notification;

  const onAccept = async () => {
    // The call is taken when its user has unlocked the phone: until then it can still be declined.
    await calls.openApp();
    voipNotificationsService.invokePressAction(notification, accept);
  };
  const onReject = () => voipNotificationsService.invokePressAction(notification, reject);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the call stays the same
  useEffect(
    () =>
      onBackPress(() => {
        onReject();
        return true;
      }),
    [],
  );

  return (
    <Provider store={store}>
      <LockScreenVoipNotification
        title={ContentName || 'Unknown'}
        appName={appInfo.name}
        thumbnail={ContentThumbnail}
        accept={onAccept}
        reject={onReject}
      />
    </Provider>
  );
};

export default LockScreenVoipNotificationContainer;
