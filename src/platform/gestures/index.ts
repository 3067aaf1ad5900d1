// The library wants to be there before any screen is.
import 'react-native-gesture-handler';

export const installGestures = () => undefined;
