/*
 * Draws the settings header with a way back and its offline indicator disabled.
 */
import {goBack} from '@/core/navigation/navigationService';
import HeaderComponent from '@/ui/components/headers';

export const AppSettingsHeader = () => (
  <HeaderComponent title="Settings" goBack={goBack} disableOfflineIndicator />
);
