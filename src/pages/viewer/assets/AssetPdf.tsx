import {lazy, Suspense, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {untilItComes} from '@/core/navigation/lazyScreen';
import {files} from '@/platform/files';
import Text from '@/ui/components/display/Text';
import {Spinner} from '@/ui/components/layout/Spinner';
import {GET_PAGE_FAILED_MESAGE} from '../../pagesMessages';
import type {AssetProps} from '../assetViewers';
import {AssetNotice} from './AssetNotice';
import {BesideCloseButton} from './BesideCloseButton';
import {useLocalFile} from './useLocalFile';

const PdfView = lazy(untilItComes(() => import('@/platform/pdf')));

/** A document, opened at one of its pages. */
export const AssetPdf = ({page: {dataUrl, pdfIndex}}: AssetProps) => {
  const [isLoading, filePath, error, percent] = useLocalFile(dataUrl);
  const [isUnreadable, setIsUnreadable] = useState(false);
  if (!dataUrl || error || isUnreadable) {
    return <AssetNotice text={GET_PAGE_FAILED_MESAGE} />;
  }
  return (
    <BesideCloseButton color="#E1E5E9">
      {isLoading || !filePath ? (
        <View style={styles.loading}>
          <Spinner />
          <Text>{percent > 0 ? `${percent}%` : ' '}</Text>
        </View>
      ) : (
        <Suspense fallback={<Spinner style={styles.spinner} />}>
          <PdfView
            path={filePath}
            page={pdfIndex ?? 1}
            onError={failure => {
              console.warn('A document could not be read', failure);
              setIsUnreadable(true);
              // The next opening fetches it anew. What waits for its upload is no copy.
              if (filePath !== dataUrl) {
                files.remove(filePath).catch(error => console.warn('The copy stays', error));
              }
            }}
          />
        </Suspense>
      )}
    </BesideCloseButton>
  );
};

const styles = StyleSheet.create({
  loading: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12},
  spinner: {flex: 1},
});
