import type {ActionReducerMapBuilder} from '@reduxjs/toolkit';
import * as reviews from '@/core/actions/reviewActions';
import {reviewMapper, reviewsMapper} from '@/core/records/review';
import type {WorkspaceState} from './sessionReducer';

/** The last word on a review counts: what it no longer covers is free again. */
const setReview = (state: WorkspaceState, {payload}: ReturnType<typeof reviews.updateReview>) => {
  const others = state.contentReviews.filter(({id}) => id !== payload.Id);
  state.contentReviews = [...others, reviewMapper(payload)];
};

/** The reviews that lock parts of the open session. */
export const addReviewCases = (builder: ActionReducerMapBuilder<WorkspaceState>) =>
  builder
    .addCase(reviews.getContentReviewsSuccess, (state, {payload}) => {
      state.contentReviews = reviewsMapper(payload.response.data);
    })
    .addCase(reviews.addReview, setReview)
    .addCase(reviews.updateReview, setReview)
    .addCase(reviews.removeReviewById, (state, {payload}) => {
      state.contentReviews = state.contentReviews.filter(({id}) => id !== payload);
    });
