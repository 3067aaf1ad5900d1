import {
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import type {TextInputInstance} from 'react-native';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import {PageShownContext} from '../layout/PageShownContext';
import {InputView, type InputViewProps} from './InputView';

/** Tells the text that the field holds when the user leaves it. */
export type InputBlurEvent = {nativeEvent: {text: string}};

export type InputProps = Omit<InputViewProps, 'value' | 'onFocus' | 'onBlur' | 'onEndEditing'> & {
  value?: string | number | null;
  rightIcon?: string;
  /** The field never marks itself as focused. */
  disableFocus?: boolean;
  onFocus?: () => void;
  onBlur?: (event: InputBlurEvent) => void;
  onEndEditing?: (event: InputBlurEvent) => void;
  ref?: Ref<TextInputInstance>;
};

export const InputContainer = ({
  value,
  rightIcon,
  disableFocus,
  autoFocus = false,
  onChangeText,
  onFocus,
  onBlur,
  onEndEditing,
  ref,
  ...props
}: InputProps) => {
  const {primary} = useTheme().colors;
  const [isFocused, setIsFocused] = useState(autoFocus);
  const [isFilled, setIsFilled] = useState(false);
  const [isTextHidden, setIsTextHidden] = useState(true);
  const field = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => field.current as TextInputInstance);
  const isPageShown = useContext(PageShownContext);
  useEffect(() => {
    if (autoFocus && isPageShown) {
      field.current?.focus();
    }
  }, [autoFocus, isPageShown]);

  const shownText = value === undefined ? undefined : String(value ?? '');
  /**
   * What the field holds, which may be newer than what was drawn: an iPhone corrects a word as the user
   * leaves it, and tells both in one go.
   */
  const typedText = useRef(props.defaultValue ?? '');
  useLayoutEffect(() => {
    typedText.current = shownText ?? typedText.current;
  });

  const handleFocus = () => {
    if (!disableFocus) {
      setIsFocused(true);
      onFocus?.();
    }
  };

  // Android doesn't say which text was left, and browsers know no end of editing.
  const handleBlur = () => {
    const event = {nativeEvent: {text: typedText.current}};
    setIsFocused(false);
    setIsFilled(event.nativeEvent.text !== '');
    onBlur?.(event);
    onEndEditing?.(event);
  };

  return (
    <InputView
      {...props}
      value={shownText}
      onChangeText={text => {
        typedText.current = text;
        onChangeText?.(text);
      }}
      onFocus={handleFocus}
      onBlur={handleBlur}
      onFramePress={() => {
        if (!disableFocus) {
          field.current?.focus();
        }
      }}
      fieldRef={field}
      isInputFocus={isFocused}
      isInputFilled={isFilled}
      primaryColor={toInk(primary)}
      iconName={props.secureText ? (isTextHidden ? 'eye-off' : 'eye') : rightIcon}
      isTextHidden={isTextHidden}
      handlePasswordVisibility={() => setIsTextHidden(isHidden => !isHidden)}
    />
  );
};
