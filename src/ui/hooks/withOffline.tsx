import {type ComponentType, memo} from 'react';
import {useOffline} from './useOffline';

export type InjectedWithOfflineProps = ReturnType<typeof useOffline>;

/** `useOffline` for screens written as classes. */
export const withOffline = <Props extends InjectedWithOfflineProps>(
  Screen: ComponentType<Props>,
) => {
  // The hook's values are spread last, so they win over props of the same name. `memo` doesn't
  // hold back redraws that the hook itself causes.
  const WithOffline = (props: Omit<Props, keyof InjectedWithOfflineProps>) => (
    <Screen {...(props as Props)} {...useOffline()} />
  );
  return memo(WithOffline);
};
