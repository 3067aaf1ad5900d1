import type {ImageStyle, StyleProp} from 'react-native';

export type ImageElementProps = {
  /** An address of the service, or the path of a file of the app. */
  uri: string;
  style?: StyleProp<ImageStyle>;
  /** "cover" fills the area, "contain" shows the whole picture. */
  fit?: 'cover' | 'contain';
  /** What a screen reader says of it; a picture without is passed over as decoration. */
  label?: string;
  onLoad?: () => void;
  onError?: () => void;
};
