import {memo} from 'react';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {palette} from '@/ui/theme/palette';
import {CleanIconButton} from '../buttons/plainButtons';

export const HeaderSettingsControl = memo(() => (
  <CleanIconButton
    icon={{name: 'settings-sharp', type: 'ionicon', size: 25, color: palette.inactive}}
    onPress={() => navigateToRoute(routes.AppSettings)}
    accessibilityLabel="Settings"
  />
));
