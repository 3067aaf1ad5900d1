import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {MaintenanceModal} from './MaintenanceModal';
import {maintenanceColor} from './maintenanceColor';

type MaintenanceBannerProps = {
  alertText: string;
  style?: StyleProp<ViewStyle>;
  isModalVisible: boolean;
  openModal: () => void;
  closeModal: () => void;
};

export const MaintenanceBanner = ({
  alertText,
  style,
  isModalVisible,
  openModal,
  closeModal,
}: MaintenanceBannerProps) =>
  alertText !== '' && (
    <>
      <Touchable onPress={openModal} style={[styles.box, style]}>
        <Icon type="material-community" name="alert-outline" size={28} color="#fff" />
        <Text numberOfLines={3} style={styles.text}>
          {alertText}
        </Text>
      </Touchable>
      <MaintenanceModal isVisible={isModalVisible} onClose={closeModal} text={alertText} />
    </>
  );

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 10,
    padding: 10,
    borderRadius: 6,
    backgroundColor: maintenanceColor,
  },
  text: {flex: 1, minWidth: 0, fontSize: 14, fontWeight: 'bold', color: '#fff'},
});
