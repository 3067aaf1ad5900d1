import type {StyleProp, ViewStyle} from 'react-native';
import {InputContainer} from './InputContainer';

type SearchBoxProps = {
  value?: string;
  onChangeText?: (text: string) => void;
  placeholder?: string;
  style?: StyleProp<ViewStyle>;
};

export const SearchBox = ({value, onChangeText, placeholder = 'Search', style}: SearchBoxProps) => (
  <InputContainer
    role="searchbox"
    enterKeyHint="search"
    autoCorrect={false}
    value={value}
    onChangeText={onChangeText}
    placeholder={placeholder}
    rightIcon="magnify"
    isErrorMessageAvailable={false}
    containerStyle={style}
  />
);
