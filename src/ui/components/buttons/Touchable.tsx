import type {ReactNode} from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

/** What a thumb hits without looking. */
const THUMB_SIZE = 44;

export type TouchableProps = Omit<PressableProps, 'children' | 'style' | 'hitSlop'> & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Laid over the style while a finger is on it. */
  pressedStyle?: StyleProp<ViewStyle>;
  /** Width and height of a control drawn smaller than a thumb: the area around it answers too. */
  drawnSize?: number;
};

/** The pressable area under every control: it shows a press at once and says its role. */
export const Touchable = ({
  children,
  style,
  pressedStyle = styles.pressed,
  drawnSize = THUMB_SIZE,
  ...props
}: TouchableProps) => {
  const margin = Math.max(0, Math.ceil((THUMB_SIZE - drawnSize) / 2));
  return (
    <Pressable
      role="button"
      {...props}
      hitSlop={margin}
      style={({pressed}) => [style, pressed && pressedStyle]}
    >
      {/* Browsers know no hit slop; there an invisible part reaches as far. */}
      {margin > 0 && <View style={[styles.margin, {inset: -margin}]} />}
      {children}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  pressed: {opacity: 0.6},
  margin: {position: 'absolute'},
});
