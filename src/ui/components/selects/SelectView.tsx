import {type ReactElement, useId} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {Touchable} from '../buttons/Touchable';
import Text from '../display/Text';
import {FormInputContainer} from './FormInputContainer';
import {defaultDisabledColor, defaultInputTextColor, defaultPlaceholderColor} from './inputColors';
import type {RenderItem} from './SelectItem';
import {SelectModal, type SelectModalProps} from './SelectModal';
import type {ToText} from './selection';

/** What both selects take from a screen; `Value` is one item or the list of them. */
export type SelectProps<Item, Value> = {
  data?: Item[];
  /** An item's identity; unique within `data`. */
  keyExtractor: ToText<Item>;
  nameExtractor: ToText<Item>;
  renderItem: RenderItem<Item>;
  label?: string;
  placeholder?: string;
  /** Title of the page with the rows; without it the label or the placeholder. */
  headerTitle?: string;
  isDisabled?: boolean;
  errorMessage?: string;
  isLoading?: boolean;
  emptyListMessage?: string;
  /** Few rows stand at the bottom of their page, under the thumb. */
  areRowsLow?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Stands in place of the framed field. */
  renderControlPreview?: (name: string, value: Value) => ReactElement | null;
  onOpen?: () => void;
  onBlur?: () => void;
};

type SelectViewProps<Item, Value> = Omit<SelectProps<Item, Value>, 'onBlur'> &
  Pick<SelectModalProps<Item>, 'isOpened' | 'selectedKeys' | 'role' | 'onChoose' | 'onClose'> & {
    value: Value;
    /** Empty while nothing is chosen. */
    valueText: string;
    isChosen: boolean;
    isTouched?: boolean;
    isErrorMessageAvailable: boolean;
    onOpen: () => void;
  };

/** The closed field, or the screen's own element in its place, and the page that it opens. */
export const SelectView = <Item, Value>({
  value,
  valueText,
  isChosen,
  isTouched,
  isErrorMessageAvailable,
  label,
  placeholder,
  headerTitle,
  isDisabled,
  errorMessage,
  style,
  renderControlPreview,
  onOpen,
  data = [],
  ...page
}: SelectViewProps<Item, Value>) => {
  const title = headerTitle || label || placeholder;
  const pageId = useId();
  const accessibility = {
    role: 'combobox',
    'aria-label': [label || title, valueText].filter(Boolean).join(', '),
    'aria-expanded': page.isOpened,
    'aria-haspopup': 'dialog',
    'aria-controls': page.isOpened ? pageId : undefined,
    'aria-disabled': isDisabled,
  } as const;
  return (
    <>
      {renderControlPreview ? (
        <Touchable {...accessibility} onPress={onOpen} disabled={isDisabled} style={styles.preview}>
          {renderControlPreview(valueText, value)}
        </Touchable>
      ) : (
        <FormInputContainer
          label={label}
          iconName="chevron-down"
          errorMessage={errorMessage}
          needDisplayError
          isErrorMessageAvailable={isErrorMessageAvailable}
          disabled={isDisabled}
          isTouched={isTouched}
          onFocus={onOpen}
          inputContainerStyle={style}
          accessibility={accessibility}
        >
          <View style={styles.content}>
            <Text
              numberOfLines={2}
              style={[
                styles.value,
                isDisabled && styles.disabledValue,
                !isChosen && styles.placeholder,
              ]}
            >
              {isChosen ? valueText : placeholder}
            </Text>
          </View>
        </FormInputContainer>
      )}
      <SelectModal {...page} id={pageId} data={data} title={title} />
    </>
  );
};

const styles = StyleSheet.create({
  preview: {minWidth: 44, minHeight: 44, justifyContent: 'center'},
  // Around the text: a padding of its own would show the top of a third line.
  content: {paddingVertical: 10},
  value: {fontSize: 16, color: defaultInputTextColor},
  disabledValue: {color: defaultDisabledColor},
  placeholder: {color: defaultPlaceholderColor},
});
