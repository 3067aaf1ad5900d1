import type {Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export type MediaHandle = {seek(position: number): void};

/** A recording or film that is being played. All times are in seconds. */
export type MediaProps = {
  /** An address of the service, or of a file on the phone. */
  url: string;
  isPaused: boolean;
  ref?: Ref<MediaHandle>;
  onLoadStart?: () => void;
  onLoad?: (length: number) => void;
  onProgress?: (position: number, length: number) => void;
  onSeek?: (position: number) => void;
  /** It stands still, also when the phone paused it: for a call, or as the headphones were pulled. */
  onPause?: () => void;
  onEnd?: () => void;
  /** It couldn't be loaded or played. */
  onError?: (message: string) => void;
};

/** Draws the whole picture inside its area, without controls. */
export type VideoElementProps = MediaProps & {style?: StyleProp<ViewStyle>};
