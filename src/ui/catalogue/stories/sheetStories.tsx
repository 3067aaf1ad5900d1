/*
 * Catalogue entries for controls that open over the page or stand in for it. The filter, alert and
 * map type sheets take their visibility as a prop, so small components hold that flag in state and
 * pass it down together with a way to clear it. The drop-down gets no such flag and only reports
 * its toggling. `log` comes in through `render` and is handed on to these components, so that they
 * can report to the action log.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {palette} from '@/ui/theme/palette';
import {FilterButton, OutlineButton} from '../../components/buttons';
import Icon from '../../components/display/Icon';
import Text from '../../components/display/Text';
import {DropDown, DropDownItem} from '../../components/dropDownMenu';
import CheckboxModalFilter from '../../components/filter';
import {DisabledMapView, MapType, MapTypeModal} from '../../components/mapControls';
import {AlertOverlay} from '../../components/sheets/AlertOverlay';
import {type LogAction, story} from '../story';

const states = ['Open', 'In review', 'Closed'];

/**
 * A component of its own rather than markup inside `render`, because its hooks need a component to
 * belong to.
 */
const FilterStory = ({log}: {log: LogAction}) => {
  const [isVisible, setIsVisible] = useState(false);
  // One filter is set at the start, so the button is highlighted at once. Clearing the choice
  // leaves an empty array, length 0, and the highlight goes out.
  const [filters, setFilters] = useState(['Open']);
  return (
    <>
      <FilterButton isHighlighted={filters.length > 0} onPress={() => setIsVisible(true)} />
      <CheckboxModalFilter
        isVisible={isVisible}
        items={states}
        currentFilters={filters}
        onChange={chosen => {
          // Stored before it is logged: the modal reads the choice back through `currentFilters`,
          // and the button's highlight is derived from it.
          setFilters(chosen);
          log('Changed', chosen);
        }}
        onCloseModal={() => setIsVisible(false)}
      />
    </>
  );
};

const MapStory = ({log}: {log: LogAction}) => {
  const [isVisible, setIsVisible] = useState(false);
  const [mapType, setMapType] = useState<MapType>(MapType.Standard);
  return (
    <View style={styles.page}>
      <DisabledMapView enableMap={() => log('Enable map')} />
      <OutlineButton title="Change map type" onPress={() => setIsVisible(true)} />
      <MapTypeModal
        isVisible={isVisible}
        mapType={mapType}
        closeModal={() => setIsVisible(false)}
        setMapType={setMapType}
      />
    </View>
  );
};

const AlertStory = ({isRow, log}: {isRow: boolean; log: LogAction}) => {
  const [isVisible, setIsVisible] = useState(false);
  // Builds one button of the alert. It has to close the overlay itself, since the visibility is
  // held here: pressing "Stay" sets the flag to false, then logs "Answer" with "Stay".
  const answer = (text: string) => ({
    text,
    onPress: () => {
      setIsVisible(false);
      log('Answer', text);
    },
  });
  return (
    <>
      <OutlineButton title="Ask" onPress={() => setIsVisible(true)} />
      <AlertOverlay
        isVisible={isVisible}
        title="Leave the site?"
        text="The inspection isn't finished yet."
        isRow={isRow}
        buttons={[answer('Leave'), answer('Stay')]}
      />
    </>
  );
};

export const sheetStories = [
  story({
    name: 'DropDown',
    args: {alignRight: false},
    render: (args, log) => (
      <DropDown
        {...args}
        component={
          <View style={styles.anchor}>
            <Text>Show by</Text>
            <Icon type="material-community" name="menu-down" size={24} color={palette.text} />
          </View>
        }
        onToggle={isOpen => log('Open', isOpen)}
      >
        {['Name', 'Date'].map(name => (
          <DropDownItem key={name} onPress={() => log('Pressed', name)}>
            <Text>{name}</Text>
          </DropDownItem>
        ))}
      </DropDown>
    ),
  }),
  story({name: 'Filter', render: (_, log) => <FilterStory log={log} />}),
  story({
    name: 'Alert',
    args: {isRow: true},
    render: ({isRow}, log) => <AlertStory isRow={isRow} log={log} />,
  }),
  story({name: 'Map', render: (_, log) => <MapStory log={log} />}),
];

/**
 * Declared below the stories that use it, which works because `render` runs after the module has
 * loaded. Reading it directly in the list above would throw.
 */
const styles = StyleSheet.create({
  anchor: {flexDirection: 'row', alignItems: 'center'},
  page: {flex: 1, width: '100%', gap: 16, padding: 16},
});
