import type {TextProps} from 'react-native';

/** A piece of a running text that knows a press from a long press. */
export type LongPressTextProps = Omit<TextProps, 'onPress' | 'onLongPress'> & {
  onPress: () => void;
  onLongPress: () => void;
};
