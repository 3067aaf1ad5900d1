import {useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {useAppSelector} from '@/core/store/hooks';
import {isSyncScreenVisibleSelector} from '@/sync/syncSelectors';
import {Modal} from '@/ui/components/sheets';
import {palette} from '@/ui/theme/palette';
import {FailedToUploadListContainer} from './FailedToUploadListContainer';
import {SyncProcessingContainer} from './SyncProcessingContainer';

/** Lies over every other screen while something goes up, and as long as something has failed. */
export const SyncProcessingWrapperContainer = () => {
  const isVisible = useAppSelector(isSyncScreenVisibleSelector);
  const [isFailedList, setIsFailedList] = useState(false);
  const {width, height} = useWindowDimensions();
  const closeFailedList = () => setIsFailedList(false);
  return (
    <Modal
      aria-label="Upload"
      isVisible={isVisible}
      onBackButtonPress={closeFailedList}
      onModalHide={closeFailedList}
    >
      {isFailedList ? (
        <View style={[styles.screen, {width, height}]}>
          <FailedToUploadListContainer goBack={closeFailedList} />
        </View>
      ) : (
        <SyncProcessingContainer showInfo={() => setIsFailedList(true)} />
      )}
    </Modal>
  );
};

const styles = StyleSheet.create({screen: {backgroundColor: palette.surface}});
