import {useRef} from 'react';
import {useSignalr} from '@/core/hub/useSignalr';
import {warn} from '@/core/logging/log';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppStore} from '@/core/store/hooks';
import {type CameraStep, steerCamera, switchFlash, zoomIn, zoomOut} from './steerCamera';

/** The presenter zooms and lights with this phone's camera. Each step goes on from where the last one led. */
export const CameraRequests = () => {
  const store = useAppStore();
  const lastStep = useRef(Promise.resolve());

  const take = (contentId: number, userId: number, step: CameraStep) => {
    const state = store.getState();
    if (
      userId === currentUserIdSelector(state) &&
      contentId === contentSelector(state)?.contentId
    ) {
      lastStep.current = lastStep.current
        .then(() => steerCamera(store, step))
        .catch(error => warn(`The camera refuses a step: ${error}`));
    }
  };
  useSignalr('onImageIncreased', (contentId, userId) => take(contentId, userId, zoomIn), [store]);
  useSignalr('onImageDecreased', (contentId, userId) => take(contentId, userId, zoomOut), [store]);
  useSignalr(
    'onFlashTurnedOn',
    (contentId, userId, flash) => take(contentId, userId, switchFlash(flash)),
    [store],
  );
  return null;
};
