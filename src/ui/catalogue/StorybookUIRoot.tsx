/*
 * Holds the state of the catalogue: open tab, chosen story, its current arguments, background and
 * action log. Choosing a story resets arguments and log and opens the preview; the options tab
 * edits the same arguments, which the preview passes to the story's render. Only the open tab is
 * mounted, so state inside a rendered story is lost on leaving the preview, while the state kept
 * here survives.
 */
import {useCallback, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import {backgrounds} from './backgrounds';
import {StoryList} from './StoryList';
import {StoryOptions} from './StoryOptions';
import {groups} from './stories';
import type {Arguments, Story} from './story';
import {TabButton} from './TabButton';
import {withBackground} from './withBackground';
import {withCentering} from './withCentering';

/**
 * The const assertion keeps the names literal, which makes Tab a union of these three instead of
 * string.
 */
const tabs = [
  {name: 'Stories', icon: 'view-list'},
  {name: 'Preview', icon: 'eye-outline'},
  {name: 'Options', icon: 'tune'},
] as const;
type Tab = (typeof tabs)[number]['name'];

/** Shows the shared controls one by one, with arguments to try them out. */
export const StorybookUIRoot = () => {
  const {top, bottom} = useInsets();
  const [tab, setTab] = useState<Tab>('Stories');
  const [story, setStory] = useState<Story>(groups[0].stories[0]);
  // Starts empty, which fits the initial story as long as that one declares no arguments.
  const [args, setArgs] = useState<Arguments>({});
  const [background, setBackground] = useState(backgrounds[0].color);
  const [actions, setActions] = useState<string[]>([]);

  const select = (newStory: Story) => {
    setStory(newStory);
    // Edits replace this object and don't change it, so choosing the story again brings its
    // defaults back.
    setArgs(newStory.args ?? {});
    setActions([]);
    setTab('Preview');
  };

  // Details are added as JSON, so log('Pressed', 'Map') yields the line Pressed: "Map", quotes
  // included. The newest line goes first.
  const log = useCallback((name: string, detail?: unknown) => {
    const line = detail === undefined ? name : `${name}: ${JSON.stringify(detail)}`;
    setActions(lines => [line, ...lines]);
  }, []);

  return (
    <View style={[styles.page, {paddingTop: top, paddingBottom: bottom}]}>
      <View style={styles.content}>
        {tab === 'Stories' && <StoryList groups={groups} selected={story} onSelect={select} />}
        {tab === 'Preview' && withBackground(withCentering(story.render(args, log)), background)}
        {tab === 'Options' && (
          <StoryOptions
            story={story}
            args={args}
            onChangeArgs={setArgs}
            background={background}
            onChangeBackground={setBackground}
            actions={actions}
            onClearActions={() => setActions([])}
          />
        )}
      </View>
      <View style={styles.tabs} role="tablist">
        {tabs.map(({name, icon}) => (
          <TabButton
            key={name}
            name={name}
            icon={icon}
            isSelected={name === tab}
            onPress={() => setTab(name)}
          />
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: palette.surface},
  content: {flex: 1},
  tabs: {flexDirection: 'row', borderTopWidth: 1, borderTopColor: palette.line},
});
