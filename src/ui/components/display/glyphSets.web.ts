import {lazyScreen} from '@/core/navigation/lazyScreen';
import type {GlyphSets} from './glyphSets';

/** The tables of glyphs are large: a browser fetches each when its first icon is drawn. */
export const glyphSets: GlyphSets = {
  ionicon: lazyScreen(() => import('@expo/vector-icons/Ionicons')),
  'material-community': lazyScreen(() => import('@expo/vector-icons/MaterialCommunityIcons')),
  material: lazyScreen(() => import('@expo/vector-icons/MaterialIcons')),
};
