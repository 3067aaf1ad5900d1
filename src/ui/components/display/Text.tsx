import {Text as NativeText, type TextProps as NativeTextProps, PixelRatio} from 'react-native';
import {useTheme} from '@/ui/theme/useTheme';

export type TextProps = NativeTextProps & {
  /** 1 is the largest heading, 4 the smallest; without it the text is plain. */
  heading?: 1 | 2 | 3 | 4;
};

/** How far letters grow with the phone's setting. Beyond it no line of a screen would hold its words. */
export const MAX_LETTER_SCALE = 2;

/**
 * So many lines, and more with large letters: "Gable Street 4" and "Gable Street 6" differ at the end
 * only. What stands beside them grows as well, which takes a further line.
 */
export const growLines = (lines?: number) =>
  lines && Math.ceil((lines + 1) * Math.min(PixelRatio.getFontScale(), MAX_LETTER_SCALE)) - 1;

/** A text in the app's type sizes and colour. */
const Text = ({heading, style, ...props}: TextProps) => {
  const {Text: styles} = useTheme();
  return (
    <NativeText
      maxFontSizeMultiplier={MAX_LETTER_SCALE}
      {...(heading && {role: 'heading', 'aria-level': heading})}
      {...props}
      style={[styles.style, heading && styles[`h${heading}Style`], style]}
    />
  );
};

export default Text;
