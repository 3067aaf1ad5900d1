import {StyleSheet, View} from 'react-native';
import {SessionHeader} from '@/ui/components/headers';
import {DisabledMapView} from '@/ui/components/mapControls';
import {GoToCallButtonContainer} from '@/users/GoToCallButtonContainer';
import type {MapMarker} from './mapMarker';
import {TrackingMapAreaContainer} from './TrackingMapAreaContainer';

type TrackingMapTabProps = {
  markers: MapMarker[];
  isMapEnabled: boolean;
  enableMap: () => void;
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
