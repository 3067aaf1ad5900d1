import Color from 'color';
import {StyleSheet, View} from 'react-native';
import Svg, {Defs, LinearGradient, Polygon, Rect, Stop} from 'react-native-svg';
import {useTheme} from '@/ui/theme/useTheme';

const width = 1440;
const height = 560;
const HUE_TURN = -33;

/** From the weakest to the strongest, each beside the one before. */
const lightBands = [
  '336.32,0 1440,372.37 1440,483.27 221.48,0',
  '421.32,0 1440,246.27 1440,372.37 336.32,0',
  '828.09,0 1440,222.36 1440,246.27 421.32,0',
  '1440,0 828.09,0 1440,222.36',
];
const darkBands = [
  '0,194.98 709.04,560 1061.51,560 0,117.47',
  '0,292.73 86.33,560 709.04,560 0,194.98',
  '0,369.52 77.44,560 86.33,560 0,292.73',
  '0,560 77.44,560 0,369.52',
];

const drawBands = (bands: string[], color: string) =>
  bands.map((points, index) => (
    <Polygon key={points} points={points} fill={color} fillOpacity={0.025 * (index + 1)} />
  ));

/** The tenant's colour, across the whole screen. */
export const Background = () => {
  const {primary} = useTheme().colors;
  return (
    <View style={StyleSheet.absoluteFill} aria-hidden pointerEvents="none">
      <Svg width="100%" height="100%" viewBox={`0 0 ${width} ${height}`} preserveAspectRatio="none">
        <Defs>
          <LinearGradient
            id="background"
            gradientUnits="userSpaceOnUse"
            x1={0.1528 * width}
            y1={-0.3929 * height}
            x2={0.8472 * width}
            y2={1.3929 * height}
          >
            <Stop offset="0" stopColor={primary} />
            <Stop offset="1" stopColor={Color(primary).rotate(HUE_TURN).hex()} />
          </LinearGradient>
        </Defs>
        <Rect width={width} height={height} fill="url(#background)" />
        {drawBands(lightBands, '#fff')}
        {drawBands(darkBands, '#000')}
      </Svg>
    </View>
  );
};
