import type {StyleProp, ViewStyle} from 'react-native';

export type LiveVideoProps = {
  stream: MediaStream;
  objectFit: 'contain' | 'cover';
  /** As in a mirror, for the camera at the user's side. */
  isMirrored?: boolean;
  /** Of pictures that lie over each other the higher one shows; Android can't tell by the layout. */
  zOrder?: number;
  style?: StyleProp<ViewStyle>;
};
