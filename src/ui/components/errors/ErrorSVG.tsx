/*
 * Draws the error picture as vectors that fill their parent, so the parent must set the size. Both
 * gradients and the clock's hands derive from the theme's primary colour and follow it when the
 * theme changes.
 */
import Color from 'color';
import {useId} from 'react';
import Svg, {Circle, Defs, G, Line, LinearGradient, Path, Rect, Stop} from 'react-native-svg';
import {useTheme} from '@/ui/theme/useTheme';

/** A clock half behind a warning sign, in the tenant's colour. */
export const ErrorSVG = () => {
  const primary = useTheme().colors.primary;
  // Turns the hue back by 33 degrees on the colour wheel: a hue of 200 becomes 167, and one of 20
  // wraps round to 347.
  const second = Color(primary).rotate(-33).hex();
  // One document may show several of these pictures: their gradients must not share a name.
  const id = useId().replace(/\W/g, '');
  // Later shapes cover earlier ones, so the order matters: the white disc of radius 28 leaves a
  // ring 7 wide of the clock's 35, and the sign's white outline cuts it off from the clock behind.
  return (
    <Svg width="100%" height="100%" viewBox="0 0 93 93" aria-hidden>
      <Defs>
        <LinearGradient id={`clock${id}`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={second} />
          <Stop offset="1" stopColor={primary} />
        </LinearGradient>
        <LinearGradient id={`sign${id}`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={primary} />
          <Stop offset="1" stopColor={second} />
        </LinearGradient>
      </Defs>
      <Circle cx="36" cy="36" r="35" fill={`url(#clock${id})`} />
      <Circle cx="36" cy="36" r="28" fill="#fff" />
      <G stroke={primary} strokeWidth="4" strokeLinecap="round">
        <Line x1="36" y1="36" x2="36" y2="16" />
        <Line x1="36" y1="36" x2="22" y2="42" />
      </G>
      <Circle cx="36" cy="36" r="4.5" fill={primary} />
      <Path
        d="M58.7 35.6 a6.2 6.2 0 0 1 10.6 0 L91 80.5 a6.2 6.2 0 0 1 -5.3 9.3 H42.3 a6.2 6.2 0 0 1 -5.3 -9.3 Z"
        fill={`url(#sign${id})`}
        stroke="#fff"
        strokeWidth="3"
        strokeLinejoin="round"
      />
      <Rect x="61" y="49" width="6" height="22" rx="3" fill="#fff" />
      <Circle cx="64" cy="78.5" r="3.7" fill="#fff" />
    </Svg>
  );
};
