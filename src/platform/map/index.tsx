import {
  Camera,
  type CameraRef,
  Marker,
  Map as NativeMap,
  UserLocation,
  useCurrentPosition,
} from '@maplibre/maplibre-react-native';
import {type ComponentProps, type ComponentType, useMemo, useRef, useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import Svg, {Circle, Path} from 'react-native-svg';
import {serviceAddresses} from '../serviceAddresses';
import {centerMarkColor, getBounds, getRegionBounds} from './bounds';
import type {MapPin, MapPlace, MapProps} from './types';

const pinShape = 'M12 0C5.4 0 0 5.3 0 11.9 0 20.8 12 34 12 34s12-13.2 12-22.1C24 5.3 18.6 0 12 0Z';

const ground = {
  id: 'ground',
  type: 'background' as const,
  paint: {'background-color': '#eef0ec'},
};

/** Without an address for its pictures the map has a plain ground. */
const createStyle = (type: string): ComponentProps<typeof NativeMap>['mapStyle'] => {
  const tiles = serviceAddresses.mapTiles.replace('{type}', type);
  return tiles
    ? {
        version: 8,
        sources: {tiles: {type: 'raster', tiles: [tiles], tileSize: 256}},
        layers: [ground, {id: 'tiles', type: 'raster', source: 'tiles'}],
      }
    : {version: 8, sources: {}, layers: [ground]};
};

type PinProps = {pin: MapPin; isChosen: boolean; onPress: () => void};

const Pin = ({pin, isChosen, onPress}: PinProps) => {
  const {title, description, color} = pin;
  const texts = [title, description].filter(Boolean);
  return (
    <Marker lngLat={[pin.longitude, pin.latitude]} anchor="bottom" onPress={onPress}>
      <View accessible role="img" aria-label={texts.join(', ')} style={styles.pin}>
        {isChosen && texts.length > 0 && (
          <View style={styles.bubble}>
            {texts.map(text => (
              <Text key={text}>{text}</Text>
            ))}
          </View>
        )}
        <Svg width={24} height={34}>
          <Path d={pinShape} fill={color} />
          <Circle cx={12} cy={12} r={4.5} fill="#fff" />
        </Svg>
      </View>
    </Marker>
  );
};

const CenterMark = ({latitude, longitude, title}: NonNullable<MapProps['centerMark']>) => (
  <Marker lngLat={[longitude, latitude]} anchor="center" style={styles.abovePins}>
    <View accessible role="img" aria-label={title} style={styles.center}>
      <Svg width={20} height={20}>
        <Circle cx={10} cy={10} r={8} fill={centerMarkColor} />
      </Svg>
    </View>
  </Marker>
);

/** Android ends the app over any other place, and whoever uploads a photo says where it was taken. */
const isOnEarth = ({latitude, longitude}: MapPlace) =>
  Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;

export const MapView: ComponentType<MapProps> = ({
  pins: allPins,
  firstRegion,
  centerMark,
  type = 'standard',
  showsUserLocation = false,
  onPinPress,
  onAreaChange,
}) => {
  const camera = useRef<CameraRef>(null);
  const [chosenId, setChosenId] = useState<MapPin['id']>();
  const mapStyle = useMemo(() => createStyle(type), [type]);
  const pins = useMemo(() => allPins.filter(isOnEarth), [allPins]);
  const position = useCurrentPosition({enabled: showsUserLocation});
  const user = position && {
    latitude: position.coords.latitude,
    longitude: position.coords.longitude,
  };

  const showsUserOnly = pins.length === 0 && Boolean(user);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the map doesn't follow each step of the user
  const pinsFrame = useMemo(() => {
    const places = showsUserOnly && user ? [user] : pins;
    return places.length > 0 ? getBounds(places) : undefined;
  }, [pins, showsUserOnly]);
  const [firstFrame] = useState(firstRegion && getRegionBounds(firstRegion));

  return (
    <View style={styles.area}>
      <NativeMap
        mapStyle={mapStyle}
        style={styles.area}
        attribution={false}
        logo={false}
        onRegionDidChange={({nativeEvent: {center, bounds}}) => {
          const [longitude, latitude] = center;
          const [, , east, north] = bounds;
          const metresPerDegree = 111_320;
          const width = (east - longitude) * Math.cos((latitude * Math.PI) / 180);
          const radius = Math.min(width, north - latitude) * metresPerDegree;
          onAreaChange?.({center: {latitude, longitude}, radius});
        }}
      >
        {/* The frame waits here for a map that isn't ready yet; a command would be lost. */}
        <Camera ref={camera} bounds={firstFrame ?? pinsFrame} duration={0} />
        {showsUserLocation && <UserLocation />}
        {pins.map(pin => (
          <Pin
            key={pin.id}
            pin={pin}
            isChosen={pin.id === chosenId}
            onPress={() => {
              setChosenId(pin.id);
              onPinPress?.(pin);
            }}
          />
        ))}
        {centerMark && <CenterMark {...centerMark} />}
      </NativeMap>
      {user && (
        <Pressable
          role="button"
          aria-label="My location"
          style={styles.locate}
          onPress={() => camera.current?.flyTo({center: [user.longitude, user.latitude]})}
        >
          <Svg width={24} height={24} fill="none" stroke="#333" strokeWidth={2}>
            <Circle cx={12} cy={12} r={6} />
            <Path d="M12 1v5M12 18v5M1 12h5M18 12h5" />
          </Svg>
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  area: {flex: 1},
  pin: {alignItems: 'center'},
  // An iPhone puts pins further south above others, by up to 180.
  abovePins: {zIndex: 200},
  center: {
    padding: 2,
    borderWidth: 2,
    borderRadius: 14,
    borderColor: centerMarkColor,
    backgroundColor: '#fff',
  },
  bubble: {padding: 8, marginBottom: 4, borderRadius: 6, backgroundColor: '#fff'},
  locate: {
    position: 'absolute',
    right: 10,
    bottom: 10,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: '#fff',
  },
});
