import type {RootState} from '@/core/store/rootReducer';

/** The page in the viewer; null until it has come. */
export const selectedPageSelector = (state: RootState) =>
  state.currentContentPages.selectedPage.selectedPage;
