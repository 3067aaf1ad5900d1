import {type ReactNode, type Ref, useEffect, useImperativeHandle, useState} from 'react';
import {UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK} from '@/core/messages';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {SearchedList} from '@/ui/components/layout/SearchedList';
import {useSearchedList} from '@/ui/hooks/useSearchedList';
import type {TrainingMaterialPreview} from '../records/trainingMaterial';
import {TRAINING_DEFAULT_ERROR_MESSAGE} from '../trainingMessages';
import {TrainingMaterialItem, type TrainingMaterialItemProps} from './TrainingMaterialItem';

const ITEMS_ON_PAGE = 25;
const TYPING_PAUSE = 500;

/** What a screen can do with its list from outside. */
export type TrainingMaterialsListControll = {
  /** From the first page on, without a sign of a pull. */
  relead: () => void;
  /** An article was read: the list knows it wherever it stands, and closes that one and no other. */
  markAsRead: (contentTrainingMaterialId?: number) => void;
};

type TrainingMaterialsListProps = Pick<
  TrainingMaterialItemProps,
  'hideReadStatus' | 'withContentName' | 'onOpenMenu'
> & {
  ref?: Ref<TrainingMaterialsListControll>;
  getTrainingMaterialsListRequest: (page: {
    skip: number;
    take: number;
    search: string;
  }) => Promise<TrainingMaterialPreview[]>;
  /** Opened at once, such as one that a notification is about. */
  initialTrainingMaterial?: TrainingMaterialPreview;
  onPress?: (material: TrainingMaterialPreview) => void;
  /** Draws what is opened over the list. */
  children?: (selected: TrainingMaterialPreview | undefined, close: () => void) => ReactNode;
};

const getKey = ({contentTrainingMaterialId, trainingMaterialId}: TrainingMaterialPreview) =>
  `${contentTrainingMaterialId}-${trainingMaterialId}`;

/** During a call the tab is made anew at each visit, and its route still names the article of the last push. */
const opened = new WeakSet<TrainingMaterialPreview>();

/** Articles to read or to choose from, searched and paged by the service. */
export const TrainingMaterialsList = ({
  ref,
  getTrainingMaterialsListRequest,
  initialTrainingMaterial,
  hideReadStatus,
  withContentName,
  onPress,
  onOpenMenu,
  children,
}: TrainingMaterialsListProps) => {
  const {trainingMaterialsTitle = 'Training materials'} = useAppSelector(tenantSettingsSelector);
  const [selected, setSelected] = useState<TrainingMaterialPreview>();
  /** Kept apart from the rows: a page that was asked for before would bring them back unread. */
  const [markedIds, setMarkedIds] = useState<readonly (number | undefined)[]>([]);
  const {listProps, reloadItems} = useSearchedList<TrainingMaterialPreview>({
    getItems: (search, skip, take) => getTrainingMaterialsListRequest({search, skip, take}),
    getKey,
    pageSize: ITEMS_ON_PAGE,
    typingPause: TYPING_PAUSE,
    errorMessage: TRAINING_DEFAULT_ERROR_MESSAGE,
    offlineErrorMessage: UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK,
  });

  useEffect(() => {
    // A push that names no article only leads to the list.
    if (initialTrainingMaterial?.trainingMaterialId && !opened.has(initialTrainingMaterial)) {
      opened.add(initialTrainingMaterial);
      setSelected(initialTrainingMaterial);
    }
  }, [initialTrainingMaterial]);

  useImperativeHandle(
    ref,
    () => ({
      relead: () => reloadItems(true),
      markAsRead: id => {
        setMarkedIds(ids => [...ids, id]);
        setSelected(current => (current?.contentTrainingMaterialId === id ? undefined : current));
      },
    }),
    [reloadItems],
  );

  const press = (material: TrainingMaterialPreview) => {
    onPress?.(material);
    setSelected(material);
  };

  return (
    <>
      <SearchedList
        {...listProps}
        extraData={markedIds}
        renderItem={({item}) => (
          <TrainingMaterialItem
            material={item}
            isRead={item.isRead || markedIds.includes(item.contentTrainingMaterialId)}
            hideReadStatus={hideReadStatus}
            withContentName={withContentName}
            onPress={press}
            onOpenMenu={onOpenMenu}
          />
        )}
        emptyText={`No ${trainingMaterialsTitle} have been found`}
      />
      {children?.(selected, () => setSelected(undefined))}
    </>
  );
};
