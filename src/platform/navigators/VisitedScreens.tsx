import type {NavigationState} from '@react-navigation/native';
import {type ReactElement, useState} from 'react';
import {ScreenLayer} from './ScreenLayer';

type VisitedScreensProps = {
  state: NavigationState;
  descriptors: Record<string, {render(): ReactElement}>;
};

/** Screens side by side. Each is made when it is first shown, and then kept. */
export const VisitedScreens = ({state, descriptors}: VisitedScreensProps) => {
  const inFront = state.routes[state.index].key;
  const [visited, setVisited] = useState([inFront]);
  if (!visited.includes(inFront)) {
    setVisited([...visited, inFront]);
  }
  return state.routes
    .filter(({key}) => visited.includes(key))
    .map(({key}) => (
      <ScreenLayer key={key} isInFront={key === inFront}>
        {descriptors[key].render()}
      </ScreenLayer>
    ));
};
