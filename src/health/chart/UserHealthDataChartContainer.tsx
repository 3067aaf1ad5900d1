import {systemOfMeasureSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {healthDataConverter} from '../values/healthDataConverter';
import {UserHealthDataChart} from './UserHealthDataChart';
import {type HistoryWish, useHealthHistory} from './useHealthHistory';

type UserHealthDataChartContainerProps = HistoryWish & {
  healthDataName?: string;
  extraHealthDataName?: string;
};

/** What one person has measured over time. */
export const UserHealthDataChartContainer = ({
  healthDataName,
  extraHealthDataName,
  ...wish
}: UserHealthDataChartContainerProps) => {
  const system = useAppSelector(systemOfMeasureSelector);
  const {data, extraData, startDate, state, onDomainChange, retry} = useHealthHistory(wish);
  return (
    <UserHealthDataChart
      isLoading={state === 'loading'}
      hasFailed={state === 'failed'}
      // After a failure no older ones come until the chart is opened again.
      isWhole={state === 'end' || state === 'failed'}
      loadedSince={state === 'end' ? Number.NEGATIVE_INFINITY : startDate}
      data={data}
      name={healthDataName}
      extraData={extraData}
      extraDataName={extraHealthDataName}
      // Heights are asked for in inches and shown in feet.
      unit={healthDataConverter({value: 0, unit: wish.unit}, system).unit}
      onDomainChange={onDomainChange}
      retry={retry}
    />
  );
};
