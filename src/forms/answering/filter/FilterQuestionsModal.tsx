import {ScrollView, StyleSheet, View} from 'react-native';
import {OutlineButton, RaisedButton} from '@/ui/components/buttons/plainButtons';
import CheckBox from '@/ui/components/display/CheckBox';
import Text from '@/ui/components/display/Text';
import type {useCheckBoxModalFilter} from '@/ui/components/filter';
import Header from '@/ui/components/headers';
import {BaseListItem, PageModal} from '@/ui/components/sheets';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';

type FilterQuestionsModalProps = ReturnType<typeof useCheckBoxModalFilter<string>> & {
  groups: readonly string[];
};

export const FilterQuestionsModal = ({
  groups,
  isModalVisible,
  isAllItemsSelected,
  getIsChecked,
  toggleCheckedItem,
  selectAllItems,
  unselectAllItems,
  applyFilters,
  closeFilterModalWithoutApply,
}: FilterQuestionsModalProps) => {
  const {bottom} = useInsets();
  return (
    <PageModal
      aria-label="Filtering"
      isVisible={isModalVisible}
      onClose={closeFilterModalWithoutApply}
    >
      <View style={[styles.page, {paddingBottom: bottom}]}>
        <Header title="Filtering" goBack={closeFilterModalWithoutApply} disableOfflineIndicator />
        <ScrollView>
          <Text heading={2} style={styles.section}>
            Status
          </Text>
          {groups.map(group => {
            const isChecked = getIsChecked(group);
            return (
              <BaseListItem
                key={group}
                bottomDivider
                role="checkbox"
                aria-checked={isChecked}
                accessibilityLabel={group}
                onPress={() => toggleCheckedItem(group)}
              >
                <Text style={styles.group}>{group}</Text>
                <CheckBox checked={isChecked} />
              </BaseListItem>
            );
          })}
        </ScrollView>
        <View style={styles.buttons}>
          <OutlineButton
            title={isAllItemsSelected ? 'Unselect all' : 'Select all'}
            onPress={isAllItemsSelected ? unselectAllItems : selectAllItems}
          />
          <RaisedButton title="APPLY" onPress={applyFilters} />
        </View>
      </View>
    </PageModal>
  );
};

const styles = StyleSheet.create({
  page: {flex: 1},
  section: {padding: 16},
  group: {flex: 1, fontSize: 16, color: palette.strongText},
  buttons: {gap: 12, padding: 16},
});
