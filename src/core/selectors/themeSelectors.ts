/*
 * Hands out the theme slice itself, without a copy or a default.
 */
import type {RootState} from '@/core/store/rootReducer';

export const themeSelector = (state: RootState) => state.theme;
