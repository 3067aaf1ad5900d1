import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {
  type ServerContentTrainingMaterial,
  trainingMaterialPreviewMapper,
} from './records/trainingMaterial';
import {trainingMaterialsRequests} from './trainingMaterialsRequests';

type Page = {skip: number; take: number; search: string};

/** Loads the articles of one session, or those of all the user's sessions with the sessions' names. */
export const useContentTrainingMaterials = (
  from: {contentId?: number} | {fetchContentNames: true},
) => {
  const apiFetch = useApiFetch();
  return async (page: Page) => {
    const {data} = await apiFetch(
      trainingMaterialsRequests.getContentTrainingMaterialsRequest({...page, ...from}),
    );
    return (data as {Items: ServerContentTrainingMaterial[]}).Items.map(
      trainingMaterialPreviewMapper,
    );
  };
};
