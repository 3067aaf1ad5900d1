import {StyleSheet, View} from 'react-native';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {ClearButton} from '@/ui/components/buttons/plainButtons';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {MultipleSelect, Select, SelectCheckBox, SelectText} from '@/ui/components/selects';
import {Modal} from '@/ui/components/sheets';
import {SheetPanel} from '@/ui/components/sheets/SheetPanel';
import {useToggle} from '@/ui/hooks/useToggle';
import {palette} from '@/ui/theme/palette';
import {type AnswersFilter, type FilterOption, statusesFilterOntions} from './answersFilter';
import {FilterPreview} from './FilterPreview';
import {useFilterOptions} from './useFilterOptions';

type FilterContainerProps = {
  filter: AnswersFilter;
  /** The list holds answers to several forms. */
  isFormFilterAvailable?: boolean;
  onChange: (filter: AnswersFilter) => void;
  onReset: () => void;
};

const option = {
  keyExtractor: ({id}: FilterOption) => String(id),
  nameExtractor: ({name}: FilterOption) => name,
};

const renderOption = ({name}: FilterOption, isSelected: boolean) => (
  <SelectText isSelected={isSelected}>{name}</SelectText>
);

/** The button that opens the choice of answers. Each choice counts at once. */
export const FilterContainer = ({
  filter,
  isFormFilterAvailable,
  onChange,
  onReset,
}: FilterContainerProps) => {
  const {formTitle = 'Form'} = useAppSelector(tenantSettingsSelector);
  const {userOptions, formOptions} = useFilterOptions();
  const [isOpen, open, close] = useToggle();
  return (
    <>
      <Icon
        type="ionicon"
        name="options-outline"
        size={30}
        color={palette.inactive}
        accessibilityLabel="Filter"
        onPress={() => open()}
      />
      <Modal
        isVisible={isOpen}
        aria-label="Answers Filter"
        placement="bottom"
        swipeDirection="down"
        onSwipeComplete={close}
        onBackButtonPress={close}
        onBackdropPress={close}
      >
        <SheetPanel maxWidth={450}>
          <View style={styles.header}>
            <ClearButton title="Reset" onPress={onReset} />
            <Text heading={3} style={styles.title}>
              {' Answers Filter'}
            </Text>
            <ClearButton title="Done" onPress={close} />
          </View>
          <View style={styles.hint}>
            <Icon type="material-community" name="filter" size={18} color={palette.inactive} />
            <Text> Filter by</Text>
          </View>
          <Select
            {...option}
            headerTitle="User"
            data={userOptions}
            value={filter.user}
            renderItem={renderOption}
            renderControlPreview={name => (
              <FilterPreview iconName="account" name="User" value={name} />
            )}
            onChange={user => onChange({...filter, user})}
          />
          <MultipleSelect
            {...option}
            headerTitle="Status"
            data={statusesFilterOntions}
            values={filter.statuses}
            renderItem={({name}, isSelected) => (
              <SelectCheckBox isSelected={isSelected}>{name}</SelectCheckBox>
            )}
            renderControlPreview={names => (
              <FilterPreview iconName="check-all" name="Status" value={names || 'All'} />
            )}
            onChange={statuses => onChange({...filter, statuses})}
          />
          {isFormFilterAvailable && (
            <Select
              {...option}
              headerTitle={formTitle}
              data={formOptions}
              value={filter.form}
              renderItem={renderOption}
              renderControlPreview={name => (
                <FilterPreview iconName="clipboard-text" name={formTitle} value={name} />
              )}
              onChange={form => onChange({...filter, form})}
            />
          )}
        </SheetPanel>
      </Modal>
    </>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: palette.line,
  },
  // Large letters must not push "Done" out of the sheet.
  title: {flexShrink: 1, textAlign: 'center'},
  hint: {flexDirection: 'row', alignItems: 'center', paddingTop: 12, paddingHorizontal: 16},
});
