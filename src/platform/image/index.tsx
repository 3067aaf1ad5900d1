import {Image} from 'expo-image';
import type {ImageElementProps} from './types';

/** Pictures from the network stay on the phone, so that they are there again without one. */
export const ImageElement = ({
  source,
  style,
  fit = 'cover',
  blurRadius,
  label,
  onLoad,
  onError,
}: ImageElementProps) => (
  <Image
    source={source}
    style={style}
    contentFit={fit}
    blurRadius={blurRadius}
    cachePolicy="disk"
    accessible={Boolean(label)}
    accessibilityLabel={label}
    onLoad={onLoad}
    onError={onError}
  />
);
