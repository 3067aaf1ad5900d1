import {updateContentMedia} from '@/core/actions/pageActions';
import {addReview, removeReviewById, updateReview} from '@/core/actions/reviewActions';
import {HubEvents, type HubEventTable} from '@/core/hub/HubEvents';

export const reviewEvents: HubEventTable = {
  onReviewCreated: (_, review) => [addReview(review)],
  onReviewUpdated: (_, review) => [addReview(review)],
  onReviewResumed: (_, review) => [updateReview(review)],
  onContentReworkRequested: (_, review) => [updateReview(review), updateContentMedia()],
  onReviewRevoked: (_, {Id}) => [removeReviewById(Id)],
  onReviewCompleted: (_, {Id}) => [removeReviewById(Id)],
};

/** What reviewers lock and free again in the open session. */
export const ContentReviewsContainer = () => <HubEvents table={reviewEvents} />;
