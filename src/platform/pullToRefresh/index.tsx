import {RefreshControl} from 'react-native';
import type {PullToRefreshProps} from './types';

export const PullToRefresh = ({isRefreshing, onRefresh, children}: PullToRefreshProps) =>
  children(<RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />);
