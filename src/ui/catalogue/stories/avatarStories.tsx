/*
 * Offers two avatar stories with the same arguments and controls, which differ only in whether a
 * picture source is given.
 */
import AvatarWithInitials, {type AvatarProps} from '../../components/display/AvatarWithInitials';
import {samples} from '../samples';
import {type StoryGroup, story} from '../story';

/**
 * The sizes are checked against the avatar's props yet stay literal, so the type of args can be
 * derived from them.
 */
const sizes = ['small', 'medium', 'large', 'xlarge'] as const satisfies AvatarProps['size'][];

const args: {isRounded: boolean; size: (typeof sizes)[number]; title: string} = {
  isRounded: true,
  size: 'medium',
  title: 'Title',
};

const avatar = {args, controls: {size: {select: [...sizes]}}};

export const avatarStories: StoryGroup = {
  title: 'Avatars',
  stories: [
    story({
      ...avatar,
      name: 'AvatarWithPicture',
      render: own => <AvatarWithInitials {...own} source={{uri: samples.picture}} />,
    }),
    story({
      ...avatar,
      name: 'AvatarWithoutPicture',
      render: own => <AvatarWithInitials {...own} />,
    }),
  ],
};
