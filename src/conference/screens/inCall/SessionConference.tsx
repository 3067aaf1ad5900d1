import {StatusBar} from 'expo-status-bar';
import {useEffect, useState} from 'react';
import {Keyboard} from 'react-native';
import {joinConferenceRequest} from '@/core/actions/sessionActions';
import {HubEvents} from '@/core/hub/HubEvents';
import {conferenceVisibleSelector} from '@/core/selectors/conferenceSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {keepAwake} from '@/platform/keepAwake';
import {resetCameraModule, setupCameraModule} from '../../devices/cameraModule';
import {CameraRequests} from './CameraRequests';
import {ConferenceContainer} from './ConferenceContainer';
import {callEvents} from './callEvents';
import {useBatteryReports} from './useBatteryReports';

/** In milliseconds: the way into the screen is over by then. */
const STATUS_BAR_DELAY = 1000;

/** What lasts as long as the user is in the call, whichever of the session's screens is in front. */
export const SessionConference = () => {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(conferenceVisibleSelector);
  const [hasStatusBar, setHasStatusBar] = useState(true);
  useBatteryReports();

  useEffect(() => {
    let isInCall = true;
    const hiding = setTimeout(() => setHasStatusBar(false), STATUS_BAR_DELAY);
    setupCameraModule(() => {
      if (isInCall) {
        dispatch(joinConferenceRequest());
      }
    });
    Keyboard.dismiss();
    keepAwake.activate('call');
    return () => {
      isInCall = false;
      clearTimeout(hiding);
      keepAwake.deactivate('call');
      resetCameraModule();
    };
  }, [dispatch]);

  return (
    <>
      <HubEvents table={callEvents} />
      <CameraRequests />
      {!hasStatusBar && <StatusBar hidden />}
      {isVisible && <ConferenceContainer />}
    </>
  );
};
