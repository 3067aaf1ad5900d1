import type {StyleProp, ViewStyle} from 'react-native';
import {InputContainer} from './InputContainer';

type SearchBoxProps = {
  value?: string;
  onChangeText?: (text: string) => void;
  placeholder?: string;
  autoFocus?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const SearchBox = ({placeholder = 'Search', style, ...props}: SearchBoxProps) => (
  <InputContainer
    role="searchbox"
    enterKeyHint="search"
    autoCorrect={false}
    {...props}
    placeholder={placeholder}
    rightIcon="magnify"
    isErrorMessageAvailable={false}
    containerStyle={style}
  />
);
