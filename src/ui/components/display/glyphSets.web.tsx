import ionicons from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf';
import materialCommunityIcons from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf';
import materialIcons from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf';
import {Text} from 'react-native';
import {idle} from '@/core/helpers/idle';
import {lazyScreen} from '@/core/navigation/lazyScreen';
import type {GlyphProps, GlyphSets} from './glyphSets';

const PAUSE_BEFORE_RETRY = 2000;
const LONGEST_WAIT = 200;

/** A font that a poor network didn't bring is asked for again. */
const loadFont = async (family: string, address: string) => {
  while (true) {
    try {
      document.fonts.add(await new FontFace(family, `url(${address})`).load());
      return;
    } catch {
      await new Promise(resolve => setTimeout(resolve, PAUSE_BEFORE_RETRY));
    }
  }
};

type LoadCodes = () => Promise<{default: Record<string, number>}>;

/**
 * Fonts and tables of glyphs are large: a browser fetches each when its first icon is drawn. Until both
 * are there the icon's place stays free: glyphs without their font are empty boxes.
 */
const createGlyphSet = (family: string, font: string, loadCodes: LoadCodes) =>
  lazyScreen(async () => {
    // The screen is there first, and its icons come right behind.
    await idle(LONGEST_WAIT);
    const [{default: codes}] = await Promise.all([loadCodes(), loadFont(family, font)]);
    const drawGlyph = ({name, size, color, style}: GlyphProps) => (
      <Text selectable={false} style={[{fontFamily: family, fontSize: size, color}, style]}>
        {name in codes ? String.fromCodePoint(codes[name]) : '?'}
      </Text>
    );
    return {default: drawGlyph};
  });

export const glyphSets: GlyphSets = {
  ionicon: createGlyphSet(
    'ionicons',
    ionicons,
    () =>
      import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json'),
  ),
  'material-community': createGlyphSet(
    'material-community',
    materialCommunityIcons,
    () =>
      import(
        '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json'
      ),
  ),
  material: createGlyphSet(
    'material',
    materialIcons,
    () =>
      import(
        '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialIcons.json'
      ),
  ),
};
