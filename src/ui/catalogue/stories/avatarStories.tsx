import AvatarWithInitials from '../../components/display/AvatarWithInitials';
import {samples} from '../samples';
import {type StoryGroup, story} from '../story';

const avatar = {
  args: {isRounded: true, size: 'medium', title: 'Title'},
  controls: {size: {select: ['small', 'medium', 'large', 'xlarge']}},
};

export const avatarStories: StoryGroup = {
  title: 'Avatars',
  stories: [
    story({
      ...avatar,
      name: 'AvatarWithPicture',
      render: args => <AvatarWithInitials {...args} source={{uri: samples.picture}} />,
    }),
    story({
      ...avatar,
      name: 'AvatarWithoutPicture',
      render: args => <AvatarWithInitials {...args} />,
    }),
  ],
};
