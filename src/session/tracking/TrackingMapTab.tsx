import {StyleSheet, View} from 'react-native';
import {SessionHeader} from '@/ui/components/headers';
import {DisabledMapView} from '@/ui/components/mapControls';
import {GoToCallButtonContainer} from '@/users/GoToCallButtonContainer';
import type {MapMarker, markerEventTypes} from './mapMarker';
import {TrackingMapAreaContainer} from './TrackingMapAreaContainer';

type TrackingMapTabProps = {
  markers: MapMarker[];
  isMapEnabled: boolean;
  enableMap: () => void;
  /** What is being noted, while the phone looks where it is. */
  noting?: markerEventTypes;
  /** Each is missing while it can't be done. */
  onChekIn?: () => void;
  onChekOut?: () => void;
};

export const TrackingMapTab = ({isMapEnabled, enableMap, ...area}: TrackingMapTabProps) => (
  <View style={styles.screen}>
    <SessionHeader
      title="Tracking"
      rightComponent={<GoToCallButtonContainer />}
      blockGoBackDuringCall
    />
    {isMapEnabled ? (
      <TrackingMapAreaContainer {...area} />
    ) : (
      <DisabledMapView enableMap={enableMap} />
    )}
  </View>
);

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: '#fff'}});
