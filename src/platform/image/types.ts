import type {ImageStyle, StyleProp} from 'react-native';

/** What `require` gives for a picture that comes with the app. */
export type BundledPicture = number | {uri: string};

export type ImageElementProps = {
  /** An address of the service, the path of a file of the app, or a picture that comes with it. */
  source: string | BundledPicture;
  /** What phones keep the picture under, where its address changes with each answer of the service. */
  cacheKey?: string;
  style?: StyleProp<ImageStyle>;
  /** "cover" fills the area, "contain" shows the whole picture. */
  fit?: 'cover' | 'contain';
  /** In points; none by default. */
  blurRadius?: number;
  /** What a screen reader says of it; a picture without is passed over as decoration. */
  label?: string;
  /** The user can enlarge it, and then wants to see more of it than fits its area at first. */
  isEnlargeable?: boolean;
  onLoad?: () => void;
  onError?: () => void;
};
