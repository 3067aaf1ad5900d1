/*
 * Lets a developer type or pick the API address and saves it to the configuration. The field
 * starts from the stored configuration, a picked row overwrites it, and saving leaves the screen
 * if the update succeeds.
 */
import {useEffect, useState} from 'react';
import {useConfigSettings} from '@/auth/useConfigSettings';
import {remoteConfigService} from '@/core/config/remoteConfigService';
import {goBack} from '@/core/navigation/navigationService';
import {useResource} from '@/ui/components/errors';
import {ApiSettingsListContainer} from './ApiSettingsListContainer';
import {EndpointSettings} from './EndpointSettings';
import type {ApiEndpoint} from './endpoints';

const loadEndpoints = (): Promise<ApiEndpoint[]> => remoteConfigService.getApiEndpoints();

const ApiSettingsContainer = () => {
  const {config, update} = useConfigSettings();
  const remoteList = useResource(loadEndpoints);
  const [apiHost, setApiHost] = useState('');
  // Stays with the picked row, also when the address is typed over afterwards.
  const [authUrl, setAuthUrl] = useState('');
  // Runs again whenever config becomes a different object, which replaces anything typed so far
  // with the stored address.
  useEffect(() => setApiHost(config.apiHost ?? ''), [config]);

  const select = (endpoint: ApiEndpoint) => {
    setApiHost(endpoint.apiPath);
    // A row without an authUrl clears the one from an earlier pick, so addresses of two servers
    // are not mixed.
    setAuthUrl(endpoint.authUrl ?? '');
  };

  const save = async () => {
    // Without a picked authUrl the key is left out altogether, instead of being sent as an empty
    // text.
    if (await update(authUrl ? {apiHost, authUrl} : {apiHost})) {
      goBack();
    }
  };

  return (
    <EndpointSettings
      title="Api settings"
      label="API"
      value={apiHost}
      onChange={setApiHost}
      onSave={save}
    >
      <ApiSettingsListContainer remoteList={remoteList} onSelect={select} />
    </EndpointSettings>
  );
};

export default ApiSettingsContainer;
