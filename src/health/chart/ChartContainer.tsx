import {useEffect, useState} from 'react';
import {Chart} from './Chart';
import {
  type ChartDomain,
  type ChartPoint,
  ChartZoomLevel,
  getZoomDomain,
  keepInSight,
} from './chartData';

export type ChartContent = {
  data: ChartPoint[];
  name?: string;
  /** Drawn with the first in one chart, such as the lower blood pressure. */
  extraData: ChartPoint[];
  extraDataName?: string;
  /** In which the values are shown. */
  unit: number;
  /** No older measurements can come. */
  isWhole: boolean;
  /** What was measured before this moment hasn't been loaded. */
  loadedSince: number;
  onDomainChange: (start: number) => void;
};

/** Holds what shows of a chart: the stretch of a zoom level, then wherever the user pans it. */
export const ChartContainer = ({onDomainChange, isWhole, ...content}: ChartContent) => {
  const {data} = content;
  const latest = data[data.length - 1].x;
  const [zoomLevel, setZoomLevel] = useState<ChartZoomLevel>(ChartZoomLevel.Day);
  const [domain, setDomain] = useState<ChartDomain>(() => getZoomDomain(zoomLevel, latest));

  useEffect(() => onDomainChange(domain.start), [domain.start, onDomainChange]);

  return (
    <Chart
      {...content}
      domain={domain}
      zoomLevel={zoomLevel}
      onUpdateZoomLevel={level => {
        setZoomLevel(level);
        setDomain(getZoomDomain(level, latest));
      }}
      onPan={panned => setDomain(keepInSight(panned, data, isWhole))}
    />
  );
};
