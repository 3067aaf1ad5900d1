import {useRoute} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import {currentUserIdSelector, systemOfMeasureSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import HeaderComponent, {HeaderSettingsControl} from '@/ui/components/headers';
import {palette} from '@/ui/theme/palette';
import type {ChartParams} from '../latest/latestValues';
import {UserHealthDataChartContainer as UserHealthDataChart} from './UserHealthDataChartContainer';

/** In a session the route names whose measurements they are; else they are the user's own. */
type Params = ChartParams & {userId?: number; contentId?: number};

const HealthDataChartContainer = () => {
  const ownId = useAppSelector(currentUserIdSelector);
  const system = useAppSelector(systemOfMeasureSelector);
  const {title, userId = ownId, ...chart} = useRoute().params as Params;
  return (
    <View style={styles.screen}>
      <HeaderComponent title={title} goBack={goBack} rightComponent={<HeaderSettingsControl />} />
      {/* The user can choose another system on another phone: old values must not get new units. */}
      <UserHealthDataChart key={system} {...chart} userId={userId} />
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});

export default HealthDataChartContainer;
