/*
 * Edits the report's filter inside the sheet. The controls write into a local copy through change,
 * and the caller hears of it when Done hands the whole copy to onSubmit. Reset puts the defaults
 * into the copy and still needs Done to take effect. The status lists have no control here and
 * pass through untouched, unless Reset replaces them.
 */
import {format} from 'date-fns/format';
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {ClearButton} from '@/ui/components/buttons';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {DateTimeInput} from '@/ui/components/inputs';
import {SheetPanel} from '@/ui/components/sheets/SheetPanel';
import {palette} from '@/ui/theme/palette';
import {FilterItem} from './FilterItem';
import {
  getDefaultFilterSettings,
  getEndDate,
  type TenantSessionFilter,
  tenantSessionSortingColumns,
} from './tenantSessionFilter';

/**
 * Formats in the device's time zone, the same in which the day's end is computed. Two hours ahead
 * of UTC, 2024-05-17T21:59:59.999Z is the last moment of the 17th and reads 05/17/2024.
 */
const showDate = (date: string) => format(date, 'MM/dd/yyyy');

const SectionLabel = ({iconName, title}: {iconName: string; title: string}) => (
  <View style={styles.label}>
    <Icon type="material-community" name={iconName} size={20} color={palette.inactive} />
    <Text role="heading" style={styles.labelText}>
      {title}
    </Text>
  </View>
);

type FiltersWrapperProps = {
  filter: TenantSessionFilter;
  /**
   * Gets the complete filter, including the fields that nobody touched.
   */
  onSubmit: (filter: TenantSessionFilter) => void;
};

/** Works on a copy, which each opening of the sheet makes anew. */
export const FiltersWrapper = ({filter, onSubmit}: FiltersWrapperProps) => {
  // useState reads filter on the first render only, so a later change of the prop doesn't reach a
  // form that is already mounted.
  const [copy, setCopy] = useState(filter);
  // Merges into the latest copy and not into the one of this render, so two changes in quick
  // succession both last. {sortingOrder: 'asc'} replaces the order and leaves the column and the
  // dates alone.
  const change = (changes: Partial<TenantSessionFilter>) =>
    setCopy(current => ({...current, ...changes}));
  // The end date goes through getEndDate, so picking 20 May covers that day up to 23:59:59.999
  // instead of stopping at the hour which the input returns.
  return (
    <SheetPanel maxWidth={450}>
      <View style={styles.topLine}>
        <ClearButton title="Reset" onPress={() => setCopy(getDefaultFilterSettings())} />
        <Text role="heading" style={styles.title}>
          Filter
        </Text>
        <ClearButton title="Done" onPress={() => onSubmit(copy)} />
      </View>
      <ScrollView alwaysBounceVertical={false}>
        <SectionLabel iconName="sort" title="Sort by" />
        <ScrollView horizontal role="radiogroup" aria-label="Sort by" style={styles.columns}>
          {tenantSessionSortingColumns.map(({id, label}) => (
            <FilterItem
              key={id}
              title={label}
              isSelected={id === copy.sortingColumn}
              onPress={() => change({sortingColumn: id})}
            />
          ))}
        </ScrollView>
        <View role="radiogroup" aria-label="Order" style={styles.orders}>
          <FilterItem
            title="Descending"
            iconName="sort-descending"
            isSelected={copy.sortingOrder === 'desc'}
            onPress={() => change({sortingOrder: 'desc'})}
          />
          <FilterItem
            title="Ascending"
            iconName="sort-ascending"
            isSelected={copy.sortingOrder === 'asc'}
            onPress={() => change({sortingOrder: 'asc'})}
          />
        </View>
        <SectionLabel iconName="calendar" title="Updated on" />
        <View style={styles.dates}>
          <View style={styles.date}>
            <DateTimeInput
              headerTitle="From"
              date={copy.startDate.toISOString()}
              transformValue={showDate}
              changeDate={startDate => change({startDate})}
            />
          </View>
          <View style={styles.date}>
            <DateTimeInput
              headerTitle="To"
              date={copy.endDate.toISOString()}
              transformValue={showDate}
              changeDate={date => change({endDate: getEndDate(date)})}
            />
          </View>
        </View>
      </ScrollView>
    </SheetPanel>
  );
};

/**
 * columns draws just a top line and orders one above and one below, so a single line parts the two
 * rows of boxes.
 */
const styles = StyleSheet.create({
  topLine: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: palette.line,
  },
  title: {flexShrink: 1, fontSize: 17, fontWeight: 'bold', color: palette.strongText},
  label: {flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16, paddingBottom: 8},
  labelText: {fontSize: 16, color: palette.strongText},
  columns: {borderTopWidth: 1, borderTopColor: palette.line},
  orders: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: palette.line,
  },
  dates: {flexDirection: 'row', gap: 12, paddingHorizontal: 16},
  date: {flex: 1},
});
