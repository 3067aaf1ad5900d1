import {StyleSheet, View} from 'react-native';
import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Processing} from '@/ui/components/layout/Processing';
import {Spinner} from '@/ui/components/layout/Spinner';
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
    return (
      <>
        <ChartContainer {...content} />
        {isLoading && (
          // A user who pans faster than older ones come must not take the empty place for the truth.
          <View style={styles.loadingMore} pointerEvents="none">
            <Spinner />
          </View>
        )}
      </>
    );
  }
  if (isLoading) {
    return <Processing />;
  }
  return hasFailed ? (
    <ErrorMessageWithRetry message={LOAD_ERROR} onRety={retry} />
  ) : (
    <EmptyListText text="No health data" style={styles.empty} />
  );
};

const styles = StyleSheet.create({
  empty: {flex: 1, justifyContent: 'center'},
  loadingMore: {position: 'absolute', left: 60, bottom: 60},
});
