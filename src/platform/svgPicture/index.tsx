/*
 * Shows SVG markup as native shapes. The markup is parsed with `toPhone` applied and read again
 * only when it changes, and drawing waits until the font has either loaded or failed.
 */
import {MrDafoe_400Regular} from '@expo-google-fonts/mr-dafoe/400Regular';
import {useFonts} from 'expo-font';
import {useMemo} from 'react';
import {View} from 'react-native';
import {parse, SvgAst} from 'react-native-svg';
import {toPhone} from './toPhone';
import type {SvgPictureProps} from './types';

const read = (markup: string) => {
  try {
    // `toPhone` runs inside `parse`, so what it throws, as for `&#x110000;`, ends here too.
    return parse(markup, toPhone);
  } catch (error) {
    console.warn('A drawing is damaged', error);
    return null;
  }
};

/** The phone draws the shapes itself. The script typeface of signatures comes with the app. */
export const SvgPicture = ({markup, label}: SvgPictureProps) => {
  const [isFontThere, fontError] = useFonts({'Mr Dafoe': MrDafoe_400Regular});
  const drawing = useMemo(() => read(markup), [markup]);
  return (
    <View accessible={Boolean(label)} role="img" aria-label={label}>
      {(isFontThere || fontError) && <SvgAst ast={drawing} />}
    </View>
  );
};
