import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {addNotification} from '@/core/actions/noticeActions';
import {useAppDispatch} from '@/core/store/hooks';
import {RaisedButton} from '@/ui/components/buttons';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import {
  type ServerContentTrainingMaterial,
  type TrainingMaterialPreview,
  trainingMaterialPreviewMapper,
} from '../records/trainingMaterial';
import {trainingMaterialsRequests} from '../trainingMaterialsRequests';
import {MARK_AS_READ_ERROR} from '../trainingMessages';

type MarkAsReadProps = {
  /** Which article of which session. */
  contentTrainingMaterialId: number;
  /** Also comes when the user has gone on meanwhile. */
  onMarked: (material: TrainingMaterialPreview) => void;
};

/** Lets a user say that an article was read, if it wasn't yet. Nothing else counts as reading. */
export const MarkAsRead = ({contentTrainingMaterialId, onMarked}: MarkAsReadProps) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {bottom} = useInsets();
  const [material, setMaterial] = useState<TrainingMaterialPreview>();
  const [isProcessing, setIsProcessing] = useState(false);

  useEffect(() => {
    const leaving = new AbortController();
    setMaterial(undefined);
    const request = trainingMaterialsRequests.getContentTrainingMaterialRequest({
      id: contentTrainingMaterialId,
    });
    apiFetch(request, leaving.signal).then(
      ({data}) => setMaterial(trainingMaterialPreviewMapper(data as ServerContentTrainingMaterial)),
      // Without the button the article can be read all the same.
      ({message}) => leaving.signal.aborted || console.warn(`getTrainingMaterial error ${message}`),
    );
    return () => leaving.abort();
  }, [apiFetch, contentTrainingMaterialId]);

  if (!material || material.isRead) {
    return null;
  }

  const mark = async () => {
    setIsProcessing(true);
    try {
      await apiFetch(
        trainingMaterialsRequests.markTrainingMaterialsAsReadRequest({contentTrainingMaterialId}),
      );
      onMarked(material);
    } catch (failure) {
      console.warn(`MarkTrainingMaterialsAsRead error ${(failure as Error).message}`);
      dispatch(addNotification({text: MARK_AS_READ_ERROR}));
    }
    setIsProcessing(false);
  };

  return (
    <View style={[styles.foot, {paddingBottom: bottom + 12}]}>
      <RaisedButton
        title="Mark as read"
        loading={isProcessing}
        disabled={isProcessing}
        onPress={mark}
        containerStyle={styles.button}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  foot: {
    alignItems: 'center',
    paddingTop: 12,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: palette.line,
    backgroundColor: palette.surface,
  },
  button: {width: '100%', maxWidth: 750},
});
