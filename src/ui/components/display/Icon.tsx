import type MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {useTheme} from '@/ui/theme/useTheme';
import {Touchable} from '../buttons/Touchable';
import {glyphSets} from './glyphSets';

export type IconSettings = {
  /** Written out in the sources: browsers get no other icons (see scripts/iconFonts.mjs). */
  name: string;
  type?: keyof typeof glyphSets;
  size?: number;
  color?: string;
  /** Of the glyph itself. */
  style?: StyleProp<TextStyle>;
};

export type CommunityGlyph = keyof typeof MaterialCommunityIcons.glyphMap;

/** A glyph of the community's set, where a control takes an icon's settings. */
export const communityIcon = (name: CommunityGlyph): IconSettings => ({
  type: 'material-community',
  name,
});

export type IconProps = IconSettings & {
  onPress?: () => void;
  disabled?: boolean;
  /** White on a filled circle of `color`. */
  reverse?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** What the icon means; an icon that can be pressed needs it. */
  accessibilityLabel?: string;
  testID?: string;
};

const Icon = ({
  name,
  type = 'material',
  size,
  color,
  style,
  onPress,
  disabled,
  reverse,
  containerStyle,
  accessibilityLabel,
  testID,
}: IconProps) => {
  const {Icon: defaults} = useTheme();
  const glyphSize = size ?? defaults.size;
  const glyphColor = color ?? defaults.color;
  const Glyph = glyphSets[type];
  const boxSize = reverse ? glyphSize * 2 : glyphSize;
  const box: StyleProp<ViewStyle> = [
    styles.box,
    // The place is kept while the glyphs are on their way.
    {minWidth: boxSize, minHeight: boxSize},
    reverse && {backgroundColor: glyphColor, borderRadius: boxSize / 2},
    containerStyle,
  ];
  const glyph: ReactNode = (
    <Glyph
      name={name}
      size={glyphSize}
      color={reverse ? '#fff' : glyphColor}
      style={style}
      allowFontScaling={false}
    />
  );
  if (!onPress) {
    return (
      <View
        style={box}
        testID={testID}
        {...(accessibilityLabel
          ? {accessible: true, role: 'img' as const, 'aria-label': accessibilityLabel}
          : {'aria-hidden': true})}
      >
        {glyph}
      </View>
    );
  }
  return (
    <Touchable
      style={box}
      drawnSize={boxSize}
      onPress={onPress}
      disabled={disabled}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
    >
      {glyph}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  box: {alignItems: 'center', justifyContent: 'center'},
});

export default Icon;
