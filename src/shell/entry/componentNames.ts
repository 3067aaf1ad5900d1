import {INCOMING_CALL_SCREEN} from '@/conference/voip/VoipNotification';

/** The names by which the phone starts the app's components. */
export const componentNames = {
  name: 'VorlanReact',
  displayName: 'VorlanReact',
  appIncomingCallAndroid: INCOMING_CALL_SCREEN,
};
