import {memo, type ReactNode, useEffect, useState} from 'react';
import type {ImageStyle, StyleProp} from 'react-native';
import {
  generateCacheFilePath,
  getFileNameFromUrl,
  saveImage,
  TEMPORARY_FILE_EXTENSION,
} from '@/core/files/pictureCache';
import {isSecureAddress} from '@/core/isSecureAddress';
import {files} from '@/platform/files';
import {ImageElement} from '@/platform/image';
import {usePicture} from '@/ui/hooks/usePicture';

type CachedImageProps = {
  imageUrl?: string | null;
  /** In the phone's cache. It holds one picture: each source has a folder of its own. */
  folderName: string;
  style?: StyleProp<ImageStyle>;
  /** Whether the picture shows whole, or fills its place. */
  fit?: 'contain' | 'cover';
  /** Stands in the picture's place until there is one. */
  placeholder?: ReactNode;
};

/** Downloads the picture unless it is there already, and gives the address of its file. */
const fetchPicture = async (imageUrl: string, folderName: string): Promise<string> => {
  const fileName = getFileNameFromUrl(imageUrl);
  const path = generateCacheFilePath(folderName, fileName);
  if (!(await files.exists(path))) {
    const temporary = `.${TEMPORARY_FILE_EXTENSION}`;
    await saveImage(folderName, imageUrl, fileName + temporary, path + temporary, path);
  }
  return files.displayAddress(path);
};

type PictureProps = CachedImageProps & {onLoad: () => void};

const Picture = ({
  imageUrl,
  folderName,
  style,
  fit = 'contain',
  placeholder,
  onLoad,
}: PictureProps) => {
  const [uri, setUri] = useState<string>();

  useEffect(() => {
    let isCurrent = true;
    const show = (address: string) => isCurrent && setUri(address);
    if (isSecureAddress(imageUrl)) {
      fetchPicture(imageUrl, folderName).then(show, error => {
        console.warn('A picture is shown from its remote address', error);
        show(imageUrl);
      });
    }
    return () => {
      isCurrent = false;
    };
  }, [imageUrl, folderName]);

  return uri ? (
    <ImageElement
      key={uri}
      source={uri}
      style={style}
      fit={fit}
      onLoad={onLoad}
      // A file that can't be read is no reason to show nothing.
      onError={() => setUri(uri === imageUrl ? undefined : (imageUrl ?? undefined))}
    />
  ) : (
    placeholder
  );
};

/** A picture that rarely changes: once loaded it shows at once, also without a network. */
const CachedImage = memo((props: CachedImageProps) => {
  const {key, onLoad} = usePicture(props.imageUrl);
  return <Picture key={key} {...props} onLoad={onLoad} />;
});

export default CachedImage;
