/*
 * Shows a single and a multiple select with the same arguments and texts. Each story keeps its
 * selection in its own state, and a change both updates that state and is logged. The withPreview
 * argument chooses between a custom preview and the select's own field.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {MultipleSelect, Select, SelectCheckBox, SelectText} from '../../components/inputs';
import {type LogAction, type StoryGroup, story} from '../story';

const args = {withPreview: true, data: ['first', 'second', 'third'], isDisabled: false};

type SelectStoryProps = typeof args & {log: LogAction};

/**
 * The items are plain strings, so String serves as key and as name; equal items would therefore
 * share a key.
 */
const texts = {
  headerTitle: 'Title',
  placeholder: 'Placeholder',
  keyExtractor: String,
  nameExtractor: String,
};

/**
 * Takes withPreview and log out, so that only data and isDisabled are spread into the select.
 */
const SelectStory = ({withPreview, log, ...props}: SelectStoryProps) => {
  const [value, setValue] = useState('first');
  return (
    <View style={!withPreview && styles.field}>
      <Select
        {...texts}
        {...props}
        value={value}
        renderItem={(item, isSelected) => <SelectText isSelected={isSelected}>{item}</SelectText>}
        renderControlPreview={
          withPreview ? name => <SelectText isSelected>{name}</SelectText> : undefined
        }
        onChange={item => {
          setValue(item);
          log('Changed', item);
        }}
      />
    </View>
  );
};

/**
 * Works like SelectStory but holds a list, which each change replaces as a whole.
 */
const MultipleSelectStory = ({withPreview, log, ...props}: SelectStoryProps) => {
  const [values, setValues] = useState(['first']);
  return (
    <View style={!withPreview && styles.field}>
      <MultipleSelect
        {...texts}
        {...props}
        values={values}
        renderItem={(item, isSelected) => (
          <SelectCheckBox isSelected={isSelected}>{item}</SelectCheckBox>
        )}
        renderControlPreview={
          withPreview ? names => <SelectText isSelected>{names}</SelectText> : undefined
        }
        onChange={items => {
          setValues(items);
          log('Changed', items);
        }}
      />
    </View>
  );
};

export const selectStories: StoryGroup = {
  title: 'Selects',
  stories: [
    story({name: 'SelectStory', args, render: (own, log) => <SelectStory {...own} log={log} />}),
    story({
      name: 'MultipleSelectStory',
      args,
      render: (own, log) => <MultipleSelectStory {...own} log={log} />,
    }),
  ],
};

/**
 * Used only without the preview: 280 wide, or 90% of the parent where that is less.
 */
const styles = StyleSheet.create({field: {width: 280, maxWidth: '90%'}});
