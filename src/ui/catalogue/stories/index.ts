/*
 * Sets the order of the groups in the list. The first story of the first group is selected at the
 * start, so that group must not be empty.
 */
import {formStories} from '@/forms/widgets/stories';
import type {StoryGroup} from '../story';
import {avatarStories} from './avatarStories';
import {buttonStories} from './buttonStories';
import {infoStories} from './infoStories';
import {mediaPlayerStories} from './mediaPlayerStories';
import {otherStories} from './otherStories';
import {selectStories} from './selectStories';

export const groups: StoryGroup[] = [
  infoStories,
  avatarStories,
  buttonStories,
  selectStories,
  mediaPlayerStories,
  formStories,
  otherStories,
];
