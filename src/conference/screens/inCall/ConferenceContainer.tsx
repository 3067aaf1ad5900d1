import {useEffect} from 'react';
import {jitsiConnect, jitsiDisconnect} from '@/core/actions/conferenceActions';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppStore} from '@/core/store/hooks';
import type {RootState} from '@/core/store/rootReducer';

/** Sessions of some tenants have a bridge of their own, unless a developer has chosen one. */
const getVideobridgeDomain = (state: RootState) =>
  !getGlobalConfig()?.isVideobridgeSetManually && tenantSettingsSelector(state).isTenantVideobridge
    ? contentSelector(state)?.videobridgeUrl || null
    : null;

/** Connects to the video bridge for as long as it is mounted. */
export const ConferenceContainer = () => {
  const {getState, dispatch} = useAppStore();
  useEffect(() => {
    dispatch(
      jitsiConnect({
        domain: getVideobridgeDomain(getState()),
        isVideobridgeTokenDisabled: Boolean(getGlobalConfig()?.isVideobridgeTokenDisabled),
      }),
    );
    return () => {
      dispatch(jitsiDisconnect());
    };
  }, [getState, dispatch]);
  return null;
};
