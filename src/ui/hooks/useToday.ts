import {startOfDay} from 'date-fns/startOfDay';
import {useEffect, useState} from 'react';
import {AppState} from 'react-native';

const MINUTE = 60_000;

const getToday = () => startOfDay(new Date()).getTime();

/** When the current day began. The screen is drawn anew once another one has. */
export const useToday = () => {
  const [, drawOn] = useState(getToday);
  useEffect(() => {
    const look = () => drawOn(getToday());
    const timer = setInterval(look, MINUTE);
    // A phone that slept over midnight counted no minutes.
    const subscription = AppState.addEventListener('change', look);
    return () => {
      clearInterval(timer);
      subscription.remove();
    };
  }, []);
  return getToday();
};
