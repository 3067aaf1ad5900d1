/*
 * Draws small maps as vector pictures, so they need no image files and no network. `Picture` gives
 * them all the same 100 by 100 canvas and scales it until it covers its place: in one of 200 by
 * 100 the canvas becomes 200 by 200 and loses 50 at the top and 50 at the bottom. The street and
 * river paths are shared, which keeps the kinds of map looking like views of one place.
 */
import type {ReactNode} from 'react';
import Svg, {Defs, G, Path, Pattern, Rect} from 'react-native-svg';

/**
 * Where a line leaves the picture it runs on to -5 or 105, so its end falls outside the canvas and
 * can't be seen.
 */
const streets = 'M-5 62 L105 38 M22 -5 L44 105 M70 -5 L84 105 M-5 22 L50 12 M54 76 L105 84';
const river = 'M-5 92 C 20 74, 30 88, 52 68 S 86 62, 105 54';

/** Covers its place whatever the place's form is, as a photograph would. */
const Picture = ({children}: {children: ReactNode}) => (
  <Svg width="100%" height="100%" viewBox="0 0 100 100" preserveAspectRatio="xMidYMid slice">
    {children}
  </Svg>
);

/**
 * The same path is drawn twice. The edge is 7 wide and the street over it 5, which leaves a rim of
 * 1 on either side; in the other order the edge would hide the street.
 */
const Streets = ({color, edge}: {color: string; edge: string}) => (
  <G fill="none" strokeLinecap="round">
    <Path d={streets} stroke={edge} strokeWidth="7" />
    <Path d={streets} stroke={color} strokeWidth="5" />
  </G>
);

/**
 * Later shapes cover earlier ones, so the river is drawn over the fields and the buildings come
 * last.
 */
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

/**
 * The last path follows the first street again in yellow. At 5 wide it covers the white but leaves
 * the rim, so the street looks like a main road.
 */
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

/**
 * The satellite picture's land with streets laid over it.
 */
export const HybridMap = () => (
  <Picture>
    <Land />
    <Streets color="#F5E9C8" edge="#5B553F" />
  </Picture>
);

/** Stands for a map that isn't there: a town of equal blocks, cut by a river. */
export const MapImage = () => (
  <Picture>
    <Defs>
      <Pattern
        id="townBlocks"
        width="36"
        height="24"
        patternUnits="userSpaceOnUse"
        patternTransform="rotate(-14)"
      >
        <Rect width="36" height="24" fill="#D9D3C3" />
        <Rect x="1" y="1" width="16" height="10" fill="#F1EEE6" />
        <Rect x="19" y="1" width="16" height="10" fill="#C9E3B4" />
        <Rect x="1" y="13" width="10" height="10" fill="#F1EEE6" />
        <Rect x="13" y="13" width="22" height="10" fill="#F1EEE6" />
      </Pattern>
    </Defs>
    <Rect width="100" height="100" fill="url(#townBlocks)" />
    <Path d={river} fill="none" stroke="#A8D3EE" strokeWidth="7" />
    <Path d="M-5 34 L105 8" stroke="#F7CF6B" strokeWidth="2.5" />
  </Picture>
);
