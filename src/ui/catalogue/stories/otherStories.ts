/*
 * Joins the stories of seven modules into one group in the order of the spreads. Their names must
 * differ across all modules, since StoryList builds row keys from them.
 */
import type {StoryGroup} from '../story';
import {actionSheetStories} from './actionSheetStories';
import {displayStories} from './displayStories';
import {fieldStories} from './fieldStories';
import {headerStories} from './headerStories';
import {sheetStories} from './sheetStories';
import {stateStories} from './stateStories';
import {textStories} from './textStories';

export const otherStories: StoryGroup = {
  title: 'Other',
  stories: [
    ...actionSheetStories,
    ...displayStories,
    ...fieldStories,
    ...headerStories,
    ...sheetStories,
    ...textStories,
    ...stateStories,
  ],
};
