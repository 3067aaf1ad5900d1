import {lazyScreen, type Screen} from '@/core/navigation/lazyScreen';
import type {GlyphSets} from './glyphSets';

type LoadGlyphs = () => Promise<{default: Screen & {loadFont(): Promise<void>}}>;

/**
 * The tables of glyphs are large: a browser fetches each when its first icon is drawn. Until the
 * font is there as well, the icon's place stays free: glyphs without it are empty boxes.
 */
const withFont = (load: LoadGlyphs) =>
  lazyScreen(async () => {
    const glyphs = await load();
    await glyphs.default.loadFont().catch(error => console.warn('A font of icons is late', error));
    return glyphs;
  });

export const glyphSets: GlyphSets = {
  ionicon: withFont(() => import('@expo/vector-icons/Ionicons')),
  'material-community': withFont(() => import('@expo/vector-icons/MaterialCommunityIcons')),
  material: withFont(() => import('@expo/vector-icons/MaterialIcons')),
};
