import type {StoryGroup} from '../story';
import {actionSheetStories} from './actionSheetStories';
import {displayStories} from './displayStories';
import {fieldStories} from './fieldStories';
import {stateStories} from './stateStories';
import {textStories} from './textStories';

export const otherStories: StoryGroup = {
  title: 'Other',
  stories: [
    ...actionSheetStories,
    ...displayStories,
    ...fieldStories,
    ...textStories,
    ...stateStories,
  ],
};
