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
};

const summarize = ({domain, data, extraData, unit}: ChartHeaderContainerProps) => ({
  dataRange: formatDataRange(findCurrentData(data, domain), unit),
  extraDataRange: formatDataRange(findCurrentData(extraData, domain), unit),
  dateRange: getDateRange(domain),
});

export const ChartHeaderContainer = (props: ChartHeaderContainerProps) => {
  const {domain, data, name, extraData, extraDataName, unit} = props;
  const [summary, setSummary] = useState(() => summarize(props));
  useEffect(() => {
    const timer = setTimeout(() => setSummary(summarize({domain, data, extraData, unit})), PAUSE);
    return () => clearTimeout(timer);
  }, [domain, data, extraData, unit]);
  return (
    <ChartHeader
      {...summary}
      name={name}
      extraDataName={extraDataName}
      hasExtraData={extraData.length > 0}
    />
  );
};
