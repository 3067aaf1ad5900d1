import {useEffect, useState} from 'react';
import {ChartHeader} from './ChartHeader';
import {
  type ChartDomain,
  type ChartPoint,
  findCurrentData,
  formatDataRange,
  getDateRange,
} from './chartData';

/** While the user pans, the ranges wait until the finger rests. */
const PAUSE = 500;

type ChartHeaderContainerProps = {
  domain: ChartDomain;
  data: ChartPoint[];
  name?: string;
  extraData: ChartPoint[];
  extraDataName?: string;
  unit: number;
  loadedSince: number;
};

const summarize = ({domain, data, extraData, unit, loadedSince}: ChartHeaderContainerProps) => {
  const getRange = (points: ChartPoint[]) =>
    // What was never loaded must not read as never measured. An empty line keeps its place.
    domain.start < loadedSince ? ' ' : formatDataRange(findCurrentData(points, domain), unit);
  return {
    dataRange: getRange(data),
    extraDataRange: getRange(extraData),
    dateRange: getDateRange(domain),
  };
};

export const ChartHeaderContainer = (props: ChartHeaderContainerProps) => {
  const {domain, data, name, extraData, extraDataName, unit, loadedSince} = props;
  const [summary, setSummary] = useState(() => summarize(props));
  useEffect(() => {
    const content = {domain, data, extraData, unit, loadedSince};
    const timer = setTimeout(() => setSummary(summarize(content)), PAUSE);
    return () => clearTimeout(timer);
  }, [domain, data, extraData, unit, loadedSince]);
  return (
    <ChartHeader
      {...summary}
      name={name}
      extraDataName={extraDataName}
      hasExtraData={extraData.length > 0}
    />
  );
};
