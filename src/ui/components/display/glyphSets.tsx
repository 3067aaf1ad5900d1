import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type {ComponentType} from 'react';
import type {StyleProp, TextStyle} from 'react-native';

export type GlyphProps = {
  name: string;
  size: number;
  color: string;
  style?: StyleProp<TextStyle>;
  allowFontScaling?: boolean;
};
export type GlyphSets = Record<
  'ionicon' | 'material-community' | 'material',
  ComponentType<GlyphProps>
>;

export const glyphSets = {
  ionicon: Ionicons,
  'material-community': MaterialCommunityIcons,
  material: MaterialIcons,
} as GlyphSets;
