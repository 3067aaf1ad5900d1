import {useEffect, useMemo, useState} from 'react';
import {View} from 'react-native';
import {addNotification} from '@/core/actions/noticeActions';
import {getCurrentPosition} from '@/core/files/position';
import {useSignalr} from '@/core/hub/useSignalr';
import {routes} from '@/core/navigation/routes';
import {checkDeviceLocationPermissions} from '@/core/permissions/devicePermissions';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {withErrorBoundary} from '@/ui/components/errors/withErrorBoundary';
import {AndroidBackMode, useAndroidBackButton} from '@/ui/hooks/useAndroidBackButton';
import {getLatestMarkers, markerEventTypes} from './mapMarker';
import {TrackingMapTab} from './TrackingMapTab';
import {addMarker, getContentMarkersRequest, removeMarker} from './trackingActions';
import {isMarkerProcessingSelector, mapMarkersSelector} from './trackingSelectors';
import {disabledLocationPermissions, noGeoDataText} from './trackingTexts';

const mayTrackSelector = userSessionPermissionSelector(SessionPermission.MainScreenToolbarTracking);

/** Whether the map may know where the phone is. The user is asked only when he wants the map. */
const useMapPermission = () => {
  const dispatch = useAppDispatch();
  const [isMapEnabled, setIsMapEnabled] = useState(false);
  useEffect(() => {
    checkDeviceLocationPermissions(false).then(setIsMapEnabled);
  }, []);
  const enableMap = async () => {
    const isGranted = await checkDeviceLocationPermissions();
    setIsMapEnabled(isGranted);
    if (!isGranted) {
      dispatch(addNotification({text: disabledLocationPermissions}));
    }
  };
  return {isMapEnabled, enableMap};
};

const TrackingMapContainer = () => {
  const dispatch = useAppDispatch();
  const contentId = useAppSelector(contentSelector)?.contentId;
  const user = useAppSelector(userSelector);
  const markers = useAppSelector(mapMarkersSelector);
  const isProcessing = useAppSelector(isMarkerProcessingSelector);
  const mayTrack = useAppSelector(mayTrackSelector);
  const [noting, setNoting] = useState<markerEventTypes>();
  const {isMapEnabled, enableMap} = useMapPermission();
  const {isCheckedIn, shown} = useMemo(() => getLatestMarkers(markers), [markers]);

  useAndroidBackButton({route: routes.SessionCall, mode: AndroidBackMode.InCall});
  useSignalr('onTrackingDeleted', ({Id}) => dispatch(removeMarker(Id)));
  useEffect(() => {
    if (contentId !== undefined) {
      dispatch(getContentMarkersRequest({contentId}));
    }
  }, [contentId, dispatch]);

  const mark = async (eventType: markerEventTypes) => {
    if (!user || contentId === undefined) {
      return;
    }
    setNoting(eventType);
    const position = await getCurrentPosition();
    setNoting(undefined);
    if (!position) {
      dispatch(addNotification({text: noGeoDataText}));
      return;
    }
    const {latitude, longitude} = position.coords;
    const timestamp = Date.now();
    dispatch(
      addMarker({
        id: timestamp,
        timestamp,
        coords: {latitude, longitude},
        userId: user.Id,
        tenantId: user.TenantId,
        contentId,
        eventType,
        notSynced: true,
      }),
    );
  };

  const isDisabled = isProcessing || noting !== undefined || !isMapEnabled || !mayTrack;
  return (
    <View style={{flex: 1}}>
      <TrackingMapTab
        markers={shown}
        isMapEnabled={isMapEnabled}
        enableMap={enableMap}
        noting={noting}
        onChekIn={isDisabled || isCheckedIn ? undefined : () => mark(markerEventTypes.chekin)}
        onChekOut={isDisabled || !isCheckedIn ? undefined : () => mark(markerEventTypes.chekout)}
      />
    </View>
  );
};

export default withErrorBoundary(TrackingMapContainer);
