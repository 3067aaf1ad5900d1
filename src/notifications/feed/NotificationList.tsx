import type {ComponentProps} from 'react';
import {communityIcon} from '@/ui/components/display/Icon';
import {RowList} from '@/ui/components/layout/RowList';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';
import {useToggle} from '@/ui/hooks/useToggle';
import type {RemoveFromFeed} from '../externalNotificationsActions';
import type {ExternalNotification} from '../records/externalNotification';
import {NotificationItem} from '../rows/NotificationItem';
import {getNotificationRow} from '../rows/notificationRows';
import {useNotificationActions} from '../rows/useNotificationActions';

type NotificationListProps = Omit<
  ComponentProps<typeof RowList<ExternalNotification>>,
  'data' | 'renderItem' | 'keyExtractor'
> & {
  notifications: ExternalNotification[];
  isMainPageNotification: boolean;
  onRemove: RemoveFromFeed;
};

const getKey = ({notificationId, updatedOn}: ExternalNotification) =>
  `${notificationId}-${updatedOn}`;

/**
 * The rows of both feeds. One menu serves them all: news may move the rows while it is open, and it
 * must go on speaking of the same notification.
 */
export const NotificationList = ({
  notifications,
  isMainPageNotification,
  onRemove,
  ...list
}: NotificationListProps) => {
  const onAct = useNotificationActions(onRemove);
  const [isMenuVisible, openMenu, closeMenu, chosen] = useToggle<ExternalNotification>();
  return (
    <>
      <RowList
        {...list}
        data={notifications}
        keyExtractor={getKey}
        renderItem={({item}) => (
          // The list uses its rows again. A press that began on one mustn't end on another that has
          // taken its place meanwhile.
          <NotificationItem
            key={item.notificationId}
            notification={item}
            isMainPageNotification={isMainPageNotification}
            onAct={onAct}
            onOpenActionSheet={openMenu}
          />
        )}
      />
      <ActionSheetModal
        sheetHeaderTitle={chosen?.description ?? undefined}
        isVisible={isMenuVisible}
        closeActionSheetModal={closeMenu}
      >
        {chosen &&
          getNotificationRow(chosen).menu?.map(({title, iconName, action}) => (
            <ActionSheetModalItem
              key={title}
              title={title}
              icon={communityIcon(iconName)}
              onPress={() => onAct(action)}
            />
          ))}
      </ActionSheetModal>
    </>
  );
};
