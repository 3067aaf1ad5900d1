/*
 * Connects the stateless settings view to useConfigSettings: config flows down, while changes and
 * the reset go straight back to the hook's functions.
 */
import {useConfigSettings} from '@/auth/useConfigSettings';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {GeneralSettingsView} from './GeneralSettingsView';

const GeneralSettingsContainer = () => {
  const {config, update, reset} = useConfigSettings();
  return (
    <GeneralSettingsView
      config={config}
      onChange={update}
      onReset={reset}
      onNavigate={route => navigateToRoute(route)}
    />
  );
};

export default GeneralSettingsContainer;
