import type {ComponentProps} from 'react';
import {TrainingMaterialsList} from '../list/TrainingMaterialsList';
import type {TrainingMaterialPreview} from '../records/trainingMaterial';
import {MarkAsRead} from './MarkAsRead';
import {TrainingMaterialArticle} from './TrainingMaterialArticle';

type ReadableListProps = Omit<ComponentProps<typeof TrainingMaterialsList>, 'children'> & {
  onMarked: (material: TrainingMaterialPreview) => void;
};

/** A list whose articles open over it, to be read and marked. */
export const ReadableList = ({onMarked, ...list}: ReadableListProps) => (
  <TrainingMaterialsList {...list}>
    {(selected, close) => (
      <TrainingMaterialArticle material={selected} onClose={close}>
        {selected?.contentTrainingMaterialId ? (
          <MarkAsRead
            contentTrainingMaterialId={selected.contentTrainingMaterialId}
            onMarked={onMarked}
          />
        ) : null}
      </TrainingMaterialArticle>
    )}
  </TrainingMaterialsList>
);
