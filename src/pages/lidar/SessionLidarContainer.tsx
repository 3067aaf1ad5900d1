/*
 * Connects the scanner to the open session: the route's params choose what to scan and where the
 * result belongs, and a returned path is turned into a new media file and dispatched.
 */
import {useFocusEffect, useNavigation} from '@react-navigation/native';
import {prepareNewMediaFile} from '@/core/actions/pageActions';
import {useAppDispatch} from '@/core/store/hooks';
import {keepUpright} from '@/platform/screenOrientation';
import {LidarScannerContainer} from './LidarScannerContainer';
import {type ScanTarget, toScannedFile} from './scannedFile';

/** Scans something into the media folder that is open. */
const SessionLidarContainer = ({route: {params}}: {route: {params: ScanTarget}}) => {
  const dispatch = useAppDispatch();
  const {goBack} = useNavigation();
  useFocusEffect(keepUpright);
  return (
    <LidarScannerContainer
      lidarType={params.lidarType}
      onScan={path => {
        // Leaves the screen in both cases; giving up brings no path, so nothing is dispatched.
        goBack();
        if (path) {
          dispatch(prepareNewMediaFile(toScannedFile(path, params)));
        }
      }}
    />
  );
};

export default SessionLidarContainer;
