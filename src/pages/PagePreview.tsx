import {memo} from 'react';
import {type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {getAbsoluteFilePath} from '@/core/files/storedPaths';
import {ContentType} from '@/core/records/mediaTypes';
import type {ContentPage, FakePage, PageTypeIcon} from '@/core/records/page';
import {getPageTypeIcon} from '@/core/records/pageMapper';
import {appInfo} from '@/platform/appInfo';
import {ImageElement} from '@/platform/image';
import Icon from '@/ui/components/display/Icon';
import {usePicture} from '@/ui/hooks/usePicture';

type PagePreviewProps = {
  page?: Pick<ContentPage, 'isFakePage' | 'pageTypeIcon' | 'thumbnailUrl'> | FakePage | null;
  /** The picture's box. */
  imageStyle?: StyleProp<ImageStyle>;
  /** Added to the layer that tells the page's kind. */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** "cover" when left out. */
  fit?: 'cover' | 'contain';
  iconSize?: number;
};

/** Films and documents have no picture before the service has made one. */
const getWaitingIcon = ({contentType}: FakePage): PageTypeIcon | null =>
  contentType === ContentType.Pdf
    ? {type: 'material-community', name: 'file-pdf-box'}
    : getPageTypeIcon(contentType);

/**
 * A page that still waits for its upload shows its own file. An iPhone reads all of a film for nothing, and draws a
 * plan as large as its paper, 300 MB and more: a few would end the app. So there only photos show.
 */
const getWaitingPicture = (page: FakePage) =>
  appInfo.system === 'ios' && getWaitingIcon(page) ? null : getAbsoluteFilePath(page.thumbnailUrl);

/** A page in small, with a sign over it when it is more than a picture. */
export const PagePreview = memo(
  ({page, imageStyle, style, containerStyle, fit, iconSize = 46}: PagePreviewProps) => {
    const icon = page?.isFakePage ? getWaitingIcon(page) : page?.pageTypeIcon;
    const address = page?.isFakePage ? getWaitingPicture(page) : page?.thumbnailUrl;
    const {key, onLoad} = usePicture(address);
    return (
      <View style={containerStyle}>
        {address ? (
          <ImageElement key={key} source={address} onLoad={onLoad} style={imageStyle} fit={fit} />
        ) : (
          <View style={imageStyle as StyleProp<ViewStyle>} />
        )}
        {icon && (
          <View style={[StyleSheet.absoluteFill, styles.layer, style]}>
            <Icon {...icon} size={iconSize} color="#fff" />
          </View>
        )}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  layer: {alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)'},
});
