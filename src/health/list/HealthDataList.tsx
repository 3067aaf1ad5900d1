/*
 * Lays out the user's own health screen: the latest values scroll under the header, while the
 * authorization part sits below the scroll area and doesn't move with them.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {AppHeader} from '@/ui/components/headers';
import {palette} from '@/ui/theme/palette';
import type {ChartParams} from '../latest/latestValues';
import {UserHealthDataContainer as UserHealthData} from '../latest/UserHealthDataContainer';
import {HealthAuthorizationContainer as HealthAuthorization} from '../sync/HealthAuthorizationContainer';

type HealthDataListProps = {
  userId?: number;
  /**
   * Becomes isDisabled of the values, which adds its spinner to that of their own loading.
   */
  isLoading: boolean;
  /**
   * Handed on so that the values load again once it changes.
   */
  lastSyncDate: string | null;
  onOpen: (chart: ChartParams) => void;
};

export const HealthDataList = ({userId, isLoading, lastSyncDate, onOpen}: HealthDataListProps) => (
  <View style={styles.screen}>
    <AppHeader title="Health Data" />
    <ScrollView>
      <UserHealthData
        userId={userId}
        isDisabled={isLoading}
        lastSyncDate={lastSyncDate}
        onOpen={onOpen}
      />
    </ScrollView>
    <HealthAuthorization />
  </View>
);

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
