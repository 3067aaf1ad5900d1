import {StyleSheet} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';

const SIZE = 40;

export const CloseButton = ({closePrecall}: {closePrecall: () => void}) => (
  <Touchable accessibilityLabel="Close" drawnSize={SIZE} onPress={closePrecall} style={styles.box}>
    <Icon type="ionicon" name="close" size={32} color="#fff" />
  </Touchable>
);

const styles = StyleSheet.create({
  box: {
    width: SIZE,
    height: SIZE,
    marginTop: 10,
    marginLeft: 10,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
