import {type ReactNode, Suspense} from 'react';
import {StyleSheet, View} from 'react-native';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {ErrorBoundary, ErrorMessageWithRetry, useResource} from '@/ui/components/errors';
import HeaderComponent from '@/ui/components/headers';
import {Processing} from '@/ui/components/layout/Processing';
import {PageModal} from '@/ui/components/sheets';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {
  type ServerTrainingMaterial,
  type TrainingMaterialPreview,
  trainingMaterialMapper,
} from '../records/trainingMaterial';
import {trainingMaterialsRequests} from '../trainingMaterialsRequests';
import {Article} from './Article';

const ArticleLoader = ({id}: {id: number}) => {
  const apiFetch = useApiFetch();
  const {trainingMaterialTitle = 'Training material'} = useAppSelector(tenantSettingsSelector);
  const {resource, reload} = useResource(async () => {
    const {data} = await apiFetch(trainingMaterialsRequests.getTrainingMaterialRequest({id}));
    return trainingMaterialMapper(data as ServerTrainingMaterial);
  });
  return (
    <ErrorBoundary
      onRetry={reload}
      renderFallback={retry => (
        <ErrorMessageWithRetry message={`${trainingMaterialTitle} is not found`} onRety={retry} />
      )}
    >
      <Suspense fallback={<Processing />}>
        <Article resource={resource} />
      </Suspense>
    </ErrorBoundary>
  );
};

type TrainingMaterialArticleProps = {
  /** Nothing: the page is closed. */
  material?: TrainingMaterialPreview;
  onClose: () => void;
  /** Below the article. */
  children?: ReactNode;
};

/** An article as a page over the list that it was opened from. */
export const TrainingMaterialArticle = ({
  material,
  onClose,
  children,
}: TrainingMaterialArticleProps) => (
  <PageModal
    aria-label={material?.trainingMaterialName}
    isVisible={Boolean(material)}
    animationType="fade"
    onClose={onClose}
  >
    <HeaderComponent
      title={material?.trainingMaterialName}
      applyTitleFormating={false}
      goBack={onClose}
    />
    {material && (
      <View key={material.trainingMaterialId} style={styles.article}>
        <ArticleLoader id={material.trainingMaterialId ?? 0} />
      </View>
    )}
    {children}
  </PageModal>
);

const styles = StyleSheet.create({article: {flex: 1}});
