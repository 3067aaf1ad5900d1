import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {OutlineButton} from '../buttons/plainButtons';
import {MapImage} from './mapPictures';

/** Stands in for a map that may not know where the phone is. */
export const DisabledMapView = memo(({enableMap}: {enableMap: () => void}) => (
  <View style={styles.area}>
    <View style={styles.picture} aria-hidden>
      <MapImage />
    </View>
    <OutlineButton title="Enable map" onPress={enableMap} />
  </View>
));

const styles = StyleSheet.create({
  area: {flex: 1, justifyContent: 'center', paddingHorizontal: 10},
  picture: {...StyleSheet.absoluteFill, opacity: 0.4},
});
