import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useRef} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {askUser} from '@/core/helpers/askUser';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector, openSessionIdSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';
import {AndroidBackMode, useAndroidBackButton} from '@/ui/hooks/useAndroidBackButton';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import type {TrainingMaterialsListControll} from '../list/TrainingMaterialsList';
import type {TrainingMaterialPreview} from '../records/trainingMaterial';
import {getTrainingMaterialsUnreadCountRequest} from '../trainingMaterialsActions';
import {trainingMaterialsRequests} from '../trainingMaterialsRequests';
import {DETACH_ERROR} from '../trainingMessages';
import {useContentTrainingMaterials} from '../useContentTrainingMaterials';
import {SessionTariningMaterialsView} from './SessionTariningMaterialsView';

type SessionTariningMaterialsProps = {
  /** A notification or a push names the article that it is about. */
  route: {params?: {trainingMaterial?: TrainingMaterialPreview}};
  /** Nobody may add or take away articles from a phone yet. */
  canManageTrainingMaterials?: boolean;
};

/** What there is to read in the open session. */
const SessionTariningMaterialsContainer = ({
  route,
  canManageTrainingMaterials = false,
}: SessionTariningMaterialsProps) => {
  const store = useAppStore();
  const apiFetch = useApiFetch();
  const list = useRef<TrainingMaterialsListControll>(null);
  const {trainingMaterialsTitle = 'Training materials'} = useAppSelector(tenantSettingsSelector);
  const contentId = useAppSelector(contentSelector)?.contentId;
  useAndroidBackButton({route: routes.SessionCall, mode: AndroidBackMode.InCall});

  const wasFocused = useRef(false);
  useFocusEffect(
    useCallback(() => {
      // At first the list loads by itself.
      if (wasFocused.current) {
        list.current?.relead();
      }
      wasFocused.current = true;
    }, []),
  );

  const onMarked = ({contentTrainingMaterialId}: TrainingMaterialPreview) => {
    list.current?.markAsRead(contentTrainingMaterialId);
    const openSessionId = openSessionIdSelector(store.getState());
    if (openSessionId !== undefined) {
      store.dispatch(getTrainingMaterialsUnreadCountRequest({contentId: openSessionId}));
    }
  };

  const onDetach = async ({
    contentTrainingMaterialId = 0,
    trainingMaterialName,
  }: TrainingMaterialPreview) => {
    const isSure = await askUser({
      title: 'Detach',
      message: `Are you sure you want to detach "${trainingMaterialName}"?`,
      answers: ['Detach', 'Cancel'],
    });
    if (!isSure) {
      return;
    }
    try {
      await apiFetch(
        trainingMaterialsRequests.detachTrainingMaterialRequest({contentTrainingMaterialId}),
      );
      list.current?.relead();
    } catch (failure) {
      console.warn(`DetachTrainingMaterial error ${(failure as Error).message}`);
      store.dispatch(addNotification({text: DETACH_ERROR}));
    }
  };

  return (
    <SessionTariningMaterialsView
      title={trainingMaterialsTitle}
      listRef={list}
      getMaterials={useContentTrainingMaterials({contentId})}
      initialTrainingMaterial={route.params?.trainingMaterial}
      onMarked={onMarked}
      management={
        canManageTrainingMaterials
          ? {onAttach: () => navigateToRoute(routes.AttachSessionTariningMaterials), onDetach}
          : undefined
      }
    />
  );
};

export default SessionTariningMaterialsContainer;
