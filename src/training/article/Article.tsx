import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {PdfViewerContainer} from '@/pages/viewer/assets/PdfViewerContainer';
import Text from '@/ui/components/display/Text';
import {ErrorMessageWithRetry, type Resource} from '@/ui/components/errors';
import {HtmlViewerContainer} from '@/ui/components/html';
import {palette} from '@/ui/theme/palette';
import {type TrainingMaterial, TrainingMaterialContentType} from '../records/trainingMaterial';
import {DOCUMENT_ERROR} from '../trainingMessages';

const ArticlePdf = ({address}: {address: string}) => {
  const [attempt, setAttempt] = useState(0);
  return (
    <PdfViewerContainer
      key={attempt}
      address={address}
      failure={
        <ErrorMessageWithRetry message={DOCUMENT_ERROR} onRety={() => setAttempt(attempt + 1)} />
      }
    />
  );
};

/** A kind of article that only a newer app knows, or one that nobody has written yet. */
const ArticleUnknown = ({name}: {name: string}) => (
  <View style={styles.unknown}>
    <Text style={styles.unknownText}>"{name}" is unsupported</Text>
  </View>
);

/** What there is to read, in the way in which it was written. */
export const Article = ({resource}: {resource: Resource<TrainingMaterial>}) => {
  const {contentType, content, name} = resource.read();
  switch (contentType) {
    case TrainingMaterialContentType.Html:
      return <HtmlViewerContainer html={content} />;
    case TrainingMaterialContentType.Pdf:
      return <ArticlePdf address={content} />;
    default:
      return <ArticleUnknown name={name} />;
  }
};

const styles = StyleSheet.create({
  unknown: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: palette.ground,
  },
  unknownText: {textAlign: 'center'},
});
