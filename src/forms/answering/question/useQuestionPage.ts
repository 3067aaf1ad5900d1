import {useEffect, useState} from 'react';
import {
  resetSelectedQuestion,
  selectPage,
  setControl,
  submitMediaFolder,
} from '@/core/actions/formActions';
import type {ControlAnswer} from '@/core/records/answer';
import type {ContentFolder, MainMediaFolder} from '@/core/records/mediaFolder';
import {
  formSortPagesSelector,
  selectedPageSelector,
  selectedQuestionSelector,
} from '@/core/selectors/selectedQuestionSelectors';
import {contentFoldersSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';
import type {UnsentAnswers} from '../unsent/unsentAnswers';
import {findQuestionPage} from './questionPage';

type Question = ReturnType<typeof setControl>['payload'];

/** Opens the question with the page that it is answered on, and keeps a begun answer with its page. */
export const useQuestionPage = (
  question: Question,
  unsent: UnsentAnswers,
  answeredPageId?: number | null,
) => {
  const {dispatch, getState} = useAppStore();
  const page = useAppSelector(selectedPageSelector);
  const pages = useAppSelector(formSortPagesSelector);

  // A record of its own tells it from the next question, which can open while this screen slides away.
  const [control] = useState(() => ({...question.control}));
  const isOvertaken = () => {
    const open = selectedQuestionSelector(getState()).control;
    return open !== null && open !== control;
  };

  const getBegun = () => unsent.getGiven(control.controlId);
  const findPage = (folderId?: number | null) =>
    findQuestionPage(formSortPagesSelector(getState()), {
      begunPageId: getBegun()?.pageId,
      chosenPageId: selectedQuestionSelector(getState()).selectedPageId,
      answeredPageId,
      folderId,
    });
  /** An answer goes along to the page that is chosen after it, and stays with one that is gone. */
  const setOnPage = (answer: ControlAnswer) => {
    const pageId = selectedPageSelector(getState())?.pageId ?? getBegun()?.pageId;
    unsent.set({...answer, pageId});
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: a form that is loaded anew opens no other question
  useEffect(() => {
    const first = findPage();
    const folder = contentFoldersSelector(getState()).find(({id}) => id === first?.folderId);
    dispatch(setControl({...question, control}));
    if (folder) {
      dispatch(submitMediaFolder(folder));
    }
    dispatch(selectPage({pageId: first?.pageId ?? null}));
    return () => {
      if (!isOvertaken()) {
        dispatch(resetSelectedQuestion());
      }
    };
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  useEffect(() => {
    const begun = getBegun();
    if (begun && !isOvertaken()) {
      setOnPage(begun);
    }
  }, [page?.pageId]);

  // The chosen page can leave the session, and an empty folder can get its first one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each change of the pages
  useEffect(() => {
    if (!isOvertaken() && !selectedPageSelector(getState())) {
      const other = findPage(selectedQuestionSelector(getState()).selectedQuestionFolder.id);
      if (other) {
        dispatch(selectPage({pageId: other.pageId}));
      }
    }
  }, [page, pages]);

  return {
    page,
    setOnPage,
    openFolder: (folder: ContentFolder | MainMediaFolder) => {
      dispatch(submitMediaFolder(folder));
      dispatch(selectPage({pageId: findPage(folder.id)?.pageId ?? null}));
    },
  };
};
