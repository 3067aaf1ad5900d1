/*
 * Shows a bottom sheet with one radio item for each value of `MapType`, drawn as a small picture
 * with its name below. The sheet keeps no choice of its own: a press hands the kind to
 * `setMapType`, and the mark moves when the caller passes that kind back as `mapType`. The back
 * button, a press on the backdrop and a swipe down all end in `closeModal`.
 */
import type {ComponentType} from 'react';
import {StyleSheet, View} from 'react-native';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import {Touchable} from '../buttons/Touchable';
import Text from '../display/Text';
import {Modal} from '../sheets/Modal';
import {SheetPanel, SheetTitle} from '../sheets/SheetPanel';
import {HybridMap, SatelliteMap, StandardMap} from './mapPictures';
import {MapType, MapTypeDisplayName} from './mapType';

/**
 * The `Record` type demands a picture for each kind: one added to `MapType` doesn't compile until
 * it has an entry here.
 */
const pictures: Record<MapType, ComponentType> = {
  [MapType.Standard]: StandardMap,
  [MapType.Hybrid]: HybridMap,
  [MapType.Satellite]: SatelliteMap,
};

type ItemProps = {type: MapType; isChosen: boolean; setMapType: (type: MapType) => void};

const MapTypeModalItem = ({type, isChosen, setMapType}: ItemProps) => {
  // One ink, derived from the theme's primary colour, marks the chosen item twice: in the
  // picture's border and in the bold title.
  const ink = toInk(useTheme().colors.primary);
  const Picture = pictures[type];
  const title = MapTypeDisplayName[type];
  return (
    <Touchable
      role="radio"
      aria-checked={isChosen}
      accessibilityLabel={title}
      onPress={() => setMapType(type)}
      style={styles.item}
    >
      <View style={[styles.picture, isChosen && {borderWidth: 3, borderColor: ink}]}>
        <Picture />
      </View>
      <Text
        maxFontSizeMultiplier={1.5}
        style={[styles.title, isChosen && {fontWeight: 'bold', color: ink}]}
      >
        {title}
      </Text>
    </Touchable>
  );
};

type MapTypeModalProps = {
  isVisible: boolean;
  mapType: MapType;
  closeModal: () => void;
  /**
   * Also called for the kind that is already chosen, since an item doesn't compare before it
   * reports the press.
   */
  setMapType: (type: MapType) => void;
};

/** Changes the map's kind while the map stays in sight; the sheet stays open for another try. */
const MapTypeModal = ({isVisible, mapType, closeModal, setMapType}: MapTypeModalProps) => (
  <Modal
    aria-label="Change map type"
    isVisible={isVisible}
    placement="bottom"
    onBackButtonPress={closeModal}
    onBackdropPress={closeModal}
    swipeDirection="down"
    onSwipeComplete={closeModal}
  >
    <SheetPanel maxWidth={400} style={styles.panel}>
      <SheetTitle title="Change map type" />
      <View role="radiogroup" aria-label="Map type" style={styles.choices}>
        {Object.values(MapType).map(type => (
          <MapTypeModalItem
            key={type}
            type={type}
            isChosen={type === mapType}
            setMapType={setMapType}
          />
        ))}
      </View>
    </SheetPanel>
  </Modal>
);

/**
 * The border of 3 lies inside the 70 by 70 box and leaves 64 by 64 for the drawing, so a choice
 * doesn't change the box's size. The hidden overflow cuts the square drawing to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  panel: {
    minHeight: 200,
    paddingTop: 8,
    paddingBottom: 20,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
  },
  choices: {flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16},
  item: {alignItems: 'center'},
  picture: {width: 70, height: 70, marginTop: 10, borderRadius: 12, overflow: 'hidden'},
  title: {marginTop: 5, fontSize: 12, textAlign: 'center'},
});

export default MapTypeModal;
