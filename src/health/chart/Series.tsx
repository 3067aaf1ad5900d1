import type {ScaleLinear, ScaleTime} from 'd3-scale';
import {curveMonotoneX, line} from 'd3-shape';
import {ClipPath, Defs, G, Path, Rect} from 'react-native-svg';
import type {Plot} from './axes';
import type {ChartPoint} from './chartData';

export const seriesColors = {main: '#E00000', extra: '#000000'};

const DOT_SIZE = 3;

type SeriesProps = Plot & {
  points: ChartPoint[];
  name: keyof typeof seriesColors;
  time: ScaleTime<number, number>;
  value: ScaleLinear<number, number>;
};

/** One line through its dots. All dots are one path: a view for each would be felt under the finger. */
export const Series = ({points, name, time, value, left, right, bottom}: SeriesProps) => {
  const places = points.map(({x, y}): [number, number] => [time(x), value(y)]);
  const id = `plot-of-${name}`;
  return (
    <>
      <Defs>
        <ClipPath id={id}>
          <Rect x={left} y={0} width={right - left} height={bottom} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${id})`} stroke={seriesColors[name]} fill="none">
        <Path d={line().curve(curveMonotoneX)(places) ?? ''} strokeWidth={1.5} />
        <Path
          d={places.map(([x, y]) => `M${x},${y}h0.01`).join('')}
          strokeWidth={2 * DOT_SIZE}
          strokeLinecap="round"
        />
      </G>
    </>
  );
};
