import {memo} from 'react';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import type {NotificationListHeaderProps} from '@/notifications/feed/MainPageNotificationList';
import {NotificationListHeader} from './NotificationListHeader';
import {useMedicalHelp} from './useMedicalHelp';

export const NotificationListHeaderContainer = memo((props: NotificationListHeaderProps) => {
  const settings = useAppSelector(tenantSettingsSelector);
  const edition = getGlobalConfig();
  return (
    <NotificationListHeader
      {...props}
      {...useMedicalHelp()}
      isChatEnabled={settings.isChatEnabled}
      isCalendarEnabled={settings.isCalendarEnabled}
      isTrainingMaterialsEnabled={settings.isTrainingMaterialsEnabled}
      trainingMaterialsTitle={settings.trainingMaterialsTitle}
      isAlertOwnerAvailable={settings.isAlertOwnerAvailable && edition?.isMedicalHelpButtonVisible}
      isFilterAvailable={edition?.isNotificationsFilterVisible}
    />
  );
});
