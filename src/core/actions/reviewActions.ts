import {createAction} from '@reduxjs/toolkit';
import type {ServerReview} from '@/core/records/review';
import {createSessionReadActions} from './createRequestActions';

// The reviews of the open session
export const {
  request: getContentReviewsRequest,
  success: getContentReviewsSuccess,
  failed: getContentReviewsFailed,
} = createSessionReadActions<{contentId: number}, ServerReview[]>('GET_CONTENT_REVIEWS');
export const addReview = createAction<ServerReview>('[CONTENT_REVIEWS]ADD_REVIEWER');
export const updateReview = createAction<ServerReview>('[CONTENT_REVIEWS]UPDATE_REVIEWER');
export const removeReviewById = createAction<number>('[CONTENT_REVIEWS]REMOVE_REVIEWER_BY_ID');
