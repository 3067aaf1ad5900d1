import {useNavigation} from '@react-navigation/native';
import {useEffect} from 'react';
import {useLatest} from './useLatest';

const backActions = ['GO_BACK', 'POP'];

/**
 * Keeps the back button and the back gesture from leaving the screen; `onBlocked` can do something
 * else instead. Code that navigates to another screen still leaves it.
 */
export const usePreventGoBack = (onBlocked?: () => void) => {
  const navigation = useNavigation();
  const latestOnBlocked = useLatest(onBlocked);
  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        if (backActions.includes(event.data.action.type)) {
          event.preventDefault();
          latestOnBlocked.current?.();
        }
      }),
    [navigation, latestOnBlocked],
  );
};
