import {useIsFocused} from '@react-navigation/native';
import {format} from 'date-fns/format';
import {useMemo} from 'react';
import {StyleSheet, View} from 'react-native';
import {MapView} from '@/platform/map';
import type {MapPlace} from '@/platform/map/types';
import {MapButton, RaisedButton} from '@/ui/components/buttons';
import type {MapType} from '@/ui/components/mapControls';
import {type MapMarker, markerEventTypes} from './mapMarker';

type TrackingMapProps = {
  markers: MapMarker[];
  noting?: markerEventTypes;
  mapType: MapType;
  onMarkerPress: (place: MapPlace) => void;
  openMaps: () => void;
  chooseType: () => void;
  onChekIn?: () => void;
  onChekOut?: () => void;
};

// Its fourth letter is the Cyrillic one that looks like a c: others compare with this text.
const looks: Partial<Record<markerEventTypes, {color: string; title: string}>> = {
  [markerEventTypes.chekin]: {color: 'green', title: 'che\u0441k in'},
  [markerEventTypes.chekout]: {color: 'blue', title: 'che\u0441k out'},
};

/** Where the user came and went, and the two buttons for it under the thumb. */
export const TrackingMap = ({
  markers,
  noting,
  mapType,
  onMarkerPress,
  openMaps,
  chooseType,
  onChekIn,
  onChekOut,
}: TrackingMapProps) => {
  const pins = useMemo(
    () =>
      markers.map(({id, coords, eventType, timestamp}) => ({
        ...coords,
        ...(looks[eventType] ?? {color: 'red'}),
        id,
        description: format(timestamp, 'dd/MM/yyyy HH:mm:ss'),
      })),
    [markers],
  );
  const isFocused = useIsFocused();
  return (
    <>
      <View style={styles.map}>
        <MapView
          pins={pins}
          type={mapType}
          // The tab stays while others are in front, and the search would go on all day.
          showsUserLocation={isFocused}
          onPinPress={({latitude, longitude}) => onMarkerPress({latitude, longitude})}
        />
        <View style={styles.corner} pointerEvents="box-none">
          <MapButton name="launch" accessibilityLabel="Open in maps" onPress={openMaps} />
          <MapButton name="layers-outline" accessibilityLabel="Map type" onPress={chooseType} />
        </View>
      </View>
      <View style={styles.buttons}>
        <RaisedButton
          title="Check in"
          onPress={onChekIn}
          disabled={!onChekIn}
          loading={noting === markerEventTypes.chekin}
          containerStyle={styles.button}
        />
        <RaisedButton
          title="Check out"
          onPress={onChekOut}
          disabled={!onChekOut}
          loading={noting === markerEventTypes.chekout}
          containerStyle={styles.button}
        />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  map: {flex: 1},
  corner: {position: 'absolute', top: 16, left: 16, flexDirection: 'row', gap: 20},
  buttons: {flexDirection: 'row', gap: 12, padding: 12},
  button: {flex: 1},
});
