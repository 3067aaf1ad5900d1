import {type Ref, useEffect, useImperativeHandle} from 'react';
import {setAudioRoute, setAudioRoutes} from '@/core/actions/conferenceActions';
import {audioRoutesSelector} from '@/core/selectors/conferenceSelectors';
import {contentCallUUIDSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {audioRoutes} from '@/platform/calls';
import {useToggle} from '@/ui/hooks/useToggle';
import {AudioOutputActionSheet} from './AudioOutputActionSheet';
import {getFirstRouteName, selectOnly} from './audioRoutes';
import {selectAudioRoute, useUpdateAudioRoutes} from './useUpdateAudioRoutes';

export type AudioOutputActionSheetHandle = {openAudioOutputActionSheet: () => void};

type AudioOutputActionSheetContainerProps = {
  ref: Ref<AudioOutputActionSheetHandle>;
  isChangeAudioOutputAvailable: boolean;
};

/** Where the sound of the call goes, for the user to choose. */
export const AudioOutputActionSheetContainer = ({
  ref,
  isChangeAudioOutputAvailable,
}: AudioOutputActionSheetContainerProps) => {
  const dispatch = useAppDispatch();
  const routes = useAppSelector(audioRoutesSelector);
  const callId = useAppSelector(contentCallUUIDSelector);
  const {updateAudioRoutes} = useUpdateAudioRoutes();
  const [isVisible, open, close] = useToggle();

  const isFirstLook = isChangeAudioOutputAvailable && routes.length === 0;
  useEffect(() => {
    if (!isFirstLook) {
      return undefined;
    }
    let isHere = true;
    audioRoutes.list().then(fresh => {
      if (isHere) {
        dispatch(setAudioRoutes(selectOnly(fresh, getFirstRouteName(fresh))));
      }
    });
    return () => {
      isHere = false;
    };
  }, [isFirstLook, dispatch]);

  useImperativeHandle(ref, () => ({
    openAudioOutputActionSheet: () => {
      open();
      updateAudioRoutes();
    },
  }));

  const onSelectAudioRoute = (name: string) => {
    dispatch(setAudioRoute(name));
    selectAudioRoute(name, callId);
  };

  return (
    <AudioOutputActionSheet
      isVisible={isVisible}
      audioRoutes={routes}
      onSelectAudioRoute={onSelectAudioRoute}
      closeAudioOutputActionSheet={close}
    />
  );
};
