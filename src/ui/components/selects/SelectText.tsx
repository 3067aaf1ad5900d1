import type {ReactNode} from 'react';
import {toInk} from '@/ui/theme/contrast';
import type {Theme} from '@/ui/theme/theme';
import {useTheme} from '@/ui/theme/useTheme';
import Text from '../display/Text';

export const getTextStyle = (isSelected: boolean, theme: Theme) => ({
  color: isSelected ? toInk(theme.colors.primary) : '#000',
  fontSize: 18,
});

export type SelectTextProps = {isSelected: boolean; children?: ReactNode};

/** The text of a row that is chosen alone. */
export const SelectText = ({isSelected, children}: SelectTextProps) => (
  <Text style={getTextStyle(isSelected, useTheme())}>{children}</Text>
);
