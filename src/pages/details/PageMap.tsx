/*
 * A map with one red pin at the page's place and buttons laid over its corners. The map type and
 * the open chooser are state of its own, but whether the information panel is shown belongs to the
 * parent, which changes it through togglePanel.
 */
import {useMemo, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {MapView} from '@/platform/map';
import type {MapPlace} from '@/platform/map/types';
import {MapButton} from '@/ui/components/buttons';
import {MapType, MapTypeModal, useOpenExternalMaps} from '@/ui/components/mapControls';

type PageMapProps = {name: string; place: MapPlace; isPanelShown: boolean; togglePanel: () => void};

/** Where a page was taken. */
export const PageMap = ({name, place, isPanelShown, togglePanel}: PageMapProps) => {
  const [mapType, setMapType] = useState<MapType>(MapType.Hybrid);
  const [isChoosingType, setIsChoosingType] = useState(false);
  const openExternalMaps = useOpenExternalMaps();
  // Opening the chooser or changing the type renders again with the same array, so the map is not
  // given new pins. The fields after the spread win over any of the same name in place.
  const pins = useMemo(() => [{...place, id: 'page', color: 'red', title: name}], [place, name]);
  return (
    <View style={styles.map}>
      <MapView pins={pins} type={mapType} />
      <View style={[styles.corner, styles.left]}>
        <MapButton
          name={isPanelShown ? 'fullscreen' : 'fullscreen-exit'}
          accessibilityLabel={isPanelShown ? 'Hide information' : 'Show information'}
          onPress={togglePanel}
        />
      </View>
      <View style={[styles.corner, styles.right]}>
        <MapButton
          name="launch"
          accessibilityLabel="Open in maps"
          onPress={() => openExternalMaps({coords: place})}
        />
        <MapButton
          name="layers-outline"
          accessibilityLabel="Map type"
          onPress={() => setIsChoosingType(true)}
        />
      </View>
      <MapTypeModal
        isVisible={isChoosingType}
        mapType={mapType}
        setMapType={setMapType}
        closeModal={() => setIsChoosingType(false)}
      />
    </View>
  );
};

/**
 * The minimum height keeps a strip of map with its buttons when the panel above is tall.
 */
const styles = StyleSheet.create({
  map: {flex: 1, minHeight: 100},
  corner: {position: 'absolute', top: 16, flexDirection: 'row', gap: 20},
  left: {left: 16},
  right: {right: 16},
});
