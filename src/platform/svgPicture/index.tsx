import {MrDafoe_400Regular} from '@expo-google-fonts/mr-dafoe/400Regular';
import {useFonts} from 'expo-font';
import {View} from 'react-native';
import {SvgXml} from 'react-native-svg';
import type {SvgPictureProps} from './types';

/** The phone draws the shapes itself. The script typeface of signatures comes with the app. */
export const SvgPicture = ({markup, label}: SvgPictureProps) => {
  const [isFontThere, fontError] = useFonts({'Mr Dafoe': MrDafoe_400Regular});
  return (
    <View accessible={Boolean(label)} role="img" aria-label={label}>
      {(isFontThere || fontError) && <SvgXml xml={markup} onError={console.warn} />}
    </View>
  );
};
