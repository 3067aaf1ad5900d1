/*
 * A list row that works as a checkbox and renders its children beneath it only while ticked. It
 * holds no state: the caller passes isChecked and flips it in onToggle, so unticking unmounts the
 * fields while values kept by the caller survive.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {BaseListItem} from '@/ui/components/sheets';

type CheckedSectionProps = {
  title: string;
  isChecked: boolean;
  onToggle: () => void;
  /** Shown only while the box is ticked. */
  children: ReactNode;
};

export const CheckedSection = ({title, isChecked, onToggle, children}: CheckedSectionProps) => (
  <>
    <BaseListItem
      role="checkbox"
      aria-checked={isChecked}
      accessibilityLabel={title}
      onPress={onToggle}
    >
      <BaseListItem.Content>
        <BaseListItem.Title>{title}</BaseListItem.Title>
      </BaseListItem.Content>
      <BaseListItem.CheckBox checked={isChecked} />
    </BaseListItem>
    {isChecked && <View style={styles.fields}>{children}</View>}
  </>
);

const styles = StyleSheet.create({fields: {paddingHorizontal: 16}});
