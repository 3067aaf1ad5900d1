import {ScrollView, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {SvgPicture} from '@/platform/svgPicture';

type SignaturePreviewProps = {
  /** An SVG document. */
  signature: string;
  style?: StyleProp<ViewStyle>;
};

/** A signature in its frame, which scrolls sideways where the screen is narrower. */
export const SignaturePreview = ({signature, style}: SignaturePreviewProps) => (
  <ScrollView horizontal style={[styles.frame, style]}>
    <SvgPicture markup={signature} label="Signature" />
  </ScrollView>
);

const styles = StyleSheet.create({
  frame: {
    flexGrow: 0,
    alignSelf: 'center',
    maxWidth: '100%',
    maxHeight: 100,
    borderWidth: 1,
    borderColor: '#000',
    borderRadius: 6,
  },
});
