import {useEffect} from 'react';
import {audioRoutesSelector} from '@/core/selectors/conferenceSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {audioRoutes} from '@/platform/calls';
import {useUpdateAudioRoutes} from './useUpdateAudioRoutes';

/** Follows headsets that come and go, from the first look at where the sound goes on. */
export const AudioRoutesEvents = () => {
  const {updateAudioRoutes} = useUpdateAudioRoutes();
  const isKnown = useAppSelector(audioRoutesSelector).length > 0;
  useEffect(
    () => (isKnown ? audioRoutes.onChange(updateAudioRoutes) : undefined),
    [isKnown, updateAudioRoutes],
  );
  return null;
};
