/** With these the first screen is drawn at once, not after a look at the window. */
export {initialWindowMetrics} from 'react-native-safe-area-context';
