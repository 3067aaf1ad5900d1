/*
 * Builds the options page from props alone: argument inputs, a background picker and the reported
 * actions. Each edit goes up through a callback and comes back as new props. The inputs follow the
 * keys of args, not those of story.controls, so an argument without an initial value gets no
 * input.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {ClearButton} from '../components/buttons/plainButtons';
import Text from '../components/display/Text';
import {Select, SelectText} from '../components/inputs';
import {ArgumentControl} from './ArgumentControl';
import {backgrounds} from './backgrounds';
import type {Arguments, Story} from './story';

type StoryOptionsProps = {
  story: Story;
  args: Arguments;
  /**
   * Receives the complete arguments, not just the change: editing title in {title: 'a', disabled:
   * false} passes a new object with both keys, so the caller can simply replace the old one.
   */
  onChangeArgs: (args: Arguments) => void;
  /**
   * Matched by colour against the backgrounds list; a colour that isn't in it leaves the picker
   * without a value.
   */
  background: string;
  onChangeBackground: (color: string) => void;
  /**
   * Finished lines, shown in the order given.
   */
  actions: string[];
  onClearActions: () => void;
};

/** The arguments of a story, what stands behind it, and what it has reported. */
export const StoryOptions = ({
  story,
  args,
  onChangeArgs,
  background,
  onChangeBackground,
  actions,
  onClearActions,
}: StoryOptionsProps) => (
  <ScrollView contentContainerStyle={styles.list}>
    <Text heading={4}>Arguments</Text>
    {Object.entries(args).map(([name, value]) => (
      <ArgumentControl
        key={name}
        name={name}
        value={value}
        control={story.controls?.[name]}
        onChange={newValue => onChangeArgs({...args, [name]: newValue})}
      />
    ))}
    {Object.keys(args).length === 0 && <Text>This story has none.</Text>}
    <Select
      label="Background"
      data={backgrounds}
      value={backgrounds.find(({color}) => color === background)}
      keyExtractor={({name}) => name}
      nameExtractor={({name}) => name}
      renderItem={({name}, isSelected) => <SelectText isSelected={isSelected}>{name}</SelectText>}
      onChange={({color}) => onChangeBackground(color)}
      isErrorMessageAvailable={false}
    />
    <View style={styles.actionsTitle}>
      <Text heading={4}>Actions</Text>
      <ClearButton title="Clear" onPress={onClearActions} />
    </View>
    {actions.map((action, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: equal lines may follow each other
      <Text key={index}>{action}</Text>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  list: {gap: 16, padding: 16},
  actionsTitle: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
});
