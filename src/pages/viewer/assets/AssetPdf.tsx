import {lazy, Suspense, useState} from 'react';
import {StyleSheet} from 'react-native';
import {Spinner} from '@/ui/components/layout/Spinner';
import {GET_PAGE_FAILED_MESAGE} from '../../pagesMessages';
import type {AssetProps} from '../assetViewers';
import {AssetNotice} from './AssetNotice';
import {BesideCloseButton} from './BesideCloseButton';
import {useLocalFile} from './useLocalFile';

const PdfView = lazy(() => import('@/platform/pdf'));

/** A document, opened at one of its pages. */
export const AssetPdf = ({page: {dataUrl, pdfIndex}}: AssetProps) => {
  const [isLoading, filePath, error] = useLocalFile(dataUrl);
  const [isUnreadable, setIsUnreadable] = useState(false);
  if (!dataUrl || error || isUnreadable) {
    return <AssetNotice text={GET_PAGE_FAILED_MESAGE} />;
  }
  const spinner = <Spinner style={styles.spinner} />;
  return (
    <BesideCloseButton color="#E1E5E9">
      {isLoading || !filePath ? (
        spinner
      ) : (
        <Suspense fallback={spinner}>
          <PdfView
            path={filePath}
            page={pdfIndex ?? 1}
            onError={failure => {
              console.warn('A document could not be read', failure);
              setIsUnreadable(true);
            }}
          />
        </Suspense>
      )}
    </BesideCloseButton>
  );
};

const styles = StyleSheet.create({spinner: {flex: 1}});
