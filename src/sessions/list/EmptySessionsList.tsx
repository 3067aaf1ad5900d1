import {StyleSheet} from 'react-native';
import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Spinner} from '@/ui/components/layout/Spinner';
import type {SessionsState} from '../state/sessionsReducer';

export type EmptySessionsListProps = {
  /** The tenant's word for sessions. */
  sessionsNavbarTitle: string;
  listStatus: SessionsState['sessionsListStatus'];
  onRefresh: () => void;
};

/** Says that there are no sessions only when that is known. */
export const EmptySessionsList = ({
  sessionsNavbarTitle,
  listStatus,
  onRefresh,
}: EmptySessionsListProps) => {
  switch (listStatus) {
    case 'known':
      return <EmptyListText text={`There are no ${sessionsNavbarTitle}`} />;
    case 'failed':
      return (
        <ErrorMessageWithRetry
          message={`Cannot load ${sessionsNavbarTitle}. Please try later.`}
          onRety={onRefresh}
        />
      );
    default:
      return <Spinner style={styles.spinner} />;
  }
};

const styles = StyleSheet.create({spinner: {padding: 40}});
