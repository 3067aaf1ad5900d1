import {Text} from 'react-native';
import type {LongPressTextProps} from './types';

export const LongPressText = (props: LongPressTextProps) => <Text {...props} />;
