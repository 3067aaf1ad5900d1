import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';
import {navigateToRoute, type RouteParams} from '@/core/navigation/navigationService';
import type {RouteName} from '@/core/navigation/routes';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {onBackPress} from '@/platform/backButton';

/** When the back button leads to the given route; at other times it works as everywhere. */
export const AndroidBackMode = {
  InCall: 'InCall',
  OutCall: 'OutCall',
  Bouth: 'Bouth',
} as const;
export type AndroidBackMode = (typeof AndroidBackMode)[keyof typeof AndroidBackMode];

type Settings = {
  route: RouteName;
  params?: RouteParams;
  mode?: AndroidBackMode;
  /** Off: the phone's own way back is taken as well. */
  preventEventPromulgation?: boolean;
};

/** Leads the phone's back button to a fixed route while the screen is in front. */
export const useAndroidBackButton = ({
  route,
  params,
  mode = AndroidBackMode.Bouth,
  preventEventPromulgation = true,
}: Settings) => {
  const isInCall = useAppSelector(isStartedContentSelector);
  const isTakenOver =
    mode === AndroidBackMode.Bouth || (mode === AndroidBackMode.InCall) === Boolean(isInCall);

  useFocusEffect(
    useCallback(
      () =>
        onBackPress(() => {
          if (!isTakenOver) {
            return false;
          }
          navigateToRoute(route, params);
          return preventEventPromulgation;
        }),
      [isTakenOver, route, params, preventEventPromulgation],
    ),
  );
};
