import {StyleSheet, View} from 'react-native';
import {StatusType} from '@/core/records/form';
import {getStatusText} from '@/forms/widgets/statusTexts';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';

const approved = {color: '#29a64d', icon: 'check'};
const rejected = {color: '#fe3531', icon: 'close'};
const unknown = {color: '#424242', icon: 'alert-circle'};

const looks = new Map<number | undefined, typeof approved>([
  [StatusType.NotSaved, {color: '#494f65', icon: 'alert-circle'}],
  [StatusType.Approved, approved],
  [StatusType.ApprovedByAI, approved],
  [StatusType.ApprovedByReviewer, approved],
  [StatusType.Rejected, rejected],
  [StatusType.RejectedByAI, rejected],
  [StatusType.RejectedByReviewer, rejected],
  [StatusType.Pending, {color: '#00b6cd', icon: 'clock'}],
  [StatusType.Empty, {color: '#555', icon: 'clock'}],
]);

/** A badge that tells how an answer stands. */
export const AnswerStatus = ({status}: {status?: number}) => {
  const {color, icon} = looks.get(status) ?? unknown;
  return (
    <View style={[styles.badge, {backgroundColor: color}]}>
      <Icon name={icon} type="material-community" size={14} color="#fff" />
      <Text maxFontSizeMultiplier={1} style={styles.text}>
        {getStatusText(status)}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  badge: {
    width: 100,
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 10,
  },
  text: {fontSize: 14, color: '#fff'},
});
