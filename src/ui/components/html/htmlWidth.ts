import {useWindowDimensions} from 'react-native';

export const MAX_WIDTH = 750;
export const PADDING = 20;

/** The room that a document has for its content. */
export const useHtmlWidth = () => Math.min(useWindowDimensions().width, MAX_WIDTH) - 2 * PADDING;
