import type {ScaleLinear, ScaleTime} from 'd3-scale';
import {format} from 'date-fns/format';
import {Fragment} from 'react';
import {Line, Text} from 'react-native-svg';
import {uses24HourClock} from '@/platform/hourClock';
import {palette} from '@/ui/theme/palette';
import {HealthDataPresenterFactory} from '../values/healthDataPresenter';

/** Where the measurements are drawn; what the axes say stands outside. */
export type Plot = {left: number; right: number; bottom: number};

const text = {fontSize: 12, fill: palette.inactive, fontFamily: 'sans-serif'};
const TICK_WIDTH = 62;
const TICK_HEIGHT = 80;
/** What a date takes. At the end of a month two days can come closer. */
const DATE_WIDTH = 44;

const HOUR = uses24HourClock() ? 'HH:mm' : 'h a';

/** A day says its date, an hour within it its time. */
const writeMoment = (moment: Date) => format(moment, moment.getHours() === 0 ? 'MMM d' : HOUR);

export const TimeAxis = ({
  scale,
  left,
  right,
  bottom,
}: Plot & {scale: ScaleTime<number, number>}) => {
  const places: {x: number; moment: Date}[] = [];
  for (const moment of scale.ticks(Math.max(2, Math.floor((right - left) / TICK_WIDTH)))) {
    const x = scale(moment);
    const previous = places.at(-1)?.x ?? Number.NEGATIVE_INFINITY;
    if (x - previous >= DATE_WIDTH && x + DATE_WIDTH / 2 <= right) {
      places.push({x, moment});
    }
  }
  return (
    <>
      <Line x1={left} x2={right} y1={bottom} y2={bottom} stroke={palette.inactive} />
      {places.map(({x, moment}) => (
        <Text key={moment.getTime()} {...text} x={x} y={bottom + 20} textAnchor="middle">
          {writeMoment(moment)}
        </Text>
      ))}
    </>
  );
};

export const ValueAxis = ({
  scale,
  unit,
  left,
  right,
  bottom,
}: Plot & {scale: ScaleLinear<number, number>; unit: number}) => {
  const ticks = scale
    .ticks(Math.max(2, Math.floor(bottom / TICK_HEIGHT)))
    .map(value => ({y: scale(value), name: HealthDataPresenterFactory.create(value, unit).value}))
    // Between two inches there is no other.
    .filter(({name}, index, all) => name !== all[index - 1]?.name);
  return (
    <>
      <Line x1={left} x2={left} y1={0} y2={bottom} stroke={palette.inactive} />
      {ticks.map(({y, name}) => (
        <Fragment key={name}>
          <Line x1={left} x2={right} y1={y} y2={y} stroke={palette.line} />
          <Text {...text} x={left - 6} y={y + 4} textAnchor="end">
            {name}
          </Text>
        </Fragment>
      ))}
    </>
  );
};
