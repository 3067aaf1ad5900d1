import type {ActionReducerMapBuilder} from '@reduxjs/toolkit';
import * as reviews from '@/core/actions/reviewActions';
import {reviewMapper, reviewsMapper} from '@/core/records/review';
import type {WorkspaceState} from './sessionReducer';

/** The reviews that lock parts of the open session. */
export const addReviewCases = (builder: ActionReducerMapBuilder<WorkspaceState>) =>
  builder
    .addCase(reviews.getContentReviewsSuccess, (state, {payload}) => {
      state.contentReviews = reviewsMapper(payload.response.data);
    })
    .addCase(reviews.addReview, (state, {payload}) => {
      state.contentReviews.push(reviewMapper(payload));
    })
    .addCase(reviews.updateReview, (state, {payload}) => {
      state.contentReviews = [
        ...state.contentReviews.filter(({id}) => id !== payload.Id),
        reviewMapper(payload),
      ];
    })
    .addCase(reviews.removeReviewById, (state, {payload}) => {
      state.contentReviews = state.contentReviews.filter(({id}) => id !== payload);
    });
