/*
 * Renders each group as a heading followed by its stories in one scrolling list, and reports a
 * press through onSelect. The selected story is recognised by object identity, so the caller has
 * to pass the very object that the groups hold; an equal copy would highlight nothing.
 */
import {ScrollView, StyleSheet} from 'react-native';
import {useTheme} from '@/ui/theme/useTheme';
import Text from '../components/display/Text';
import {BaseListItem} from '../components/sheets/BaseListItem';
import type {Story, StoryGroup} from './story';

type StoryListProps = {groups: StoryGroup[]; selected: Story; onSelect: (story: Story) => void};

/**
 * Row keys join group title and story name, so a name may recur in another group but not within
 * its own.
 */
export const StoryList = ({groups, selected, onSelect}: StoryListProps) => {
  const {primary} = useTheme().colors;
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {groups.map(({title, stories}) => [
        <Text key={title} heading={4} style={styles.group}>
          {title}
        </Text>,
        ...stories.map(story => (
          <BaseListItem
            key={`${title}/${story.name}`}
            bottomDivider
            aria-selected={story === selected}
            onPress={() => onSelect(story)}
          >
            <BaseListItem.Title style={story === selected && {color: primary}}>
              {story.name}
            </BaseListItem.Title>
          </BaseListItem>
        )),
      ])}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  list: {paddingBottom: 24},
  group: {paddingTop: 24, paddingBottom: 8, paddingHorizontal: 16},
});
