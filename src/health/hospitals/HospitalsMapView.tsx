import {StyleSheet, View} from 'react-native';
import {MapView} from '@/platform/map';
import type {MapPin, MapPlace} from '@/platform/map/types';
import {MapButton} from '@/ui/components/buttons';
import type {MapType} from '@/ui/components/mapControls';

type HospitalsMapViewProps = {
  center: MapPlace;
  pins: MapPin[];
  mapType: MapType;
  onPinPress: (pin: MapPin) => void;
  showList: () => void;
  chooseType: () => void;
};

export const HospitalsMapView = ({
  center,
  pins,
  mapType,
  onPinPress,
  showList,
  chooseType,
}: HospitalsMapViewProps) => (
  <View style={styles.map}>
    <MapView
      pins={pins}
      type={mapType}
      firstRegion={{...center, latitudeDelta: 0.1, longitudeDelta: 0.1}}
      centerMark={{...center, title: 'You are here'}}
      onPinPress={onPinPress}
    />
    <View style={styles.corner} pointerEvents="box-none">
      <MapButton
        name="format-list-bulleted"
        accessibilityLabel="List of hospitals"
        onPress={showList}
      />
      <MapButton name="layers-outline" accessibilityLabel="Map type" onPress={chooseType} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  map: {flex: 1},
  corner: {position: 'absolute', top: 16, left: 16, flexDirection: 'row', gap: 20},
});
