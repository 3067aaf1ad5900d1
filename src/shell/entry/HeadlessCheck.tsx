import {useEffect, useState} from 'react';
import {AppState} from 'react-native';
import {App} from './App';

const isInFront = () => AppState.currentState !== 'background';

/**
 * The phone also starts the app unseen, to deliver a message: then there is nothing to draw, and
 * nobody is signed in until somebody looks.
 */
export const HeadlessCheck = ({isHeadless, rootTag}: {isHeadless?: boolean; rootTag?: number}) => {
  const [isSeen, setIsSeen] = useState(isInFront);
  useEffect(() => {
    if (isSeen) {
      return undefined;
    }
    const look = () => isInFront() && setIsSeen(true);
    const subscription = AppState.addEventListener('change', look);
    look();
    return () => subscription.remove();
  }, [isSeen]);
  return isHeadless || !isSeen ? null : <App rootTag={rootTag} />;
};
