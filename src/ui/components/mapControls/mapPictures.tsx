import type {ReactNode} from 'react';
import Svg, {Circle, G, Path, Rect} from 'react-native-svg';

const streets = 'M-5 62 L105 38 M22 -5 L44 105 M70 -5 L84 105 M-5 22 L50 12 M54 76 L105 84';
const river = 'M-5 92 C 20 74, 30 88, 52 68 S 86 62, 105 54';

/** Covers its place whatever the place's form is, as a photograph would. */
const Picture = ({children}: {children: ReactNode}) => (
  <Svg width="100%" height="100%" viewBox="0 0 100 100" preserveAspectRatio="xMidYMid slice">
    {children}
  </Svg>
);

const Streets = ({color, edge}: {color: string; edge: string}) => (
  <G fill="none" strokeLinecap="round">
    <Path d={streets} stroke={edge} strokeWidth="7" />
    <Path d={streets} stroke={color} strokeWidth="5" />
  </G>
);

const Land = () => (
  <>
    <Rect width="100" height="100" fill="#5E7F4B" />
    <Path d="M0 0 H40 L32 34 L0 42 Z" fill="#7C9A5A" />
    <Path d="M52 0 H100 V30 L58 38 Z" fill="#4B6B3E" />
    <Path d="M40 46 L76 40 L84 74 L48 78 Z" fill="#A58F62" />
    <Path d="M0 52 L30 46 L36 74 L0 84 Z" fill="#6B8A4E" />
    <Path d={river} fill="none" stroke="#2F5F78" strokeWidth="9" />
    <G fill="#D9D2C4">
      <Rect x="50" y="48" width="8" height="6" />
      <Rect x="62" y="52" width="6" height="8" />
      <Rect x="12" y="12" width="9" height="6" />
      <Rect x="76" y="14" width="7" height="7" />
    </G>
  </>
);

export const StandardMap = () => (
  <Picture>
    <Rect width="100" height="100" fill="#F1EEE6" />
    <Path d="M46 10 L68 6 L74 34 L52 40 Z" fill="#C9E3B4" />
    <Path d={river} fill="none" stroke="#A8D3EE" strokeWidth="10" />
    <Streets color="#FFFFFF" edge="#D5CFC0" />
    <Path d="M-5 62 L105 38" stroke="#F7CF6B" strokeWidth="5" />
  </Picture>
);

export const SatelliteMap = () => (
  <Picture>
    <Land />
  </Picture>
);

export const HybridMap = () => (
  <Picture>
    <Land />
    <Streets color="#F5E9C8" edge="#5B553F" />
  </Picture>
);

/** Stands for a map that isn't there. */
export const MapImage = () => (
  <Picture>
    <Rect width="100" height="100" fill="#F1EEE6" />
    <Path d="M46 10 L68 6 L74 34 L52 40 Z" fill="#C9E3B4" />
    <Path d={river} fill="none" stroke="#A8D3EE" strokeWidth="8" />
    <Streets color="#FFFFFF" edge="#D5CFC0" />
    <Path
      d="M50 24 a11 11 0 0 1 11 11 c0 8 -11 19 -11 19 s-11 -11 -11 -19 a11 11 0 0 1 11 -11 Z"
      fill="#E05A47"
    />
    <Circle cx="50" cy="35" r="4" fill="#FFFFFF" />
  </Picture>
);
