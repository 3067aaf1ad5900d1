/*
 * Chooses one of three bodies under the header. A known center wins over isLocating, so the map
 * stays mounted while the position is read again; without one, isLocating picks between the
 * progress sign and the offer to turn the map on.
 */
import {StyleSheet, View} from 'react-native';
import type {MapPlace} from '@/platform/map/types';
import {AppHeader} from '@/ui/components/headers';
import {Processing} from '@/ui/components/layout/Processing';
import {DisabledMapView} from '@/ui/components/mapControls';
import {palette} from '@/ui/theme/palette';
import {HospitalsMapContainer} from './HospitalsMapContainer';

type HospitalsMapProps = {center?: MapPlace; isLocating: boolean; enableMap: () => void};

export const HospitalsMap = ({center, isLocating, enableMap}: HospitalsMapProps) => (
  <View style={styles.screen}>
    <AppHeader title="Hospitals" />
    {center ? (
      <HospitalsMapContainer center={center} />
    ) : isLocating ? (
      <Processing />
    ) : (
      <DisabledMapView enableMap={enableMap} />
    )}
  </View>
);

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
