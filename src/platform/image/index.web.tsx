import {useEffect, useRef, useState} from 'react';
import {Image} from 'react-native';
import {files} from '../files/index.web';
import type {ImageElementProps} from './types';

/** The browser keeps pictures from the network itself, but can't open a file by its path. */
const useDisplayAddress = (uri: string, onError?: () => void) => {
  const isFile = uri.startsWith('file:');
  const [address, setAddress] = useState<{uri: string; shown: string}>();
  const latestOnError = useRef(onError);
  latestOnError.current = onError;
  useEffect(() => {
    let isCurrent = true;
    if (isFile) {
      files.displayAddress(uri).then(
        shown => isCurrent && setAddress({uri, shown}),
        () => isCurrent && latestOnError.current?.(),
      );
    }
    return () => {
      isCurrent = false;
    };
  }, [uri, isFile]);
  if (!isFile) {
    return uri;
  }
  return address?.uri === uri ? address.shown : undefined;
};

export const ImageElement = ({
  uri,
  style,
  fit = 'cover',
  label,
  onLoad,
  onError,
}: ImageElementProps) => {
  const address = useDisplayAddress(uri, onError);
  return (
    <Image
      source={address ? {uri: address} : undefined}
      style={style}
      resizeMode={fit}
      accessibilityLabel={label}
      aria-hidden={!label}
      onLoad={onLoad}
      onError={onError}
    />
  );
};
