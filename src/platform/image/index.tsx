import {Image} from 'expo-image';
import {Platform, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import type {ImageElementProps} from './types';

/** Takes away all that was kept of pictures from the network. */
export const forgetPictures = async () => {
  await Promise.all([Image.clearDiskCache(), Image.clearMemoryCache()]);
};

/** An iPhone would keep a second copy of each photo for a week, also while its storage is full. */
const needsNoCopy = (source: ImageElementProps['source']) =>
  Platform.OS === 'ios' && typeof source === 'string' && source.startsWith('file:');

/** Pictures from the network stay on the phone, so that they are there again without one. */
export const ImageElement = ({
  source,
  cacheKey,
  style,
  fit = 'cover',
  blurRadius,
  label,
  isEnlargeable = false,
  onLoad,
  onError,
}: ImageElementProps) => {
  const picture = (
    <Image
      source={typeof source === 'string' ? {uri: source, cacheKey} : source}
      style={isEnlargeable ? styles.whole : style}
      contentFit={fit}
      blurRadius={blurRadius}
      cachePolicy={needsNoCopy(source) ? 'none' : 'disk'}
      accessible={Boolean(label)}
      accessibilityLabel={label}
      onLoad={onLoad}
      onError={onError}
    />
  );
  return isEnlargeable ? (
    <View style={style as StyleProp<ViewStyle>}>
      <View style={styles.large}>{picture}</View>
    </View>
  ) : (
    picture
  );
};

const styles = StyleSheet.create({
  whole: {width: '100%', height: '100%'},
  // Phones decode a picture only as finely as its view is large, so this one is three times as large
  // as it looks. All of a photo could be more than a phone can draw.
  large: {
    position: 'absolute',
    left: '-100%',
    top: '-100%',
    width: '300%',
    height: '300%',
    transform: [{scale: 1 / 3}],
  },
});
