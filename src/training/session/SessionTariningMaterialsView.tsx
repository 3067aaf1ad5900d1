import type {RefObject} from 'react';
import {StyleSheet, View} from 'react-native';
import {RoundButton} from '@/ui/components/buttons';
import {communityIcon} from '@/ui/components/display/Icon';
import {SessionHeader} from '@/ui/components/headers';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';
import {useToggle} from '@/ui/hooks/useToggle';
import {palette} from '@/ui/theme/palette';
import {GoToCallButtonContainer} from '@/users/GoToCallButtonContainer';
import {ReadableList} from '../article/ReadableList';
import type {TrainingMaterialsListControll} from '../list/TrainingMaterialsList';
import type {TrainingMaterialPreview} from '../records/trainingMaterial';
import type {useContentTrainingMaterials} from '../useContentTrainingMaterials';

type SessionTariningMaterialsViewProps = {
  title: string;
  listRef: RefObject<TrainingMaterialsListControll | null>;
  getMaterials: ReturnType<typeof useContentTrainingMaterials>;
  initialTrainingMaterial?: TrainingMaterialPreview;
  onMarked: (material: TrainingMaterialPreview) => void;
  /** Only for who may add and take away articles. */
  management?: {onAttach: () => void; onDetach: (material: TrainingMaterialPreview) => void};
};

export const SessionTariningMaterialsView = ({
  title,
  listRef,
  getMaterials,
  initialTrainingMaterial,
  onMarked,
  management,
}: SessionTariningMaterialsViewProps) => {
  const [isMenuVisible, openMenu, closeMenu, chosen] = useToggle<TrainingMaterialPreview>();
  return (
    <View style={styles.screen}>
      <SessionHeader
        title={title}
        rightComponent={<GoToCallButtonContainer />}
        blockGoBackDuringCall
      />
      <ReadableList
        ref={listRef}
        getTrainingMaterialsListRequest={getMaterials}
        initialTrainingMaterial={initialTrainingMaterial}
        onMarked={onMarked}
        onOpenMenu={management && openMenu}
      />
      {management && (
        <>
          <RoundButton
            icon={communityIcon('plus')}
            accessibilityLabel="Attach"
            onPress={management.onAttach}
            containerStyle={styles.attach}
          />
          <ActionSheetModal
            sheetHeaderTitle={chosen?.trainingMaterialName}
            isVisible={isMenuVisible}
            closeActionSheetModal={closeMenu}
          >
            <ActionSheetModalItem
              title="Detach"
              icon={communityIcon('delete-outline')}
              onPress={() => chosen && management.onDetach(chosen)}
            />
          </ActionSheetModal>
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  attach: {position: 'absolute', right: 10, bottom: 10},
});
