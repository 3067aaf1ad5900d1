import type {ReactNode} from 'react';
import {type ImageStyle, type StyleProp, StyleSheet} from 'react-native';
import {FolderNames} from '@/core/files/folders';
import CachedImage from './CachedImage';

type TenantBannerProps = {
  url?: string | null;
  style?: StyleProp<ImageStyle>;
  placeholder?: ReactNode;
};

/** The tenant's own picture, whole. It belongs to the screens that wait and to the side bar. */
const TenantBanner = ({url, style, placeholder}: TenantBannerProps) => (
  <CachedImage
    imageUrl={url}
    folderName={FolderNames.Banner}
    style={[styles.picture, style]}
    placeholder={placeholder}
  />
);

const styles = StyleSheet.create({
  picture: {width: '100%', height: '100%'},
});

export default TenantBanner;
