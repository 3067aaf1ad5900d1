/*
 * Edits the host of the videobridge, typed by hand or picked from the fixed VIDEO_BRIDGES rows. A
 * row only fills the field, so a pick still has to be saved.
 */
import {useEffect, useState} from 'react';
import {useConfigSettings} from '@/auth/useConfigSettings';
import {goBack} from '@/core/navigation/navigationService';
import {SettingRow} from '../SettingRow';
import {EndpointSettings} from './EndpointSettings';
import {VIDEO_BRIDGES} from './endpoints';

const VideobridgeSettingsContainer = () => {
  const {config, update} = useConfigSettings();
  const [webrtcDomain, setWebrtcDomain] = useState('');
  // A missing host becomes '', the same value that the "Get from config" row sets.
  useEffect(() => setWebrtcDomain(config.webrtcDomain ?? ''), [config]);

  const save = async () => {
    // Leaves only once update has reported success.
    if (await update({webrtcDomain})) {
      goBack();
    }
  };

  return (
    <EndpointSettings
      title="Videobridge settings"
      label="Videobridge"
      value={webrtcDomain}
      onChange={setWebrtcDomain}
      onSave={save}
    >
      {VIDEO_BRIDGES.map(({name, value}) => (
        <SettingRow key={name} title={name} value={value} onPress={() => setWebrtcDomain(value)} />
      ))}
    </EndpointSettings>
  );
};

export default VideobridgeSettingsContainer;
