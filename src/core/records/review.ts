/** How far a reviewer has come. */
export enum ServerReviewerStatus {
  Pending = 0,
  Active = 1,
  ReworkRequested = 2,
  Completed = 3,
}

/** What a review is for. */
export const ContentSharingType = {
  Shared: 0,
  Published: 1,
  ForReview: 2,
  ContentsMerging: 3,
  LinkedContentsMerging: 4,
  MergeForReview: 5,
  MergeReviewedData: 6,
} as const;

/** A check of a session's forms and pages, as the service sends it. */
export type ServerReview = {
  Id: number;
  ContentId: number;
  ContentFormsIds: number[];
  PagesIds: number[];
  ReviewerId: number;
  FormsIds: number[];
  Type: number;
  TargetContentId: number | null;
  FormAnswers?: {
    Id: number;
    ContentFormId: number;
    FormControlId: number;
    FormTabsIds: number[];
  }[];
  ReviewStatus: number;
};

export type ContentReview = {
  id: number;
  contentId: number;
  contentFormsIds: number[];
  pagesIds: number[];
  reviewerId: number;
  formPrototypeIds: number[];
  /** One of `ContentSharingType`. */
  type: number;
  /** The session that receives the forms of a merge. */
  targetContentId: number | null;
  formAnswers?: {
    id: number;
    contentFormId: number;
    formControlId: number;
    formTabsIds: number[];
  }[];
  /** While this is true, nobody changes what is under review. */
  isReviewContentDisabled?: boolean;
};

const isDisabledByStatus: Record<number, boolean | undefined> = {
  [ServerReviewerStatus.Pending]: true,
  [ServerReviewerStatus.Active]: true,
  [ServerReviewerStatus.ReworkRequested]: false,
  [ServerReviewerStatus.Completed]: false,
};

export const reviewMapper = (review: ServerReview): ContentReview => ({
  id: review.Id,
  contentId: review.ContentId,
  contentFormsIds: review.ContentFormsIds,
  pagesIds: review.PagesIds,
  reviewerId: review.ReviewerId,
  formPrototypeIds: review.FormsIds,
  type: review.Type,
  targetContentId: review.TargetContentId,
  formAnswers: review.FormAnswers?.map(answer => ({
    id: answer.Id,
    contentFormId: answer.ContentFormId,
    formControlId: answer.FormControlId,
    formTabsIds: answer.FormTabsIds,
  })),
  isReviewContentDisabled: isDisabledByStatus[review.ReviewStatus],
});

export const reviewsMapper = (reviews: ServerReview[]) => reviews.map(reviewMapper);
