import {Platform} from 'react-native';

/**
 * Phones move things apart from the code's own thread, so that they run smoothly while it works.
 * A value that was once moved that way must always be.
 */
export const hasNativeDriver = Platform.OS !== 'web';
