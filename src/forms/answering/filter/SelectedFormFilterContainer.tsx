import {setQuestionsFilters} from '@/core/actions/formActions';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {filteredQuestionsStatusesSelector} from '@/forms/backup/backupSelectors';
import {allQuestionGroups} from '@/forms/backup/questionsFilter';
import {FilterButton} from '@/ui/components/buttons/FilterButton';
import {useCheckBoxModalFilter} from '@/ui/components/filter';
import {FilterQuestionsModal} from './FilterQuestionsModal';

/** Chooses which questions show, by how they stand. One choice counts for all forms of the session. */
export const SelectedFormFilterContainer = () => {
  const dispatch = useAppDispatch();
  const chosen = useAppSelector(filteredQuestionsStatusesSelector);
  const filter = useCheckBoxModalFilter(allQuestionGroups, chosen, groups =>
    dispatch(setQuestionsFilters(groups)),
  );
  return (
    <>
      <FilterButton
        isHighlighted={chosen.length < allQuestionGroups.length}
        onPress={filter.openFilterModal}
      />
      <FilterQuestionsModal {...filter} groups={allQuestionGroups} />
    </>
  );
};
