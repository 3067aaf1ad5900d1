import {StyleSheet} from 'react-native';
import Pdf from 'react-native-pdf';
import type {PdfViewProps} from './types';

/** A document to scroll and enlarge. */
const PdfView = ({path, page, onError}: PdfViewProps) => (
  <Pdf
    source={{uri: path}}
    page={page}
    // The small print of a building's plan.
    maxScale={8}
    trustAllCerts={false}
    onError={onError}
    style={styles.document}
  />
);

const styles = StyleSheet.create({document: {flex: 1, backgroundColor: '#E1E5E9'}});

export {PdfView as default};
