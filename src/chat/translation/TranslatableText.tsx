import {
  ActivityIndicator,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
} from 'react-native';
import {addNotification} from '@/core/actions/noticeActions';
import {useAppDispatch} from '@/core/store/hooks';
import {clipboard} from '@/platform/clipboard';
import Icon from '@/ui/components/display/Icon';
import {HyperlinkText} from '@/ui/components/html';
import {palette} from '@/ui/theme/palette';
import {useTranslation} from './useTranslation';

type TranslatableTextProps = {
  messageId: number;
  messageText: string;
  /** The chat offers translations at all. */
  withTranslation: boolean;
  style?: StyleProp<TextStyle>;
};

/** The text of a message, in the user's language if there is one. A long press copies what shows. */
export const TranslatableText = ({
  messageId,
  messageText,
  withTranslation,
  style,
}: TranslatableTextProps) => {
  const dispatch = useAppDispatch();
  const {shownText, isTranslated, isLoading, canChange, change} = useTranslation(
    messageId,
    messageText,
    withTranslation,
  );

  const copyCurrentText = async () => {
    await clipboard.copy(shownText);
    dispatch(addNotification({text: 'Message is copied'}));
  };

  return (
    <Pressable accessible={false} tabIndex={-1} onLongPress={copyCurrentText} style={styles.box}>
      <HyperlinkText text={shownText} textStyle={[styles.text, style]} />
      {isLoading && (
        <ActivityIndicator
          size="small"
          color={palette.inactive}
          accessibilityLabel="Translating"
          style={styles.sign}
        />
      )}
      {canChange && (
        <Icon
          name={isTranslated ? 'language' : 'g-translate'}
          size={20}
          color={palette.inactive}
          onPress={change}
          accessibilityLabel={isTranslated ? 'Show original' : 'Translate'}
          containerStyle={styles.sign}
        />
      )}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  box: {margin: 8},
  text: {fontSize: 17, color: palette.text},
  sign: {alignSelf: 'flex-end', marginTop: 4},
});
