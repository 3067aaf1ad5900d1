import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {addNotification} from '@/core/actions/noticeActions';
import {goBack} from '@/core/navigation/navigationService';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {SessionHeader} from '@/ui/components/headers';
import {ProcessingOverlay} from '@/ui/components/sheets/ProcessingOverlay';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {palette} from '@/ui/theme/palette';
import {TrainingMaterialsList} from '../list/TrainingMaterialsList';
import {
  type ServerTrainingMaterial,
  type TrainingMaterialPreview,
  trainingMaterialToPreviewMapper,
} from '../records/trainingMaterial';
import {trainingMaterialsRequests} from '../trainingMaterialsRequests';
import {ATTACH_ERROR} from '../trainingMessages';

/** The tenant's articles: a press adds one to the open session, for all who take part. */
const AttachSessionTrainingMaterialsContainer = () => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const contentId = useAppSelector(contentSelector)?.contentId ?? 0;
  const users = useAppSelector(currentContentUsersSelector);
  const [isProcessing, setIsProcessing] = useState(false);

  const attach = async ({trainingMaterialId = 0}: TrainingMaterialPreview) => {
    setIsProcessing(true);
    const userIds = users.filter(({IsDeleted}) => !IsDeleted).map(({Id}) => Id);
    try {
      await apiFetch(
        trainingMaterialsRequests.attachTrainingMaterialRequest({
          trainingMaterialId,
          contentId,
          userIds,
        }),
      );
      goBack();
    } catch (failure) {
      console.warn(`AttachSessionTrainingMaterial Error ${(failure as Error).message}`);
      dispatch(addNotification({text: ATTACH_ERROR}));
    }
    setIsProcessing(false);
  };

  return (
    <View style={styles.screen}>
      <SessionHeader title="Attach" goBack={goBack} />
      <TrainingMaterialsList
        hideReadStatus
        onPress={attach}
        getTrainingMaterialsListRequest={async page => {
          const {data} = await apiFetch(
            trainingMaterialsRequests.getTrainingMaterialsRequest({
              ...page,
              contentId,
              attach: true,
            }),
          );
          return (data as {Items: ServerTrainingMaterial[]}).Items.map(
            trainingMaterialToPreviewMapper,
          );
        }}
      />
      {isProcessing && <ProcessingOverlay label="Attaching" />}
    </View>
  );
};

export default AttachSessionTrainingMaterialsContainer;

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
