import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Processing} from '@/ui/components/layout/Processing';
import {ChartContainer, type ChartContent} from './ChartContainer';
import {LOAD_ERROR} from './useHealthHistory';

type UserHealthDataChartProps = ChartContent & {
  isLoading: boolean;
  hasFailed: boolean;
  retry: () => void;
};

export const UserHealthDataChart = ({
  isLoading,
  hasFailed,
  retry,
  ...content
}: UserHealthDataChartProps) => {
  if (content.data.length > 0) {
    return <ChartContainer {...content} />;
  }
  if (isLoading) {
    return <Processing />;
  }
  return hasFailed ? (
    <ErrorMessageWithRetry message={LOAD_ERROR} onRety={retry} />
  ) : (
    <EmptyListText text="No health data" style={{flex: 1, justifyContent: 'center'}} />
  );
};
