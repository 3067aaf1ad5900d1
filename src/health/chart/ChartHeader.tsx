import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import {seriesColors} from './Series';

type HealthDataRangeProps = {
  range?: string;
  /** Where two are drawn, each is told by its colour. */
  legend?: {name?: string; color: string};
};

const HealthDataRange = ({range = 'No Data', legend}: HealthDataRangeProps) => (
  <View style={styles.block}>
    {legend && (
      <View style={styles.legend}>
        <View style={[styles.dot, {backgroundColor: legend.color}]} />
        <Text style={styles.quiet}>{legend.name}</Text>
      </View>
    )}
    <Text style={styles.range}>{range}</Text>
  </View>
);

type ChartHeaderProps = {
  dataRange?: string;
  name?: string;
  extraDataRange?: string;
  extraDataName?: string;
  hasExtraData: boolean;
  dateRange: string;
};

export const ChartHeader = memo(
  ({dataRange, name, extraDataRange, extraDataName, hasExtraData, dateRange}: ChartHeaderProps) => (
    <View style={styles.header}>
      <View style={styles.blocks}>
        <HealthDataRange
          range={dataRange}
          legend={hasExtraData ? {name, color: seriesColors.main} : undefined}
        />
        {hasExtraData && (
          <HealthDataRange
            range={extraDataRange}
            legend={{name: extraDataName, color: seriesColors.extra}}
          />
        )}
      </View>
      <Text style={styles.quiet}>{dateRange}</Text>
    </View>
  ),
);

const styles = StyleSheet.create({
  header: {paddingHorizontal: 16, paddingVertical: 4, gap: 2},
  blocks: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 28},
  block: {gap: 2},
  legend: {flexDirection: 'row', alignItems: 'center', gap: 6},
  dot: {width: 10, height: 10, borderRadius: 5},
  quiet: {color: palette.inactive},
  range: {fontSize: 20, fontWeight: '600', color: palette.strongText},
});
