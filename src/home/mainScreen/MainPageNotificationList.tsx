import {useState} from 'react';
import {ScrollView} from 'react-native';
import {PullToRefresh} from '@/platform/pullToRefresh';
import {NotificationListHeaderContainer} from '../header/NotificationListHeaderContainer';

export const MainPageNotificationList = () => {
  const [is, set] = useState(false);
  return (
    <PullToRefresh isRefreshing={false} onRefresh={() => set(!is)}>
      {refreshControl => (
        <ScrollView refreshControl={refreshControl}>
          <NotificationListHeaderContainer refreshHeaderControl={is} openFilterModal={() => {}} />
        </ScrollView>
      )}
    </PullToRefresh>
  );
};
