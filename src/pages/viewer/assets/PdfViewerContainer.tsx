import {lazy, type ReactNode, Suspense, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {untilItComes} from '@/core/navigation/lazyScreen';
import {files} from '@/platform/files';
import Text from '@/ui/components/display/Text';
import {Spinner} from '@/ui/components/layout/Spinner';
import {useLocalFile} from './useLocalFile';

const PdfView = lazy(untilItComes(() => import('@/platform/pdf')));

type PdfViewerContainerProps = {
  address: string | null;
  /** Shown first; the first one is 1. */
  page?: number;
  /** Stands in the document's place when it can't be fetched or read. */
  failure: ReactNode;
  /** What the document lies in. */
  renderFrame?: (document: ReactNode) => ReactNode;
};

/** A document, fetched once and then taken from the phone. */
export const PdfViewerContainer = ({
  address,
  page = 1,
  failure,
  renderFrame = document => document,
}: PdfViewerContainerProps) => {
  const [isLoading, filePath, error, percent] = useLocalFile(address);
  const [isUnreadable, setIsUnreadable] = useState(false);
  if (!address || error || isUnreadable) {
    return failure;
  }
  if (isLoading || !filePath) {
    return renderFrame(
      <View style={styles.loading}>
        <Spinner />
        <Text>{percent > 0 ? `${percent}%` : ' '}</Text>
      </View>,
    );
  }
  return renderFrame(
    <Suspense fallback={<Spinner style={styles.spinner} />}>
      <PdfView
        path={filePath}
        page={page}
        onError={unreadable => {
          console.warn('A document could not be read', unreadable);
          setIsUnreadable(true);
          // The next opening fetches it anew. What waits for its upload is no copy.
          if (filePath !== address) {
            files.remove(filePath).catch(reason => console.warn('The copy stays', reason));
          }
        }}
      />
    </Suspense>,
  );
};

const styles = StyleSheet.create({
  loading: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12},
  spinner: {flex: 1},
});
