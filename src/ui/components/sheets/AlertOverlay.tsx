import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {palette} from '@/ui/theme/palette';
import {RaisedButton} from '../buttons/plainButtons';
import Text from '../display/Text';
import {Modal} from './Modal';

type AlertOverlayButton = {
  text: string;
  onPress: () => void;
  /** Of the pressed box. */
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
};

type AlertOverlayProps = {
  isVisible: boolean;
  title: string;
  text?: string;
  alertTitleStyle?: StyleProp<TextStyle>;
  alertTextStyle?: StyleProp<TextStyle>;
  /** Two buttons stand side by side unless this is false. */
  isRow?: boolean;
  buttons: AlertOverlayButton[];
  /** Without it a tap beside the question changes nothing. */
  onBackdropPress?: () => void;
  onHidden?: () => void;
};

/** A question with buttons in the app's own look, for what an alert of the phone can't stress. */
export const AlertOverlay = ({
  isVisible,
  title,
  text,
  alertTitleStyle,
  alertTextStyle,
  isRow = true,
  buttons,
  onBackdropPress,
  onHidden,
}: AlertOverlayProps) => {
  const isPair = buttons.length === 2;
  return (
    <Modal
      aria-label={title}
      isVisible={isVisible}
      onBackdropPress={onBackdropPress}
      onBackButtonPress={onBackdropPress}
      onModalHide={onHidden}
      style={styles.area}
    >
      <View role="alertdialog" aria-label={title} style={styles.panel}>
        <ScrollView style={styles.question} contentContainerStyle={styles.words}>
          <Text heading={3} style={[styles.title, alertTitleStyle]}>
            {title}
          </Text>
          {Boolean(text) && <Text style={[styles.text, alertTextStyle]}>{text}</Text>}
        </ScrollView>
        <View style={[styles.buttons, isPair && isRow && styles.row]}>
          {buttons.map(button => (
            <RaisedButton
              key={button.text}
              title={button.text}
              onPress={button.onPress}
              containerStyle={styles.button}
              buttonStyle={[{width: isPair ? 150 : 300}, styles.button, button.style]}
              titleStyle={button.titleStyle}
            />
          ))}
        </View>
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  area: {padding: 16},
  panel: {
    width: '100%',
    maxWidth: 360,
    maxHeight: '100%',
    gap: 14,
    paddingVertical: 24,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: palette.surface,
  },
  // With big letters in a low window the buttons stay within reach.
  question: {flexGrow: 0, flexShrink: 1},
  words: {gap: 14},
  title: {textAlign: 'center', fontWeight: 'bold'},
  text: {textAlign: 'center'},
  buttons: {alignItems: 'center', gap: 12, marginTop: 6},
  row: {flexDirection: 'row', justifyContent: 'center'},
  button: {maxWidth: '100%', flexShrink: 1},
});
