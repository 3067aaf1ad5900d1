import {useEffect, useState} from 'react';
import {type ImageStyle, type StyleProp, View, type ViewStyle} from 'react-native';
import {files} from '@/platform/files';
import {ImageElement} from '@/platform/image';
import {useLatest} from '@/ui/hooks/useLatest';
import {usePicture} from '@/ui/hooks/usePicture';
import {getCopyPath} from './BackupMediaService';

type BackupImageProps = {
  uri?: string | null;
  style?: StyleProp<ImageStyle>;
  /** Tells what is shown: the phone's copy if there is one, else the address itself. */
  onCacheImageChecked?: (address: string) => void;
};

const findSource = async (uri: string) => {
  const copyPath = getCopyPath(uri);
  return (await files.exists(copyPath)) ? copyPath : uri;
};

/** A picture that shows without a network too, once it was copied. */
export const BackupImage = ({uri, style, onCacheImageChecked}: BackupImageProps) => {
  const [source, setSource] = useState<string>();
  const {key, onLoad} = usePicture(source);
  const latestOnChecked = useLatest(onCacheImageChecked);
  useEffect(() => {
    let isCurrent = true;
    if (uri) {
      const show = (address: string) => {
        if (isCurrent) {
          setSource(address);
          latestOnChecked.current?.(address);
        }
      };
      findSource(uri).then(show, () => show(uri));
    }
    return () => {
      isCurrent = false;
    };
  }, [uri, latestOnChecked]);
  return source && uri ? (
    <ImageElement key={key} source={source} onLoad={onLoad} fit="contain" style={style} />
  ) : (
    <View style={style as StyleProp<ViewStyle>} />
  );
};
