import {createSelector} from '@reduxjs/toolkit';
import {ContentSharingType} from '@/core/records/review';
import type {RootState} from '@/core/store/rootReducer';
import {contentSelector} from './sessionSelectors';

/** The reviews of the open session. What lies under a running one can't be changed. */
export const contentReviewsSelector = (state: RootState) => state.session.contentReviews;

const lockingReviewsSelector = createSelector(contentReviewsSelector, reviews =>
  reviews.filter(({isReviewContentDisabled}) => isReviewContentDisabled),
);

export const reviewDisabledContentFormIdsSetSelector = createSelector(
  lockingReviewsSelector,
  reviews => new Set(reviews.flatMap(({contentFormsIds}) => contentFormsIds)),
);

export const reviewDisabledPageIdsSetSelector = createSelector(
  lockingReviewsSelector,
  reviews => new Set(reviews.flatMap(({pagesIds}) => pagesIds)),
);

/** Forms that are being merged into the open session: they don't show there yet. */
export const reviewDisabledFormPrototypeIdsSetSelector = createSelector(
  contentReviewsSelector,
  contentSelector,
  (reviews, content) =>
    new Set(
      reviews
        .filter(
          ({type, targetContentId}) =>
            type === ContentSharingType.MergeForReview && targetContentId === content?.contentId,
        )
        .flatMap(({formPrototypeIds}) => formPrototypeIds),
    ),
);

/** By question: under which choices of tabs its answer lies under review. */
export const reviewDisabledControlIdsByTabSelector = createSelector(
  lockingReviewsSelector,
  reviews => {
    const tabsByControl = new Map<number, number[][]>();
    for (const {formControlId, formTabsIds} of reviews.flatMap(
      ({formAnswers}) => formAnswers ?? [],
    )) {
      tabsByControl.set(formControlId, [...(tabsByControl.get(formControlId) ?? []), formTabsIds]);
    }
    return tabsByControl;
  },
);
