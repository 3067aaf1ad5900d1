/*
 * Draws the map with its pins and lays two buttons and a spinner over it. The state lives with the
 * caller: presses go up through callbacks, while pins, map type and progress come down as props.
 */
import {StyleSheet, View} from 'react-native';
import {MapView} from '@/platform/map';
import type {MapPin, MapPlace} from '@/platform/map/types';
import {MapButton} from '@/ui/components/buttons';
import {Spinner} from '@/ui/components/layout/Spinner';
import type {MapType} from '@/ui/components/mapControls';

type HospitalsMapViewProps = {
  center: MapPlace;
  pins: MapPin[];
  mapType: MapType;
  isSearching: boolean;
  onPinPress: (pin: MapPin) => void;
  showList: () => void;
  chooseType: () => void;
};

/**
 * The map opens on the center and spans 0.1 degrees each way; a degree of latitude is about 111
 * km, so that is about 11 km from north to south.
 */
export const HospitalsMapView = ({
  center,
  pins,
  mapType,
  isSearching,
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
    {isSearching && (
      // Without it a map that has no pins yet would say that there is no hospital.
      <View style={styles.searching} pointerEvents="none">
        <Spinner />
      </View>
    )}
  </View>
);

/**
 * Both overlays are absolute, so they take no room from the map.
 */
const styles = StyleSheet.create({
  map: {flex: 1},
  corner: {position: 'absolute', top: 16, left: 16, flexDirection: 'row', gap: 20},
  searching: {position: 'absolute', top: 20, right: 20},
});
