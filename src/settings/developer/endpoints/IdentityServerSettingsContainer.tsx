/*
 * Lets the user type an identity server address or pick one from a list loaded through
 * remoteConfigService. Both ways write the same authUrl state, and nothing reaches the settings
 * until save passes it to update.
 */
import {useEffect, useState} from 'react';
import {useConfigSettings} from '@/auth/useConfigSettings';
import {remoteConfigService} from '@/core/config/remoteConfigService';
import {goBack} from '@/core/navigation/navigationService';
import {useResource} from '@/ui/components/errors';
import {EndpointSettings} from './EndpointSettings';
import type {NamedEndpoint} from './endpoints';
import {IdentityServerEndpointListContainer} from './IdentityServerEndpointListContainer';

const loadEndpoints = (): Promise<NamedEndpoint[]> =>
  remoteConfigService.getIdentityServerEndpoints();

const IdentityServerSettingsContainer = () => {
  const {config, update} = useConfigSettings();
  const remoteList = useResource(loadEndpoints);
  const [authUrl, setAuthUrl] = useState('');
  // Runs again for each new config object, and the stored address then replaces the one in the
  // field.
  useEffect(() => setAuthUrl(config.authUrl ?? ''), [config]);

  const save = async () => {
    // The screen closes only after update resolves to a truthy result; otherwise it stays open.
    if (await update({authUrl})) {
      goBack();
    }
  };

  return (
    <EndpointSettings
      title="Identity server settings"
      label="Identity server"
      value={authUrl}
      onChange={setAuthUrl}
      onSave={save}
    >
      <IdentityServerEndpointListContainer remoteList={remoteList} onChange={setAuthUrl} />
    </EndpointSettings>
  );
};

export default IdentityServerSettingsContainer;
