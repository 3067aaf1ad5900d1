import {scaleLinear, scaleTime} from 'd3-scale';
import {useMemo, useRef} from 'react';
import {View} from 'react-native';
import {GestureDetector, usePanGesture} from 'react-native-gesture-handler';
import Svg from 'react-native-svg';
import {useLatest} from '@/ui/hooks/useLatest';
import {plainGesture} from '@/ui/plainGesture';
import {TimeAxis, ValueAxis} from './axes';
import {type ChartDomain, type ChartPoint, thinPoints} from './chartData';
import {Series} from './Series';

/** Room for what the axes say, and between them and the outermost points. */
const room = {left: 50, right: 5, bottom: 50, atTimeEnds: 10, atValueEnds: 50};

type ChartAreaProps = {
  width: number;
  height: number;
  domain: ChartDomain;
  data: ChartPoint[];
  extraData: ChartPoint[];
  unit: number;
  onPan: (domain: ChartDomain) => void;
};

const getExtent = (points: ChartPoint[]) => {
  let [min, max] = [Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY];
  for (const {y} of points) {
    min = Math.min(min, y);
    max = Math.max(max, y);
  }
  return {min, max};
};

/** Draws the stretch of time that shows. A finger moves it, along the time alone. */
export const ChartArea = ({
  width,
  height,
  domain,
  data,
  extraData,
  unit,
  onPan,
}: ChartAreaProps) => {
  const plot = {
    left: room.left,
    right: width - room.right,
    bottom: Math.max(0, height - room.bottom),
  };
  const time = scaleTime(
    [domain.start, domain.end],
    [plot.left + room.atTimeEnds, plot.right - room.atTimeEnds],
  );
  // The whole history, not what shows: the line must not jump up and down under the finger.
  const {min, max} = useMemo(() => getExtent([...data, ...extraData]), [data, extraData]);
  const atValueEnds = Math.min(room.atValueEnds, plot.bottom / 6);
  const value = scaleLinear([min, max], [plot.bottom - atValueEnds, atValueEnds]);

  const latest = useLatest({domain, time, onPan});
  const start = useRef(domain);
  const gesture = useMemo(
    () =>
      plainGesture({
        maxPointers: 1,
        onActivate: () => {
          start.current = latest.current.domain;
        },
        onUpdate: ({translationX}: {translationX: number}) => {
          const {time: scale, onPan: pan} = latest.current;
          const moved = Number(scale.invert(translationX)) - Number(scale.invert(0));
          pan({start: start.current.start - moved, end: start.current.end - moved});
        },
      }),
    [latest],
  );

  return (
    <GestureDetector gesture={usePanGesture(gesture)}>
      <View collapsable={false} style={{width, height}}>
        <Svg width={width} height={height} aria-hidden>
          <ValueAxis scale={value} unit={unit} {...plot} />
          <TimeAxis scale={time} {...plot} />
          <Series
            points={thinPoints(data, domain)}
            name="main"
            time={time}
            value={value}
            {...plot}
          />
          {extraData.length > 0 && (
            <Series
              points={thinPoints(extraData, domain)}
              name="extra"
              time={time}
              value={value}
              {...plot}
            />
          )}
        </Svg>
      </View>
    </GestureDetector>
  );
};
