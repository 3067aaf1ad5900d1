/*
 * Draws a small icon box for use over a map, with its size put together from the glyph and the
 * space around it.
 */
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import Icon from '../display/Icon';
import {Touchable} from './Touchable';

type MapButtonProps = {
  /** A glyph of the "material-community" set. */
  name: string;
  onPress: () => void;
  /**
   * Comes after the box's own style and wins over it, but `drawnSize` doesn't follow a size
   * changed here.
   */
  style?: StyleProp<ViewStyle>;
  accessibilityLabel: string;
};

/** A control that floats over a map. */
export const MapButton = ({name, onPress, style, accessibilityLabel}: MapButtonProps) => (
  <Touchable
    onPress={onPress}
    drawnSize={GLYPH_SIZE + 2 * SPACING}
    accessibilityLabel={accessibilityLabel}
    style={[styles.box, style]}
    pressedStyle={styles.pressed}
  >
    <Icon
      name={name}
      type="material-community"
      size={GLYPH_SIZE}
      color={toInk(useTheme().colors.primary)}
    />
  </Touchable>
);

/**
 * With the spacing below, the box measures 22 + 2 * 5 = 32, so `Touchable` adds 6 on each side to
 * reach 44.
 */
const GLYPH_SIZE = 22;
const SPACING = 5;

const styles = StyleSheet.create({
  box: {padding: SPACING, borderRadius: 5, backgroundColor: '#FFF'},
  pressed: {opacity: 0.8},
});
