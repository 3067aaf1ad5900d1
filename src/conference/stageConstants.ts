import {Easing} from 'react-native-reanimated';

// What the screens of a call share: header, stage and action bar lay themselves out around each other.

/** Above the phone's own bottom edge. */
export const ACTION_BAR_CONTENT_HEIGHT = 84;
/** Below the phone's own top edge. */
export const HEADER_CONTENT_HEIGHT = 62;
/** How header and action bar slide. */
export const TIMING_CONFIG = {duration: 500, easing: Easing.out(Easing.exp)};
