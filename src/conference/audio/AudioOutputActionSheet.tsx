import type {AudioRoute} from '@/core/records/call';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';

/** What iPhones call their own microphone, by which they name the way to the ear. */
const IPHONE = 'iPhone Microphone';

type AudioOutputActionSheetProps = {
  isVisible: boolean;
  audioRoutes: AudioRoute[];
  onSelectAudioRoute: (name: string) => void;
  closeAudioOutputActionSheet: () => void;
};

export const AudioOutputActionSheet = ({
  isVisible,
  audioRoutes,
  onSelectAudioRoute,
  closeAudioOutputActionSheet,
}: AudioOutputActionSheetProps) => (
  <ActionSheetModal
    sheetHeaderTitle="Select audio ouput"
    isVisible={isVisible}
    closeActionSheetModal={closeAudioOutputActionSheet}
  >
    {audioRoutes.map(({name, selected}) => (
      <ActionSheetModalItem
        key={name}
        title={name === IPHONE ? 'iPhone' : name}
        isChosen={selected}
        onPress={() => onSelectAudioRoute(name)}
      />
    ))}
  </ActionSheetModal>
);
