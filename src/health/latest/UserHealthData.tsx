import {StyleSheet, View} from 'react-native';
import Text from '@/ui/components/display/Text';
import {Spinner} from '@/ui/components/layout/Spinner';
import {BaseListItem} from '@/ui/components/sheets';
import {palette} from '@/ui/theme/palette';
import type {ChartParams, LatestValue} from './latestValues';

type HealthDataPreviewProps = {
  title: string;
  subtitle: string;
  date: string;
  onPress: () => void;
};

const HealthDataPreview = ({title, subtitle, date, onPress}: HealthDataPreviewProps) => (
  <BaseListItem bottomDivider onPress={onPress}>
    <BaseListItem.Content>
      <BaseListItem.Title>{title}</BaseListItem.Title>
      {/* An empty line keeps its place: the rows don't move away from the finger when values come. */}
      <BaseListItem.Subtitle style={styles.quiet}>{subtitle || ' '}</BaseListItem.Subtitle>
    </BaseListItem.Content>
    <Text style={styles.quiet}>{date}</Text>
  </BaseListItem>
);

type UserHealthDataProps = {
  values: LatestValue[];
  isLoading: boolean;
  onOpen: (chart: ChartParams) => void;
};

export const UserHealthData = ({values, isLoading, onOpen}: UserHealthDataProps) => (
  <View>
    {values.map(({name, value, date, chart}) => (
      <HealthDataPreview
        key={name}
        title={name}
        subtitle={value}
        date={date}
        onPress={() => onOpen(chart)}
      />
    ))}
    {isLoading && (
      // Over the rows: none of them moves away from the finger when it comes or goes.
      <View style={styles.loading} pointerEvents="none">
        <Spinner />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  quiet: {color: palette.inactive},
  loading: {position: 'absolute', top: 14, left: 0, right: 0, alignItems: 'center'},
});
