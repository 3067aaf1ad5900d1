import {useState} from 'react';
import {ActivityIndicator, StyleSheet, useWindowDimensions, View} from 'react-native';
import {pageListSelector} from '@/core/selectors/pageSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {ImageElement} from '@/platform/image';
import {AnnotationsContainer} from '../../annotations/AnnotationsContainer';
import {drawingSelector} from '../../annotations/drawingSelectors';
import type {AssetProps} from '../assetViewers';
import {AssetNotice} from './AssetNotice';
import {fitToWindow} from './fitToWindow';
import {ZoomContainer} from './ZoomContainer';

/** A picture, or the white sheet of a drawing board, with what people draw on it. */
export const AssetImage = ({page, isAnnotationsVisible}: AssetProps) => {
  const {dataUrl, pageId} = page;
  const drawing = useAppSelector(drawingSelector);
  const size = fitToWindow(useWindowDimensions(), page);
  const [loading, setLoading] = useState<'loaded' | 'broken' | undefined>(
    dataUrl ? undefined : 'loaded',
  );
  // What the list has shown already is there at once.
  const preview = useAppSelector(state =>
    loading ? null : pageListSelector(state).find(one => one.pageId === pageId)?.thumbnailUrl,
  );
  if (loading === 'broken') {
    return <AssetNotice text="Can't load image." />;
  }
  return (
    <ZoomContainer {...size} isEnabled={!drawing}>
      <View style={[size, !dataUrl && styles.sheet]}>
        {preview && !page.isWaitingForUpload && (
          <ImageElement source={preview} fit="contain" style={styles.preview} />
        )}
        {dataUrl && (
          <ImageElement
            source={dataUrl}
            // The store signs its addresses anew each time: there the path alone names the file.
            cacheKey={dataUrl.replace(/\?(.*&)?sig=.*/s, '')}
            fit="contain"
            label={page.name || 'Picture'}
            isEnlargeable
            style={StyleSheet.absoluteFill}
            onLoad={() => setLoading('loaded')}
            onError={() => {
              console.warn(`The picture of page ${pageId} could not be loaded`);
              setLoading('broken');
            }}
          />
        )}
        {!page.isWaitingForUpload && (
          <AnnotationsContainer
            {...size}
            pageId={pageId}
            documentWidth={Number(page.width) || size.width}
            documentHeight={Number(page.height) || size.height}
            // What others draw while the picture comes must not be missed.
            isAnnotationsVisible={isAnnotationsVisible && loading === 'loaded'}
          />
        )}
        {!loading && (
          <ActivityIndicator
            size="large"
            color="#fff"
            accessibilityLabel="Loading"
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
    </ZoomContainer>
  );
};

const styles = StyleSheet.create({
  sheet: {backgroundColor: '#fff'},
  preview: {...StyleSheet.absoluteFill, opacity: 0.5},
});
