/*
 * Shows three kinds of button with editable arguments, each of which logs its presses.
 */
import {communityIcon} from '@/ui/components/display/Icon';
import {OutlineButton, RaisedButton, RoundButton} from '../../components/buttons/plainButtons';
import {type StoryGroup, story} from '../story';

/**
 * Two stories share this object safely, because an edit in the options creates a new one.
 */
const labelled = {disabled: false, title: 'Button text'};

export const buttonStories: StoryGroup = {
  title: 'Buttons',
  stories: [
    story({
      name: 'Raised',
      args: labelled,
      render: (args, log) => <RaisedButton {...args} onPress={() => log('Pressed')} />,
    }),
    story({
      name: 'Outline',
      args: labelled,
      render: (args, log) => <OutlineButton {...args} onPress={() => log('Pressed')} />,
    }),
    story({
      name: 'Round',
      args: {disabled: false},
      // This button gets no title, so the accessibilityLabel is what gives a screen reader a name
      // for it.
      render: (args, log) => (
        <RoundButton
          {...args}
          icon={communityIcon('plus')}
          accessibilityLabel="Add"
          onPress={() => log('Pressed')}
        />
      ),
    }),
  ],
};
