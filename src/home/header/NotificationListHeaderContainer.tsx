import {memo} from 'react';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {NotificationListHeader} from './NotificationListHeader';
import {useMedicalHelp} from './useMedicalHelp';

type NotificationListHeaderContainerProps = {
  refreshHeaderControl: boolean;
  openFilterModal: () => void;
};

export const NotificationListHeaderContainer = memo(
  (props: NotificationListHeaderContainerProps) => {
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
        isAlertOwnerAvailable={
          settings.isAlertOwnerAvailable && edition?.isMedicalHelpButtonVisible
        }
        isFilterAvailable={edition?.isNotificationsFilterVisible}
      />
    );
  },
);
