import type {FormCounter} from '@/core/records/form';
import {isAiAvailableSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {CounterControl} from './CounterControl';

type CounterControlContainerProps = {
  control: FormCounter;
  /** How many there are, by the id of the counted thing. */
  countersValuesMap: ReadonlyMap<number, number>;
};

/** How many things of one kind were found in the session's pictures. */
export const CounterControlContainer = ({
  control,
  countersValuesMap,
}: CounterControlContainerProps) => {
  const value = countersValuesMap.get(control.aiObjectId) ?? 0;
  return (
    <CounterControl
      control={control}
      value={value}
      isActive={useAppSelector(isAiAvailableSelector)}
      isLimitEsceed={Boolean(control.limit) && value > control.limit}
    />
  );
};
