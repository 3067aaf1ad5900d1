import {memo, type ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Spinner} from './Spinner';

type LoadingViewProps = {isLoading: boolean; children?: ReactNode};

/** While loading, the children don't exist: their own state starts over afterwards. */
export const LoadingView = memo(({isLoading, children}: LoadingViewProps) =>
  isLoading ? <Spinner style={styles.spinner} /> : children,
);

const styles = StyleSheet.create({spinner: {flex: 1}});
