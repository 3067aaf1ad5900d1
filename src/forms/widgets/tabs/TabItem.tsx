import {memo} from 'react';
import {StyleSheet} from 'react-native';
import type {FormTab} from '@/core/records/form';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';

type TabItemProps = {
  tab: FormTab;
  isSelected: boolean;
  tabsPanelIndex: number;
  changeTab: (tab: FormTab, tabsPanelIndex: number) => void;
};

export const TabItem = memo(({tab, isSelected, tabsPanelIndex, changeTab}: TabItemProps) => {
  const {primary} = useTheme().colors;
  return (
    <Touchable
      role="tab"
      aria-selected={isSelected}
      accessibilityLabel={tab.tabName}
      onPress={() => changeTab(tab, tabsPanelIndex)}
      style={[styles.tab, isSelected && [styles.selected, {borderBottomColor: primary}]]}
    >
      <Text numberOfLines={10} style={styles.name}>
        {tab.tabName}
      </Text>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  tab: {
    flexGrow: 1,
    flexBasis: 0,
    minWidth: 88,
    maxWidth: 250,
    minHeight: 50,
    justifyContent: 'center',
    padding: 8,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
    backgroundColor: '#DFDFDF',
  },
  selected: {backgroundColor: '#fff'},
  name: {fontWeight: 'bold', textAlign: 'center', color: palette.strongText},
});
