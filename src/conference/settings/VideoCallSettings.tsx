import {StyleSheet, View} from 'react-native';
import {setIsFrontCamera, setSnapshotResolution} from '@/core/actions/appActions';
import {resolutionTypes} from '@/core/records/snapshotResolution';
import {
  isFrontCameraSelector,
  snapshotResolutionSelector,
} from '@/core/selectors/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {SectionTitle} from '@/ui/components/inputs/SectionTitle';
import {SwitchRow} from '@/ui/components/inputs/SwitchRow';
import {Select, SelectText} from '@/ui/components/selects';

/** How this phone takes part in calls. */
export const VideoCallSettings = () => {
  const dispatch = useAppDispatch();
  return (
    <>
      <SectionTitle title="Video call" />
      <View style={styles.field}>
        <Select
          label="Snapshot resolution"
          value={useAppSelector(snapshotResolutionSelector)}
          data={resolutionTypes}
          keyExtractor={({id}) => String(id)}
          nameExtractor={({name}) => name}
          renderItem={({name}, isSelected) => (
            <SelectText isSelected={isSelected}>{name}</SelectText>
          )}
          onChange={resolution => dispatch(setSnapshotResolution(resolution))}
          isErrorMessageAvailable={false}
        />
      </View>
      <SwitchRow
        title="Use front camera by default"
        isOn={Boolean(useAppSelector(isFrontCameraSelector))}
        onChange={isFront => dispatch(setIsFrontCamera(isFront))}
      />
    </>
  );
};

const styles = StyleSheet.create({field: {paddingHorizontal: 16, paddingBottom: 12}});
