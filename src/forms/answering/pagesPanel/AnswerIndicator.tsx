import {StyleSheet, View} from 'react-native';
import Icon from '@/ui/components/display/Icon';

/** In the corner of a page that the user has answered on; grey while the answer waits on the phone. */
export const AnswerIndicator = ({isDisabled}: {isDisabled?: boolean}) => {
  const color = isDisabled ? '#8f9993' : 'green';
  return (
    <View style={[styles.box, {borderColor: color}]}>
      <Icon name="check" size={16} color={color} />
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    top: 3,
    right: 3,
    borderWidth: 2,
    borderRadius: 3,
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
});
