import type {ContentReview} from '@/core/records/review';
import type {RootState} from '@/core/store/rootReducer';
import * as reviews from './reviewSelectors';
import {formSortPagesSelector, selectedPageSelector} from './selectedQuestionSelectors';

const stateOf = (slices: object) => slices as RootState;

const review = (more: Partial<ContentReview>) => ({
  contentFormsIds: [],
  pagesIds: [],
  formPrototypeIds: [],
  type: 2,
  ...more,
});

it('locks what is under review, and hides forms that are being merged into the session', () => {
  const answer = (formTabsIds: number[]) => ({formControlId: 42, formTabsIds});
  const state = stateOf({
    session: {
      content: {contentId: 7},
      contentReviews: [
        review({isReviewContentDisabled: true, contentFormsIds: [1], pagesIds: [2]}),
        review({contentFormsIds: [3], pagesIds: [4], formPrototypeIds: [5]}),
        review({type: 5, targetContentId: 7, formPrototypeIds: [6]}),
        review({type: 5, targetContentId: 8, formPrototypeIds: [9]}),
        review({
          isReviewContentDisabled: true,
          formAnswers: [answer([1, 4]), answer([2, 4])] as ContentReview['formAnswers'],
        }),
      ],
    },
  });
  expect([...reviews.reviewDisabledContentFormIdsSetSelector(state)]).toEqual([1]);
  expect([...reviews.reviewDisabledPageIdsSetSelector(state)]).toEqual([2]);
  expect([...reviews.reviewDisabledFormPrototypeIdsSetSelector(state)]).toEqual([6]);
  expect([...reviews.reviewDisabledControlIdsByTabSelector(state)]).toEqual([
    [
      42,
      [
        [1, 4],
        [2, 4],
      ],
    ],
  ]);
});

it('offers pages with answers first, and none that no answer can be given on', () => {
  const page = (pageId: number, contentType = 10) => ({pageId, order: pageId, contentType});
  const state = stateOf({
    session: {queues: {pagesQueue: []}},
    currentContentPages: {pages: {pageList: [page(3), page(2), page(1), page(4, 0)]}},
    forms: {selectedQuestion: {selectedPageId: 5, pagesWithAnswers: {3: {}, 1: {}, 4: {}}}},
  });
  expect(formSortPagesSelector(state).map(({pageId}) => pageId)).toEqual([1, 3, 2]);
  expect(selectedPageSelector(state)).toBeUndefined();
});
