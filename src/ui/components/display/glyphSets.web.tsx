import ionicons from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf';
import materialCommunityIcons from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf';
import materialIcons from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf';
import {useEffect, useState} from 'react';
import {Text} from 'react-native';
import {idle} from '@/core/helpers/idle';
import {fetchAhead, untilItComes} from '@/core/navigation/lazyScreen';
import type {GlyphProps, GlyphSets} from './glyphSets';

type Codes = Record<string, number>;
type LoadCodes = () => Promise<{default: Codes}>;

/** The screen around the icons is drawn first, if that doesn't take too long. */
const LONGEST_WAIT = 200;

const load = async (family: string, font: string, loadCodes: LoadCodes) => {
  await idle(LONGEST_WAIT);
  const face = new FontFace(family, `url(${font})`);
  const [{default: codes}] = await Promise.all([loadCodes(), face.load()]);
  document.fonts.add(face);
  return codes;
};

/**
 * Fonts and tables of glyphs are large, so the start doesn't wait for them. Until both are there the
 * icon's place stays free: glyphs without their font are empty boxes. Suspense would do the same, but
 * it holds back for a while what comes right after a screen.
 */
const createGlyphSet = (family: string, font: string, loadCodes: LoadCodes) => {
  let codes: Codes | undefined;
  let loading: Promise<void> | undefined;
  const loadOnce = () => {
    loading ??= untilItComes(() => load(family, font, loadCodes))().then(loaded => {
      codes = loaded;
    });
    return loading;
  };
  fetchAhead(loadOnce);

  return ({name, size, color, style}: GlyphProps) => {
    const [isThere, setIsThere] = useState(codes !== undefined);
    useEffect(() => {
      if (!isThere) {
        loadOnce().then(() => setIsThere(true));
      }
    }, [isThere]);
    return codes ? (
      <Text selectable={false} style={[{fontFamily: family, fontSize: size, color}, style]}>
        {name in codes ? String.fromCodePoint(codes[name]) : '?'}
      </Text>
    ) : null;
  };
};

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
