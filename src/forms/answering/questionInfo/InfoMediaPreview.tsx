import {StyleSheet, View} from 'react-native';
import type {FormControlInfo} from '@/core/records/form';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import {useOffline} from '@/ui/hooks/useOffline';
import {BackupImage} from '../offlineMedia/BackupImage';

type InfoMediaPreviewProps = {
  info: FormControlInfo;
  isVideo: boolean;
  onOpenModal: () => void;
  onCacheImageChecked: (address: string) => void;
};

/** The picture or film of a question in small. Films are not on the phone: they need a network. */
export const InfoMediaPreview = ({
  info,
  isVideo,
  onOpenModal,
  onCacheImageChecked,
}: InfoMediaPreviewProps) => {
  const {isOfflineMode, skipInOffline} = useOffline();
  if (!info.contentUrl) {
    return null;
  }
  const picture = isVideo ? info.thumbnailUrl : info.contentUrl;
  return (
    <Touchable
      accessibilityLabel={isVideo ? 'Play the film' : 'Open the picture'}
      onPress={() => (isVideo ? skipInOffline(onOpenModal) : onOpenModal())}
      style={[styles.box, (isOfflineMode || !picture) && styles.grey]}
    >
      <BackupImage uri={picture} style={styles.picture} onCacheImageChecked={onCacheImageChecked} />
      {isVideo && (
        <View style={styles.play}>
          <Icon name="play-arrow" size={100} color="#444" />
        </View>
      )}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  box: {width: '100%', height: 300},
  grey: {backgroundColor: 'rgba(0, 0, 0, 0.1)'},
  picture: {width: '100%', height: '100%'},
  play: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
});
