import type {ReactNode} from 'react';
import {
  ActivityIndicator,
  Platform,
  type StyleProp,
  StyleSheet,
  TextInput,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import {CleanIconButton} from '@/ui/components/buttons';
import {MAX_LETTER_SCALE} from '@/ui/components/display/Text';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';

type InputMessageProps = {
  message: string;
  isDisabled: boolean;
  isLoading: boolean;
  style?: StyleProp<ViewStyle>;
  onSetMessageText: (text: string) => void;
  onAddMessage: () => void;
  /** The way to speak instead. */
  recorder?: ReactNode;
};

const PLACEHOLDER = 'Type your message here...';

const LINE_HEIGHT = 20;
const MOST_LINES = 3;
const PADDING = 8;

export const InputMessage = ({
  message,
  isDisabled,
  isLoading,
  style,
  onSetMessageText,
  onAddMessage,
  recorder,
}: InputMessageProps) => {
  const color = toInk(useTheme().colors.primary);
  const letterScale = Math.min(useWindowDimensions().fontScale, MAX_LETTER_SCALE);
  const maxHeight = MOST_LINES * LINE_HEIGHT * letterScale + 2 * PADDING;
  return (
    <View style={[styles.row, style]}>
      {recorder}
      <TextInput
        value={message}
        onChangeText={onSetMessageText}
        editable={!isDisabled}
        multiline
        placeholder={PLACEHOLDER}
        placeholderTextColor={palette.inactive}
        aria-label={PLACEHOLDER}
        maxFontSizeMultiplier={MAX_LETTER_SCALE}
        {...growing}
        style={[styles.text, {maxHeight}, growing.style]}
      />
      {isLoading && <ActivityIndicator size="small" color={color} accessibilityLabel="Sending" />}
      <CleanIconButton
        icon={{name: 'send-sharp', type: 'ionicon', size: 35, color}}
        accessibilityLabel="Send"
        disabled={isDisabled}
        onPress={onAddMessage}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  growing: {fieldSizing: 'content'} as object,
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 50,
    paddingHorizontal: 8,
    backgroundColor: palette.surface,
  },
  text: {
    flex: 1,
    padding: PADDING,
    fontSize: 16,
    lineHeight: LINE_HEIGHT,
    color: palette.text,
  },
});

/** Phones let the field grow with its text; browsers must be told. */
const growing = Platform.OS === 'web' ? {rows: 1, style: styles.growing} : {};
