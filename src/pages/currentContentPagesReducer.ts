import {combineReducers} from '@reduxjs/toolkit';
import {pagesReducer} from './list/pagesReducer';
import {mediaTrashBinReducer} from './trash/mediaTrashBinReducer';
import {selectedPageReducer} from './viewer/selectedPageReducer';

/** The pages of the open session, or of the one that was open last. */
export const currentContentPagesReducer = combineReducers({
  mediaTrashBin: mediaTrashBinReducer,
  pages: pagesReducer,
  selectedPage: selectedPageReducer,
});
