import type {ReactElement} from 'react';
import type {RefreshControlProps} from 'react-native';

export type PullToRefreshProps = {
  isRefreshing: boolean;
  onRefresh: () => void;
  /** Draws the list. It hands the given control on as `refreshControl`. */
  children: (refreshControl?: ReactElement<RefreshControlProps>) => ReactElement;
};
