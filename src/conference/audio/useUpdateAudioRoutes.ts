import {useCallback, useRef} from 'react';
import {setAudioRoutes} from '@/core/actions/conferenceActions';
import {audioRoutesSelector} from '@/core/selectors/conferenceSelectors';
import {contentCallUUIDSelector} from '@/core/selectors/sessionSelectors';
import {useAppStore} from '@/core/store/hooks';
import {appInfo} from '@/platform/appInfo';
import {audioRoutes} from '@/platform/calls';
import {followAndroid, followIphone, hasFallenToEar} from './audioRoutes';

/** Before the call begins there is no sound to send: the choice waits in the state. */
export const selectAudioRoute = async (name: string, callId: string) => {
  if (callId) {
    await audioRoutes.use(name);
  }
};

/** Brings the kept list in line with the phone. `output` is where an Android phone says that the sound goes. */
export const useUpdateAudioRoutes = () => {
  const store = useAppStore();
  const lastOutput = useRef<string>(undefined);

  const updateAudioRoutes = useCallback(
    async (output?: string, reason?: number) => {
      const fresh = await audioRoutes.list();
      const state = store.getState();
      const stored = audioRoutesSelector(state);
      if (stored.length === 0) {
        return; // The session has closed meanwhile.
      }
      const change = {stored, fresh, reason};
      const hasFallen = hasFallenToEar(change, output, lastOutput.current);
      if (!hasFallen) {
        lastOutput.current = output;
      }
      const {routes, sendTo} =
        appInfo.system === 'ios' ? followIphone(change) : followAndroid(change, hasFallen);
      if (routes) {
        store.dispatch(setAudioRoutes(routes));
      }
      if (sendTo) {
        await selectAudioRoute(sendTo, contentCallUUIDSelector(state));
      }
    },
    [store],
  );
  return {updateAudioRoutes};
};
